/*
 * Asks for confirmation before a user who already has credentials requests access again. It keeps
 * no state and does nothing itself: the buttons call `onCancel` and `onContinue`, and the caller
 * decides what follows. Pairs of asterisks in the warning mark the words that `SplitBoldText` sets
 * in the bold style, so they must stay paired when the text changes.
 */
import {StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {FormSheet} from '../shared/FormSheet';

/** Warns that a new grant replaces the credentials. */
export const RequestAgain = ({onCancel, onContinue}: {onCancel: () => void; onContinue: () => void}) => (
  <FormSheet
    title="Request Access Again?"
    actions={
      <>
        <RuvoOutlineButton title="Cancel" onPress={onCancel} testID={TestIDType.Action + 'Cancel'} />
        <RuvoButton title="Continue" onPress={onContinue} testID={TestIDType.Action + 'Continue'} />
      </>
    }
  >
    <SplitBoldText
      text="The assigned **Client ID** & **Client Secret **will be made invalid when the new request is granted."
      normalTextStyle={TextStyle.REGULAR_LARGE}
      boldTextStyle={TextStyle.BOLD_LARGE}
    />
    <Text style={styles.question}>Do you wish to proceed?</Text>
  </FormSheet>
);

/**
 * The margin sets the question apart from the warning above it.
 */
const styles = StyleSheet.create({question: {...TextStyle.REGULAR_LARGE, marginTop: 16}});
