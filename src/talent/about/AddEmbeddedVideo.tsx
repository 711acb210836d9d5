import {ScrollView, StyleSheet, Text} from 'react-native';
import {hasFailed, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {ProfileService} from '@/api/ProfileService';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useForm} from '@/foundation/controls/forms/useForm';
import {extractVideoSource, type VideoSource} from '@/foundation/helpers/videoLinks';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const sites =
  'Vimeo, YouTube, Blip.tv, Veoh, Mevio, Yahoo Video, MySpace Video, Fast Company, Dailymotion, SoundCloud, Mixcloud, Bandcamp, 4shared, Issuu, JotForm, Google Maps, Wufoo, SlideShare, Flickr Photostream, Picasa, Blurb, ExposureRoom, Prezi, Sunglass';

interface Props {
  /** Gets the saved video, or the server's refusal. The sheet closes either way. */
  setEmbeddedCode: (outcome: VideoSource | ApiErrorResult) => void;
}

export function AddEmbeddedVideo({setEmbeddedCode}: Props) {
  const sheet = useBottomSheet();
  const form = useForm({
    values: {text: ''},
    async submit({text}) {
      const source = extractVideoSource(text);
      if (!source) return 'Invalid embed code or video url';
      const answer = await ProfileService.updateEmbedVideo(text.trim());
      if (wasCanceled(answer)) return;
      sheet.close();
      setEmbeddedCode(hasFailed(answer) ? answer : source);
    },
  });

  return (
    <SheetFrame
      title="Embed Link"
      actions={
        <RuvoLoadingButton
          title="Confirm"
          disabled={!form.values.text}
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'Confirm'}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <APIErrorBanner {...form.banner} />
        <RuvoTextInput
          {...form.field('text')}
          placeholder="Paste link here..."
          multiline
          numberOfLines={4}
          textAlignVertical="top"
          maxLength={500}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          testID={TestIDType.TextInput + 'Embed'}
        />
        <Text style={styles.note}>
          <Text style={styles.noteTitle}>Paste embed code from: </Text>
          {sites}
        </Text>
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  page: {gap: 12, padding: 16, paddingTop: 4},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  noteTitle: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.GREY400},
});
