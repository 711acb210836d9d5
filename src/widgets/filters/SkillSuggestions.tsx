/*
 * Lays a panel over the screen with either a scrolling list of suggestions or, for an empty list,
 * a notice. It keeps no state: pressing a row hands the suggestion to the parent, and the panel
 * stays until the parent passes undefined.
 */
import {Keyboard, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface SkillSuggestion {
  Key: string;
  Value: string;
}

interface Props {
  /** Undefined hides the drop-down. */
  suggestions?: readonly SkillSuggestion[];
  onChoose: (suggestion: SkillSuggestion) => void;
}

/** The drop-down under the box of a `RuvoSearchHeader`. Render it as the screen's last child. */
export function SkillSuggestions({suggestions, onChoose}: Props) {
  // Stays above the early return, because React needs the same hooks to run whether or not the
  // panel shows.
  const {top} = useSafeAreaInsets();
  if (!suggestions) return null;
  return (
    <View style={[styles.panel, {top: top + 53}]}>
      {suggestions.length ? (
        <ScrollView keyboardShouldPersistTaps="handled" testID={TestIDType.List + 'Skills'}>
          {suggestions.map((suggestion, index) => (
            <Pressable
              key={index}
              role="button"
              onPress={() => {
                // The list's "handled" setting lets the first tap reach a row while the keyboard
                // is open, so the keyboard must be dismissed here.
                Keyboard.dismiss();
                onChoose(suggestion);
              }}
              style={({pressed}) => [styles.row, pressed && styles.pressed]}
              testID={`${TestIDType.Action}Skill${index}`}
            >
              <Text style={TextStyle.REGULAR_MEDIUM}>{suggestion.Key}</Text>
            </Pressable>
          ))}
        </ScrollView>
      ) : (
        <Text role="status" style={[styles.row, styles.notFound]}>
          Skill not found, search with it anyway
        </Text>
      )}
    </View>
  );
}

/**
 * `maxHeight` makes a long list scroll inside the panel.
 */
const styles = StyleSheet.create({
  panel: {
    ...CardStyles.outlinedCard,
    ...CardStyles.elavatedCard,
    position: 'absolute',
    zIndex: 2,
    start: 68,
    end: 16,
    maxHeight: 220,
  },
  row: {paddingHorizontal: 16, paddingVertical: 12},
  pressed: {backgroundColor: RuvoColor.GREY100},
  notFound: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
