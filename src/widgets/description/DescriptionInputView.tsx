import {Keyboard, Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {fieldBox, fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {OverlayProvider, useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {DescriptionComponent, type EditedDescription} from './DescriptionComponent';
import type {DescriptionGroup} from './descriptionGroup';

interface Props {
  descriptionHTML?: string | null;
  descriptionPlain: string;
  descriptionError?: string;
  /** HTML, shown in grey while there is no description. */
  placeholder?: string;
  richEditorPlaceholder: string;
  richEditorTitle: string;
  richEditorSubtitle?: string;
  /** See `useDescriptionGroup`. */
  groupIdRef: DescriptionGroup;
  /** Also offers "Attach Video". */
  insertVideo?: boolean;
  onDoneEditing: (html: string, plainText: string) => void;
}

/** Shows a formatted description in a form; a press opens its editor in a sheet. */
export function DescriptionInputView(props: Props) {
  const {descriptionHTML, descriptionPlain, descriptionError, placeholder} = props;
  const sheet = useBottomSheet();
  const {width} = useWindowDimensions();
  // An editor that was emptied leaves an empty paragraph.
  const isEmpty = !descriptionHTML || descriptionHTML === '<p></p>';
  const html = isEmpty ? placeholder : descriptionHTML;

  function openEditor() {
    Keyboard.dismiss();
    sheet.open({
      height: 500,
      avoidKeyboard: true,
      onClickCrossIcon: () => fireEvent('ClosePostJobDesc'),
      onClose: (result?: EditedDescription) => result && props.onDoneEditing(result.htmlContent, result.plainContent),
      content: (
        // The editor's own sheets open above it instead of replacing it.
        <OverlayProvider>
          <DescriptionComponent
            title={props.richEditorTitle}
            subtitle={props.richEditorSubtitle}
            placeholder={props.richEditorPlaceholder}
            initialContent={descriptionHTML ?? ''}
            initialPlainContent={descriptionPlain}
            groupIdRef={props.groupIdRef}
            insertVideo={props.insertVideo}
            close={sheet.close}
          />
        </OverlayProvider>
      ),
    });
  }

  return (
    <View>
      <Pressable
        role="button"
        aria-label={props.richEditorTitle}
        onPress={openEditor}
        style={[fieldBox(!!descriptionError, false), styles.box]}
        testID={TestIDType.Action + 'Description'}
      >
        {!!html && (
          <View style={styles.content}>
            <RenderHtmlComponent
              contentWidth={width - 64}
              source={{html}}
              isCut
              defaultTextProps={{style: {color: isEmpty ? RuvoColor.GREY400 : RuvoColor.BLACK}}}
            />
          </View>
        )}
      </Pressable>
      <View style={styles.underline}>
        <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + 'DescMinChar'}>
          {descriptionError}
        </Text>
        <Text style={styles.count}>Characters: {descriptionPlain.length}/3000</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {minHeight: 162, maxHeight: 300, overflow: 'hidden', paddingHorizontal: 15, paddingBottom: 12},
  // A press on a link or a video opens the editor too.
  content: {pointerEvents: 'none'},
  underline: {flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4},
  count: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, flexShrink: 0},
});
