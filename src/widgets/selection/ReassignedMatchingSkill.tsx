import {StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

interface Props {
  searchedSkill: string;
  suggestedSkill: string;
  close: (isAccepted: boolean) => void;
}

/** Sheet content that offers the marketplace's own name for a skill. */
export const ReassignedMatchingSkill = ({searchedSkill, suggestedSkill, close}: Props) => (
  <SheetFrame
    title="Matching Skill Found"
    actions={
      <>
        <TextLink title="Use my skill keyword" name="KeepSkill" onPress={() => close(false)} style={styles.keep} />
        <RuvoButton title="Accept" onPress={() => close(true)} testID={TestIDType.Action + 'AcceptSkill'} />
      </>
    }
  >
    <Text style={styles.advice}>
      {`We suggest using '${suggestedSkill}' instead of '${searchedSkill}' for more meaningful matching.`}
    </Text>
  </SheetFrame>
);

const styles = StyleSheet.create({
  advice: {...TextStyle.REGULAR_LARGE, lineHeight: 24, paddingHorizontal: 16},
  keep: {paddingEnd: 12},
});
