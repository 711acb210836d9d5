import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomSheetKeyboardAvoidingWrapper} from '../../overlays/keyboard';
import {bottomButtonViewStyle, CommonStyles, TextStyle} from '../../theme/theme';

interface Props {
  title: string;
  titleTestID?: string;
  /** Fills the sheet and does its own scrolling. */
  children: ReactNode;
  /** One or two buttons side by side. */
  actions?: ReactNode;
}

/** The layout of a sheet's content: a title, a body, and an action bar that stays above the keyboard. */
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
