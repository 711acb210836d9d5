import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {PaymentReceipt} from '@/api/records/cashAccount';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {useLeaveFeedback} from './useLeaveFeedback';

interface Props {
  feedbackReceiptData: Pick<PaymentReceipt, 'HasProjectFeedback' | 'FeedbackInvoiceID' | 'FreelancerScreenName'>;
}

/** The bar under the receipt of a paid invoice. */
export function FeedbackComponent({feedbackReceiptData: receipt}: Props) {
  const leaveFeedback = useLeaveFeedback();
  const [sentFor, setSentFor] = useState<number>();
  const invoiceId = receipt.FeedbackInvoiceID ?? 0;

  function onSent() {
    setSentFor(invoiceId);
    fireEvent('UpdateInvoiceDetails');
  }

  return (
    <BottomBar>
      {receipt.HasProjectFeedback || sentFor === invoiceId ? (
        <View style={styles.given}>
          <RuvoIcon name="like" size={20} color={RuvoColor.PRIMARY} />
          <Text style={TextStyle.REGULAR_LARGE}>Feedback given</Text>
        </View>
      ) : (
        <RuvoButton
          title="Leave Feedback"
          onPress={() => leaveFeedback({invoiceId, screenName: receipt.FreelancerScreenName, height: 560, onSent})}
          testID={TestIDType.Action + 'LeaveFeedback'}
        />
      )}
    </BottomBar>
  );
}

const styles = StyleSheet.create({given: {...LoaderStyle, flexDirection: 'row', gap: 8, height: 46}});
