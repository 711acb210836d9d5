/*
 * Shows the other party's picture, name and place, with a button that opens the message thread
 * about the invoice's project. The display fields are the same in both editions; only the id of
 * the person to write to depends on which side the user is on.
 */
import {StyleSheet, Text, View} from 'react-native';
import type {InvoiceRecord} from '@/api/records/invoices';
import {ConversationType} from '@/api/records/messages';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {navigate} from '@/foundation/platform/navigation';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** Who is on the other side of the invoice, and the way to write to them. */
export function Party({invoice}: {invoice: InvoiceRecord}) {
  // An absent name becomes an empty string, which then serves the heading, the button's label and
  // the thread alike.
  const name = invoice.FreelancerScreenName ?? '';
  const picture = invoice.FreelancerScreenIcon ?? undefined;
  // Joins what is known: "Texas" and "USA" give "Texas, USA", and without a state just "USA".
  // filter(Boolean) prevents a stray comma, and if both are absent the empty result hides the
  // line.
  const place = [invoice.FreelancerAddress?.State, invoice.FreelancerAddress?.Country].filter(Boolean).join(', ');

  // SenderId is the other party, not the user: an employer writes to the RuvoID, a freelancer to
  // the CompanyID. Swapping the two would address the user's own side. The thread is tied to the
  // project through JobId, not to the invoice.
  const openThread = () =>
    navigate('MessageThread', {
      JobId: invoice.ProjectID,
      SenderId: isEmployer ? invoice.RuvoID : invoice.CompanyID,
      SenderName: name,
      SenderImageUrl: picture,
      JobTitle: invoice.ProjectTitle ?? '',
      conversionType: ConversationType.Job,
    });

  return (
    <View style={styles.party}>
      <RuvoImage uri={picture} fallbackImage={DefaultImages.employerDefaultScreenIcon} imgStyle={styles.picture} />
      <View style={CommonStyles.flex}>
        <Text numberOfLines={1} style={TextStyle.BOLD_LARGE}>
          {name}
        </Text>
        {!!place && (
          <Text numberOfLines={2} style={styles.place}>
            {place}
          </Text>
        )}
      </View>
      <SingleTapTouchableOpacity
        aria-label={`Message ${name}`}
        onPress={openThread}
        style={styles.message}
        testID={TestIDType.Action + 'InvoiceMessage'}
      >
        <RuvoIcon name="message" size={22} color={RuvoColor.PRIMARY} />
      </SingleTapTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  party: {flexDirection: 'row', alignItems: 'center', gap: 12},
  picture: {width: 48, height: 48, borderRadius: 6},
  place: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  message: {padding: 11, borderRadius: 22, backgroundColor: RuvoColor.LIGHT_BLUE},
});
