import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {PayMethodStatus, PayMethodType, PayReasonType} from '@/api/records/payments';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {ignoreSecondTap, useIsIgnoringTaps} from '@/foundation/controls/buttons/secondTap';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CashbackBadge, MethodBadge} from '../methods/MethodBadge';
import {PayMethodErrorPopup} from '../methods/PayMethodErrorPopup';
import {AmountRow} from '../shared/AmountRow';
import {getCashback, toAmount} from '../shared/amounts';
import {SectionHeading} from '../shared/SectionHeading';
import {textStyles} from '../shared/textStyles';
import {WireTransferLink} from '../shared/WireTransferKnowMore';
import type {CheckoutData} from './checkoutData';
import {wireTransfer, type CheckoutMethod} from './checkoutMethods';
import {checkoutStyles} from './checkoutStyles';
import {useRuvoPayment} from './RuvoPaymentProvider';

/** The choice of the method that pays what the applied funds do not cover. */
export function ChoosePaymentMethodsComponent({data}: {data: CheckoutData}) {
  const sheet = useBottomSheet();
  const {reasonType, payMethodAmount, selectedPayMethod, setSelectedPayMethod} = useRuvoPayment();
  const {PayMethodList: methods, CashbackPercent: percent} = data;
  // Start expanded if the method that will be charged would otherwise be hidden.
  const [isUnfolded, setIsUnfolded] = useState(() => !!selectedPayMethod && methods.indexOf(selectedPayMethod) > 1);
  const amount = toAmount(payMethodAmount);

  function choose(method: CheckoutMethod) {
    if (!method.PayMethodAdditionalText) return setSelectedPayMethod(method);
    sheet.open({
      height: method.ErrorBottomSheetHeight,
      hideCrossButton: true,
      content: <PayMethodErrorPopup payMethod={method} close={sheet.close} onConfirm={() => sheet.close(true)} />,
      onClose: (isConfirmed) => isConfirmed && setSelectedPayMethod(method),
    });
  }

  function unfold() {
    // Another method comes to lie under the finger.
    ignoreSecondTap();
    setIsUnfolded(true);
  }

  const renderRow = (method: CheckoutMethod, index: number) => (
    <MethodRow
      key={method.PayMethodID}
      method={method}
      index={index}
      isSelected={method.PayMethodID === selectedPayMethod?.PayMethodID}
      cashback={{percent, amount: getCashback(amount, percent)}}
      onPress={() => choose(method)}
    />
  );

  return (
    <View style={checkoutStyles.section} testID={TestIDType.View + 'ChoosePM'}>
      {reasonType === PayReasonType.Invoices && (
        <View style={styles.balance}>
          <AmountRow title="Balance Payment" amount={amount} tone="total" amountTestID={TestIDType.Text + 'Balance'} />
        </View>
      )}
      <SectionHeading title="Choose Payment Method" />
      <View>
        {methods.length > 0 && (
          <View style={CardStyles.outlinedCard}>
            {(isUnfolded ? methods : methods.slice(0, 2)).map(renderRow)}
            {methods.length > 2 && !isUnfolded && (
              <TextLink
                size="medium"
                title="Show all payment methods"
                icon="chevron-down"
                onPress={unfold}
                style={[checkoutStyles.rule, styles.showAll]}
                name="ShowAllPM"
              />
            )}
          </View>
        )}
        <TextLink
          size="medium"
          title="Add New Payment Method"
          icon="add"
          onPress={() => navigate('ViewAllPayMethods')}
          name="AddNewPM"
        />
      </View>
      <SectionHeading title="Other ways to pay">
        <CashbackBadge percent={percent} />
      </SectionHeading>
      <View>
        <View style={CardStyles.outlinedCard}>{renderRow(wireTransfer, -1)}</View>
        <WireTransferLink title="Know more" />
      </View>
    </View>
  );
}

interface RowProps {
  method: CheckoutMethod;
  index: number;
  isSelected: boolean;
  cashback: {percent: number; amount: number};
  onPress: () => void;
}

function MethodRow({method, index, isSelected, cashback, onPress}: RowProps) {
  const {PayMethodType: type, PayMethodSubTitle, isDisabled, IsPrimaryMethod} = method;
  const isIgnoringTaps = useIsIgnoringTaps();
  const isBank = type === PayMethodType.BankAccount;
  const isUnverified = type === PayMethodType.Card && method.Status === PayMethodStatus.Pending;
  const isFaded = isUnverified || (type === PayMethodType.PayPal && isDisabled);
  const testID = (name: string) => `${TestIDType.Text}${name}${index}`;

  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      pointerEvents={isIgnoringTaps ? 'none' : undefined}
      onPress={onPress}
      style={[styles.row, index > 0 && checkoutStyles.rule]}
      testID={`${TestIDType.RadioButton}PM${index}`}
    >
      <ChoiceMark kind="radio" isSelected={isSelected} style={isFaded && styles.faded} />
      <View style={styles.body}>
        <View style={styles.lines}>
          <Text style={TextStyle.MEDIUM_LARGE} testID={testID('PMTitle')}>
            {method.PayMethodTitle}
          </Text>
          {isBank && (
            <Text style={textStyles.note} testID={testID('PMSubtitle')}>
              <Text style={styles.credit}>{currency(cashback.amount)}</Text> instant cashback credit
            </Text>
          )}
          {!!PayMethodSubTitle && (
            <Text style={method.isExpired ? styles.error : textStyles.note} testID={testID('PMSubtitle')}>
              {PayMethodSubTitle}
            </Text>
          )}
          {isDisabled && (
            <Text style={styles.error} testID={testID('PMDisabled')}>
              Disabled
            </Text>
          )}
          {isUnverified && (
            <Text style={styles.warning} testID={testID('PMUnverified')}>
              Unverified
            </Text>
          )}
        </View>
        {(isBank || IsPrimaryMethod) && (
          <View style={styles.badges}>
            {isBank && <CashbackBadge percent={cashback.percent} testID={TestIDType.Text + 'ECheckCB'} />}
            {IsPrimaryMethod && <MethodBadge title="Primary" tone="primary" testID={TestIDType.View + 'PMPrimary'} />}
          </View>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  balance: {marginBottom: 12, padding: 16, borderRadius: 4, backgroundColor: RuvoColor.LIGHT_BLUE},
  showAll: {alignSelf: 'stretch', justifyContent: 'center'},
  row: {flexDirection: 'row', gap: 12, padding: 16},
  faded: {opacity: 0.1},
  // On a narrow phone the badges move below the text, so that the account's last digits stay in sight.
  body: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 8},
  lines: {flexGrow: 1, flexShrink: 1, flexBasis: 140, gap: 2},
  credit: {color: RuvoColor.GREEN},
  error: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED},
  warning: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.DARK_ORANGE},
  badges: {alignItems: 'flex-end', gap: 4},
});
