/*
 * Two radio buttons that together show and set one boolean. The component keeps no state: the
 * parent passes the flag in, each button reports a fixed value through the callback, and the
 * selection moves when the parent renders again with the new flag.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {TestIDType} from '@/foundation/theme/constants';
import {textStyles} from '../shared/textStyles';

interface Props {
  /**
   * True selects "Both Emails" and false "Only Secondary Email". Since one button tests the flag
   * and the other its negation, exactly one is selected.
   */
  isOptedToCC: boolean;
  onChange: (isOptedToCC: boolean) => void;
}

/** Whether mail goes to both addresses or only to the secondary one. */
export const RecipientChoice = ({isOptedToCC, onChange}: Props) => (
  <>
    <Text style={[textStyles.label, styles.label]}>Receive emails on:</Text>
    <View role="radiogroup" style={styles.choices}>
      <RuvoRadioButton
        title="Both Emails"
        isSelected={isOptedToCC}
        onPress={() => onChange(true)}
        radioStyle={styles.choice}
        testID={TestIDType.RadioButton + 'CC'}
      />
      <RuvoRadioButton
        title="Only Secondary Email"
        isSelected={!isOptedToCC}
        onPress={() => onChange(false)}
        radioStyle={styles.choice}
        testID={TestIDType.RadioButton + 'Secondary'}
      />
    </View>
  </>
);

const styles = StyleSheet.create({
  label: {marginBottom: 0},
  choices: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 20},
  choice: {minHeight: 44},
});
