import {useEffect, useRef} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {ConnectFrom} from '@/api/records/jobs';
import {selectWhatsappStatus} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {WarningPopup} from './WarningPopup';
import {WhatsappDiscussionTopicComponent} from './WhatsappDiscussionTopicComponent';
import {WhatsappVerificationComponent} from './WhatsappVerificationComponent';

interface Props {
  icon?: IconName;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  freelancerId: number;
  freelancerScreenName: string;
  /** The job that the quote is for. */
  jobId?: number;
  /** From a profile the employer has to pick a topic first. */
  connectFrom: ConnectFrom;
}

function contactSupport() {
  // A freelancer's profile is a sheet too, and would go on covering the screen.
  fireEvent('HideBottomSheet');
  navigate('ContactUs');
}

/** A status that has not loaded denies nothing: the server checks the request anyway. */
const isDenied = (flag: boolean | undefined) => flag !== undefined && !flag;

/** Asks the server to send the freelancer's WhatsApp contact to the employer's WhatsApp. */
export function RuvoWhatsappIcon({
  icon = 'whatsapp',
  color = RuvoColor.BLACK,
  size = 20,
  style,
  freelancerId,
  freelancerScreenName,
  jobId = 0,
  connectFrom,
}: Props) {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const {isWhatsappConnectAllowed, whatsappVerificationStatus} = useSelector(selectWhatsappStatus);
  const isConnecting = useRef(false);

  useEffect(() => {
    dispatch({type: workflowActions.GET_WHATSAPP_VERIFICATION_STATUS});
  }, [dispatch]);

  async function connectFreelancer(DiscussionTopic = '') {
    FirebaseAnalytics.logWhatsapp('employerconnect', 'employer');
    const answer = await JobsService.connectFreelancer({
      DiscussionTopic,
      JobID: jobId,
      FreelancerID: freelancerId,
      ConnectFrom: connectFrom,
    });
    if (!hasFailed(answer)) snackBar.show({message: 'Connect info sent to your WhatsApp'});
    return answer;
  }

  async function connectWithoutTopic() {
    if (isConnecting.current) return;
    isConnecting.current = true;
    const answer = await connectFreelancer();
    isConnecting.current = false;
    if (hasFailed(answer)) showError(answer);
  }

  function press() {
    if (isWhatsappConnectAllowed === undefined)
      dispatch({type: workflowActions.GET_WHATSAPP_VERIFICATION_STATUS, force: true});
    if (isDenied(isWhatsappConnectAllowed)) {
      const onClose = (wantsSupport?: boolean) => wantsSupport && contactSupport();
      sheet.open({content: <WarningPopup />, height: 300, onClose});
    } else if (isDenied(whatsappVerificationStatus)) {
      const content = (
        <OverlayProvider>
          <WhatsappVerificationComponent bottomSheet={sheet} />
        </OverlayProvider>
      );
      sheet.open({content, height: 470, avoidKeyboard: true});
    } else if (connectFrom === ConnectFrom.Profile) {
      const content = <WhatsappDiscussionTopicComponent {...{connectFreelancer, freelancerScreenName}} />;
      sheet.open({content, height: 550, avoidKeyboard: true});
    } else connectWithoutTopic();
  }

  return (
    <View style={style}>
      <SingleTapTouchableOpacity
        aria-label={`Connect with ${freelancerScreenName} on WhatsApp`}
        onPress={press}
        style={CommonStyles.touchTarget}
        testID={TestIDType.Action + 'RuvoWhatsApp'}
      >
        <RuvoIcon name={icon} size={size} color={color} />
      </SingleTapTouchableOpacity>
    </View>
  );
}
