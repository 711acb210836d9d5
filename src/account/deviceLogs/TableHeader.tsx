import {StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TooltipIcon} from '../shared/TooltipIcon';
import {columns, tableRow} from './columns';

export const TableHeader = () => (
  <View style={[tableRow, styles.header]}>
    <View style={columns.tick} />
    <Title column={columns.device} text="Device" />
    <Title column={columns.status} text="Status" />
    <Title column={columns.details} text="Login Details" />
    <Title column={columns.twoFactor} text="2FA" info="Is the device configured with Two Factor Authentication" />
    <Title column={columns.remembered} text="Remembered" info="Devices that are set as trusted" />
  </View>
);

const Title = ({column, text, info}: {column: ViewStyle; text: string; info?: string}) => (
  <View style={column}>
    <View style={styles.title}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{text}</Text>
      {info && <TooltipIcon content={info} icon="info-filled" size={14} color={RuvoColor.GREY400} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: {height: 44, backgroundColor: RuvoColor.GREY100},
  title: {flexDirection: 'row', alignItems: 'center', gap: 4},
});
