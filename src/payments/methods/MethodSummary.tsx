import type {ReactNode} from 'react';
import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {getMethodDetails} from './methodFacts';
import {PaymentIcon} from './PaymentIcon';
import type {PaymentMethod} from './paymentMethods';

interface Props {
  item: PaymentMethod;
  /** Rendered beside the title. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The method that a sheet or screen is about: title, billing address or account holder, and state. */
export function MethodSummary({item, action, style}: Props) {
  const details = getMethodDetails(item);
  return (
    <View style={[styles.summary, style]}>
      <PaymentIcon iconType={item.iconType} />
      <View style={styles.lines}>
        <View style={styles.titleRow}>
          <Text style={styles.title} testID={TestIDType.Text + 'PMTitle'}>
            {item.PayMethodTitle}
          </Text>
          {action}
        </View>
        {!!details && (
          <Text numberOfLines={3} style={styles.note} testID={TestIDType.Text + 'PMExtra'}>
            {details}
          </Text>
        )}
        {!!item.PayMethodSubTitle && (
          <Text style={[styles.note, {color: item.PayMethodSubTitleColor}]} testID={TestIDType.Text + 'PMSubtitle'}>
            {item.PayMethodSubTitle}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: {flexDirection: 'row', gap: 12, padding: 16},
  lines: {flex: 1, alignSelf: 'center', gap: 4},
  titleRow: {flexDirection: 'row', alignItems: 'center', gap: 8},
  title: {...TextStyle.MEDIUM_LARGE, flex: 1},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
