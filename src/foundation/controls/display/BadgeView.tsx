import {Text, View, type StyleProp, type TextStyle as NativeTextStyle} from 'react-native';
import {RuvoColor, TextStyle} from '../../theme/theme';

interface Props {
  title?: string;
  backgroundColor?: string;
  /** The colour is ignored: the title is always white. */
  textStyle?: StyleProp<NativeTextStyle>;
  borderRadius?: number;
  paddingVertical?: number;
  paddingHorizontal?: number;
  marginEnd?: number;
  testID?: string;
}

/** A short label on a coloured background: "Featured", "Premium". */
export const BadgeView = ({
  title,
  backgroundColor = RuvoColor.TILE_GREEN,
  textStyle = TextStyle.REGULAR_SMALL,
  borderRadius = 4,
  paddingVertical = 4,
  paddingHorizontal = 8,
  marginEnd,
  testID = '',
}: Props) => (
  <View style={{backgroundColor, borderRadius, paddingVertical, paddingHorizontal, marginEnd}}>
    <Text style={[textStyle, {color: RuvoColor.WHITE}]} testID={testID}>
      {title}
    </Text>
  </View>
);
