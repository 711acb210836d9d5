import {useSelector} from 'react-redux';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer, type CancelToken} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import {isRejected, isUnderReview} from '@/api/records/kyc';
import {resetStack} from '@/foundation/platform/navigation';
import {isEmployer, isFreelancer} from '@/foundation/theme/constants';
import {selectUserDetail, setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {useIDV} from '../flow/IDVProvider';
import {stepsUpTo} from '../flow/routes';
import {getFirstOpenStep, getIntroSteps} from './introSteps';
import {withAdvice} from './reviewerMessages';

/** Without its status the flow still works: the card step then asks for a card and reads the status again. */
async function loadVerification(cancelToken: CancelToken) {
  const [details, status] = await Promise.all([
    KycService.getKycDetails(cancelToken),
    isFreelancer ? KycService.getKycStatus(cancelToken) : undefined,
  ]);
  if (hasFailed(details)) return details;
  if (!details.data) return unexpectedAnswer();
  return {
    data: {details: withAdvice(details.data.Data ?? {}), status: !status || hasFailed(status) ? {} : status.data},
  };
}

export function useIntro() {
  const dispatch = useAppDispatch();
  const showError = useShowError();
  const {Phone, idvRejected} = useSelector(selectUserDetail);
  const {kycDetails, kycStatus, setKycDetails, setKycStatus, openCardStep, leave} = useIDV();

  const {data, isLoading} = useRequest(loadVerification, {
    onLoaded({details, status}) {
      setKycDetails(details);
      setKycStatus(status);
      // The drawer and the contact information learn of a new status only here and at sign-in.
      dispatch(
        setUserDetail({
          idvRejected: idvRejected && isRejected(details.VerificationStatus),
          idvPendingReview: isUnderReview(details.VerificationStatus),
        }),
      );
    },
    onFailed(failure) {
      showError(failure);
      leave();
    },
  });

  function start() {
    if (!Phone) return resetStack([{name: 'IDVVerifyPhone'}]);
    const openStep = getFirstOpenStep(kycDetails);
    if (openStep) return resetStack(stepsUpTo(openStep));
    if (isEmployer) return resetStack([...stepsUpTo('IDVAddressProof'), {name: 'IDVReviewSubmission'}]);
    // The address proof shows while the cards load, and stays if they cannot be read.
    resetStack(stepsUpTo('IDVAddressProof'));
    void openCardStep(kycStatus);
  }

  return {
    isLoading,
    isLoaded: !!data,
    status: kycDetails.VerificationStatus,
    steps: getIntroSteps(kycDetails, !!Phone, isFreelancer ? kycStatus : undefined),
    start,
  };
}
