import {ScrollView, StyleSheet, Text} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';

const warning =
  'This service contains words and terms that will result in the profile being reviewed. The review process may result in the blocking of the profile by making it Private.\nThe terms that trigger the need for review are:';

interface Props {
  /** The flagged words. */
  result: string[];
  confirmButtonTitle?: string;
}

/** Sheet content. It closes with `true` when the user wants to save regardless. */
export function DisallowedKeywords({result, confirmButtonTitle = 'Save Anyway'}: Props) {
  const sheet = useBottomSheet();
  return (
    <SheetFrame
      title="Disallowed Words"
      actions={
        <>
          <RuvoOutlineButton title="Edit" onPress={() => sheet.close(false)} testID={TestIDType.Action + 'Edit'} />
          <RuvoButton
            title={confirmButtonTitle}
            onPress={() => sheet.close(true)}
            testID={TestIDType.Action + 'SaveAnyway'}
          />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={TextStyle.REGULAR_LARGE}>{warning}</Text>
        {result.map((word, index) => (
          <Text key={index} style={TextStyle.MEDIUM_LARGE}>{` • ${word.trim()}`}</Text>
        ))}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({page: {gap: 8, paddingHorizontal: 16, paddingBottom: 16}});
