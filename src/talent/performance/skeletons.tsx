/*
 * Draws placeholders for the three sections of the performance tab while their data loads, each
 * under the title of the section it stands in for. The shapes go to Skeleton as levels, where
 * belongs_to names the primary_key of a box one level up.
 */
import type {DimensionValue} from 'react-native';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles} from '@/foundation/theme/theme';
import {Section} from '../profile/Section';

const card = {...CardStyles.outlinedCard, gap: 10, padding: 12};
/**
 * Without belongs_to the bar is a level-one shape with no parent box, as in the testimonial cards.
 */
const bar = (width: DimensionValue, height = 14, belongs_to?: number) => ({attributes: {width, height}, belongs_to});
const threeCards = [1, 2, 3];

/**
 * Array(3).fill puts the same object in all three places, so the columns share primary_key 1, the
 * key that the four bars name.
 */
export const SkeletonAllTimeTransactionData = () => (
  <Section title="All-Time Transaction Data" testID={TestIDType.View + 'PRLoaderTxnData'}>
    <Skeleton
      root={{...card, flexDirection: 'row'}}
      levelone={Array(3).fill({attributes: {flex: 1, gap: 8}, primary_key: 1})}
      leveltwo={[bar('90%', 14, 1), bar('60%', 20, 1), bar('90%', 14, 1), bar('60%', 20, 1)]}
    />
  </Section>
);

/**
 * Level one is a row above two bars. The row holds a 48 by 48 block and a column, and the column
 * holds a split row, with bars of 45% and 25%, above a full-width bar.
 */
export const SkeletonFeedbacks = () => (
  <Section title="Feedback" testID={TestIDType.View + 'PRLoaderFeedbacks'}>
    {threeCards.map((key) => (
      <Skeleton
        key={key}
        root={card}
        levelone={[{attributes: {flexDirection: 'row', gap: 12}, primary_key: 1}, bar('100%'), bar('60%')]}
        leveltwo={[bar(48, 48, 1), {attributes: {flex: 1, gap: 12}, belongs_to: 1, primary_key: 2}]}
        levelthree={[
          {attributes: {flexDirection: 'row', justifyContent: 'space-between'}, belongs_to: 2, primary_key: 3},
          bar('100%', 14, 2),
        ]}
        levelFour={[bar('45%', 14, 3), bar('25%', 14, 3)]}
      />
    ))}
  </Section>
);

export const SkeletonTestimonials = () => (
  <Section title="Testimonials" testID={TestIDType.View + 'PRLoaderTestimonials'}>
    {threeCards.map((key) => (
      <Skeleton key={key} root={card} levelone={[bar('40%', 18), bar('100%'), bar('100%'), bar('100%'), bar('70%')]} />
    ))}
  </Section>
);
