import {navigate} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import type {UserDetail} from '@/shell/store/slices';
import {workflowActions, type AppDispatch} from '@/shell/store/workflows';

/** Runs after the last challenge. Freelancers without a photo, a name or an address go through onboarding first. */
export function proceedTo(dispatch: AppDispatch, userDetail: UserDetail, token: string) {
  const {Email, ScreenName, IsProfilePhotoUploaded, IsContactInformationUpdated} = userDetail;
  // Without `Email` the record has not loaded, and an established freelancer would replace the public photo.
  if (isEmployer || Email === undefined || (IsProfilePhotoUploaded && IsContactInformationUpdated)) {
    dispatch({type: workflowActions.PROCEED_TO_AUTHSTACK, payload: {token, isLogin: true}});
  } else {
    // The name is saved only with the address, so whoever left in between has to choose it again.
    navigate(IsProfilePhotoUploaded && ScreenName ? 'ContactInfo' : 'PersonalInfo');
  }
}
