import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

type Props = PropsWithChildren<{above?: string; total: string; below?: string}>;

/** An invoice's total in large type, between two optional lines. */
export const TotalBox = ({above, total, below, children}: Props) => (
  <View style={styles.box} testID={TestIDType.View + 'InvoiceAmount'}>
    {!!above && <Text style={styles.line}>{above}</Text>}
    <Text style={styles.total}>{total}</Text>
    {!!below && <Text style={styles.line}>{below}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {alignItems: 'center', gap: 6, padding: 16, borderRadius: 8, backgroundColor: RuvoColor.BLUE_BACKGROUND},
  line: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
  total: {...TextStyle.SEMIBOLD_XXLARGE, fontSize: 32, lineHeight: 40},
});
