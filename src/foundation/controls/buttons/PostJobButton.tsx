import {use} from 'react';
import {Pressable, StyleSheet, Text} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {HeaderShellContext} from '../headers/headerShell';

export function PostJobButton() {
  const {onPressPostAJob} = use(HeaderShellContext);
  return (
    <Pressable
      role="button"
      style={({pressed}) => [styles.button, pressed && {opacity: 0.2}]}
      onPress={onPressPostAJob}
      testID={TestIDType.Action + 'PostJob'}
    >
      <Text style={styles.text}>Post a Job</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    marginStart: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: RuvoColor.PRIMARY,
  },
  text: {...TextStyle.REGULAR_LARGE, color: RuvoColor.WHITE},
});
