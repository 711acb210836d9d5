import {ScrollView, StyleSheet} from 'react-native';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {JobsService} from '@/api/JobsService';
import type {QuoteInfo} from '../shared/quoteInfo';
import {leaveQuote, reloadQuotes} from './leaveQuote';

/** A reason is sent as its 1-based position in this list. */
const reasons = ['They did not respond to me', 'I hired them by mistake', 'Other'];

/** Cancels a hire that the freelancer has not accepted yet. */
export function CancelHireComponent({quoteInfo}: {quoteInfo: QuoteInfo}) {
  const form = useSheetForm({
    initialValues: {reason: 1},
    send: ({reason}) => JobsService.confirmCancelHire({quoteId: quoteInfo.QuoteId, index: reason}),
    onSuccess: () => leaveQuote(quoteInfo),
    onInDoubt: reloadQuotes,
  });

  return (
    <SheetFrame
      title="Why do you no longer wanted to hire this ruvo?"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={form.cancel} testID={TestIDType.Action + 'CHCancel'} />
          <RuvoLoadingButton
            title="Confirm"
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Action + 'CHConfirm'}
          />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.body}>
        {reasons.map((title, index) => (
          <RuvoRadioButton
            key={title}
            title={title}
            isSelected={form.values.reason === index + 1}
            onPress={() => form.set({reason: index + 1})}
            testID={`${TestIDType.RadioButton}Option${index}`}
          />
        ))}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12, paddingHorizontal: 16, paddingVertical: 12}});
