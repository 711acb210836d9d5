import {useEffect, useImperativeHandle, useRef, type ReactNode, type Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import {RuvoColor} from '@/foundation/theme/theme';

interface Props {
  children: ReactNode;
  /** The banner text. Scrolls the page to the top when it appears. */
  problem?: string;
  ref?: Ref<ScrollView>;
}

/** The keyboard-aware scroll container of the signed-out forms. */
export function SignInPage({children, problem, ref}: Props) {
  const page = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => page.current!);
  useEffect(() => {
    if (problem) page.current?.scrollTo({y: 0});
  }, [problem]);
  useAndroidKeyboardAdjustResize();
  const {bottom} = useSafeAreaInsets();
  return (
    <ScrollView
      ref={page}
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
  // Limits the width in wide browser windows.
  content: {flexGrow: 1, paddingHorizontal: 16, paddingTop: 32, width: '100%', maxWidth: 480, alignSelf: 'center'},
});
