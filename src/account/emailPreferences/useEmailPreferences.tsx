/*
 * Holds the state and actions behind the e-mail preferences screen. The loaded record lives in the
 * request, and edits are merged into that same data, so the screen has one source to read from.
 * Saving converts the whole record, while adding, changing or deleting the secondary address calls
 * the server first and alters the record after success.
 */
import {useForm} from '@/foundation/controls/forms/useForm';
import {showConfirmationModal, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {closeScreen} from '@/foundation/platform/navigation';
import {AccountService} from '@/api/AccountService';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import type {EmailPreferences} from '@/api/records/account';
import {SecondaryEmailPopup} from './SecondaryEmailPopup';
import {toChanges} from './subscriptions';

/** The loaded record is also the draft. Only the secondary address is saved at once; the rest waits for "Update". */
export function useEmailPreferences(screenKey: string) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const request = useRequest(AccountService.getEmail);
  // Merges into the newest data rather than the data of this render, so an answer that comes late
  // doesn't undo choices made in the meantime.
  const change = (fields: Partial<EmailPreferences>) => request.changeData((now) => ({...now, ...fields}));

  // The form has no values of its own, as the draft is in the request. It serves to run the
  // submission and to report that it is under way.
  const saving = useForm({
    values: {},
    async submit() {
      // The record must have loaded before this runs, so the screen may offer saving only once
      // there is data.
      const answer = await AccountService.updateEmailPreferences(toChanges(request.data!));
      // Returning here leaves the screen open and the draft as it was, so the user can press
      // "Update" again.
      if (hasFailed(answer)) return showError(answer);
      snackBar.show({message: 'Your Email Preferences have been saved.'});
      closeScreen(screenKey);
    },
  });

  function editSecondaryEmail() {
    // The address is read when the sheet is opened and stays fixed for that sheet. Null or a
    // missing record becomes '', which the popup takes as adding.
    sheet.open({
      content: (
        <SecondaryEmailPopup
          secondaryEmail={request.data?.SecondaryEmail ?? ''}
          updateSecondaryEmail={(SecondaryEmail, IsOptedToCC, message) => {
            change({SecondaryEmail, IsOptedToCC});
            snackBar.show({message});
          }}
        />
      ),
      height: 390,
      avoidKeyboard: true,
    });
  }

  async function deleteSecondaryEmail() {
    const answer = await withProgress(modal, AccountService.deleteSecondaryEmail());
    // An empty string marks the address as gone, and the next opening of the sheet offers to add
    // one. After a failure the record keeps the address, which the server still has.
    if (hasFailed(answer)) showError(answer);
    else change({SecondaryEmail: ''});
  }

  return {
    request,
    change,
    save: saving.submit,
    isSaving: saving.isSubmitting,
    editSecondaryEmail,
    askToDeleteSecondaryEmail: () =>
      showConfirmationModal(
        modal,
        'Delete Secondary Email',
        'Are you sure you want to delete this secondary email?',
        deleteSecondaryEmail,
      ),
  };
}
