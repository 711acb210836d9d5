/*
 * Shows a stored text with a link that switches it to editing and then saves it. The draft is the
 * whole mode: while it is undefined the field is read-only and shows the stored text, otherwise it
 * shows the draft. Saving runs the caller's check first, then the caller's request, and only a
 * successful request ends the editing. Each field holds its own draft, so several can be open at
 * once.
 */
import {useRef, useState} from 'react';
import {StyleSheet, Text, View, type TextInputProps} from 'react-native';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {allowedNameCharacters} from '@/foundation/helpers/fullName';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import {TestIDType} from '@/foundation/theme/constants';
import {textStyles} from '../shared/textStyles';
import {valueBoxStyles} from '../shared/ValueBox';
import type {Problem} from './contactRules';

interface Props extends Pick<TextInputProps, 'maxLength' | 'keyboardType' | 'autoCapitalize' | 'autoComplete'> {
  label: string;
  /** The test ID suffix. */
  name: string;
  stored?: string | null;
  /** The action's title while there is no stored value. */
  emptyAction?: 'Add' | 'Edit';
  /** Leaving the field with only blanks added counts as no change. */
  isTrimmed?: boolean;
  /**
   * Gets the text as typed, blanks included, and returns undefined when it may be saved.
   */
  check: (text: string, stored: string) => Problem | undefined;
  /**
   * Called after the problem has been put into state, so that the page can make room for the
   * message.
   */
  onProblem?: () => void;
  /** Resolves with whether the server took the text. */
  onSave: (text: string) => Promise<boolean>;
}

/** A stored text that "Edit" turns into an input and "Save" sends. A change of the stored text leaves a draft alone. */
export function InPlaceField({label, name, emptyAction = 'Add', isTrimmed, check, onProblem, onSave, ...props}: Props) {
  // `stored` is taken out here because the rest of the props is spread on the input.
  const {stored: storedOrNull, ...input} = props;
  const stored = storedOrNull ?? '';
  const tooltip = useTooltip();
  /** Undefined while the field is read-only. */
  const [draft, setDraft] = useState<string>();
  const [problem, setProblem] = useState<Problem>();
  // The link and the keyboard's done key both call save. A ref changes at once, without waiting
  // for a render, so a second press during the request is dropped.
  const isSaving = useRef(false);
  const isEditing = draft !== undefined;

  // A string starts or updates the draft; undefined makes the field read-only again. Either way
  // the last problem is cleared, since it concerned the earlier text.
  function edit(text?: string) {
    setDraft(text);
    setProblem(undefined);
  }

  async function save() {
    if (!isEditing || isSaving.current) return;
    const found = check(draft, stored);
    setProblem(found);
    if (found) return onProblem?.();
    isSaving.current = true;
    // After a refusal the draft stays for another try. The caller updates the store before it
    // resolves to true, so the field goes back to the new text and not to the old one.
    if (await onSave(draft)) edit(undefined);
    isSaving.current = false;
  }

  // A stored "ana" gives "Edit", an empty or null value gives emptyAction, and an open draft gives
  // "Save" in both cases. On blur, an unchanged draft closes the field: with isTrimmed "Lind "
  // over "Lind" counts as unchanged, without it the field stays open.
  const action = isEditing ? 'Save' : stored ? 'Edit' : emptyAction;
  return (
    <>
      <Text style={textStyles.label}>{label}</Text>
      <View>
        <RuvoTextInput
          {...input}
          aria-label={label}
          value={draft ?? stored}
          editable={isEditing}
          disabled
          autoFocus
          autoCorrect={false}
          returnKeyType="done"
          submitBehavior="submit"
          onChangeText={edit}
          onSubmitEditing={save}
          onBlur={() => (isTrimmed ? draft?.trim() : draft) === stored && edit(undefined)}
          errorMsg={problem?.message.trimEnd()}
          clickableWordInError={problem?.isAboutCharacters ? 'here.' : undefined}
          tooltip={tooltip}
          tooltipContent={allowedNameCharacters}
          style={!isEditing && styles.readOnly}
          inputStyle={{paddingEnd: isEditing ? ACTION_WIDTH : ACTION_WIDTH - 16}}
          testID={TestIDType.TextInput + name}
        />
        <TextLink
          size="medium"
          title={action}
          label={`${action} ${label}`}
          onPress={isEditing ? save : () => edit(stored)}
          name={`SaveEdit${name}`}
          style={styles.action}
        />
      </View>
    </>
  );
}

/**
 * The link lies on top of the input, so the text needs padding at its end: 64 while editing, 48
 * when read-only.
 */
const ACTION_WIDTH = 64;
/**
 * Taken from the value box, so that a read-only field has the same colours as the values that are
 * not edited in place.
 */
const {backgroundColor, borderColor} = valueBoxStyles.box;

const styles = StyleSheet.create({
  readOnly: {backgroundColor, borderColor},
  action: {position: 'absolute', top: 2, end: 1, paddingHorizontal: 16},
});
