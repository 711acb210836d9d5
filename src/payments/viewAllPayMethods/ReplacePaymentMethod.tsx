import {StyleSheet, Text, View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {lastFour} from '../methods/methodFacts';
import {PaymentIcon} from '../methods/PaymentIcon';
import type {PaymentMethod} from '../methods/paymentMethods';
import {SheetBody} from '../shared/SheetBody';

type Props = {item: PaymentMethod; isBankAccount: boolean; onReplace: () => void};

/** Asks whether a new account may take the place of the one that the user holds; content of a sheet. */
export function ReplacePaymentMethod({item, isBankAccount, onReplace}: Props) {
  const sheet = useBottomSheet();
  const kind = isBankAccount ? 'Bank Account' : 'PayPal Account';
  const {BankAccountDetails: bank, PayPalDetails: payPal} = item;
  return (
    <SheetBody
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={sheet.close} testID={TestIDType.Action + 'ReplaceCancel'} />
          <RuvoButton title="Replace" onPress={onReplace} testID={TestIDType.Action + 'Replace'} />
        </>
      }
    >
      <Text role="heading" style={TextStyle.BOLD_XLARGE} testID={TestIDType.Text + 'ReplaceTitle'}>
        Add {kind}
      </Text>
      <Text style={TextStyle.REGULAR_LARGE} testID={TestIDType.Text + 'ReplaceSubtitle'}>
        Please confirm that you wish to replace this {kind}.
      </Text>
      {isBankAccount && (
        <Text style={styles.warning} testID={TestIDType.Text + 'ReplaceBank'}>
          We support US Bank Accounts and US Based Virtual Bank Accounts.
        </Text>
      )}
      <View style={styles.account}>
        <PaymentIcon iconType={item.iconType} />
        <View style={styles.lines}>
          <Text style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + 'ReplaceName'}>
            {isBankAccount ? bank?.BankName?.trim() : payPal?.Account}
          </Text>
          <Text
            style={[TextStyle.REGULAR_MEDIUM, {color: item.PayMethodSubTitleColor}]}
            testID={TestIDType.Text + 'ReplaceAcc'}
          >
            {isBankAccount ? `xxxx-${lastFour(bank?.AccountNumber)}` : payPal?.Account}
          </Text>
        </View>
      </View>
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  warning: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.DARK_ORANGE},
  account: {...CardStyles.outlinedCard, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16},
  lines: {flex: 1, gap: 4},
});
