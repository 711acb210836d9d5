import type {ComponentProps, Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';

type Props = ComponentProps<typeof SheetFrame> & {ref?: Ref<ScrollView>};

/** A `SheetFrame` whose fields scroll when the keyboard leaves too little room. */
export const FormSheet = ({children, ref, ...frame}: Props) => (
  <SheetFrame {...frame}>
    <ScrollView ref={ref} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </SheetFrame>
);

const styles = StyleSheet.create({content: {paddingHorizontal: 16, paddingBottom: 16}});
