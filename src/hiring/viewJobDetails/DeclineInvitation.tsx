/*
 * Shows a sheet in which a freelancer types why they turn an invitation down, and sends that text
 * as a message marked as a decline. The text lives in the form state of useSheetForm: the input
 * writes it, the buttons read it to decide whether Decline is enabled, and send gets it on submit.
 * Sending therefore needs a reason with more than white space in it.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {requireBody} from '@/api/http/guards';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {selectUser} from '@/shell/store/slices';
import {MessagesService} from '@/api/MessagesService';

/** Declines an invitation; the employer gets the reason as a message. Closes with `true` on success. */
export function DeclineInvitation({JobId}: {JobId: number}) {
  // The user must be loaded before the form is sent, because the `!` on RuvoID further down checks
  // nothing at run time.
  const {RuvoID} = useSelector(selectUser);

  const form = useSheetForm({
    initialValues: {reason: ''},
    send({reason}) {
      const message = new FormData();
      // FormData carries text, so the ids and the flag go in as strings.
      message.append('freelancerId', String(RuvoID));
      message.append('projectId', String(JobId));
      // Trimmed like the button's own check: " Away " is sent as "Away", and a reason of spaces
      // never enables the button.
      message.append('Message', reason.trim());
      message.append('isDeclined', 'true');
      // A 200 answer with a false body has to count as a failure, so that the typed reason stays
      // on the sheet for another try.
      return requireBody(MessagesService.sendMessage(JobId, RuvoID!, message));
    },
  });

  return (
    <SheetFrame
      title="Decline Job?"
      actions={
        <SheetFormButtons
          form={form}
          title="Decline"
          buttonColor={RuvoColor.MILD_RED}
          disabled={!form.values.reason.trim()}
          testID={TestIDType.Action + 'DIDecline'}
          cancelTestID={TestIDType.Action + 'DICancel'}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <RuvoLabelTextInput
          {...form.field('reason')}
          label="Reason of Rejection"
          marginTop={0}
          placeholder="Enter Reason"
          multiline
          numberOfLines={7}
          textAlignVertical="top"
          inputStyle={styles.text}
          testID={TestIDType.TextInput + 'DIReason'}
        />
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  page: {paddingHorizontal: 16, paddingBottom: 16},
  text: {color: RuvoColor.BLACK33},
});
