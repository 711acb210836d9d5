import {StyleSheet, Text, View} from 'react-native';
import type {PendingAutoFundItem} from '@/api/records/payments';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {sum} from '../shared/amounts';
import {AutoFundPendingItems} from './AutoFundPendingItems';

/** Warns an employer without a method what will be charged as soon as there is one. */
export function PendingAutoFunds({items, onDisabled}: {items: PendingAutoFundItem[]; onDisabled: () => void}) {
  const sheet = useBottomSheet();
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Text style={styles.count} testID={TestIDType.Text + 'PendingFunds'}>
          {items.length} Pending AutoFund Payments
        </Text>
        <Text style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + 'PendingFundsAmt'}>
          {currency(sum(items.map(({Amount}) => Amount)))}
        </Text>
      </View>
      <Text style={TextStyle.REGULAR_MEDIUM}>
        AutoFund will be processed within 24 hours of having a valid payment method. You can view and disable AutoFund
        requests from Manage AutoFund.
      </Text>
      <RuvoOutlineButton
        title="Manage AutoFund"
        backgroundColor={RuvoColor.WHITE}
        onPress={() => sheet.open({height: 600, content: <AutoFundPendingItems {...{items, onDisabled}} />})}
        testID={TestIDType.Action + 'ManageAutoFunds'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {gap: 12, padding: 16, borderRadius: 4, backgroundColor: RuvoColor.LIGHT_ORANGE},
  head: {flexDirection: 'row', gap: 16},
  count: {...TextStyle.MEDIUM_LARGE, flex: 1},
});
