import type {ReactNode, Ref} from 'react';
import {KeyboardAvoidingView, ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '../overlays/keyboard';
import {isIOS} from '../theme/constants';
import {bottomButtonViewStyle, CommonStyles, RuvoColor} from '../theme/theme';

interface Props {
  header?: ReactNode;
  children: ReactNode;
  /** One or two buttons side by side, at the foot of the screen. */
  actions?: ReactNode;
  /** Another page begins at its top. */
  page?: number;
  ref?: Ref<ScrollView>;
}

/** A screen to fill in: the fields scroll between the header and the buttons, all of it above the keyboard. */
export function FormFrame({header, children, actions, page, ref}: Props) {
  const {bottom} = useSafeAreaInsets();
  useAndroidKeyboardAdjustResize();
  return (
    <KeyboardAvoidingView style={styles.screen} behavior={isIOS ? 'padding' : undefined}>
      {header}
      <ScrollView
        key={page}
        ref={ref}
        style={CommonStyles.flex}
        contentContainerStyle={[styles.content, !actions && {paddingBottom: bottom + 24}]}
        // A first tap already reaches a button.
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      {actions && <View style={[bottomButtonViewStyle, {paddingBottom: bottom + 9}]}>{actions}</View>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  // A browser window can be much wider than a phone; lines of text should not follow it.
  content: {flexGrow: 1, padding: 16, width: '100%', maxWidth: 480, alignSelf: 'center'},
});
