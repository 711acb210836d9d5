/*
 * Supplies the contact screen with its record and with the actions that change it. Every change is
 * sent first and put into the store only once the server has accepted it, so the screen never
 * shows a value that was refused. Larger edits open in a sheet whose close callback says whether
 * to announce success. The store is the single source of what is shown; answers from the server
 * reach the screen through it.
 */
import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {showConfirmationModal, withProgress} from '@/foundation/overlays/dialogs';
import {OverlayProvider, useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {ProfileChanges} from '@/api/records/account';
import {selectUserDetail, setUserDetail, setWhatsappStatus, type UserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {ChangeAddress} from './ChangeAddress';
import {splitFullName} from './contactRules';
import {VerifyEmailComponent} from './VerifyEmailComponent';

/** The stored contact record, refreshed in the background. Only when none is stored does the screen wait for one. */
function useContactRecord() {
  const dispatch = useAppDispatch();
  const detail = useSelector(selectUserDetail);
  // Tests for undefined only, so a record with an empty or null address still counts as stored.
  const isStored = detail.Email !== undefined;

  // Runs on mount whether or not a record is stored, so a stored one is brought up to date while
  // it is already on display.
  useEffect(() => {
    dispatch({type: workflowActions.GET_WHATSAPP_VERIFICATION_STATUS});
    dispatch({type: workflowActions.GET_USER_DETAILS});
  }, [dispatch]);
  // The workflow does not report its failure.
  const {
    data: fetched,
    error,
    reload,
  } = useRequest(async () => unwrap(await AccountService.getUserDetail()), {
    enabled: !isStored,
    onLoaded: (loaded) => dispatch(setUserDetail(loaded)),
  });

  // `fetched` only tells that a record has arrived. What is returned is the store's version, as
  // the fetched copy would miss every later change.
  return {data: isStored || fetched ? detail : undefined, error, reload};
}

export function useContactInformation() {
  const dispatch = useAppDispatch();
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const record = useContactRecord();

  // `changes` goes to the server and `patch` into the store. They differ for the full name, where
  // the combined Name is only stored.
  async function save(changes: ProfileChanges, patch: UserDetail) {
    const answer = await withProgress(modal, AuthService.saveProfileInfo(changes));
    if (hasFailed(answer)) showError(answer);
    else dispatch(setUserDetail(patch));
    // InPlaceField waits for this result: true closes the field, false keeps the draft. The error
    // has been shown by then.
    return !hasFailed(answer);
  }

  // Leaves the store alone on failure, so the switch, which reads its value there, stays where it
  // was.
  async function sendWhatsAppChoice(isAllowed: boolean) {
    const answer = await withProgress(modal, FreelancersService.updateWhatsAppConnectStatus(isAllowed));
    if (hasFailed(answer)) showError(answer);
    else dispatch(setWhatsappStatus({isWhatsappConnectAllowed: isAllowed}));
  }

  return {
    record,

    saveFullName(text: string) {
      const {FirstName, LastName, Name} = splitFullName(text);
      return save({FirstName, LastName}, {FirstName, LastName, Name});
    },
    // Trimmed for both targets, so the stored text equals what a later check compares with.
    saveCompanyName: (text: string) => save({CompanyName: text.trim()}, {CompanyName: text.trim()}),
    saveSkypeName: (Skype: string) => save({Skype}, {Skype}),

    allowWhatsApp(isAllowed: boolean) {
      // Allowing is sent at once. Withdrawing asks first, and nothing is sent unless the user
      // confirms.
      if (isAllowed) return void sendWhatsAppChoice(true);
      const question = 'Are you sure you want to remove the ability to connect with employers using WhatsApp?';
      showConfirmationModal(modal, question, '', () => sendWhatsAppChoice(false));
    },

    editEmail: () =>
      sheet.open({
        content: <VerifyEmailComponent title="Change Email" currentEmail={record.data?.Email ?? ''} />,
        height: 400,
        avoidKeyboard: true,
        // A sheet closed without a result passes undefined and so shows no message.
        onClose: (isSent?: boolean) => isSent && snackBar.show({message: 'A verification email has been sent.'}),
      }),

    changeAddress() {
      // Stops before the sheet opens, so nobody fills in a form that may not be saved.
      if (record.data?.idvPendingReview) {
        const message = 'You are not permitted to change your address when your ID Verification is pending review.';
        return snackBar.show({message});
      }
      // The inner provider gives the address sheet its own overlays, so the sheet that
      // useChangeAddress opens during the check does not replace it. `sheet.close` still belongs
      // to the outer provider and closes the address sheet itself.
      sheet.open({
        content: (
          <OverlayProvider>
            <ChangeAddress close={sheet.close} />
          </OverlayProvider>
        ),
        avoidKeyboard: true,
        onClose: (isSaved?: boolean) => isSaved && snackBar.show({message: 'Success! Your Address has been updated.'}),
      });
    },
  };
}
