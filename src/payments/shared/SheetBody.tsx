import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {bottomButtonViewStyle} from '@/foundation/theme/theme';

type Props = {children: ReactNode; actions?: ReactNode; testID?: string};

/** A padded column that scrolls above its buttons, in a sheet of fixed or of dynamic height. */
export function SheetBody({children, actions, testID}: Props) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, {paddingBottom: bottom}]}>
      <ScrollView contentContainerStyle={styles.content} testID={testID}>
        {children}
      </ScrollView>
      {actions && <View style={bottomButtonViewStyle}>{actions}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {flexGrow: 1, flexShrink: 1},
  content: {gap: 16, paddingHorizontal: 16, paddingVertical: 24},
});
