/*
 * Draws grey placeholders in the shape of the feedback and testimonial lists while their first
 * data loads. Both describe their blocks to `Skeleton` as two levels, where a block's `belongs_to`
 * names the `primary_key` of the group that holds it.
 */
import {StyleSheet, View} from 'react-native';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';

/**
 * Without `as const` the direction would widen to `string`, which the style types do not accept.
 */
const line = {flexDirection: 'row', gap: 12} as const;
const bar = (width: number | `${number}%`, height = 14) => ({width, height});

export const FeedbackSkeleton = () => (
  <View style={styles.page} testID={TestIDType.View + 'FeedbackSkeleton'}>
    <Skeleton
      root={{gap: 16}}
      levelone={[{attributes: bar('90%')}, {attributes: line, primary_key: 1}]}
      leveltwo={[bar(36, 36), bar(100, 36), bar(100, 36)].map((attributes) => ({attributes, belongs_to: 1}))}
    />
    {[0, 1, 2].map((row) => (
      <Skeleton
        key={row}
        root={line}
        levelone={[{attributes: bar(40, 40)}, {attributes: {flex: 1, gap: 12}, primary_key: 1}]}
        leveltwo={[bar('40%'), bar('100%'), bar('100%'), bar('70%')].map((attributes) => ({attributes, belongs_to: 1}))}
      />
    ))}
  </View>
);

/**
 * By these sizes a row is 56 + 12 + 20 = 88 high, so ten rows with gaps of 32 need 1168 points.
 * The page style cuts off what does not fit.
 */
export const TestimonialSkeleton = () => (
  <View style={styles.page} testID={TestIDType.View + 'TestimonialSkeleton'}>
    <Skeleton levelone={[{attributes: bar('80%')}]} />
    {Array.from({length: 10}, (_, row) => (
      <Skeleton
        key={row}
        root={{gap: 12}}
        levelone={[{attributes: bar('100%', 56)}, {attributes: line, primary_key: 1}]}
        leveltwo={[{...bar(120, 20), marginEnd: 'auto' as const}, bar(20, 20), bar(20, 20)].map((attributes) => ({
          attributes,
          belongs_to: 1,
        }))}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({page: {flex: 1, gap: 32, padding: 16, overflow: 'hidden'}});
