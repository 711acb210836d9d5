import {Text, View} from 'react-native';
import type {PickResult} from '@/foundation/media/pickFiles';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AttachFiles} from '@/widgets/uploads/AttachFiles';
import {usePostJob} from '../wizard/PostJobProvider';
import {stepStyles} from './stepParts';

/** The job's files on the first step. `onAdded` runs when a file has been added to the list. */
export function JobAttachments({onAdded}: {onAdded: () => void}) {
  const {uploads, isSubmitting} = usePostJob();
  const snackBar = useSnackBar();

  function attach(picked: PickResult) {
    const file = picked.files?.[0];
    if (!file) return;
    const {withoutSize, tooLarge} = uploads.add([file]);
    if (withoutSize.length) snackBar.show({message: 'Unsupported file format'});
    else if (tooLarge.length) snackBar.show({message: 'The attached files exceed the 10 MB limit.'});
    else onAdded();
  }

  // "Edit" on the preview leads here while the job is being sent, when its files must stay as they are.
  return (
    <View style={stepStyles.section}>
      <Text style={stepStyles.heading}>Attachments</Text>
      <AttachFiles uploads={uploads} disabled={isSubmitting} onPicked={attach} />
    </View>
  );
}
