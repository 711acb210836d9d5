import type {ReactNode, Ref} from 'react';
import {KeyboardAvoidingView, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '../../overlays/keyboard';
import {isIOS} from '../../theme/constants';
import {bottomButtonViewStyle, CommonStyles, RuvoColor} from '../../theme/theme';

interface Props {
  header?: ReactNode;
  children: ReactNode;
  /** One or two buttons side by side, at the bottom of the screen. */
  actions?: ReactNode;
  /** Scrolls to the top when this changes. */
  page?: number;
  backgroundColor?: string;
  /** The style of the scrolling content. */
  contentStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ScrollView>;
}

/** The layout of a form screen: scrolling fields between the header and the buttons, all above the keyboard. */
export function FormFrame({
  header,
  children,
  actions,
  page,
  backgroundColor = RuvoColor.WHITE,
  contentStyle,
  ref,
}: Props) {
  const {bottom} = useSafeAreaInsets();
  useAndroidKeyboardAdjustResize();
  return (
    <KeyboardAvoidingView style={[CommonStyles.flex, {backgroundColor}]} behavior={isIOS ? 'padding' : undefined}>
      {header}
      <ScrollView
        key={page}
        ref={ref}
        style={CommonStyles.flex}
        contentContainerStyle={[styles.content, !actions && {paddingBottom: bottom + 24}, contentStyle]}
        // Lets the first tap reach a button while the keyboard is open.
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      {actions && <View style={[bottomButtonViewStyle, {paddingBottom: bottom + 9}]}>{actions}</View>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  // Limit the width in wide browser windows.
  content: {flexGrow: 1, padding: 16, width: '100%', maxWidth: 480, alignSelf: 'center'},
});
