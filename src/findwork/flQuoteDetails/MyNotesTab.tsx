import {StyleSheet, Text, View} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {QuotesService} from '@/api/QuotesService';
import type {QuoteNote} from '@/api/records/quotes';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {RuvoOutlineLoadingButton} from '@/foundation/controls/buttons/RuvoOutlineLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {useForm} from '@/foundation/controls/forms/useForm';
import {date} from '@/foundation/helpers/dates';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {cardStyles} from '../shared/cardStyles';

/**
 * The note that is being written. `onAdded` gets it as the server has stored it, if the answer had it. Call it in the
 * screen: the tab unmounts when the user looks at another one.
 */
export function useNewNote(quoteId: number, onAdded: (note?: QuoteNote | null) => void) {
  const showError = useShowError();
  const form = useForm({values: {note: ''}, submit: addNote});
  useUnsavedWork(!!form.values.note.trim());

  async function addNote({note}: {note: string}): Promise<void> {
    const answer = await QuotesService.addNotesToQuote({quoteid: quoteId, note: note.trim()});
    if (hasFailed(answer)) return showError(answer);
    form.set({note: ''});
    onAdded(answer.data?.Data);
  }

  return form;
}

interface Props {
  notes: readonly QuoteNote[];
  form: ReturnType<typeof useNewNote>;
}

/** The freelancer's private notes on a quote, and the box for a new one. */
export function MyNotesTab({notes, form}: Props) {
  useAndroidKeyboardAdjustResize();

  return (
    <View style={styles.page}>
      {notes.map((note) => (
        <NoteCard key={note.DatePosted} note={note} />
      ))}
      <Text role="heading" style={styles.heading}>
        Add a Note
      </Text>
      <RuvoTextInput
        {...form.field('note')}
        multiline
        numberOfLines={6}
        textAlignVertical="top"
        maxLength={500}
        // What is typed meanwhile would be lost when the box empties.
        readOnly={form.isSubmitting}
        aria-label="Add a Note"
        placeholder="Type your note here..."
        testID={TestIDType.TextInput + 'Note'}
      />
      <View style={CommonStyles.row}>
        <RuvoOutlineLoadingButton
          title="Add Note"
          disabled={!form.values.note.trim()}
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'AddNote'}
        />
      </View>
    </View>
  );
}

const NoteCard = ({note}: {note: QuoteNote}) => (
  <View style={styles.card} testID={TestIDType.View + 'Note'}>
    <Avatar address={note.ThumbnailUrl} size={44} of="freelancer" />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.author}>
        {note.ScreeName}
      </Text>
      <Text style={cardStyles.caption}>{date(note.DatePosted, 'shortDate')}</Text>
      <Text style={TextStyle.REGULAR_MEDIUM}>{note.Note}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: {gap: 12, padding: 16},
  heading: {...TextStyle.MEDIUM_LARGE, marginTop: 8},
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 12},
  texts: {flex: 1, gap: 4},
  author: {...TextStyle.BOLD_MEDIUM, color: RuvoColor.PRIMARY},
});
