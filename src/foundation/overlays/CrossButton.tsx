import {Pressable, StyleSheet} from 'react-native';
import {RuvoIcon} from '../theme/RuvoIcon';
import {RuvoColor} from '../theme/theme';

/** The round close button above sheets and confirmations. */
export function CrossButton({onPress, testID}: {onPress: () => void; testID?: string}) {
  return (
    <Pressable role="button" aria-label="Close" style={styles.button} onPress={onPress} testID={testID}>
      <RuvoIcon name="cross" size={24} color={RuvoColor.WHITE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    marginBottom: 16,
    borderRadius: 24,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: RuvoColor.BLACK + '90',
  },
});
