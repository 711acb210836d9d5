/*
 * Asks the user to confirm a rejection, in a sheet with two buttons. Nothing is rejected here:
 * both buttons only call back, so the caller does the work and closes the sheet.
 */
import {StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  invoiceID: number;
  flName: string;
  onReject: () => void;
  onCancel: () => void;
}

/**
 * The message is a template string in braces because `\n` would be printed literally in plain JSX
 * text; here it makes a blank line before the question.
 */
export const RejectInvoice = ({invoiceID, flName, onReject, onCancel}: Props) => (
  <SheetFrame
    title={`Reject Invoice ID: ${invoiceID}`}
    actions={
      <>
        <RuvoOutlineButton title="Cancel" onPress={onCancel} />
        <RuvoButton title="Reject Invoice" onPress={onReject} testID={TestIDType.Action + 'ConfirmReject'} />
      </>
    }
  >
    <Text style={styles.text}>
      {`We will let ${flName} know that the invoice has been rejected.\n\nAre you sure you want to reject this invoice?`}
    </Text>
  </SheetFrame>
);

const styles = StyleSheet.create({text: {...TextStyle.REGULAR_LARGE, paddingHorizontal: 16}});
