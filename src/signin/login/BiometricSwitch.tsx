/*
 * Draws a labelled switch for biometric log-in and keeps no state of its own.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RuvoSwitch} from '@/foundation/controls/fields/RuvoSwitch';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  value: boolean;
  /**
   * Carries no new value: the owner works out the next state itself, since turning on may first
   * need a biometric check that can fail.
   */
  onValueChange: () => void;
  disabled?: boolean;
  /** The device's biometry type: "fingerprint", "face" … */
  biometryType: string;
}

export const BiometricSwitch = ({value, onValueChange, disabled, biometryType}: Props) => (
  <View style={styles.line}>
    <Text style={TextStyle.REGULAR_MEDIUM}>Enable {biometryType}</Text>
    <RuvoSwitch
      value={value}
      onValueChange={onValueChange}
      disabled={disabled}
      label={`Enable ${biometryType}`}
      testID={TestIDType.RadioButton + 'Switch'}
    />
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
});
