import {StyleSheet, Text} from 'react-native';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {useForm} from '@/foundation/controls/forms/useForm';
import {TestIDType} from '@/foundation/theme/constants';
import {useServiceStep} from './AddEditServiceHeader';
import {useAddEditService} from './AddEditServiceProvider';
import {AttachPortfolio} from './AttachPortfolio';
import {durationDDItems} from './serviceRecord';
import {MIN_BUDGET, MIN_RATE, priceChecks} from './stepChecks';
import {ContinueButton, Field, greyText, StepFrame} from './stepParts';

const wholeDollars = {placeholder: '0', allowDecimal: false};

/** Prices are saved to the record only on "Continue"; portfolio ticks are saved at once. */
export function AddServicePaymentsInfo() {
  const {forService, serviceDetails, change} = useAddEditService();
  const {goToNextStep} = useServiceStep();
  const {HrlyRate, MinBudget, HiringDuration} = serviceDetails;
  const form = useForm({
    values: {HrlyRate, MinBudget, HiringDuration},
    checks: priceChecks(forService),
    submit(prices) {
      change(prices);
      goToNextStep();
    },
  });

  return (
    <StepFrame actions={<ContinueButton onPress={form.submit} />}>
      <Field title="Set Hourly Rate">
        <DollarInputView
          {...form.field('HrlyRate')}
          {...wholeDollars}
          aria-label="Hourly rate in dollars"
          maxLength={4}
          testID={TestIDType.TextInput + 'HrlyRate'}
        />
        <Text style={styles.minimum}>Min ${MIN_RATE} per hour</Text>
      </Field>
      {forService ? (
        <Field title="Set Minimum Budget">
          <DollarInputView
            {...form.field('MinBudget')}
            {...wholeDollars}
            aria-label="Minimum budget in dollars"
            maxLength={6}
            testID={TestIDType.TextInput + 'minBudget'}
          />
          <Text style={styles.minimum}>Min ${MIN_BUDGET}</Text>
        </Field>
      ) : (
        <Field title="Minimum Hiring Duration">
          <DropDownPicker
            aria-label="Minimum Hiring Duration"
            placeholder="Select"
            data={durationDDItems}
            defaultValue={form.values.HiringDuration}
            onChange={(duration) => form.set({HiringDuration: duration})}
            errorMsg={form.messages.HiringDuration}
            testID={TestIDType.DropDown + 'Duration'}
          />
        </Field>
      )}
      <AttachPortfolio />
    </StepFrame>
  );
}

const styles = StyleSheet.create({minimum: {...greyText, textAlign: 'right', marginTop: -4}});
