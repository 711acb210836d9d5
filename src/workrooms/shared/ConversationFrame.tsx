import type {PropsWithChildren} from 'react';
import {KeyboardAvoidingView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import {useKeyboardHeight} from '@/foundation/platform/useKeyboardHeight';
import {isIOS} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** A screen with a composer at its foot, which stays above the keyboard. */
export function ConversationFrame({children}: PropsWithChildren) {
  const {bottom} = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  useAndroidKeyboardAdjustResize();
  return (
    <KeyboardAvoidingView style={styles.screen} behavior={isIOS ? 'padding' : undefined}>
      <View style={[CommonStyles.flex, {paddingBottom: keyboard ? 0 : bottom}]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

/** A grey box below the messages that says why, or on what terms, the user can write. */
export const Notice = ({title, children}: PropsWithChildren<{title?: string}>) => (
  <View style={styles.notice}>
    {!!title && <Text style={styles.title}>{title}</Text>}
    {!!children && <Text style={styles.text}>{children}</Text>}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  notice: {
    gap: 4,
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: RuvoColor.GREYF6,
  },
  title: {...TextStyle.MEDIUM_MEDIUM, textAlign: 'center'},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
});
