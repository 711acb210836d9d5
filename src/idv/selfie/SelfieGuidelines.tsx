import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Image} from '@/foundation/platform/Image';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';

const validExample = require('../../../assets/idv/ic_selfie_guidelines_valid.png');
const invalidExamples = require('../../../assets/idv/ic_selfie_guidelines_invalid.png');

/** The sheet that shows what an acceptable selfie looks like. */
export function SelfieGuidelines() {
  const {bottom} = useSafeAreaInsets();
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.sheet, {paddingBottom: bottom + 24}]}
    >
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        ID Photo Guidelines
      </Text>
      <View style={styles.row}>
        <View style={CommonStyles.flex}>
          <Bullets
            title="Guidelines"
            lines={[
              'Photo must be of you',
              'Look into the camera',
              'Eyes clearly visible',
              'Make a V sign or Thumbs up',
            ]}
          />
        </View>
        <Image source={validExample} alt="An acceptable selfie" style={styles.valid} />
      </View>
      <Bullets
        title="These photos will not be approved"
        lines={['Scanned Photos', 'Group Shots', 'With Sunglasses', 'Added Filters', 'Blurry Photos']}
      />
      <Image source={invalidExamples} alt="Examples of refused photos" contentFit="contain" style={styles.invalid} />
    </ScrollView>
  );
}

const Bullets = ({title, lines}: {title: string; lines: string[]}) => (
  <View style={styles.bullets}>
    <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
      {title}
    </Text>
    {lines.map((line) => (
      <View key={line} style={CommonStyles.row}>
        <Text style={TextStyle.REGULAR_MEDIUM}>{'   •  '}</Text>
        <Text style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>{line}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sheet: {gap: 20, paddingTop: 24, paddingHorizontal: 16},
  row: {flexDirection: 'row', gap: 12},
  bullets: {gap: 8},
  valid: {width: 100, height: 130, borderRadius: 10},
  invalid: {width: '100%', height: 250},
});
