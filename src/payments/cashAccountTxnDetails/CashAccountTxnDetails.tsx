import {StyleSheet, View} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {InvoicesService} from '@/api/InvoicesService';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/foundation/theme/theme';
import {FeedbackComponent} from '@/invoices/feedback/FeedbackComponent';
import {TxnDetailsExternalReceipt, TxnDetailsReceipt} from './receiptBodies';
import {getTxnTitle, prepareTxnDetails} from './txnDetails';
import {TxnDetailsHeader} from './TxnDetailsHeader';

/** The confirmation of a checkout, or the receipt for money that came in from outside. */
export function CashAccountTxnDetails({route}: ScreenProps<'CashAccountTxnDetails'>) {
  const {BatchID, ReasonType, IsExternalReceipt} = route.params;
  const request = useRequest(
    async () => {
      const answer = unwrap(await InvoicesService.getTransactionDetails(BatchID));
      return hasFailed(answer) ? answer : {data: prepareTxnDetails(answer.data, ReasonType)};
    },
    {deps: [BatchID], onLoaded: ({PaymentReceipts}) => !PaymentReceipts.length && closeScreen(route.key)},
  );
  const feedbackReceipt = !IsExternalReceipt && request.data?.feedbackReceipt;
  const Body = IsExternalReceipt ? TxnDetailsExternalReceipt : TxnDetailsReceipt;

  return (
    <View style={CommonStyles.flex}>
      <FormFrame
        header={<BackButtonHeader title={IsExternalReceipt ? 'Receipt' : 'Payment Confirmation'} increaseMiddleSpace />}
      >
        <WhenLoaded request={request}>
          {(txnDetails) =>
            txnDetails.PaymentReceipts.length > 0 && (
              <View style={styles.column}>
                <TxnDetailsHeader title={getTxnTitle(ReasonType)} txnDetails={txnDetails} />
                <Body txnDetails={txnDetails} />
              </View>
            )
          }
        </WhenLoaded>
      </FormFrame>
      {feedbackReceipt && <FeedbackComponent feedbackReceiptData={feedbackReceipt} />}
    </View>
  );
}

const styles = StyleSheet.create({column: {gap: 16}});
