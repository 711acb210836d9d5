import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import type {UserDetail} from '@/shell/store/slices';
import {workflowActions, type AppDispatch} from '@/shell/store/workflows';

/** Runs after the last challenge. Freelancers without a photo or an address go through onboarding first. */
export function proceedTo(dispatch: AppDispatch, userDetail: UserDetail, token: string) {
  const {IsProfilePhotoUploaded, IsContactInformationUpdated} = userDetail;
  if (isEmployer || (IsProfilePhotoUploaded && IsContactInformationUpdated)) {
    dispatch({type: workflowActions.PROCEED_TO_AUTHSTACK, payload: {token, isLogin: true}});
  } else {
    navigate(IsProfilePhotoUploaded ? 'ContactInfo' : 'PersonalInfo');
  }
}
