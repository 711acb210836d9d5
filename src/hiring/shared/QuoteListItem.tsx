import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {formatPlace} from '@/foundation/helpers/formatPlace';
import {currency, shortCurrency} from '@/foundation/helpers/money';
import {haveSameFields} from '@/foundation/helpers/sameFields';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {QuoteContacts} from './QuoteContacts';
import {QuoteFreelancerSkills} from './QuoteFreelancerSkills';
import {type QuoteInfo} from './quoteInfo';

interface Props {
  item: QuoteInfo;
  index: number;
  /** The variant on top of quote details: contact icons and a pressable star, but no `onPress`. */
  fromQuoteDetails?: boolean;
  isMinProfessionalMemberType?: boolean;
  projectID?: number;
  isShortListed?: boolean;
  /** All skills are shown. */
  isMore?: boolean;
  /** The card is memoized, so the quote may be stale: look it up by its id. */
  onPress?: (quote: QuoteInfo) => void;
  onPressMore?: (quote: QuoteInfo) => void;
  openFreelancerProfile?: () => void;
  openVideoProfile?: () => void;
  shortListQuote?: () => void;
}

type PartProps = Omit<Props, 'index' | 'isMore' | 'onPress' | 'onPressMore'>;

/** The card of a received quote: freelancer, price and hiring status. */
export const QuoteListItem = memo(
  Card,
  (before, now) =>
    before.index === now.index &&
    before.isMore === now.isMore &&
    before.isShortListed === now.isShortListed &&
    before.shortListQuote === now.shortListQuote &&
    before.onPressMore === now.onPressMore &&
    haveSameFields(before.item, now.item, renderedFields),
);

// Includes the id, because native lists recycle rows.
const renderedFields = [
  'QuoteId',
  'HiredDate',
  'IsNew',
  'ShowDate',
  'DateBgColor',
  'DateIcon',
  'DateText',
  'IsCompanyFavorite',
  'ProposalTypeText',
  'ProposalTypeValue',
] as const;

function Card({index, isMore, onPress, onPressMore, ...quote}: Props) {
  const {item, fromQuoteDetails} = quote;
  const testID = `${TestIDType.View}Quote${index}`;
  const content = (
    <>
      <View style={styles.body}>
        <Head {...quote} />
        <QuoteFreelancerSkills
          allSkills={item.AllSkills}
          matchedSkills={item.MatchedSkills?.length ?? 0}
          maxSkills={isMore ? -1 : 4}
          showMoreText={isMore ? 'show less' : undefined}
          onPressMore={() => onPressMore?.(item)}
        />
        <View style={styles.line} />
        {item.EarningsAllTime > 0 ? <Performance {...quote} /> : displayVerificationStatusBanner(item)}
      </View>
      <Footer {...quote} />
    </>
  );

  if (fromQuoteDetails) return <View testID={testID}>{content}</View>;
  return (
    <Pressable
      role="button"
      onPress={() => onPress?.(item)}
      style={({pressed}) => [styles.card, pressed && styles.pressed]}
      testID={testID}
    >
      {content}
    </Pressable>
  );
}

function Head({item, fromQuoteDetails, openFreelancerProfile, ...contacts}: PartProps) {
  const photo = (
    <>
      <RuvoImage
        uri={item.Thumbnail}
        fallbackImage={DefaultImages.freelancer128SizedDefaultScreenIcon}
        imgStyle={styles.photo}
      />
      {item.MembershipType !== 'Basic' && <Text style={styles.member}>MEMBER</Text>}
    </>
  );
  const name = (
    <Text numberOfLines={1} style={TextStyle.BOLD_LARGE}>
      {item.ScreenName}
    </Text>
  );
  return (
    <View style={styles.head}>
      {fromQuoteDetails ? (
        <Pressable
          role="button"
          aria-label={`Profile of ${item.ScreenName}`}
          onPress={openFreelancerProfile}
          testID={TestIDType.Action + 'FLProfileImage'}
        >
          {photo}
        </Pressable>
      ) : (
        <View>{photo}</View>
      )}
      <View style={styles.person}>
        {openFreelancerProfile ? (
          <Pressable role="button" onPress={openFreelancerProfile} testID={TestIDType.Action + 'FLScreenName'}>
            {name}
          </Pressable>
        ) : (
          name
        )}
        <Text numberOfLines={2} style={styles.grey}>
          {formatPlace(item)}
        </Text>
        <LastYear {...item} />
        {fromQuoteDetails && <QuoteContacts quote={item} {...contacts} />}
      </View>
      {!fromQuoteDetails && item.IsNew && <RuvoDot style={styles.dot} testID={TestIDType.View + 'NewQuote'} />}
    </View>
  );
}

function LastYear({EarningsLastYear, FeedbackLastYear}: QuoteInfo) {
  const hasEarnings = EarningsLastYear > 0;
  const hasFeedback = FeedbackLastYear > 0;
  if (!hasEarnings && !hasFeedback) return null;
  return (
    <View style={styles.earnings}>
      {hasEarnings && (
        <View style={styles.figure}>
          <RuvoIcon name="dollar" size={16} />
          <Text style={TextStyle.REGULAR_MEDIUM}>{currency(EarningsLastYear, 0, false)}/yr</Text>
        </View>
      )}
      {hasEarnings && hasFeedback && <SeparatorDot />}
      {hasFeedback && <RatingChip text={`${FeedbackLastYear}%`} />}
    </View>
  );
}

