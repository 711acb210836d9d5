import {ScrollView, StyleSheet, Text, useWindowDimensions} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {TextStyle} from '@/foundation/theme/theme';

/** Sheet content: an example of what to write in a field. */
export function SeeExamples({title, htmlText}: {title?: string; htmlText: string}) {
  const {width} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.page, {paddingBottom: bottom + 24}]}>
      {!!title && (
        <Text role="heading" style={TextStyle.BOLD_XLARGE}>
          {title}
        </Text>
      )}
      <RenderHtmlComponent
        contentWidth={width - 32}
        source={{html: htmlText}}
        defaultTextProps={{style: TextStyle.REGULAR_LARGE}}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({page: {gap: 16, paddingTop: 24, paddingHorizontal: 16}});
