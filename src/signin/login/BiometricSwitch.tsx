import {StyleSheet, Switch, Text, View} from 'react-native';
import {TestIDType} from '../../foundation/theme/constants';
import {RuvoColor, TextStyle} from '../../foundation/theme/theme';

interface Props {
  value: boolean;
  onValueChange: () => void;
  disabled?: boolean;
  /** What the phone offers: "fingerprint", "face" … */
  biometryType: string;
}

export const BiometricSwitch = ({value, onValueChange, disabled, biometryType}: Props) => (
  <View style={styles.line}>
    <Text style={TextStyle.REGULAR_MEDIUM}>Enable {biometryType}</Text>
    <Switch
      value={value}
      onValueChange={onValueChange}
      disabled={disabled}
      trackColor={{true: RuvoColor.PRIMARY, false: RuvoColor.GREY300}}
      thumbColor={RuvoColor.WHITE}
      accessibilityLabel={`Enable ${biometryType}`}
      testID={TestIDType.RadioButton + 'Switch'}
    />
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
});
