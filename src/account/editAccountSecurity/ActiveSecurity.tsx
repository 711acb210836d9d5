import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {showConfirmationModal} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import type {TwoFactorBackupCode} from '@/api/records/account';
import {StatusNotice} from '../shared/StatusNotice';
import {BackupCodes} from './BackupCodes';
import {securityMethods, type SecurityMethod} from './securityMethods';

interface Props {
  header: ReactNode;
  method: SecurityMethod;
  isPhoneVerified: boolean;
  backupCodes: TwoFactorBackupCode[];
}

/** The security settings of an account that has a second factor. */
export function ActiveSecurity({header, method, isPhoneVerified, backupCodes}: Props) {
  const modal = useModal();
  const active = securityMethods[method];
  const other = securityMethods[method === 'questions' ? 'twoFactor' : 'questions'];

  function askToVerifyPhone() {
    const message = `To activate ${active.title.toLowerCase()}, you must have a verified phone number.`;
    showConfirmationModal(modal, 'Verify Phone Number', message, () => {
      modal.close();
      navigate('VerifyPhone');
    });
  }

  return (
    <FormFrame
      header={header}
      actions={
        <RuvoOutlineButton
          title={active.editTitle}
          onPress={isPhoneVerified ? active.edit : askToVerifyPhone}
          testID={TestIDType.Action + 'EditAccountSecurity'}
        />
      }
    >
      <StatusNotice
        icon="check"
        color={RuvoColor.TILE_GREEN}
        title="Your account is secure"
        subtitle={active.activeText}
        subtitleTestID={TestIDType.Text + 'Active'}
      />
      {backupCodes.length > 0 && <BackupCodes codes={backupCodes} />}
      <View style={styles.lines}>
        <TextLink
          size="medium"
          title={`Switch to ${other.title}`}
          onPress={isPhoneVerified ? other.switchTo : askToVerifyPhone}
          name="Switch"
          style={styles.line}
        />
        <TextLink
          size="medium"
          title="Change Phone Number"
          onPress={() => navigate('VerifyPhone', {title: 'Change Phone Number'})}
          name="ChangePhone"
          style={styles.line}
        />
      </View>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  lines: {marginTop: 24, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  line: {alignSelf: 'stretch', minHeight: 52, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
});
