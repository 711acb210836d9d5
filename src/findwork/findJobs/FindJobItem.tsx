import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CategoryLine} from '@/widgets/CategoryLine';
import {cardStyles} from '../shared/cardStyles';
import {isSameRow} from '../shared/lists';
import type {JobListing} from './jobListing';

interface Props {
  item: JobListing;
  index: number;
  onPress: () => void;
}

export const FindJobItem = memo(function FindJobItem({item, index, onPress}: Props) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[cardStyles.frame, cardStyles.content]}
      testID={`${TestIDType.View}Job${index}`}
    >
      <TopLine job={item} />
      <Text numberOfLines={2} style={TextStyle.BOLD_LARGE} testID={TestIDType.Text + 'JobTitle'}>
        {item.Title}
      </Text>
      <DotSeparatedRow>
        {item.paymentTerms.map((text) => (
          <Text key={text} style={TextStyle.MEDIUM_MEDIUM}>
            {text}
          </Text>
        ))}
      </DotSeparatedRow>
      {!!item.DescriptionShort && (
        <Text numberOfLines={3} style={TextStyle.REGULAR_MEDIUM}>
          {item.DescriptionShort}
        </Text>
      )}
      <View>
        <CategoryLine category={item.CategoryName} subCategory={item.SubCategory?.Key} />
        <ServiceSkills Skills={item.Skills} maxSkills={4} />
      </View>
      <Text style={cardStyles.caption}>Posted By</Text>
      <Employer job={item} />
    </Pressable>
  );
}, isSameRow);

function TopLine({job: {badges, postedText, quotesText, IsFavorite}}: {job: JobListing}) {
  const hasOwnLine = badges.length > 2;
  const badgeRow = badges.length > 0 && (
    <View style={styles.badges}>
      {badges.map(({title, color}) => (
        <BadgeView
          key={title}
          title={title}
          backgroundColor={color}
          textStyle={TextStyle.MEDIUM_SMALL}
          paddingVertical={3}
          paddingHorizontal={6}
        />
      ))}
    </View>
  );
  return (
    <View style={styles.columns}>
      <View style={styles.facts}>
        {hasOwnLine && badgeRow}
        <DotSeparatedRow>
          {!hasOwnLine && badgeRow}
          {!!postedText && <Text style={cardStyles.caption}>{postedText}</Text>}
          <Text style={cardStyles.caption}>{quotesText}</Text>
        </DotSeparatedRow>
      </View>
      <View aria-label={IsFavorite ? 'On your watchlist' : undefined}>
        <RuvoIcon name={IsFavorite ? 'star-filled' : 'star'} size={16} color={RuvoColor.PRIMARY} />
      </View>
    </View>
  );
}

const Employer = ({job}: {job: JobListing}) => (
  <View style={styles.columns}>
    <Avatar address={job.ThumbnailMedium} size={72} />
    <View style={styles.facts}>
      <Text numberOfLines={1} style={TextStyle.BOLD_MEDIUM}>
        {job.DisplayName}
      </Text>
      <Text numberOfLines={2} style={cardStyles.caption}>
        {job.EmployerCountryName}
      </Text>
      <DotSeparatedRow>
        {renderTrustMark(job)}
        {job.FeedbackText && <RatingChip text={job.FeedbackText} />}
      </DotSeparatedRow>
    </View>
  </View>
);

/** Not a component: `DotSeparatedRow` has to see that there is none. */
function renderTrustMark({PaymentText, IDVStatus, IsVerifiedPayMethod}: JobListing) {
  if (PaymentText) {
    return (
      <View style={styles.line}>
        <RuvoIcon name="dollar" size={20} />
        <Text style={TextStyle.MEDIUM_MEDIUM}>{PaymentText}</Text>
      </View>
    );
  }
  if (!IDVStatus && !IsVerifiedPayMethod) return null;
  return (
    <View aria-label={IDVStatus ? 'Identity verified' : 'Payment method verified'}>
      <RuvoIcon name={IDVStatus ? 'check-circle-filled' : 'check-circle'} size={20} color={RuvoColor.GREEN} />
    </View>
  );
}

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  facts: {flex: 1, gap: 6},
  badges: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 4},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
});
