/*
 * Shows the phone number with its verified mark and, depending on the user type and the WhatsApp
 * status, an offer to connect or a permission switch. The number comes from the record passed in,
 * the WhatsApp state from the store. Both are only read here: editing and connecting lead to
 * another screen, and the switch reports to its parent.
 */
import {StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoSwitch} from '@/foundation/controls/fields/RuvoSwitch';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectWhatsappStatus, type UserDetail} from '@/shell/store/slices';
import {textStyles} from '../shared/textStyles';
import {ValueBox} from '../shared/ValueBox';
import {VerifiedMark} from './VerifiedMark';

/**
 * Serves as the visible text and as the label of the switch, so the two cannot drift apart.
 */
const allowContact = 'Allow Employers to connect with me on WhatsApp via Quotes and my Profile';

interface Props {
  detail: UserDetail;
  /**
   * Receives the wanted state. The switch takes its value from the store, so it shows the new
   * state only once the parent has stored it.
   */
  onAllowWhatsApp: (isAllowed: boolean) => void;
}

/** The phone number and what WhatsApp offers for it; nothing of WhatsApp while its status is unknown. */
export function PhoneSection({detail, onAllowWhatsApp}: Props) {
  // The status has three states: true, false and undefined while it is unknown.
  const {whatsappVerificationStatus: isOnWhatsApp, isWhatsappConnectAllowed} = useSelector(selectWhatsappStatus);

  // The offer compares with false on purpose: a plain negation would also show it to employers
  // while the status is still unknown. The permission needs a status of true, so at most one of
  // the two blocks appears. While the status is unknown the number has the plain grey phone icon.
  // The verified mark depends on `Phone` being filled, whereas the text shown is `PhoneNumber`.
  return (
    <>
      <Text style={textStyles.label}>Phone Number</Text>
      <ValueBox
        value={detail.PhoneNumber}
        before={
          <RuvoIcon
            name={isOnWhatsApp ? 'whatsapp-filled' : 'phone'}
            color={isOnWhatsApp ? RuvoColor.TILE_GREEN : RuvoColor.GREY400}
            size={20}
            testID={TestIDType.Icon + 'WhatsApp'}
          />
        }
        after={<VerifiedMark of="Phone" isVerified={!!detail.Phone} />}
        action={{
          title: 'Edit',
          label: 'Edit Phone Number',
          name: 'EditPhone',
          // The same screen serves for changing the number and for connecting WhatsApp below; the
          // two calls differ only in the title they pass.
          onPress: () => navigate('VerifyPhone', {title: 'Change Phone Number'}),
        }}
      />
      {isEmployer && isOnWhatsApp === false && (
        <View style={styles.card} testID={TestIDType.View + 'ConnectWhatsApp'}>
          <RuvoIcon name="whatsapp-filled" size={32} color={RuvoColor.TILE_GREEN} />
          <View style={styles.offer}>
            <Text style={TextStyle.MEDIUM_LARGE}>Connect to WhatsApp</Text>
            <Text style={textStyles.note}>Receive security codes and enjoy a more seamless experience across Ruvo</Text>
            <RuvoOutlineButton
              title="Connect WhatsApp"
              height={44}
              marginTop={8}
              paddingStart={16}
              paddingEnd={16}
              onPress={() => navigate('VerifyPhone', {title: 'Verify Phone Number'})}
              testID={TestIDType.Action + 'ConnectWhatsApp'}
            />
          </View>
        </View>
      )}
      {isFreelancer && isOnWhatsApp && (
        <View style={styles.permission}>
          <Text style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>{allowContact}</Text>
          <RuvoSwitch
            label={allowContact}
            value={!!isWhatsappConnectAllowed}
            onValueChange={onAllowWhatsApp}
            testID={TestIDType.RadioButton + 'Switch'}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, marginTop: 16, padding: 16},
  offer: {flex: 1, alignItems: 'flex-start', gap: 4},
  permission: {flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 16},
});
