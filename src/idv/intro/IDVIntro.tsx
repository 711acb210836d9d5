import {Text} from 'react-native';
import {IDVStatus, isRejected, isSubmitted} from '@/api/records/kyc';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {Loader} from '@/foundation/controls/status/Loader';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate, popToTop} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CenteredNotice} from '../shared/CenteredNotice';
import {IntroItem} from '../shared/IntroItem';
import {stepStyles} from '../shared/StepFrame';
import {useIntro} from './useIntro';

/** The start screen: the outcome of a submission, or the steps with what is left to do. */
export function IDVIntro() {
  const {isLoading, isLoaded, status, steps, start} = useIntro();
  const header = <BackButtonHeader title="Verify Your Identity" />;

  if (!isLoaded)
    return <FormFrame header={header}>{isLoading && <Loader size="large" style={LoaderStyle} />}</FormFrame>;

  if (isSubmitted(status))
    return (
      <FormFrame
        header={header}
        actions={<RuvoOutlineButton title="Back to Home" onPress={popToTop} testID={TestIDType.Action + 'BackHome'} />}
      >
        {status === IDVStatus.Verified ? <Verified /> : <UnderReview />}
      </FormFrame>
    );

  const firstTitle = status === IDVStatus.Draft ? 'Resume Verification' : 'Start Verification';
  return (
    <FormFrame
      header={header}
      contentStyle={stepStyles.column}
      actions={
        <RuvoButton
          title={isRejected(status) ? 'Continue' : firstTitle}
          onPress={start}
          testID={TestIDType.Action + 'Submit'}
        />
      }
    >
      <Text role="heading" style={TextStyle.MEDIUM_XLARGE} testID={TestIDType.Text + 'Pending'}>
        {isRejected(status) ? 'Few items require an update' : 'Complete the following steps to verify'}
      </Text>
      {steps.map((step) => (
        <IntroItem key={step.title} {...step} />
      ))}
    </FormFrame>
  );
}

const Verified = () => (
  <CenteredNotice badge={<IconBadge icon="check" />} title="You are Verified!">
    {'You have successfully completed the\nverification process!'}
  </CenteredNotice>
);

const UnderReview = () => (
  <CenteredNotice badge={<IconBadge icon="waiting" backgroundColor={RuvoColor.DARK_ORANGE} />} title="Under Review">
    {isEmployer ? (
      'We have received all your documents and reviewing them. You’ll receive an update shortly.'
    ) : (
      <>
        {'Your documents are under review.\nYou may continue to '}
        <InlineLink title="Find Jobs" onPress={() => navigate('FindWork')} name="FindWork" /> and apply to them.
      </>
    )}
  </CenteredNotice>
);
