/*
 * Asks whether a job that has been up for a day or more should be edited or closed and posted
 * again. It sends no request and changes no job: the choice leaves as the value the sheet closes
 * with, and the opener carries it out.
 */
import {StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

/** Closes its sheet with "edit" or "repost". */
export function EditOrRepost() {
  // The strings "edit" and "repost" are the whole result, so renaming one means changing the code
  // that opens the sheet as well.
  const sheet = useBottomSheet();
  return (
    <SheetFrame
      title="Edit or Repost Job?"
      actions={
        <>
          <RuvoOutlineButton
            title="Edit Job Post"
            onPress={() => sheet.close('edit')}
            testID={TestIDType.Action + 'EditPost'}
          />
          <RuvoButton
            title="Close & Repost"
            onPress={() => sheet.close('repost')}
            testID={TestIDType.Action + 'CloseRepost'}
          />
        </>
      }
    >
      <Text style={styles.text}>
        {'It has been over 24 hours since this job was posted.\n\n' +
          'To get maximum number of Quotes, we suggest you close this job and repost.'}
      </Text>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({text: {...TextStyle.REGULAR_LARGE, paddingHorizontal: 16}});
