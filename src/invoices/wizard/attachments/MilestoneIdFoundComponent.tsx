import {ScrollView, Text} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import type {ApiErrorResult} from '@/api/http/clients';
import type {JobMilestone} from '@/api/records/createInvoice';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useForm} from '@/foundation/controls/forms/useForm';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {stepStyles} from '../frame/stepStyles';

/** What the sheet closes with. A freelancer's "Yes" brings the milestone's row; an employer's invoice is made later. */
export type MilestoneAnswer = {billsMilestone: boolean; milestone?: JobMilestone};

/** Asks whether a miscellaneous invoice was meant for the milestone that has the same amount. */
export function MilestoneIdFoundComponent({getInvoice}: {getInvoice: () => Promise<JobMilestone | ApiErrorResult>}) {
  const sheet = useBottomSheet();
  const showError = useShowError();
  const close: (answer: MilestoneAnswer) => void = sheet.close;

  const form = useForm({
    values: {billsMilestone: true},
    async submit({billsMilestone}) {
      if (!billsMilestone || isEmployer) return close({billsMilestone});
      const milestone = await getInvoice();
      if ('Error' in milestone) showError(milestone);
      else close({billsMilestone, milestone});
    },
  });

  const choice = (billsMilestone: boolean, title: string) => (
    <RuvoRadioButton
      title={title}
      isSelected={form.values.billsMilestone === billsMilestone}
      onPress={() => !form.isSubmitting && form.set({billsMilestone})}
    />
  );

  return (
    <SheetFrame
      title="Are you trying to bill for the next milestone?"
      actions={
        <RuvoLoadingButton
          title="Continue"
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'AnswerMilestone'}
        />
      }
    >
      <ScrollView contentContainerStyle={stepStyles.sheetBody}>
        <Text style={stepStyles.note}>
          The amount of this invoice matches the amount of your next milestone. Are you trying to bill for the next
          milestone?
        </Text>
        {choice(true, 'Yes, send an invoice for the next milestone.')}
        {choice(false, 'No, I am billing for additional work outside of the agreement.')}
      </ScrollView>
    </SheetFrame>
  );
}
