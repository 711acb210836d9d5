import {ScrollView, StyleSheet} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {rejectionText} from './rejectionReasons';

interface Props {
  jobTitle: string;
  rejectionId: number;
  close: () => void;
  onEditJob: () => void;
}

/** Tells the employer why the marketplace did not approve a job. */
export const JobRejectedPopup = ({jobTitle, rejectionId, close, onEditJob}: Props) => (
  <SheetFrame
    title="We couldn't approve your job posting."
    actions={
      <>
        <RuvoOutlineButton title="Cancel" onPress={close} testID={TestIDType.Action + 'RejectCancel'} />
        <RuvoButton title="Edit Job" onPress={onEditJob} testID={TestIDType.Action + 'RejectEdit'} />
      </>
    }
  >
    <ScrollView contentContainerStyle={styles.reason}>
      <SplitBoldText
        text={rejectionText(rejectionId, jobTitle)}
        normalTextStyle={TextStyle.REGULAR_LARGE}
        boldTextStyle={TextStyle.BOLD_LARGE}
        testID={TestIDType.Text + 'RejectReason'}
      />
    </ScrollView>
  </SheetFrame>
);

const styles = StyleSheet.create({reason: {paddingHorizontal: 16, paddingBottom: 16}});
