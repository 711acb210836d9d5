import {View} from 'react-native';
import {PayReasonType} from '@/api/records/payments';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {checkoutStyles} from '../checkout/checkoutStyles';
import {ChoosePaymentMethodsComponent} from '../checkout/ChoosePaymentMethodsComponent';
import {FundingFrame} from '../checkout/FundingFrame';
import {RuvoPaymentProvider, useRuvoPayment} from '../checkout/RuvoPaymentProvider';
import {SectionHeading} from '../shared/SectionHeading';

/** The employer types an amount and pays it into the cash account. */
export const AddFundsInCashAccount = ({route}: ScreenProps<'AddFundsInCashAccount'>) => (
  <RuvoPaymentProvider reasonType={PayReasonType.CashAccount} routeParams={route.params}>
    <CashFunding />
  </RuvoPaymentProvider>
);

function CashFunding() {
  const {request, payMethodAmount, setTypedAmount} = useRuvoPayment();
  return (
    <FundingFrame account="Cash Account">
      <View style={checkoutStyles.section}>
        <SectionHeading title="Enter Amount to Add to Cash Account" />
        <DollarInputView value={payMethodAmount} onChangeText={setTypedAmount} testID={TestIDType.TextInput + 'Amt'} />
      </View>
      <WhenLoaded request={request}>{(data) => <ChoosePaymentMethodsComponent data={data} />}</WhenLoaded>
    </FundingFrame>
  );
}
