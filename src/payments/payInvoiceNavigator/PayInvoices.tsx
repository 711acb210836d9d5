import {StyleSheet, Text, View} from 'react-native';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {AvailableFundsComponent} from '../checkout/AvailableFundsComponent';
import {checkoutStyles} from '../checkout/checkoutStyles';
import {ChoosePaymentMethodsComponent} from '../checkout/ChoosePaymentMethodsComponent';
import {useRuvoPayment} from '../checkout/RuvoPaymentProvider';
import {textStyles} from '../shared/textStyles';
import {PayInvoiceHeader} from './PayInvoiceHeader';
import {PayInvoiceIdComponent} from './PayInvoiceIdComponent';

/** The first step: which funds to apply, and which method pays the rest. */
export function PayInvoices() {
  const {request, showChoosePayMethods, canPay} = useRuvoPayment();
  return (
    <FormFrame
      backgroundColor={RuvoColor.GREY100}
      header={<PayInvoiceHeader isHalfProgress />}
      actions={
        <RuvoButton
          title="Continue"
          disabled={!canPay}
          onPress={() => navigate('PayInvoicesReceipt')}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <WhenLoaded request={request}>
        {(data) => (
          <View style={checkoutStyles.page} testID={TestIDType.List + 'PayInvoice'}>
            <PayInvoiceIdComponent data={data} />
            {!data.UsePayMethods && (
              <Text style={styles.note} testID={TestIDType.Error + 'LessD1Amt'}>
                Invoice less than $1 can only be paid with your available funds(Cash Account or Vaultra funds).
              </Text>
            )}
            {data.ShowApplyFunds && <AvailableFundsComponent data={data} />}
            {showChoosePayMethods && <ChoosePaymentMethodsComponent data={data} />}
          </View>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

const styles = StyleSheet.create({note: {...textStyles.note, textAlign: 'center'}});
