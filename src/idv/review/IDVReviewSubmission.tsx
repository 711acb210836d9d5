import {StyleSheet, Text} from 'react-native';
import {isRejected} from '@/api/records/kyc';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate, resetStack} from '@/foundation/platform/navigation';
import {isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useIDV} from '../flow/IDVProvider';
import {stepsUpTo} from '../flow/routes';
import {IntroItem} from '../shared/IntroItem';
import type {Section} from '../shared/sections';
import {stepStyles} from '../shared/StepFrame';
import {getReviewLists} from './reviewLists';
import {useEmployerSubmission} from './useSubmission';

/** Employers submit here; freelancers go on to the fee. */
export function IDVReviewSubmission() {
  const {kycDetails} = useIDV();
  const {isSubmitting, submit} = useEmployerSubmission();
  const {submitted, forReview} = getReviewLists(kycDetails, isFreelancer);
  const next = isFreelancer
    ? {title: 'Continue', onPress: () => navigate('IDVReviewSubmissionByFL')}
    : {title: isRejected(kycDetails.VerificationStatus) ? 'Resubmit' : 'Submit', onPress: submit};

  return (
    <FormFrame
      header={<BackButtonHeader title="Verify Your Identity" />}
      contentStyle={stepStyles.column}
      actions={
        <>
          <RuvoOutlineButton
            title="Edit Details"
            disabled={isSubmitting}
            onPress={() => resetStack(stepsUpTo('IDVPhoneVerified'))}
            testID={TestIDType.Action + 'Edit'}
          />
          <RuvoLoadingButton {...next} isLoading={isSubmitting} testID={TestIDType.Action + 'Submit'} />
        </>
      }
    >
      <Heading title="Submitted details" />
      {submitted.map((section) => (
        <ReviewItem key={section.title} {...section} forReview={false} />
      ))}
      {forReview.length > 0 && <Heading title="Submitting the following details for review" />}
      {forReview.map((section) => (
        <ReviewItem key={section.title} {...section} />
      ))}
    </FormFrame>
  );
}

const Heading = ({title}: {title: string}) => (
  <Text role="heading" style={styles.heading}>
    {title}
  </Text>
);

const ReviewItem = ({title, subTitle, forReview = true}: Section & {forReview?: boolean}) => (
  <IntroItem title={title} subTitle={subTitle} state={forReview ? 'waiting' : 'done'} />
);

const styles = StyleSheet.create({heading: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.GREY400}});
