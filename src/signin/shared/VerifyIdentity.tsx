import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {VerificationOptions} from '../session/signInRules';

/** A verification method: "SMS", with "Send code to ******1234" under it. */
export interface VerifyIdentityOption {
  Key: string;
  Id: number;
  Description: string;
  /** "" when there is none. */
  Icon: IconName | '';
  IconColor: string;
  IconSize: number;
}

interface Props {
  verifyIdentityOptions?: VerifyIdentityOption[];
  selectedOption?: number;
  handleCheck?: (option: VerifyIdentityOption) => void;
}

export const VerifyIdentity = ({verifyIdentityOptions = [], selectedOption, handleCheck}: Props) => (
  <View style={styles.list} accessibilityRole="radiogroup" testID={TestIDType.View + 'VerifyIdentity'}>
    {verifyIdentityOptions.map((option) => (
      <Option
        key={option.Id}
        option={option}
        isSelected={option.Id === selectedOption}
        onPress={() => handleCheck?.(option)}
      />
    ))}
  </View>
);

function Option({option, isSelected, onPress}: {option: VerifyIdentityOption; isSelected: boolean; onPress(): void}) {
  const name = option.Key === VerificationOptions.BACKUP_CODE ? 'Backupcode' : option.Key;
  const label = (
    <Text style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + name}>
      {option.Key}
    </Text>
  );
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      style={({pressed}) => [styles.option, {height: option.Description ? 84 : 52}, pressed && styles.pressed]}
      onPress={onPress}
      testID={TestIDType.RadioButton + name}
    >
      <ChoiceMark kind="radio" isSelected={isSelected} testID={TestIDType.Icon + TestIDType.RadioButton + name} />
      {option.Description ? (
        <View style={styles.texts}>
          <View style={styles.labelLine}>
            <RuvoIcon
              style={styles.icon}
              name={option.Icon || undefined}
              size={option.IconSize}
              color={option.IconColor}
              testID={TestIDType.Icon + name}
            />
            {label}
          </View>
          <Text
            style={styles.description}
            numberOfLines={1}
            // Keep both ends of a long masked address visible.
            ellipsizeMode="middle"
            testID={TestIDType.Text + name + 'Desc'}
          >
            {option.Description}
          </Text>
        </View>
      ) : (
        label
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: {gap: 12, marginTop: 24, marginBottom: 20},
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: RuvoColor.WHITE,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    borderRadius: 4,
  },
  pressed: {opacity: 0.6},
  texts: {flex: 1, gap: 4},
  labelLine: {flexDirection: 'row', alignItems: 'center', gap: 8},
  // The icons differ in size; a fixed width aligns the labels.
  icon: {width: 22, textAlign: 'center'},
  description: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
