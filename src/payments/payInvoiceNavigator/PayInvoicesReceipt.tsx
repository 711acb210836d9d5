/*
 * Shows what is about to be paid and from which sources, takes the user's agreement and starts the
 * payment. The checkout data arrives through `request`, and the content is drawn from it once
 * `WhenLoaded` hands it over. The split between the sources comes from the shared `useRuvoPayment`
 * state, read both by the screen and by `PaymentModes`. Agreement, reminder and button state
 * belong to `useConfirmPayment`, which hands its result to a callback that leaves the flow. If
 * payment stops being possible, the screen closes itself.
 */
import {useEffect, useRef} from 'react';
import {StyleSheet, View, type ScrollView} from 'react-native';
import {PayReasonType} from '@/api/records/payments';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {closeScreen, navigate, replaceScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import type {CheckoutData} from '../checkout/checkoutData';
import {earnsCashback} from '../checkout/checkoutMethods';
import {checkoutStyles} from '../checkout/checkoutStyles';
import {useRuvoPayment} from '../checkout/RuvoPaymentProvider';
import {useConfirmPayment} from '../checkout/useConfirmPayment';
import {AmountRow} from '../shared/AmountRow';
import {getCashback, sum, toAmount} from '../shared/amounts';
import {Bullet} from '../shared/Bullet';
import {SectionHeading} from '../shared/SectionHeading';
import {PayInvoiceHeader} from './PayInvoiceHeader';
import {PayInvoiceIdComponent} from './PayInvoiceIdComponent';

/** The second step: the amount from each source, the terms, and the payment itself. */
export function PayInvoicesReceipt({route}: ScreenProps<'PayInvoicesReceipt'>) {
  // `routeKey` comes from the shared payment state and is the screen to leave after paying. It is
  // used apart from `route.key`, which is this step's own and is closed when the user has to go
  // back to the first step.
  const {request, canPay, routeKey, isWireTransfer, freelancerScreenName} = useRuvoPayment();
  const scrollView = useRef<ScrollView>(null);

  // Runs with the outcome of the payment. A `BatchID` leads to the transaction's details, and an
  // empty or missing one just closes the flow.
  const {hasAgreed, toggleAgreement, reminder, button} = useConfirmPayment(({BatchID}) => {
    const ReasonType = PayReasonType.Invoices;
    // Replacing instead of navigating takes the checkout out of the history, so going back from
    // the receipt does not return to a payment already made.
    if (BatchID) replaceScreen(routeKey, 'CashAccountTxnDetails', {IsExternalReceipt: false, ReasonType, BatchID});
    else closeScreen(routeKey);
  });

  // A reload can take funds or the method away. Only the first step shows what is wrong and can correct it.
  const needsFirstStep = !canPay && !button.isLoading;
  // Closing is a side effect, so it waits for the render to finish. While the button is loading,
  // `needsFirstStep` stays false and a running payment keeps its screen even if `canPay` drops.
  // When loading ends the condition is worked out again, and the screen closes if `canPay` is
  // still false.
  useEffect(() => {
    if (needsFirstStep) closeScreen(route.key);
  }, [needsFirstStep, route.key]);

  // The hook's `onPress` is called even without agreement, since the hook also supplies the
  // reminder. `hasAgreed` is the value of the current render, so the scroll happens just when the
  // box was unticked at the moment of the press. The optional call covers the case where the form
  // is gone after the 200 ms.
  function makePayment() {
    button.onPress();
    // Wait until the reminder about the terms has been laid out.
    if (!hasAgreed) setTimeout(() => scrollView.current?.scrollToEnd(), 200);
  }

  // `makePayment` has to follow `{...button}`, because the later prop wins. In the other order the
  // hook's own `onPress` would be used and the form would not scroll to the reminder. Changing the
  // payment method is ignored while the button is loading, so the sources stay as they are during
  // a payment.
  return (
    <FormFrame
      ref={scrollView}
      backgroundColor={RuvoColor.GREY100}
      header={<PayInvoiceHeader />}
      actions={
        <RuvoLoadingButton
          title={isWireTransfer ? 'Pay & Get Transfer Details' : 'Make Payment'}
          {...button}
          onPress={makePayment}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <WhenLoaded request={request}>
        {(data) => (
          <View style={checkoutStyles.page} testID={TestIDType.List + 'PayInvoiceSummary'}>
            <PayInvoiceIdComponent data={data} />
            <PaymentSummary data={data} />
            <PaymentModes data={data} onChange={() => !button.isLoading && navigate('PayInvoicesScreen')} />
            <View style={checkoutStyles.section}>
              <ErrorBanner text={reminder} name="Terms" />
              <RuvoCheckBox
                title={
                  isWireTransfer
                    ? 'I acknowledge that funds cleared and received by Ruvo will be used to pay the selected invoices.'
                    : 'By checking this box, I acknowledge that:'
                }
                isSelected={hasAgreed}
                disabled={button.isLoading}
                onPress={toggleAgreement}
                testID={TestIDType.CheckBox + 'Terms'}
              />
              {!isWireTransfer && <Terms payee={freelancerScreenName} />}
            </View>
          </View>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

/**
 * Lists `AmountToShow` for each invoice, with the handling fee on a line of its own if there is
 * one. For amounts split as in `splitHandlingFee`, a value of 103 at 3 percent appears as 100 plus
 * a fee of 3, which meets a total of 103. `Key` serves as both the invoice number and the React
 * key, so it must be unique in the list.
 */
const PaymentSummary = ({data}: {data: CheckoutData}) => (
  <View style={checkoutStyles.section}>
    <SectionHeading title="Payment Summary" />
    <View style={checkoutStyles.box}>
      {data.ItemSummary.map(({Key, AmountToShow}) => (
        <AmountRow key={Key} title={`Invoice ID: ${Key}`} amount={AmountToShow} tone="muted" numberOfLines={1} />
      ))}
      {data.EMPHandlingFeeAmount > 0 && (
        <AmountRow
          title={`${data.EMPHandlingFeePercent}% Handling Fee`}
          amount={data.EMPHandlingFeeAmount}
          tone="muted"
        />
      )}
      <View style={checkoutStyles.rule} />
      <AmountRow
        title="Total"
        amount={data.TotalPayableAmount}
        tone="total"
        amountTestID={TestIDType.Text + 'InvoiceTotal'}
      />
    </View>
  </View>
);

/**
 * Draws one line for each source that contributes, and leaves out those at zero. The amounts come
 * from the shared payment state, while job names and the cashback percentage come from `data`.
 */
function PaymentModes({data, onChange}: {data: CheckoutData; onChange: () => void}) {
  const {funds, selectedPayMethod: method, payMethodAmount} = useRuvoPayment();
  // The state holds amounts as text. `toAmount` turns an empty one into 0, which hides its line
  // below.
  const vaultra = toAmount(funds.vaultraValue);
  const cash = toAmount(funds.cashAccountValue);
  const rest = toAmount(payMethodAmount);
  // Cashback is earned on the part charged to the payment method, not on the whole total. With a
  // `rest` of 50 and 2 percent it is 1: the credit line shows 1, the method's line shows 49, and
  // together they still make 50.
  const cashback = earnsCashback(method) ? getCashback(rest, data.CashbackPercent) : 0;
  // With more than one account, each job gets its own line and amount from `data`, though
  // `vaultra` still decides whether they appear at all. Job titles can be missing or equal, so the
  // lines are keyed by index further down.
  const vaultraLines = data.HasMoreThanOneVaultraAccount
    ? data.JobVaultraSummaries.map((job) => ({
        title: `Vaultra (${job.JobTitle ?? ''})`,
        amount: job.TotalVaultraAmount,
      }))
    : [{title: 'Vaultra', amount: vaultra}];

  // The link to change the method depends on `rest` alone, so it is offered even when no method is
  // selected yet. When funds cover everything, both the method and the link disappear.
  return (
    <View style={checkoutStyles.section}>
      <SectionHeading title="Mode of Payment" />
      <View style={checkoutStyles.box} testID={TestIDType.View + 'PaymentModes'}>
        {vaultra > 0 && vaultraLines.map((line, index) => <AmountRow key={index} {...line} tone="muted" />)}
        {cash > 0 && <AmountRow title="Cash Account" amount={cash} tone="muted" />}
        {cashback > 0 && <AmountRow title="Cashback Credit" amount={cashback} tone="credit" />}
        {rest > 0 && (
          <>
            {method && <AmountRow title={method.PayMethodTitle ?? ''} amount={sum([rest, -cashback])} />}
            <TextLink
              size="medium"
              title="Change Payment Method"
              onPress={onChange}
              style={styles.change}
              name="ChangePayMethod"
            />
          </>
        )}
      </View>
    </View>
  );
}

const Terms = ({payee}: {payee: string}) => (
  <View style={styles.terms} testID={TestIDType.View + 'TransferTerms'}>
    <Bullet>Ruvo is not an agent of {payee}</Bullet>
    <Bullet>{`${payee} has provided me the services "As Described"`}</Bullet>
    <Bullet>I authorize Ruvo to charge my payment method, and release payment to {payee}</Bullet>
    <Bullet>Once Ruvo releases payment to {payee} on my behalf, this amount cannot be recovered by Ruvo</Bullet>
  </View>
);

const styles = StyleSheet.create({
  // Offsets the link's touch target, which would double the gap.
  change: {marginVertical: -12},
  terms: {gap: 8, paddingStart: 28},
});
