import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomSheetKeyboardAvoidingWrapper} from '../overlays/keyboard';
import {bottomButtonViewStyle, CommonStyles, TextStyle} from '../theme/theme';

interface Props {
  title: string;
  titleTestID?: string;
  /** The list, or whatever fills the sheet; it scrolls by itself. */
  children: ReactNode;
  /** One or two buttons side by side. */
  actions?: ReactNode;
}

/** The body of a sheet to choose from: a title, a list, and an action bar that stays above the keyboard. */
export const SheetFrame = ({title, titleTestID, children, actions}: Props) => (
  <BottomSheetKeyboardAvoidingWrapper>
    <Text role="heading" style={styles.title} testID={titleTestID}>
      {title}
    </Text>
    <View style={CommonStyles.flex}>{children}</View>
    {actions && <View style={bottomButtonViewStyle}>{actions}</View>}
  </BottomSheetKeyboardAvoidingWrapper>
);

const styles = StyleSheet.create({
  title: {...TextStyle.BOLD_XLARGE, paddingHorizontal: 16, paddingBottom: 12},
});
