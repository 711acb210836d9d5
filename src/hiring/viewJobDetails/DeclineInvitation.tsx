import {ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {RuvoLabelTextInput} from '@/foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {useForm} from '@/foundation/controls/useForm';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {errorText, hasFailed} from '@/api/http/clients';
import {selectUser} from '@/shell/store/slices';
import {MessagesService} from '@/api/MessagesService';

/** Declines an invitation; the employer gets the reason as a message. Closes with `true` on success. */
export function DeclineInvitation({JobId}: {JobId: number}) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const {RuvoID} = useSelector(selectUser);

  const form = useForm({
    values: {reason: ''},
    async submit({reason}) {
      const message = new FormData();
      message.append('freelancerId', String(RuvoID));
      message.append('projectId', String(JobId));
      message.append('Message', reason.trim());
      message.append('isDeclined', 'true');
      const answer = await MessagesService.sendMessage(JobId, RuvoID!, message);
      if (hasFailed(answer)) snackBar.show({message: errorText(answer)});
      else sheet.close(true);
    },
  });

  return (
    <SheetFrame
      title="Decline Job?"
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            disabled={form.isSubmitting}
            onPress={() => sheet.close()}
            testID={TestIDType.Action + 'DICancel'}
          />
          <RuvoLoadingButton
            title="Decline"
            buttonColor={RuvoColor.MILD_RED}
            disabled={!form.values.reason.trim()}
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Action + 'DIDecline'}
          />
        </>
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
