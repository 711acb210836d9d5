import type {ReactNode} from 'react';
import {Platform, StatusBar, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {windowWidth} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';

export interface HeaderFrameProps {
  backgroundColor?: string;
  /** Rendered below the title row, inside the header. */
  headerBottomView?: ReactNode;
  bottomBorder?: boolean;
}

interface Props extends HeaderFrameProps {
  children: ReactNode;
  rowStyle?: StyleProp<ViewStyle>;
}

/** The base of all headers: a 64-point row below the status bar, with a bottom border. */
export function HeaderFrame({
  backgroundColor = RuvoColor.WHITE,
  headerBottomView,
  bottomBorder = true,
  children,
  rowStyle,
}: Props) {
  const {top} = useSafeAreaInsets();
  return (
    <View style={[{paddingTop: top, backgroundColor}, bottomBorder && styles.border]}>
      {Platform.OS === 'android' && <StatusBar barStyle="dark-content" />}
      <View style={[styles.row, rowStyle]}>{children}</View>
      {headerBottomView}
    </View>
  );
}

/** A string, or a function that renders the subtitle. */
export type SubTitle = string | (() => ReactNode) | null;

interface TitleBoxProps {
  title?: string;
  subTitle?: SubTitle;
  /** The space to leave free on both sides of the title. */
  inset: number;
  titleTestID?: string;
  subTitleTestID: string;
  subTitleLines?: number;
}

/** A long title gets a smaller font on a narrow phone, where it would be cut off. */
const titleStyle = (title?: string) =>
  windowWidth < 360 && (title?.length ?? 0) > 26 ? TextStyle.MEDIUM_MEDIUM : TextStyle.MEDIUM_LARGE;

export const TitleBox = ({title, subTitle, inset, titleTestID, subTitleTestID, subTitleLines}: TitleBoxProps) => (
  <View style={[styles.titleBox, {start: inset, end: inset}]}>
    <Text role="heading" numberOfLines={1} style={titleStyle(title)} testID={titleTestID}>
      {title}
    </Text>
    {typeof subTitle === 'string' && (
      <Text numberOfLines={subTitleLines} style={styles.subTitle} testID={subTitleTestID}>
        {subTitle}
      </Text>
    )}
    {typeof subTitle === 'function' && subTitle()}
  </View>
);

const styles = StyleSheet.create({
  row: {height: 64, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  border: {borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY300},
  titleBox: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: RuvoColor.WHITE,
  },
  subTitle: {...TextStyle.REGULAR_MEDIUM, marginTop: 4, textAlign: 'center'},
});
