import {useRef, useState} from 'react';
import {Alert, Keyboard} from 'react-native';
import {useSelector} from 'react-redux';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {errorText, hasFailed, wasCanceled, type Answer, type ApiErrorResult} from '@/api/http/clients';
import {unwrap, unwrapList} from '@/api/http/guards';
import type {Tag} from '@/api/records/freelancers';
import {showConfirmationAlert, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {fireEvent} from '@/foundation/platform/appEvents';
import {selectFreelancerTags, setUpFreelancerTags} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {useFreelancerProfile} from '../profile/profileContext';
import {changeTag, hasTag, isValidTagName, sortTags} from './tagRules';

export interface ManageTagsProps {
  flId: number;
  /** Gets the confirmation to show once the sheet has closed. */
  onAssignTags: (message: string) => void;
}

const alertFailure = (failure: ApiErrorResult) => void (!wasCanceled(failure) && Alert.alert(errorText(failure)));

/** All of the employer's tags, from the store if it has them. */
function useEmployerTags() {
  const dispatch = useAppDispatch();
  const tags = useSelector(selectFreelancerTags);
  const setTags = (next: Tag[]) => dispatch(setUpFreelancerTags(next));
  // Not through the workflow, which does not report a failure.
  const {error, reload} = useRequest(
    async (cancelToken) => unwrapList(await FreelancersService.getFreelancerTags(cancelToken)),
    {
      enabled: !tags,
      onLoaded: setTags,
    },
  );
  return {request: {data: tags, error, reload}, tags: tags ?? [], setTags};
}

/** Creating, renaming and deleting take effect at once. Ticks wait in `selection` until `assign` saves them. */
export function useManageTags({flId, onAssignTags}: ManageTagsProps) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const {freelancerDetails, setFreelancersDetails} = useFreelancerProfile();
  const savedTags = freelancerDetails?.Tags ?? [];
  const {request, tags, setTags} = useEmployerTags();
  const [selection, setSelection] = useState(savedTags);
  const [newName, setNewName] = useState('');
  const [edited, setEdited] = useState<{tag: Tag; name: string}>();
  const [isBusy, setIsBusy] = useState(false);
  const isSending = useRef(false);

  async function submit<Data>(send: () => Promise<Answer<Data>>, onSuccess: (data: Data) => void) {
    if (isSending.current) return;
    Keyboard.dismiss();
    setIsBusy((isSending.current = true));
    const answer = await send();
    setIsBusy((isSending.current = false));
    if (hasFailed(answer)) alertFailure(answer);
    else onSuccess(answer.data);
  }

  function applyAssigned(Tags: Tag[]) {
    setFreelancersDetails((details) => ({...details, Tags}));
    fireEvent('UpdateFLAssignedTags', undefined, {RuvoId: flId, TagIds: Tags});
  }

  /** Without a name the tag was deleted. */
  function applyChanged({Value: id, Key: previousText}: Tag, name?: string) {
    setTags(changeTag(tags, id, name));
    setSelection((now) => changeTag(now, id, name));
    setFreelancersDetails((details) => ({...details, Tags: changeTag(details.Tags ?? [], id, name)}));
    fireEvent('UpdateFLTags', undefined, {id, text: name, previousText});
    setEdited(undefined);
  }

  function create() {
    setNewName('');
    submit(
      async () => unwrap(await FreelancersService.addNewTag({FreelancerId: flId, Tag: newName})),
      ({Name, Id}) => {
        const tag = {Key: Name, Value: Id};
        setTags(sortTags([...tags, tag]));
        setSelection((now) => [...now, tag]);
        // The server has put the new tag on this freelancer already.
        applyAssigned([...savedTags, tag]);
      },
    );
  }

  function rename(tag: Tag, name: string) {
    if (name.trim() === tag.Key) return setEdited(undefined);
    submit(
      () => FreelancersService.editTagName({Id: tag.Value, Name: name}),
      () => applyChanged(tag, name),
    );
  }

  const remove = (tag: Tag) =>
    showConfirmationAlert(
      'Delete Tag',
      `Deleting this tag will also remove it from all Freelancers that were tagged with '${tag.Key}'. Are you sure you want delete it?`,
      async () => {
        const answer = await withProgress(modal, FreelancersService.removeTag(tag.Value));
        if (hasFailed(answer)) alertFailure(answer);
        else applyChanged(tag);
      },
    );

  function assign() {
    const ids = selection.map(({Value}) => Number(Value));
    submit(
      () => FreelancersService.assignUnassignTags(flId, ids),
      () => {
        sheet.close();
        onAssignTags(ids.length ? 'Tags assigned successfully' : 'All tags removed');
        applyAssigned(selection);
      },
    );
  }

  function discardNewName() {
    setNewName('');
    Keyboard.dismiss();
  }

  const buttons = edited
    ? {
        title: 'Save Tag',
        disabled: !edited.name.trim(),
        submit: () => rename(edited.tag, edited.name),
        cancel: () => setEdited(undefined),
      }
    : newName.trim()
      ? {title: 'Add Tag', submit: create, cancel: discardNewName}
      : {title: 'Update', disabled: !request.data, submit: assign, cancel: () => sheet.close()};

  return {
    request,
    buttons,
    isBusy,
    newName,
    typeNewName: (text: string) => isValidTagName(text) && setNewName(text),
    isTicked: (tag: Tag) => hasTag(selection, tag.Value),
    toggle: (tag: Tag) => setSelection((now) => (hasTag(now, tag.Value) ? changeTag(now, tag.Value) : [...now, tag])),
    edited,
    edit: (tag: Tag, name = tag.Key) => setEdited({tag, name}),
    remove,
  };
}
