/*
 * Draws a red box with an error text, but only on an explicit `false`; while the outcome is still
 * `undefined` it renders nothing.
 */
import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {RuvoColor, TextStyle} from '../../theme/theme';

interface Props {
  /** Only `false` shows the banner. */
  isAPISuccess?: boolean;
  errorMsgForUnsuccessfulAPI?: string;
  viewStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows the server's error message above a form. */
export const APIErrorBanner = ({isAPISuccess, errorMsgForUnsuccessfulAPI, viewStyle, testID}: Props) =>
  isAPISuccess === false && (
    <View role="alert" style={[styles.banner, viewStyle]}>
      <Text style={styles.message} testID={testID}>
        {errorMsgForUnsuccessfulAPI}
      </Text>
    </View>
  );

/**
 * `ProblemBanner` counts on this padding: with one line it reserves 12 + (24 + 20) + 12 = 68,
 * where 24 is the padding above and below the text.
 */
const styles = StyleSheet.create({
  banner: {backgroundColor: RuvoColor.MILD_RED, borderRadius: 4, padding: 12},
  message: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.WHITE},
});
