import {Keyboard, ScrollView, StyleSheet, Text, View} from 'react-native';
import type {InvoiceRefundDetails} from '@/api/records/invoices';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useForm} from '@/foundation/controls/forms/useForm';
import {currency} from '@/foundation/helpers/money';
import {CustomWebView} from '@/foundation/media/CustomWebView';
import {useNotice} from '@/foundation/overlays/OverlayProvider';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  refundDetails: InvoiceRefundDetails;
  /** Gets a valid amount, as it was typed. */
  onSubmit: (amount: string) => void;
}

const advice =
  "If you can't prove work has been completed per the requirements, it's best to issue the refund. Otherwise, " +
  "dispute the refund request and post your responses to each of your employer's reasons. Be sure to include " +
  'screenshots of conversations and other evidence to support your position.';

function checkAmount(text: string, maximum: number) {
  if (!(Number(text) > 0)) return 'Amount must be greater than 0.';
  return Number(text) > maximum && `Amount can't be more than ${currency(maximum)}.`;
}

export function IssueRefund({refundDetails, onSubmit}: Props) {
  const {MaxAvailableAmount, MaxAmountFromCashAccount, projectFeeAmount} = refundDetails;
  const form = useForm({
    values: {amount: ''},
    checks: {amount: (text) => checkAmount(text, MaxAvailableAmount)},
    submit({amount}) {
      Keyboard.dismiss();
      onSubmit(amount);
    },
  });

  return (
    <SheetFrame
      title="Issue a Refund"
      actions={
        <RuvoButton
          title="Issue Refund"
          disabled={!form.values.amount}
          onPress={form.submit}
          testID={TestIDType.Action + 'IssueRefund'}
        />
      }
    >
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <Text style={TextStyle.REGULAR_MEDIUM}>Balance Available for Refund</Text>
        <Text style={TextStyle.BOLD_XLARGE}>{currency(MaxAvailableAmount)}</Text>
        <Text style={styles.grey}>
          {currency(MaxAmountFromCashAccount)} from Cash Account + {currency(projectFeeAmount)} in transaction fees
        </Text>
        <Text style={styles.label}>Employer Should Receive</Text>
        <DollarInputView autoFocus {...form.field('amount')} testID={TestIDType.TextInput + 'RefundAmount'} />
        <View style={styles.help}>
          <View style={styles.question}>
            <RuvoIcon name="question" size={18} color={RuvoColor.PRIMARY} />
            <Text style={TextStyle.MEDIUM_MEDIUM}>When to issue Refund?</Text>
          </View>
          <Text style={styles.grey}>{advice}</Text>
          <LearnMore />
        </View>
      </ScrollView>
    </SheetFrame>
  );
}

/** The help page opens above the sheet, which keeps the typed amount. */
function LearnMore() {
  const notice = useNotice();
  const url = `${settings.BASE}/help/freelancer/about-arbitration-freelancer/`;
  function open() {
    Keyboard.dismiss();
    notice.open({content: <CustomWebView url={url} shouldPreventCookieConsent />});
  }
  return <TextLink title="Learn More" name="RefundLearnMore" onPress={open} style={styles.learnMore} />;
}

const styles = StyleSheet.create({
  body: {gap: 4, paddingHorizontal: 16, paddingBottom: 16},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 16, marginBottom: 4},
  help: {marginTop: 16, padding: 12, paddingBottom: 0, borderRadius: 6, backgroundColor: RuvoColor.BLUE_BACKGROUND},
  question: {flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 6},
  learnMore: {alignSelf: 'flex-start'},
});
