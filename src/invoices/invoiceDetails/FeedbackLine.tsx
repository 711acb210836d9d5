/*
 * Shows one line with up to two entries: feedback on the left side of the invoice's story,
 * arbitration on the other. Given feedback opens a read-only sheet, while missing feedback opens
 * the form through useLeaveFeedback, whose onSent leads back to the parent so that it can load the
 * invoice afresh.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {FeedbackMark} from '@/api/records/invoices';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FeedbackDetail} from '../feedback/FeedbackDetail';
import {useLeaveFeedback} from '../feedback/useLeaveFeedback';
import {openWorkRoom} from './openWorkRoom';
import type {PreparedInvoice} from './prepareInvoiceDetails';

/** The user's feedback or the link to leave it, and the link to an arbitration's results. */
export function FeedbackLine({invoice, onSent}: {invoice: PreparedInvoice; onSent: () => void}) {
  // Called before the early return below, because React needs the same hooks in the same order on
  // each render.
  const leaveFeedback = useLeaveFeedback();
  const {isFeedbackGiven, canGiveFeedback, arbitrationUrl, InvoiceID, FreelancerScreenName} = invoice;
  // Covers both the given mark and the link, which share one place. The line is spread to both
  // edges only if an arbitration link stands beside it; a single entry stays centred.
  const hasFeedback = isFeedbackGiven || canGiveFeedback;
  if (!hasFeedback && !arbitrationUrl) return null;

  // Given feedback wins over the link. The extra check is needed because allowedActions sets
  // canGiveFeedback from the payment alone and does not look at whether feedback exists.
  return (
    <View style={[styles.line, hasFeedback && !!arbitrationUrl && styles.spread]}>
      {isFeedbackGiven && <GivenFeedback invoice={invoice} />}
      {!isFeedbackGiven && canGiveFeedback && (
        <TextLink
          title="Leave Feedback"
          name="LeaveFeedback"
          onPress={() => leaveFeedback({invoiceId: InvoiceID, screenName: FreelancerScreenName, height: 515, onSent})}
        />
      )}
      {!!arbitrationUrl && (
        <TextLink
          title="Arbitration Results"
          name="Arbitration"
          onPress={() => openWorkRoom(invoice, arbitrationUrl)}
        />
      )}
    </View>
  );
}

function GivenFeedback({invoice: {FeedbackGiven, FeedbackCommentsGiven, FeedbackDate}}: {invoice: PreparedInvoice}) {
  const sheet = useBottomSheet();
  // Any mark other than Positive, a missing one included, gets the red thumbs-down.
  const isPositive = FeedbackGiven === FeedbackMark.Positive;
  // The taller sheet is for a positive mark with a comment: 375 then, but 285 for a positive mark
  // without one and for a negative mark in either case.
  const open = () =>
    sheet.open({
      height: isPositive && FeedbackCommentsGiven ? 375 : 285,
      content: <FeedbackDetail {...{FeedbackGiven, FeedbackCommentsGiven, FeedbackDate}} />,
    });

  return (
    <Pressable role="button" onPress={open} style={styles.given} testID={TestIDType.Action + 'FeedbackGiven'}>
      <RuvoIcon
        name={isPositive ? 'thumbs-up' : 'thumbs-down'}
        size={20}
        color={isPositive ? RuvoColor.PRIMARY : RuvoColor.DARK_RED}
      />
      <Text style={TextStyle.REGULAR_LARGE}>Feedback given</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', justifyContent: 'center', marginVertical: -8},
  spread: {justifyContent: 'space-between'},
  given: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44},
});
