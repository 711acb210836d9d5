import {StyleSheet, Text, View} from 'react-native';
import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';

export const NoInvoices = () => (
  <View style={styles.view} testID={TestIDType.Error + 'NoInvoices'}>
    <Svg width={85} height={100} viewBox="0 0 85 100" fill="none" strokeLinecap="round" aria-hidden>
      <Rect
        x={1}
        y={1}
        width={68}
        height={88}
        rx={6}
        fill={RuvoColor.WHITE}
        stroke={RuvoColor.GREY300}
        strokeWidth={2}
      />
      <Path d="M15 20h40M15 33h40M15 46h40M15 59h26M15 72h20" stroke={RuvoColor.GREY300} strokeWidth={4} />
      <Circle cx={65} cy={80} r={20} fill={RuvoColor.PRIMARY} />
      <Path d="M70 74h-7a3 3 0 0 0 0 6h4a3 3 0 0 1 0 6h-7M65 70v4M65 86v4" stroke={RuvoColor.WHITE} strokeWidth={2.5} />
    </Svg>
    <Text style={styles.text}>You have not {isEmployer ? 'received' : 'sent'} any invoices yet</Text>
  </View>
);

const styles = StyleSheet.create({
  view: {...LoaderStyle, gap: 16, padding: 24},
  text: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
});
