import {Linking, StyleSheet, View} from 'react-native';
import {ConnectFrom} from '@/api/records/jobs';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {getHttpsURL} from '@/foundation/helpers/links';
import {isValidVideoUrl} from '@/foundation/helpers/videoLinks';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {RuvoWhatsappIcon} from '../whatsapp/RuvoWhatsappIcon';
import type {QuoteInfo} from './quoteInfo';

/** `openURL` rejects on devices without a dialler or mail app. */
const openApp = (address: string) => void Linking.openURL(address).catch(() => {});

interface Props {
  quote: QuoteInfo;
  /** Basic members have neither a video nor a web site. */
  isMinProfessionalMemberType?: boolean;
  projectID?: number;
  openVideoProfile?: () => void;
}

/** The ways to reach the freelancer outside the marketplace's own messages. */
export function QuoteContacts({quote, isMinProfessionalMemberType, projectID, openVideoProfile}: Props) {
  const {RuvoId, ScreenName, IsWhatsAppConnectAllowed, PhoneNumber, Email, ProfileVideoURL, WebsiteURL} = quote;
  return (
    <View style={styles.row}>
      {IsWhatsAppConnectAllowed ? (
        <RuvoWhatsappIcon
          icon="whatsapp"
          color={RuvoColor.PRIMARY}
          freelancerId={RuvoId}
          freelancerScreenName={ScreenName}
          connectFrom={ConnectFrom.Quote}
          jobId={projectID}
        />
      ) : (
        !!PhoneNumber && (
          <Contact
            icon="phone"
            label={`Call ${ScreenName}`}
            onPress={() => openApp(`tel:${PhoneNumber.replace(/\s/g, '')}`)}
            testID="FLPhone"
          />
        )
      )}
      {isMinProfessionalMemberType && isValidVideoUrl(ProfileVideoURL) && (
        <Contact icon="video-circle" label="Profile video" onPress={openVideoProfile} testID="FLVideo" />
      )}
      {!!Email && (
        <Contact
          icon="mail"
          label={`Write an e-mail to ${ScreenName}`}
          onPress={() => openApp(`mailto:${Email}`)}
          testID="FLEmail"
        />
      )}
      {isMinProfessionalMemberType && !!WebsiteURL && (
        <Contact
          icon="website"
          label={`Web site of ${ScreenName}`}
          onPress={() => navigate('WebViewScreen', {title: ScreenName, url: getHttpsURL(WebsiteURL)})}
          testID="FLWeb"
        />
      )}
    </View>
  );
}

const Contact = (props: {icon: IconName; label: string; onPress?: () => void; testID: string}) => (
  <SingleTapTouchableOpacity
    aria-label={props.label}
    style={CommonStyles.touchTarget}
    onPress={props.onPress}
    testID={TestIDType.Action + props.testID}
  >
    <RuvoIcon name={props.icon} size={20} color={RuvoColor.PRIMARY} />
  </SingleTapTouchableOpacity>
);

const styles = StyleSheet.create({row: {flexDirection: 'row', alignItems: 'center', gap: 24, marginTop: 4}});
