/*
 * Shows an activity indicator, with the message below it if there is one.
 */
import {ActivityIndicator, Text, View, type ActivityIndicatorProps, type StyleProp, type ViewStyle} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';

interface Props extends Pick<ActivityIndicatorProps, 'size' | 'color'> {
  /**
   * Also read out by screen readers in place of "Loading"; an empty string counts as no message,
   * so "Loading" is kept.
   */
  message?: string;
  style?: StyleProp<ViewStyle>;
}

/** A spinner with an optional message. Pass `LoaderStyle` to centre it. */
export const Loader = ({message, size, color = RuvoColor.PRIMARY, style}: Props) => (
  <View role="progressbar" aria-label={message || 'Loading'} style={style} testID={TestIDType.View + 'Loader'}>
    <ActivityIndicator size={size} color={color} />
    {!!message && <Text style={[TextStyle.REGULAR_MEDIUM, {textAlign: 'center', marginTop: 8}]}>{message}</Text>}
  </View>
);
