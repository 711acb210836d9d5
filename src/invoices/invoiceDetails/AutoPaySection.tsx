/*
 * Draws the collapsible auto-pay panel from the `autoPay` part of the prepared invoice, which
 * autoPay.ts shapes. The date goes into the title, so it can be read while the section is closed;
 * the body holds the link to extend the date and a bordered notice. Extending is left to the
 * caller through onExtend.
 */
import {StyleSheet, Text, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {openWorkRoom} from './openWorkRoom';
import type {PreparedInvoice} from './prepareInvoiceDetails';
import {Section, type Expandable} from '../shared/Section';

interface Props extends Expandable {
  invoice: PreparedInvoice;
  onExtend: () => void;
}

/**
 * What remains in `section` is the expanded state and its toggle, which pass straight to Section;
 * the parent owns them.
 */
export function AutoPaySection({invoice, onExtend, ...section}: Props) {
  if (!invoice.autoPay) return null;
  const {autoPayDateStr, isLate, extendLink, description, extendExplanation, explanationUrl} = invoice.autoPay;
  const title = (
    <>
      AutoPay on <Text style={[styles.date, isLate && styles.late]}>{autoPayDateStr}</Text>
    </>
  );

  // A notice with an explanationUrl turns its explanation into a link to the work room; otherwise
  // the explanation is plain text, or absent if empty. The border turns dark red on a recorded
  // miss reason, not on isLate, which colours only the date in the title.
  return (
    <Section title={title} name="InvoiceAutoPay" {...section}>
      {extendLink && (
        <TextLink title="Extend AutoPay date by 7 days" name="ExtendAutoPay" onPress={onExtend} style={styles.extend} />
      )}
      {!!description && (
        <View style={[styles.notice, !!invoice.ExtendAutoPayInfo?.AutoPaymentMissReason && styles.missed]}>
          <Text style={TextStyle.MEDIUM_MEDIUM}>{description}</Text>
          {explanationUrl ? (
            <Text role="link" onPress={() => openWorkRoom(invoice, explanationUrl)} style={styles.link}>
              {extendExplanation}
            </Text>
          ) : (
            !!extendExplanation && <Text style={styles.explanation}>{extendExplanation}</Text>
          )}
        </View>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  date: {textDecorationLine: 'underline'},
  late: {color: RuvoColor.MILD_RED},
  extend: {alignSelf: 'flex-start', marginVertical: -8},
  notice: {gap: 4, padding: 12, borderWidth: 1, borderColor: RuvoColor.BLACK, borderRadius: 4},
  missed: {borderColor: RuvoColor.DARK_RED},
  link: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY},
  explanation: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY500},
});
