import {StyleSheet, Text, View} from 'react-native';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** The placeholder for sheet content that is not built yet. It takes the real component's props. */
export function sheetToCome<Props extends object>(name: string) {
  return function SheetToCome(_: Props) {
    return (
      <View style={styles.box}>
        <Text style={TextStyle.MEDIUM_XLARGE}>{name}</Text>
        <Text style={styles.note}>This part is not built yet.</Text>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  box: {...LoaderStyle, minHeight: 120, padding: 16, gap: 8},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
