import {Text, View, type StyleProp, type TextStyle as TextLook} from 'react-native';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Props {
  title?: string;
  backgroundColor?: string;
  /** The title is white whatever this says. */
  textStyle?: StyleProp<TextLook>;
  borderRadius?: number;
  paddingVertical?: number;
  paddingHorizontal?: number;
  marginEnd?: number;
  testID?: string;
}

/** A word or two on a coloured ground: "Featured", "Premium". */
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
