import {useState} from 'react';
import {Text} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useActionSheet} from '@/foundation/overlays/ActionSheet';
import {
  showConfirmationAlert,
  showConfirmationModal,
  showConfirmationPopup,
  SuccessFailureAlert,
  withProgress,
} from '@/foundation/overlays/dialogs';
import type {ActionSheetOptions} from '@/foundation/overlays/layers';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import type {Entry} from '../../App';

function ChooseAction(options: ActionSheetOptions) {
  const actionSheet = useActionSheet();
  const [chosen, setChosen] = useState<number>();
  return (
    <>
      <RuvoOutlineButton title="Choose" onPress={() => actionSheet.open({...options, onPress: setChosen})} />
      {chosen !== undefined && <Text>Chosen: {options.options?.[chosen]}</Text>}
    </>
  );
}

const AskByAlert = () => (
  <RuvoOutlineButton
    title="Ask"
    onPress={() => showConfirmationAlert('Delete this note?', 'It cannot be brought back.')}
  />
);

const twoSeconds = () => new Promise((done) => setTimeout(done, 2000));

/** Confirming replaces the dialog with a spinner. */
function AskByModal() {
  const modal = useModal();
  const archive = () => withProgress(modal, twoSeconds());
  const message = 'You find it under "Archived" and can bring it back at any time.';
  return (
    <RuvoOutlineButton title="Ask" onPress={() => showConfirmationModal(modal, 'Archive the job?', message, archive)} />
  );
}

function AskByPopup({canLogOut}: {canLogOut?: boolean}) {
  const sheet = useBottomSheet();
  const message = 'You can sign in again with your user name and password.';
  const logOut = canLogOut ? () => sheet.close() : undefined;
  return (
    <RuvoOutlineButton
      title="Ask"
      onPress={() => showConfirmationPopup(sheet, 'Log out of Ruvo?', message, logOut, 'Logout')}
    />
  );
}

function ShowProgress() {
  const modal = useModal();
  return <RuvoOutlineButton title="Wait for 2 seconds" onPress={() => withProgress(modal, twoSeconds())} />;
}

export default [
  {
    name: 'useActionSheet',
    states: {
      normal: (
        <ChooseAction options={['Change Photo', 'Remove', 'Cancel']} destructiveButtonIndex={1} cancelButtonIndex={2} />
      ),
      'long text': (
        <ChooseAction
          title="All the data related to this job post will be discarded"
          options={['Cancel', 'Discard Job Post', 'Save this job post as a draft and go on with it some other day']}
          destructiveButtonIndex={1}
          cancelButtonIndex={0}
        />
      ),
    },
  },
  {name: 'showConfirmationAlert', states: {normal: <AskByAlert />}},
  {name: 'showConfirmationModal', states: {normal: <AskByModal />}},
  {name: 'showConfirmationPopup', states: {normal: <AskByPopup canLogOut />, 'a notice': <AskByPopup />}},
  {name: 'withProgress', states: {normal: <ShowProgress />}},
  {
    name: 'SuccessFailureAlert',
    height: 200,
    states: {
      normal: (
        <SuccessFailureAlert
          title="Funds added to Cash Account"
          subTitle="$250.00 are ready for your next payment. The receipt is on its way to your mailbox."
        />
      ),
      'a title alone': <SuccessFailureAlert title="Issue Reported" />,
    },
  },
] satisfies Entry[];
