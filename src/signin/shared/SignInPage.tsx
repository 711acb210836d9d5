import type {ReactNode, Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '../../foundation/services/keyboard';
import {RuvoColor} from '../../foundation/theme/theme';

/** The ground of the signed-out forms: it scrolls above the keyboard, and a first tap already reaches a button. */
export function SignInPage({children, ref}: {children: ReactNode; ref?: Ref<ScrollView>}) {
  useAndroidKeyboardAdjustResize();
  const {bottom} = useSafeAreaInsets();
  return (
    <ScrollView
      ref={ref}
      style={styles.page}
      contentContainerStyle={[styles.content, {paddingBottom: 24 + bottom}]}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: RuvoColor.WHITE},
  // A browser window can be much wider than a phone; lines of text and buttons should not follow it.
  content: {flexGrow: 1, paddingHorizontal: 16, paddingTop: 32, width: '100%', maxWidth: 480, alignSelf: 'center'},
});
