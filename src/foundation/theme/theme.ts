import {Platform, StyleSheet, type TextStyle as TextLook} from 'react-native';
import {isIOS} from './constants';

export const RuvoColor = {
  PRIMARY: '#2677C5',
  PALE_BLUE: '#BED6EE',
  LIGHT_BLUE: '#E5F2FF',
  DARK_BLUE: '#3E76B8',
  BLUE_BACKGROUND: '#F5FAFF',
  SECONDARY: '#293246',
  RED: '#DF5C00',
  DARK_RED: '#FF0000',
  MILD_RED: '#F45757',
  PALE_RED: '#FEEEEE',
  GREEN: '#3E7509',
  TILE_GREEN: '#4BAE4F',
  PALE_GREEN: '#EDF7ED',
  LIGHT_GREEN: '#3A962B',
  BLACK31: '#313131',
  BLACK33: '#333333',
  BLACK38: '#383838',
  BLACK: '#111111',
  BLACK_1A: '#1A1A1A',
  SECONDARY_BLACK: '#000000',
  BLACK42: '#424242',
  GREY400: '#707070',
  GREY300: '#CCCCCC',
  GREY200: '#E3E3E3',
  GREY100: '#F7F7F7',
  GREY500: '#AAAAAA',
  GREY9C: '#9C9C9C',
  GREY8B: '#8B8B8B',
  BORDER_GREY: '#D9D9D9',
  GREY_BACKGROUND: '#F2F2F2',
  BORDER_B8: '#B8B8B8',
  BORDER_DE: '#DEDEDE',
  GREYF6: '#F6F6F6',
  GREY91: '#919191',
  GREY_999: '#999999',
  GREY_666: '#666666',
  WHITE: '#FFFFFF',
  TRANSPARENT: 'rgba(255, 255, 255, 0)',
  ORANGE: '#E99A3D',
  DARK_ORANGE: '#DE7A1F',
  LIGHT_ORANGE: '#FFEBD9',
  PALE_YELLOW: '#E8AE1B',
  BLUE500: '#2196f3',
} as const;

type Weight = 400 | 500 | 600 | 700;

/** iOS picks a font face by weight; elsewhere each face is its own family. */
const faces: Record<Weight, string> = {400: 'Roboto', 500: 'Roboto-Medium', 600: 'Roboto-Medium', 700: 'Roboto-Bold'};
// Without this, browsers use a serif font until ours has loaded.
const fallback = Platform.OS === 'web' ? ', sans-serif' : '';

const font = (weight: Weight, fontSize: number, lineHeight: number): TextLook => ({
  fontFamily: isIOS ? 'Roboto' : faces[weight] + fallback,
  fontWeight: `${weight}`,
  fontStyle: 'normal',
  fontSize,
  lineHeight,
  color: RuvoColor.BLACK,
});

export const TextStyle = StyleSheet.create({
  REGULAR_TINY: font(400, 11, 14),
  REGULAR_SMALL: font(400, 12, 14),
  REGULAR_MEDIUM: font(400, 14, 20),
  REGULAR_LARGE: font(400, 16, 20),
  REGULAR_XLARGE: font(400, 18, 21),
  REGULAR_XXLARGE: font(400, 20, 25),
  MEDIUM_TINY: font(500, 11, 14),
  MEDIUM_SMALL: font(500, 12, 14),
  MEDIUM_MEDIUM: font(500, 14, 20),
  MEDIUM_LARGE: font(500, 16, 20),
  MEDIUM_XLARGE: font(500, 18, 21),
  BOLD_XXTINY: font(700, 8, 10),
  BOLD_TINY: font(700, 11, 14),
  BOLD_SMALL: font(700, 12, 14),
  BOLD_MEDIUM: font(700, 14, 20),
  BOLD_LARGE: font(700, 16, 20),
  BOLD_XLARGE: font(700, 18, 21),
  SEMIBOLD_TINY: font(600, 11, 24),
  SEMIBOLD_MEDIUM: font(600, 14, 20),
  SEMIBOLD_LARGE: font(600, 16, 24),
  SEMIBOLD_XLARGE: font(600, 18, 24),
  SEMIBOLD_XXLARGE: font(600, 24, 28),
});

/** The bar with one or two buttons at the bottom of sheets, dialogs and forms. */
export const bottomButtonViewStyle = {
  backgroundColor: RuvoColor.WHITE,
  borderTopWidth: 1,
  borderTopColor: RuvoColor.GREY200,
  paddingHorizontal: 16,
  paddingVertical: 9,
  flexDirection: 'row',
  gap: 8,
} as const;

export const CardStyles = StyleSheet.create({
  elavatedCard: {
    backgroundColor: RuvoColor.WHITE,
    ...(Platform.OS === 'android' ? {elevation: 2} : {boxShadow: '0 2px 2px #11111133'}),
    borderRadius: 4,
  },
  outlinedCard: {backgroundColor: RuvoColor.WHITE, borderWidth: 1, borderColor: RuvoColor.GREY200, borderRadius: 4},
});

/** Fills the space and centres its content: full-screen spinners, empty lists. */
export const LoaderStyle = {flex: 1, justifyContent: 'center', alignItems: 'center'} as const;

export const CommonStyles = StyleSheet.create({
  /** Grows a 20-point icon to a 44-point target without moving it. Browsers ignore `hitSlop`. */
  touchTarget: {padding: 12, margin: -12},
  flex: {flex: 1},
  row: {flexDirection: 'row'},
  flatList: {backgroundColor: RuvoColor.GREY_BACKGROUND},
  flatListEmptyContainer: {flexGrow: 1},
  flatListEmptyViewContainer: LoaderStyle,
  bottomSheetTopComponent: {flex: 1, paddingHorizontal: 16},
});
