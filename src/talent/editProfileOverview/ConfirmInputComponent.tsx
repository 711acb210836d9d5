import {useState} from 'react';
import {Keyboard, StyleSheet} from 'react-native';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {showDiscardPopup} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles} from '@/foundation/theme/theme';

interface Props {
  label: string;
  defaultValue: string;
  maxLength: number;
  /** Closes the edit sheet; without a text the changes are lost. */
  close: (text?: string) => void;
}

/** The content of the edit sheet. It needs an `OverlayProvider` of its own. */
export function ConfirmInputComponent({label, defaultValue, maxLength, close}: Props) {
  const nestedSheet = useBottomSheet();
  const [text, setText] = useState(defaultValue);

  useAppEvent('CloseConfirmInputComponent', 'ConfirmInputComponent', () => {
    if (text === defaultValue) return close();
    Keyboard.dismiss();
    showDiscardPopup(nestedSheet, close);
  });

  return (
    <SheetFrame
      title={label}
      actions={<TextLink title="Confirm" name="ConfirmInput" onPress={() => close(text)} style={CommonStyles.flex} />}
    >
      <RuvoTextInput
        autoFocus
        multiline
        aria-label={label}
        placeholder="Typing!"
        textAlignVertical="top"
        maxLength={maxLength}
        value={text}
        onChangeText={setText}
        containerStyle={styles.field}
        style={styles.box}
        testID={TestIDType.TextInput + 'ConfirmInput'}
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  field: {flex: 1, paddingHorizontal: 16, paddingBottom: 12},
  box: {flex: 1, height: 'auto'},
});