function Performance({item, fromQuoteDetails}: PartProps) {
  const count = item.NoOfPaidInvoices;
  const basis = fromQuoteDetails ? `  (Over ${count} paid invoices)` : `  (Measured over ${count} transactions)`;
  const columns = [
    ['All Time Earnings', shortCurrency(item.EarningsAllTime)],
    ['Employers', item.NoOfEmployerWorkedFor],
    ['Largest Employer', shortCurrency(item.HighestEarningFromEmployer)],
  ];
  return (
    <View>
      <Text style={TextStyle.MEDIUM_MEDIUM}>
        Performance
        {count > 0 && <Text style={styles.grey}>{basis}</Text>}
      </Text>
      <View style={styles.columns}>
        {columns.map(([label, value], index) => (
          <View key={label} style={[styles.column, index > 0 && styles.divided]}>
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
            <Text style={TextStyle.BOLD_MEDIUM}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Replaces the performance figures of freelancers without earnings. */
export function displayVerificationStatusBanner({EarningsAllTime, IDVStatus}: QuoteInfo) {
  if (EarningsAllTime !== 0) return null;
  const look = IDVStatus
    ? ({icon: 'check-circle', color: RuvoColor.GREEN, background: RuvoColor.PALE_GREEN} as const)
    : ({icon: 'alert', color: RuvoColor.DARK_RED, background: RuvoColor.PALE_RED} as const);
  return (
    <View style={[styles.banner, {backgroundColor: look.background, borderColor: look.color}]}>
      <RuvoIcon name={look.icon} color={look.color} />
      <Text style={TextStyle.MEDIUM_MEDIUM}>{IDVStatus ? 'This Profile is Verified' : 'Verification Pending'}</Text>
    </View>
  );
}

export const renderPremiumQuoteTile = () => <Text style={styles.premium}>PREMIUM</Text>;

function Footer({item, fromQuoteDetails, isShortListed, shortListQuote}: PartProps) {
  const premium = !!item.IsPremium && renderPremiumQuoteTile();
  const mark = (
    <>
      <RuvoIcon
        name={isShortListed ? 'star-filled' : 'star'}
        size={20}
        color={isShortListed ? RuvoColor.PRIMARY : RuvoColor.GREY400}
      />
      <Text style={TextStyle.REGULAR_MEDIUM}>{isShortListed ? 'Shortlisted' : 'Shortlist'}</Text>
    </>
  );
  return (
    <View style={[styles.footer, fromQuoteDetails && styles.boxed]}>
      {item.ProposalType === 'PlaceHolder' ? (
        <View style={styles.price}>
          <Text style={styles.grey}>{item.ProposalTypeText}</Text>
          {premium}
        </View>
      ) : (
        <View style={styles.terms}>
          <View style={styles.price}>
            <Text style={TextStyle.BOLD_LARGE}>{item.ProposalTypeValue}</Text>
            {premium}
          </View>
          <Text style={styles.grey}>{item.ProposalTypeText}</Text>
        </View>
      )}
      {item.ShowDate ? (
        <View style={[styles.state, {backgroundColor: item.DateBgColor}]}>
          {item.DateIcon && <RuvoIcon name={item.DateIcon} size={16} color={RuvoColor.WHITE} />}
          <Text style={styles.stateText}>{item.DateText}</Text>
        </View>
      ) : fromQuoteDetails ? (
        <Pressable
          role="button"
          aria-pressed={!!isShortListed}
          onPress={shortListQuote}
          style={[styles.mark, CommonStyles.touchTarget]}
          testID={TestIDType.Action + 'Shortlist'}
        >
          {mark}
        </Pressable>
      ) : (
        <View style={styles.mark}>{mark}</View>
      )}
    </View>
  );
}

const tile = {...TextStyle.MEDIUM_TINY, color: RuvoColor.WHITE, textAlign: 'center', borderRadius: 2} as const;

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, marginHorizontal: 16, marginBottom: 12},
  pressed: {opacity: 0.8},
  body: {gap: 12, padding: 16},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},

  head: {flexDirection: 'row', gap: 12},
  photo: {width: 72, height: 72, borderRadius: 4},
  member: {...tile, marginTop: 4, paddingVertical: 2, backgroundColor: RuvoColor.SECONDARY},
  person: {flex: 1, gap: 4},
  dot: {marginTop: 6},
  earnings: {flexDirection: 'row', alignItems: 'center', gap: 8},
  figure: {flexDirection: 'row', alignItems: 'center', gap: 4},

  line: {height: 1, backgroundColor: RuvoColor.GREY200},
  columns: {flexDirection: 'row', marginTop: 8},
  column: {flexGrow: 1, flexShrink: 1, gap: 4},
  divided: {paddingStart: 12, borderStartWidth: 1, borderStartColor: RuvoColor.GREY200},
  label: {...TextStyle.REGULAR_TINY, color: RuvoColor.GREY400},
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
  },

  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomStartRadius: 4,
    borderBottomEndRadius: 4,
    backgroundColor: RuvoColor.GREY100,
  },
  boxed: {marginHorizontal: 16, borderWidth: 1, borderColor: RuvoColor.GREY200, borderRadius: 4},
  terms: {flexShrink: 1, gap: 2},
  price: {flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, alignItems: 'center', columnGap: 8, rowGap: 4},
  premium: {...tile, paddingHorizontal: 6, paddingVertical: 2, backgroundColor: RuvoColor.PRIMARY},
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 4,
  },
  stateText: {...TextStyle.MEDIUM_SMALL, color: RuvoColor.WHITE},
  mark: {flexDirection: 'row', alignItems: 'center', gap: 6},
});
