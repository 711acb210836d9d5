import {View} from 'react-native';
import {PayReasonType} from '@/api/records/payments';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {AvailableFundsComponent} from '../checkout/AvailableFundsComponent';
import {checkoutStyles} from '../checkout/checkoutStyles';
import {ChoosePaymentMethodsComponent} from '../checkout/ChoosePaymentMethodsComponent';
import {FundingFrame} from '../checkout/FundingFrame';
import {RuvoPaymentProvider, useRuvoPayment} from '../checkout/RuvoPaymentProvider';
import {AmountRow} from '../shared/AmountRow';

/** Pays the amount that a work room's link asks for into the job's Vaultra. */
export const AddFundsInVaultra = ({route}: ScreenProps<'AddFundsInVaultra'>) => (
  <RuvoPaymentProvider reasonType={PayReasonType.Vaultra} routeParams={route.params}>
    <VaultraFunding />
  </RuvoPaymentProvider>
);

function VaultraFunding() {
  const {request, showChoosePayMethods} = useRuvoPayment();
  return (
    <FundingFrame account="Vaultra">
      <WhenLoaded request={request}>
        {(data) => (
          <View style={checkoutStyles.page} testID={TestIDType.List + 'InvoiceID'}>
            <View style={checkoutStyles.box}>
              <AmountRow title="Total" amount={data.TotalPayableAmount} tone="total" />
            </View>
            {data.ShowApplyFunds && <AvailableFundsComponent data={data} />}
            {showChoosePayMethods && <ChoosePaymentMethodsComponent data={data} />}
          </View>
        )}
      </WhenLoaded>
    </FundingFrame>
  );
}
