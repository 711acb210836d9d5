/*
 * Asks for the proof that a payment method belongs to the user: two deposit amounts for a bank
 * account, or a charged amount or authorization code for a card. `useVerification` owns the form's
 * values, submission, error banner and the flags that choose between the variants.
 * `VerificationForm` draws the frame and buttons and passes the hook's whole result to `Deposits`
 * or `Charge`. These read and write the same form, so the Verify button submits whatever they have
 * collected.
 */
import {useEffect, useRef, type ReactNode} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {RuvoTextInput, type RuvoTextInputProps} from '@/foundation/controls/fields/RuvoTextInput';
import {date} from '@/foundation/helpers/dates';
import {withDecimalPoint} from '@/foundation/helpers/money';
import {goBack} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {MethodSummary} from '../methods/MethodSummary';
import type {PaymentMethod} from '../methods/paymentMethods';
import {textStyles} from '../shared/textStyles';
import {useVerification, type VerificationOptions} from './useVerification';

/**
 * Extends the hook's options, so the caller's callbacks reach `useVerification` without being
 * named here.
 */
interface Props extends VerificationOptions {
  /** Replaces the form's own title and back arrow. */
  header?: ReactNode;
  /** Rendered beside the method's title. */
  titleAction?: ReactNode;
}

/**
 * Derived from the hook's return type, so a value added to the hook is available to both parts
 * without a change here.
 */
type PartProps = ReturnType<typeof useVerification> & {item: PaymentMethod};

/** The page on which the owner enters a card's test charge or a bank account's two deposits. */
export function VerificationForm({header, titleAction, ...options}: Props) {
  // Called once, and its result is shared by spreading it into the parts. A second call inside a
  // part would create a separate form that the Verify button knows nothing about.
  const verification = useVerification(options);
  const {form, banner, isBank} = verification;
  const {item} = options;
  const scrollView = useRef<ScrollView>(null);
  // The banner sits near the top and the button is below the form, so a user who has scrolled down
  // would miss the message. The effect scrolls up when a new text appears and leaves the position
  // alone when the text is cleared.
  useEffect(() => {
    if (banner) scrollView.current?.scrollTo({y: 0});
  }, [banner]);

  // A `header` of null or undefined gives the default one, whose title follows the kind of method.
  // While submitting, Cancel is disabled, so that button cannot leave the page before the answer
  // arrives.
  return (
    <FormFrame
      ref={scrollView}
      backgroundColor={RuvoColor.GREY100}
      header={header ?? <BackButtonHeader title={isBank ? 'Verify Bank Account' : 'Verify Credit Card'} />}
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            disabled={form.isSubmitting}
            onPress={goBack}
            testID={TestIDType.Action + 'Cancel'}
          />
          <RuvoLoadingButton
            title="Verify"
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Text + 'Verify'}
          />
        </>
      }
    >
      <View style={styles.column}>
        <MethodSummary item={item} action={titleAction} style={CardStyles.outlinedCard} />
        <ErrorBanner text={banner} />
        {isBank ? <Deposits {...verification} item={item} /> : <Charge {...verification} item={item} />}
      </View>
    </FormFrame>
  );
}

/**
 * Binds the deposits to `firstAmount` and `secondAmount`. The first of these is also the field
 * `Charge` uses for its single amount, which causes no clash because only one of the two parts is
 * rendered.
 */
const Deposits = ({item, form, isLastAttempt}: PartProps) => (
  <View style={styles.column} testID={TestIDType.View + 'BankAcc'}>
    <Heading title="Verify your bank account" />
    <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + 'Deposit'}>
      On {date(item.DateDeposits, 'shortDate')}, we made two small deposits. Please enter the exact amounts (in USD) of
      those deposits below to verify this account.{'\n\n'}
      <Text style={TextStyle.BOLD_MEDIUM}>Note:</Text> Deposits must be entered in USD. If you see a different currency,
      please contact your financial institution to get this converted.
    </Text>
    {isLastAttempt && <LastAttemptBadge />}
    <View style={styles.field}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Deposit 1</Text>
      <AmountField aria-label="Deposit 1" {...form.field('firstAmount')} testID={TestIDType.TextInput + 'Amt'} />
    </View>
    <View style={styles.field}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Deposit 2</Text>
      <AmountField aria-label="Deposit 2" {...form.field('secondAmount')} testID={TestIDType.Text + 'Amt2'} />
    </View>
  </View>
);

/**
 * Lets the owner of a card prove it by the amount charged or by the authorization code. The
 * choices are kept in the form's values, so they are submitted along with the typed text. A
 * foreign card adds the choice of currency.
 */
