import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {FeedbackMark} from '@/api/records/invoices';
import {haveSameFields} from '@/foundation/helpers/sameFields';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {InvoiceRow} from './invoiceRow';

interface Props {
  item: InvoiceRow;
  /** In selection mode only a payable invoice can be pressed. */
  isSelecting: boolean;
  isSelected: boolean;
  /** Changes to this function alone do not re-render the row. */
  onPress: (invoiceId: number) => void;
}

const defaultIcon = isEmployer ? DefaultImages.freelancerDefaultScreenIcon : DefaultImages.employerDefaultScreenIcon;

export const InvoiceListItem = memo(
  function InvoiceListItem({item, isSelecting, isSelected, onPress}: Props) {
    const hasCheckBox = isSelecting && item.IsPayable;
    return (
      <Pressable
        role={hasCheckBox ? 'checkbox' : 'button'}
        aria-checked={hasCheckBox ? isSelected : undefined}
        disabled={isSelecting && !item.IsPayable}
        onPress={() => onPress(item.InvoiceId)}
        style={({pressed}) => [styles.card, pressed && styles.pressed]}
        testID={`${TestIDType.View}Invoice${item.InvoiceId}`}
      >
        <View style={styles.top}>
          <RuvoImage uri={item.screenIcon ?? undefined} fallbackImage={defaultIcon} imgStyle={styles.picture} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={TextStyle.BOLD_LARGE}>
              Invoice ID: {item.InvoiceId}
            </Text>
            <Text numberOfLines={1} style={TextStyle.REGULAR_MEDIUM}>
              {item.screenName}
            </Text>
            <Text numberOfLines={1} style={styles.grey}>
              {item.JobTitle}
            </Text>
          </View>
          {hasCheckBox && (
            <RuvoIcon
              name={isSelected ? 'checkbox-on' : 'checkbox-off'}
              color={isSelected ? RuvoColor.PRIMARY : RuvoColor.GREY400}
            />
          )}
        </View>
        <View style={styles.middle}>
          <Status {...item} />
          <Text style={[TextStyle.BOLD_XLARGE, item.isFullyPaid && !item.IsRefunded && styles.paid]}>
            {item.InvoiceTotalText}
          </Text>
        </View>
        <Footer {...item} />
      </Pressable>
    );
  },
  (before, now) =>
    haveSameFields(before, now, ['isSelecting', 'isSelected']) && haveSameFields(before.item, now.item, shownFields),
);

const shownFields = [
  'InvoiceId',
  'screenName',
  'screenIcon',
  'JobTitle',
  'IsPayable',
  'FeedbackGiven',
  'paidText',
  'dateText',
  'RefundText',
  'EmpRejectedText',
  'InvoiceTypeText',
  'InvoiceTotalText',
  'isFullyPaid',
  'IsRefunded',
  'PendingPaymentText',
  'AutoPaid',
  'AutoPayDateText',
  'isLate',
] as const;

/** Only the fields that `memo` compares, so that nothing the row shows can go stale. */
type Shown = Pick<InvoiceRow, (typeof shownFields)[number]>;

const Status = ({FeedbackGiven, paidText, dateText, RefundText, EmpRejectedText, InvoiceTypeText}: Shown) => (
  <View style={styles.texts}>
    <View style={styles.line}>
      {!!FeedbackGiven && (
        <RuvoIcon
          name={FeedbackGiven === FeedbackMark.Positive ? 'thumb-up' : 'thumb-down'}
          size={14}
          color={FeedbackGiven === FeedbackMark.Positive ? RuvoColor.PRIMARY : RuvoColor.MILD_RED}
          testID={TestIDType.Icon + (FeedbackGiven === FeedbackMark.Positive ? 'ThumbUp' : 'ThumbDown')}
        />
      )}
      <Text style={styles.payment}>
        {paidText}
        <Text style={styles.grey}>{dateText}</Text>
      </Text>
    </View>
    {!!RefundText && <Text style={TextStyle.REGULAR_MEDIUM}>{RefundText}</Text>}
    {!!EmpRejectedText && <Text style={styles.red}>{EmpRejectedText}</Text>}
    {!!InvoiceTypeText && <Text style={TextStyle.REGULAR_MEDIUM}>{InvoiceTypeText}</Text>}
  </View>
);

function Footer({PendingPaymentText, AutoPaid, AutoPayDateText, isLate}: Shown) {
  if (PendingPaymentText) return <Text style={[styles.footer, styles.pending]}>{PendingPaymentText}</Text>;
  if (!AutoPayDateText) return null;
  const color = isLate ? RuvoColor.DARK_RED : RuvoColor.BLACK;
  return (
    <View style={[styles.footer, styles.line]}>
      <Text style={styles.grey}>
        {AutoPaid ? 'AutoPaid on: ' : 'AutoPay on: '}
        <Text style={[TextStyle.MEDIUM_MEDIUM, {color}]}>{AutoPayDateText}</Text>
      </Text>
      <RuvoIcon name="alert" size={14} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, gap: 12, marginHorizontal: 16, marginBottom: 12, padding: 16},
  pressed: {opacity: 0.8},
  top: {flexDirection: 'row', alignItems: 'center', gap: 12},
  picture: {width: 72, height: 72, borderRadius: 6},
  texts: {flex: 1, gap: 2},
  middle: {flexDirection: 'row', alignItems: 'center', gap: 8},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  payment: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  red: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.DARK_RED},
  paid: {color: RuvoColor.GREEN},
  footer: {paddingTop: 12, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  pending: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.DARK_ORANGE},
});
