import {Pressable, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {formatQuoteCount} from '../shared/jobInfo';
import {PaymentStrip} from './PaymentStrip';
import type {ShownBudget, ShownJob} from './shownJob';

export const EmployerTitle = ({job, isFeatured}: {job: ShownJob; isFeatured: boolean}) => (
  <Text role="heading" style={styles.title} testID={TestIDType.Text + 'JDTitle'}>
    {job.JobTitle}
    {isFeatured && (
      <>
        {'  '}
        <View style={styles.featured}>
          <RuvoIcon name="bookmark" size={12} color={RuvoColor.PRIMARY} />
          <Text style={TextStyle.REGULAR_SMALL}>Featured</Text>
        </View>
      </>
    )}
  </Text>
);

interface Props {
  job: ShownJob;
  budget: ShownBudget;
  isFavorite?: boolean;
  onToggleWatchList?: () => void;
  showApplicants: (jobId: number) => void;
}

/** The title with badges, age, quote count, watch-list star and payment terms. */
export function FreelancerTitle({job, budget, isFavorite = false, onToggleWatchList, showApplicants}: Props) {
  const {badges = [], NumQuotes = 0} = job;
  const hasOwnLine = badges.length > 2;
  const badgeRow = badges.length > 0 && (
    <View style={styles.badges}>
      {badges.map(({title, color}) => (
        <BadgeView key={title} title={title} backgroundColor={color} />
      ))}
    </View>
  );
  return (
    <View style={styles.block}>
      <View style={styles.top}>
        <View style={styles.left}>
          {hasOwnLine && badgeRow}
          <DotSeparatedRow>
            {!hasOwnLine && badgeRow}
            <Text style={styles.posted}>{job.postedText}</Text>
            <Text
              role={NumQuotes ? 'button' : undefined}
              onPress={NumQuotes ? () => showApplicants(job.JobId!) : undefined}
              style={[styles.quotes, !NumQuotes && {color: RuvoColor.RED}]}
              testID={TestIDType.Action + 'JDQuotes'}
            >
              {formatQuoteCount(NumQuotes)}
            </Text>
          </DotSeparatedRow>
        </View>
        <Pressable
          role="button"
          aria-label="Watchlist"
          aria-pressed={isFavorite}
          onPress={onToggleWatchList}
          style={({pressed}) => [CommonStyles.touchTarget, pressed && {opacity: 0.2}]}
          testID={TestIDType.Action + 'JDWatchList'}
        >
          <RuvoIcon name={isFavorite ? 'star-filled' : 'star'} color={RuvoColor.PRIMARY} />
        </Pressable>
      </View>
      <Text role="heading" style={styles.title} testID={TestIDType.Text + 'JDTitle'}>
        {job.JobTitle}
      </Text>
      <PaymentStrip budget={budget} note={job.W9RequiredText} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {...TextStyle.BOLD_XLARGE, lineHeight: 26},
  featured: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: RuvoColor.LIGHT_BLUE,
  },
  block: {gap: 12},
  top: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  left: {flex: 1, gap: 8},
  badges: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  posted: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  quotes: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
