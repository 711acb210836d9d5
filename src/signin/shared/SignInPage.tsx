import {useEffect, useImperativeHandle, useRef, type ReactNode, type Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import {RuvoColor} from '@/foundation/theme/theme';

interface Props {
  children: ReactNode;
  /** What the banner at the top says: the page goes there, as the button can be far below. */
  problem?: string;
  ref?: Ref<ScrollView>;
}

/** The ground of the signed-out forms: it scrolls above the keyboard, and a first tap already reaches a button. */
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
  // A browser window can be much wider than a phone; lines of text and buttons should not follow it.
  content: {flexGrow: 1, paddingHorizontal: 16, paddingTop: 32, width: '100%', maxWidth: 480, alignSelf: 'center'},
});
