/*
 * Shows the invoice's note and its attached files in a collapsible section.
 */
import {Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileLink} from '@/widgets/uploads/FileRow';
import type {PreparedInvoice} from './prepareInvoiceDetails';
import {Section, type Expandable} from '../shared/Section';

export function NotesSection({invoice: {Note, Attachments}, ...section}: Expandable & {invoice: PreparedInvoice}) {
  // Without a note and without files the section vanishes, title included. A missing list and an
  // empty one count the same.
  if (!Note && !Attachments?.length) return null;
  // The note is selectable, so that the user can copy from it.
  return (
    <Section title="Notes & Attachments" name="InvoiceNotes" {...section}>
      {!!Note && (
        <Text selectable style={TextStyle.REGULAR_MEDIUM}>
          {Note}
        </Text>
      )}
      {!!Attachments?.length && (
        <View>
          {Attachments.map((file, index) => (
            <FileLink key={index} file={file} color={RuvoColor.PRIMARY} />
          ))}
        </View>
      )}
    </Section>
  );
}
