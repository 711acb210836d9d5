import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {haveSameFields} from '@/foundation/helpers/sameFields';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {JobInfo} from '../shared/jobInfo';

interface Props {
  item: JobInfo;
  index: number;
  /** The card is memoized, so the job may be stale: look it up by its id. */
  onJobSelected: (job: JobInfo) => void;
}

export const HireJobItem = memo(
  function HireJobItem({item, index, onJobSelected}: Props) {
    return (
      <Pressable
        role="button"
        onPress={() => onJobSelected(item)}
        style={({pressed}) => [styles.card, pressed && styles.pressed]}
        testID={`${TestIDType.View}Job${index}`}
      >
        <View style={styles.chips}>
          {item.isFeatured && (
            <View style={[styles.chip, styles.featured]}>
              <RuvoIcon name="bookmark" size={12} color={RuvoColor.PRIMARY} />
              <Text style={TextStyle.REGULAR_SMALL}>Featured</Text>
            </View>
          )}
          <View style={styles.chip}>
            <Text style={TextStyle.REGULAR_SMALL}>{item.quoteText}</Text>
            {item.isNew && <RuvoDot testID={TestIDType.View + 'NewQuotes'} />}
          </View>
        </View>
        <Text style={TextStyle.BOLD_LARGE}>{item.Title}</Text>
        <View style={styles.dates}>
          <Text style={styles.date}>
            Posted <Text style={styles.day}>{item.postedDateText}</Text>
          </Text>
          <Text style={styles.date}>
            {item.IsOpen ? 'Get quotes till ' : 'Closed for quotes '}
            <Text style={styles.day}>{item.expiryDateText}</Text>
          </Text>
        </View>
      </Pressable>
    );
  },
  (before, now) => before.index === now.index && haveSameFields(before.item, now.item, renderedFields),
);

const renderedFields = [
  'ProjectID',
  'isFeatured',
  'isNew',
  'Title',
  'postedDateText',
  'IsOpen',
  'expiryDateText',
  'quoteText',
] as const;

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, gap: 12, marginHorizontal: 16, marginBottom: 12, padding: 16},
  pressed: {opacity: 0.8},
  chips: {flexDirection: 'row', gap: 8},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: 4,
    backgroundColor: RuvoColor.GREY_BACKGROUND,
  },
  featured: {backgroundColor: RuvoColor.LIGHT_BLUE},
  dates: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, rowGap: 4},
  date: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  day: {...TextStyle.BOLD_SMALL, color: RuvoColor.BLACK},
});
