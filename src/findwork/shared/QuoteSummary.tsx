import {Pressable, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {cardStyles} from './cardStyles';
import type {QuoteInfo} from './quoteInfo';

interface Props {
  quote: QuoteInfo;
  onPressQuoteCount?: () => void;
  onPressTitle?: () => void;
}

/** The job, the amount and the status of a sent quote. It leaves its top corner free for a `PriorityFlag`. */
export const QuoteSummary = ({quote, onPressQuoteCount, onPressTitle}: Props) => (
  <View style={cardStyles.content}>
    <View style={styles.top}>
      <DotSeparatedRow>
        {quote.IsFeatured && <BadgeView title="Featured" />}
        {!!quote.PostedText && <Text style={cardStyles.caption}>{quote.PostedText}</Text>}
        {!!quote.QuotesText && (
          <Text
            role={onPressQuoteCount && 'button'}
            onPress={onPressQuoteCount}
            style={onPressQuoteCount ? styles.countLink : cardStyles.caption}
            testID={TestIDType.Action + 'QuoteCount'}
          >
            {quote.QuotesText}
          </Text>
        )}
      </DotSeparatedRow>
    </View>
    <View style={styles.job}>
      <Text
        numberOfLines={2}
        role={onPressTitle && 'button'}
        onPress={onPressTitle}
        style={[TextStyle.BOLD_LARGE, onPressTitle && styles.link]}
        testID={TestIDType.Action + 'QuoteJob'}
      >
        {quote.ProjectTitle}
      </Text>
      <Text numberOfLines={2} style={TextStyle.REGULAR_MEDIUM}>
        {quote.EmployerScreenName}
      </Text>
    </View>
    <Bid quote={quote} />
  </View>
);

function Bid({quote}: {quote: QuoteInfo}) {
  const {description, icon, bgColor} = quote.QuoteStatusDescription ?? {};
  return (
    <View style={styles.box} testID={TestIDType.View + 'Bid'}>
      <View style={styles.bid}>
        <Text style={styles.label}>Your Quote:</Text>
        <View style={CommonStyles.flex}>
          <DotSeparatedRow align="end">
            {!!quote.BidAmount && <Text style={TextStyle.BOLD_MEDIUM}>{quote.BidAmount}</Text>}
            {!!quote.BiddingName && <Text style={TextStyle.REGULAR_MEDIUM}>{quote.BiddingName}</Text>}
            {quote.IsPremium && <BadgeView title="Premium" backgroundColor={RuvoColor.PRIMARY} />}
          </DotSeparatedRow>
        </View>
      </View>
      {!!description && (
        <View style={[styles.status, {backgroundColor: bgColor}]}>
          {icon && <RuvoIcon name={icon} size={16} color={RuvoColor.WHITE} />}
          <Text style={styles.statusText}>{description}</Text>
        </View>
      )}
    </View>
  );
}

/** Rendered beside a `QuoteSummary`, not in it: the list's card is a button, and buttons don't nest. */
export const PriorityFlag = ({isPriority = false, onPress}: {isPriority?: boolean; onPress: () => void}) => (
  <Pressable
    role="button"
    aria-label={isPriority ? 'Remove priority' : 'Mark as priority'}
    onPress={onPress}
    style={({pressed}) => [styles.flag, pressed && styles.pressed]}
    testID={TestIDType.Action + 'Priority'}
  >
    <RuvoIcon name={isPriority ? 'flag-filled' : 'flag'} size={20} color={RuvoColor.PRIMARY} />
  </Pressable>
);

const styles = StyleSheet.create({
  top: {minHeight: 22, justifyContent: 'center', marginEnd: 32},
  countLink: {...TextStyle.MEDIUM_SMALL, color: RuvoColor.PRIMARY, paddingVertical: 4},
  job: {gap: 4},
  link: {color: RuvoColor.PRIMARY},
  box: {gap: 10, padding: 12, borderRadius: 4, backgroundColor: RuvoColor.GREYF6},
  bid: {flexDirection: 'row', alignItems: 'center', gap: 8},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  status: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, padding: 8, borderRadius: 4},
  statusText: {...TextStyle.MEDIUM_SMALL, flexShrink: 1, color: RuvoColor.WHITE},
  flag: {position: 'absolute', top: 5, end: 4, padding: 12},
  pressed: {opacity: 0.2},
});
