import {useState, type PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {AgreementType} from '@/api/records/invoices';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {currency} from '@/foundation/helpers/money';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer, isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FileIcon} from '@/widgets/uploads/FileRow';
import {GetWorkItem} from '../../lineItems/GetWorkItem';
import {BillingFooter} from '../../shared/BillingFooter';
import {InvoiceSum} from '../../shared/InvoiceSum';
import {Section} from '../../shared/Section';
import {TotalBox} from '../../shared/TotalBox';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {invoiceFigures} from '../invoiceFigures';
import {amountLines, periodTexts} from './previewTexts';
import {useSendInvoice} from './useSendInvoice';

/** A section that toggles wherever it is pressed. Screen readers and the keyboard use its heading. */
function Block(section: PropsWithChildren<{title: string; name: string}>) {
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => setExpanded(!isExpanded);
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={isExpanded && styles.expanded}>
      <Section {...section} isExpanded={isExpanded} onToggle={toggle} />
    </Pressable>
  );
}

function Details() {
  const {draft} = useCreateInvoice();
  const {agreementType, selectedInvoice} = draft;
  const {MilestoneName, TotalAmount} = selectedInvoice;
  const {lines, total} = invoiceFigures(draft);
  const losesAutoPay = agreementType === AgreementType.MilestoneBased && lines.length > 1;
  return (
    <Block title="Details" name="PreviewDetails">
      <Text style={stepStyles.note}>{periodTexts(draft).details}</Text>
      {selectedInvoice.AgreementType === AgreementType.MilestoneBased && (
        <GetWorkItem description={MilestoneName} Quantity={1} Rate={TotalAmount} Amount={TotalAmount} />
      )}
      <Text style={TextStyle.MEDIUM_MEDIUM}>
        {agreementType === AgreementType.None ? 'Description of Miscellaneous Work' : 'Description'}
      </Text>
      {lines.map(({Description, Quantity, Rate, Total}, index) => (
        <GetWorkItem
          key={index}
          description={Description}
          Quantity={Quantity}
          Rate={Rate}
          Amount={Total}
          isTimeBased={agreementType === AgreementType.TimeBased}
        />
      ))}
      <InvoiceSum
        amountLines={amountLines(draft)}
        total={currency(total)}
        footnote={losesAutoPay && '*This invoice will no longer be eligible for auto-pay.'}
        category={draft.selectedCategory?.Key}
      />
    </Block>
  );
}

function NotesAndFiles() {
  const {draft, uploads} = useCreateInvoice();
  if (!draft.notes && !uploads.files.length) return null;
  return (
    <Block title="Notes & Attachments" name="PreviewNotes">
      {!!draft.notes && <Text style={TextStyle.REGULAR_MEDIUM}>{draft.notes}</Text>}
      {uploads.files.map((file) => (
        <View key={file.key} style={stepStyles.row}>
          <FileIcon file={file} />
          <Text numberOfLines={1} style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>
            {file.FileName}
          </Text>
        </View>
      ))}
    </Block>
  );
}

/** The last step: the invoice as the other side will get it. */
export function PreviewInvoice({route: {params}}: ScreenProps<'PreviewInvoice'>) {
  const {draft, uploads} = useCreateInvoice();
  const {send, isSending} = useSendInvoice(params?.MilestoneID);

  return (
    <InvoiceStep
      step={4}
      button={
        <RuvoLoadingButton
          title={isEmployer ? 'Pay Invoice' : 'Send Invoice'}
          disabled={uploads.isUploading}
          isLoading={isSending}
          onPress={send}
          testID={TestIDType.Action + 'SendInvoice'}
        />
      }
    >
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        Preview & Send
      </Text>
      <TotalBox total={currency(invoiceFigures(draft).total)} below={periodTexts(draft).period} />
      <View style={styles.sections}>
        <Details />
        <NotesAndFiles />
        {isFreelancer && <BillingFooter />}
      </View>
    </InvoiceStep>
  );
}

const styles = StyleSheet.create({
  sections: {...stepStyles.edgeToEdge, marginTop: -8},
  expanded: {backgroundColor: RuvoColor.GREY100},
});
