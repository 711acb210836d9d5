import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {FeedbackMark, type InvoiceRecord} from '@/api/records/invoices';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {date} from '@/foundation/helpers/dates';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';

type Props = Pick<InvoiceRecord, 'FeedbackGiven' | 'FeedbackCommentsGiven' | 'FeedbackDate'>;

const up = {icon: 'thumbs-up', color: RuvoColor.PRIMARY, title: 'You gave a thumbs up!'} as const;
const down = {icon: 'thumbs-down', color: RuvoColor.DARK_RED, title: 'You gave a thumbs down!'} as const;

/** The feedback that the user left. A negative comment went to the staff and is not shown. */
export function FeedbackDetail({FeedbackGiven, FeedbackCommentsGiven, FeedbackDate}: Props) {
  const sheet = useBottomSheet();
  const isPositive = FeedbackGiven === FeedbackMark.Positive;
  const {icon, color, title} = isPositive ? up : down;
  return (
    <>
      <View style={styles.verdict}>
        <View style={[styles.ring, {borderColor: color}]}>
          <RuvoIcon name={icon} size={36} color={color} />
        </View>
        <Text role="heading" style={TextStyle.BOLD_XLARGE}>
          {title}
        </Text>
        <Text style={styles.date}>{date(FeedbackDate, 'shortDate')}</Text>
      </View>
      <ScrollView style={CommonStyles.flex}>
        {isPositive && !!FeedbackCommentsGiven && <Text style={styles.comment}>{FeedbackCommentsGiven}</Text>}
      </ScrollView>
      <BottomBar>
        <RuvoOutlineButton title="Close" onPress={sheet.close} />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  verdict: {alignItems: 'center', gap: 6, paddingTop: 28, paddingBottom: 12},
  ring: {padding: 18, marginBottom: 10, borderWidth: 2, borderRadius: 38},
  date: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  comment: {...TextStyle.REGULAR_LARGE, textAlign: 'center', paddingHorizontal: 16, paddingBottom: 12},
});
