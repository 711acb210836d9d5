import {StyleSheet, Text} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {date} from '@/foundation/helpers/dates';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {copy} from '@/foundation/platform/clipboard';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {TwoFactorBackupCode} from '@/api/records/account';
import {textStyles} from '../shared/textStyles';

/** The day as the server wrote it, whatever the phone's time zone. */
function formatDay(dateCreated?: string) {
  const [year, month, day] = (dateCreated ?? '').split('T')[0].split('-').map(Number);
  return date(new Date(year, month - 1, day), 'shortDate');
}

export function BackupCodes({codes}: {codes: TwoFactorBackupCode[]}) {
  const snackBar = useSnackBar();
  const usable = codes.filter(({Status}) => !Status).map(({Code}) => Code);
  const generated = formatDay(codes[0].DateCreated);

  async function copyUsable() {
    const isCopied = await copy(usable.join(',')).catch(() => false);
    snackBar.show({message: isCopied === false ? 'Something went wrong' : 'Copied to clipboard'});
  }

  return (
    <>
      <Text role="heading" style={textStyles.heading}>
        Backup Codes
      </Text>
      <Text style={styles.text}>
        Use the following codes (one-time use) to sign in to your account in case you can&apos;t access your phone:
      </Text>
      {codes.map(({Code, Status}) => (
        <Text key={Code} aria-label={Status ? `${Code}, used` : undefined} style={styles.code}>
          {'  •  '}
          <Text style={!!Status && styles.used}>{Code}</Text>
        </Text>
      ))}
      {usable.length > 0 && (
        <TextLink size="medium" title="Copy to Clipboard" icon="copy" onPress={copyUsable} name="CopyToCB" />
      )}
      {!!generated && <Text style={textStyles.note}>Backup codes generated on {generated}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  text: {...TextStyle.REGULAR_MEDIUM, marginVertical: 8},
  code: {...TextStyle.MEDIUM_MEDIUM, lineHeight: 24},
  used: {color: RuvoColor.MILD_RED, textDecorationLine: 'line-through'},
});
