import {StyleSheet, Text, View, type ViewProps} from 'react-native';
import {TextStyle} from '@/foundation/theme/theme';

/** A heading over its content, in a tab or an overlay. */
export const Section = ({title, style, children, ...view}: ViewProps & {title?: string}) => (
  <View {...view} style={[styles.section, style]}>
    {!!title && (
      <Text role="heading" style={TextStyle.BOLD_LARGE}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: {gap: 12, paddingTop: 24},
});
