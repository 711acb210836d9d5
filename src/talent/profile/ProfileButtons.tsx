/*
 * Chooses the buttons at the foot of a profile by whether the freelancer was hired before and is a
 * favourite, and hands the presses to its callbacks.
 */
import {View} from 'react-native';
import type {FreelancerProfileDetails} from '@/api/records/freelancers';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {TestIDType} from '@/foundation/theme/constants';
import {bottomButtonViewStyle} from '@/foundation/theme/theme';

interface Props {
  details?: FreelancerProfileDetails;
  onGetAQuote: () => void;
  onRehire: () => void;
  /**
   * Can take the details as present, because its button shows only once they are loaded.
   */
  onSendMessage: (details: FreelancerProfileDetails) => void;
}

/** A favourite who was hired before has "Rehire" in the menu instead. */
export function ProfileButtons({details, onGetAQuote, onRehire, onSendMessage}: Props) {
  // Shared by all three cases: filled as the main action, outlined beside Rehire. Without details
  // or a LastHiredJobName it stands alone.
  const getAQuote = {title: 'Get a Quote', onPress: onGetAQuote, testID: TestIDType.Action + 'GetAQuote'};
  return (
    <View style={bottomButtonViewStyle}>
      {!details?.LastHiredJobName ? (
        <RuvoButton {...getAQuote} />
      ) : details.IsFavorite ? (
        <>
          <RuvoOutlineButton
            title="Send Message"
            onPress={() => onSendMessage(details)}
            testID={TestIDType.Action + 'SendMsg'}
          />
          <RuvoButton {...getAQuote} />
        </>
      ) : (
        <>
          <RuvoOutlineButton {...getAQuote} />
          <RuvoButton title="Rehire" onPress={onRehire} testID={TestIDType.Action + 'Rehire'} />
        </>
      )}
    </View>
  );
}
