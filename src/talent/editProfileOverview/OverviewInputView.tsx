import {Keyboard, Pressable, StyleSheet, Text, View} from 'react-native';
import {fieldBox, fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {ConfirmInputComponent} from './ConfirmInputComponent';

interface Props {
  label: string;
  value: string;
  /** Gets the text that was confirmed in the edit sheet. */
  setValue: (text: string) => void;
  placeholder: string;
  maxLength: number;
  errorMsg?: string;
  seeExampleTitle?: string;
  onPressSeeExamples?: () => void;
  /** The suffix of its test IDs. */
  testID: string;
}

/** Shows the beginning of a long text; a press opens the whole of it for editing in a sheet. */
export function OverviewInputView({
  label,
  value,
  setValue,
  placeholder,
  maxLength,
  errorMsg,
  testID,
  ...example
}: Props) {
  const sheet = useBottomSheet();

  function openEditor() {
    Keyboard.dismiss();
    sheet.open({
      height: 450,
      avoidKeyboard: true,
      onClickCrossIcon: () => fireEvent('CloseConfirmInputComponent'),
      onClose: (text?: string) => text !== undefined && setValue(text),
      content: (
        // "Discard changes?" opens above the editor instead of replacing it.
        <OverlayProvider>
          <ConfirmInputComponent
            label={`Edit ${label}`}
            defaultValue={value}
            maxLength={maxLength}
            close={sheet.close}
          />
        </OverlayProvider>
      ),
    });
  }

  return (
    <View>
      <Text style={TextStyle.MEDIUM_LARGE}>{label}</Text>
      <Pressable
        role="button"
        onPress={openEditor}
        style={[fieldBox(!!errorMsg, false), styles.box]}
        testID={TestIDType.Action + testID}
      >
        <Text numberOfLines={4} style={[TextStyle.REGULAR_LARGE, !value && styles.placeholder]}>
          {value || placeholder}
        </Text>
      </Pressable>
      <View style={styles.underline}>
        {!!errorMsg && (
          <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + testID}>
            {errorMsg}
          </Text>
        )}
        {!!example.seeExampleTitle && (
          <SmallLink title={example.seeExampleTitle} onPress={example.onPressSeeExamples} name={`Exp${testID}`} />
        )}
        <Text style={styles.count} testID={`${TestIDType.Text}ExpCount${testID}`}>
          Characters: {value.length}/{maxLength}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {minHeight: 120, marginTop: 8, paddingHorizontal: 15, paddingVertical: 13},
  placeholder: {color: RuvoColor.GREY400},
  underline: {flexDirection: 'row', gap: 8, marginTop: 4},
  count: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, flexShrink: 0, marginStart: 'auto'},
});
