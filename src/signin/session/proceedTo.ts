import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import type {UserDetail} from '@/shell/store/slices';
import {workflowActions, type AppDispatch} from '@/shell/store/workflows';

/** After the last step of signing in. Freelancers first tell who they are and where they live. */
export function proceedTo(dispatch: AppDispatch, userDetail: UserDetail, token: string) {
  const {IsProfilePhotoUploaded, IsContactInformationUpdated} = userDetail;
  if (isEmployer || (IsProfilePhotoUploaded && IsContactInformationUpdated)) {
    dispatch({type: workflowActions.PROCEED_TO_AUTHSTACK, payload: {token, isLogin: true}});
  } else {
    navigate(IsProfilePhotoUploaded ? 'ContactInfo' : 'PersonalInfo');
  }
}