function Charge({item, form, isForeignCard, asksAmount, isLastAttempt}: PartProps) {
  // Each flag stands for a pair of radio buttons, one selected when it is true and the other when
  // it is false, so exactly one of a pair is on.
  const {usesCode, isInCardCurrency} = form.values;
  // The card's details can be absent. The empty object keeps the destructuring from throwing in
  // that case.
  const {UserCurrency, UserCurrencyCode} = item.CreditCardDetails ?? {};
  // Used only while the amount is the chosen method. The code has its own label, whatever the
  // card's currency.
  const amountLabel = isForeignCard
    ? 'Confirm your currency and enter the amount charged'
    : 'Enter exact amount charged from this card';

  // The amount field stands after both branches because `asksAmount`, not the chosen method,
  // decides whether it appears. For a foreign card with the code chosen, the label "Tell us the
  // amount you see" comes last in its branch and so ends up right above that field. For other
  // cards the currency group holds USD alone.
  return (
    <View style={styles.column} testID={TestIDType.View + 'Others'}>
      <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + 'Charge'}>
        We made a temporary charge to the card provided on {date(item.DateDeposits, 'shortDate')}
      </Text>
      <Heading title="Select a method to verify your credit card" />
      <View role="radiogroup" style={styles.choices}>
        <RuvoRadioButton
          title="Amount Charged"
          isSelected={!usesCode}
          onPress={() => form.set({usesCode: false})}
          testID={TestIDType.RadioButton + 'AmtCharged'}
        />
        <RuvoRadioButton
          title="Authorization Code"
          isSelected={usesCode}
          onPress={() => form.set({usesCode: true})}
          testID={TestIDType.RadioButton + 'AuthCode'}
        />
      </View>
      {isLastAttempt && <LastAttemptBadge />}
      <Text style={styles.label} testID={TestIDType.Text + 'Label'}>
        {usesCode ? 'Enter the six-digit authorization code' : amountLabel}
      </Text>
      {usesCode ? (
        <View style={styles.column} testID={TestIDType.View + 'AuthCode'}>
          <RuvoTextInput
            aria-label="Authorization code"
            {...form.field('code')}
            maxLength={6}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            testID={TestIDType.TextInput + 'AuthCode'}
          />
          {isForeignCard && (
            <Text style={styles.label} testID={TestIDType.Text + 'ShowUserCurrency'}>
              Tell us the amount you see
            </Text>
          )}
        </View>
      ) : (
        <View role="radiogroup" style={styles.column} testID={TestIDType.View + 'AmtCharge'}>
          {isForeignCard && (
            <RuvoRadioButton
              title={`${UserCurrency ?? ''} (${UserCurrencyCode})`}
              isSelected={isInCardCurrency}
              onPress={() => form.set({isInCardCurrency: true})}
              testID={TestIDType.RadioButton + 'UserCurrency'}
            />
          )}
          <RuvoRadioButton
            title={isForeignCard ? 'United States Dollar (USD)' : 'USD'}
            isSelected={!isInCardCurrency}
            onPress={() => form.set({isInCardCurrency: false})}
            testID={TestIDType.RadioButton + 'USDollar'}
          />
        </View>
      )}
      {asksAmount && (
        <AmountField aria-label="Amount" {...form.field('firstAmount')} testID={TestIDType.TextInput + 'Amt'} />
      )}
      {usesCode && (
        <Text style={textStyles.note} testID={TestIDType.Text + 'AuthCodeText'}>
          You may have to contact your financial institution to obtain the authorization code associated with this
          transaction.
        </Text>
      )}
    </View>
  );
}

/**
 * Shared by both parts, and since only one part is rendered at a time, its fixed test identifier
 * appears once on the page.
 */
const Heading = ({title}: {title: string}) => (
  <Text role="heading" style={textStyles.heading} testID={TestIDType.Text + 'VPMLabel'}>
    {title}
  </Text>
);

/**
 * The number in the text is fixed, so this may be rendered only under `isLastAttempt`, as both
 * parts do.
 */
const LastAttemptBadge = () => (
  <View style={CommonStyles.row} testID={TestIDType.View + 'AttemptLeft'}>
    <BadgeView title="1 Attempt Left" backgroundColor={RuvoColor.DARK_ORANGE} />
  </View>
);

/**
 * Takes `onChangeText` out of the field's props and passes each text through `withDecimalPoint`
 * first, so the form stores the converted text and not the raw input. The props after the spread
 * win over the caller's, which gives all amounts the same keyboard, placeholder and limit. The 10
 * characters include the decimal point, so 1234567.89 just fits.
 */
const AmountField = ({onChangeText, ...field}: RuvoTextInputProps) => (
  <RuvoTextInput
    {...field}
    onChangeText={(text) => onChangeText?.(withDecimalPoint(text))}
    placeholder="0.00"
    keyboardType="decimal-pad"
    maxLength={10}
    returnKeyType="done"
  />
);

/**
 * The choices wrap onto a second line when both radio buttons do not fit side by side, and
 * `rowGap` applies only then.
 */
const styles = StyleSheet.create({
  column: {gap: 16},
  field: {gap: 8},
  choices: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 16},
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 8},
});
