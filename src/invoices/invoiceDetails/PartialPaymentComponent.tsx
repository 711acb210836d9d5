/*
 * Asks the employer for part of the invoice's amount, in a sheet with one dollar field. The form
 * holds the amount as text, checks it against a minimum of $1 and the caller's maximum, and hands
 * it to onConfirm. Paying and closing the sheet are left to the caller.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useForm} from '@/foundation/controls/forms/useForm';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  /**
   * The maximum itself is still accepted; only a larger amount gets maximumAmountErrorMsg.
   */
  maximumAmount: number;
  maximumAmountErrorMsg: string;
  close: () => void;
  /** Gets the amount as it was typed. */
  onConfirm: (amount: string) => void;
}

export function PartialPaymentComponent({maximumAmount, maximumAmountErrorMsg, close, onConfirm}: Props) {
  const form = useForm({
    values: {amount: ''},
    checks: {
      // Gives a message for a bad amount and false for a good one. With a maximum of 200, "0.5"
      // fails the minimum, "250" gets the caller's message and "200" passes. Text that is no
      // number becomes NaN, which fails `>= 1` and so gets the minimum message; testing `< 1`
      // instead would let it through.
      amount: (text) =>
        Number(text) >= 1 ? Number(text) > maximumAmount && maximumAmountErrorMsg : 'The amount must be at least $1',
    },
    submit: ({amount}) => onConfirm(amount),
  });

  // The button is disabled only while the field is empty. An amount such as "0.5" can be pressed,
  // and it is the check above that has an answer to it.
  return (
    <SheetFrame
      title="Make Partial Payment"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={close} />
          <RuvoButton
            title="Make Payment"
            disabled={!form.values.amount}
            onPress={form.submit}
            testID={TestIDType.Action + 'MakePayment'}
          />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <Text style={styles.intro}>We’ll create a new invoice that shows the amount you still owe.</Text>
        <Text style={styles.label}>
          Enter the amount you want to pay <Text style={styles.required}>*</Text>
        </Text>
        <DollarInputView autoFocus {...form.field('amount')} testID={TestIDType.TextInput + 'PartialAmount'} />
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingBottom: 16},
  intro: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 20, marginBottom: 8},
  required: {color: RuvoColor.DARK_RED},
});
