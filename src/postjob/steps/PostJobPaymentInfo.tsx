import {Text, View} from 'react-native';
import {BudgetType} from '@/api/records/jobs';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {LoadFailed, WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {rowStyles, SelectionError} from '@/widgets/selection/SelectionFrame';
import {PostJobHeader} from '../wizard/PostJobHeader';
import {stepStyles, TypeButtons} from './stepParts';
import {useBudgetStep, type BudgetStep} from './useBudgetStep';

const budgetTypes = [
  {type: BudgetType.FixedPrice, title: 'Fixed Price'},
  {type: BudgetType.Hourly, title: 'Hourly'},
  {type: BudgetType.NotSure, title: 'Not Sure'},
];

/** The budget step. */
export function PostJobPaymentInfo() {
  const {page, ...step} = useBudgetStep();
  const type = step.budget.BudgetType;
  return (
    <FormFrame
      ref={page}
      header={<PostJobHeader step={4} />}
      contentStyle={stepStyles.page}
      actions={<RuvoButton title="Continue" onPress={step.onPressContinue} testID={TestIDType.Action + 'Continue'} />}
    >
      <View style={stepStyles.section}>
        <Text style={stepStyles.heading}>How would you like to pay for this job?</Text>
        <TypeButtons options={budgetTypes} chosen={type} onChange={step.chooseType} />
      </View>
      {type === BudgetType.FixedPrice && <FixedPrice {...step} />}
      {type === BudgetType.Hourly && <Hourly {...step} />}
    </FormFrame>
  );
}

const FixedPrice = ({budget, errors, ranges, enter}: BudgetStep) => (
  <View style={stepStyles.section}>
    <Text style={stepStyles.heading}>Set your budget range</Text>
    <SelectionError message={errors.range} />
    <View>
      <WhenLoaded request={ranges}>
        {(rows) =>
          rows.map((range) => (
            <RuvoRadioButton
              key={range.Id}
              title={range.Name}
              isSelected={range.Id === budget.BudegtRange?.Id}
              onPress={() => enter({BudegtRange: range}, 'range')}
              radioStyle={rowStyles.row}
              textStyle={rowStyles.title}
              testID={`${TestIDType.RadioButton}Budget${range.Id}`}
            />
          ))
        }
      </WhenLoaded>
    </View>
  </View>
);

function Hourly({budget, errors, durations, hours, enter, enterRate}: BudgetStep) {
  const loadError = durations.error ?? hours.error;
  if (loadError)
    return <LoadFailed error={loadError} onRetry={() => [durations, hours].forEach(({reload}) => reload())} />;

  const rateField = (field: 'MinRate' | 'MaxRate', label: string) => (
    <View style={stepStyles.cell}>
      <RuvoLabelTextInput
        label={label}
        marginTop={0}
        placeholder="Enter Rate"
        inputMode="numeric"
        returnKeyType="done"
        maxLength={4}
        leftIcon="dollar"
        leftIconColor={budget[field] ? RuvoColor.BLACK : RuvoColor.GREY300}
        value={budget[field] ?? ''}
        onChangeText={(text) => enterRate(field, text)}
        testID={TestIDType.TextInput + field}
      />
    </View>
  );

  return (
    <>
      <View style={stepStyles.section}>
        <Text style={stepStyles.heading}>Job Duration</Text>
        <DropDownPicker
          aria-label="Job Duration"
          placeholder="Select Duration"
          emptyListText="Loading..."
          data={durations.rows}
          labelField="Description"
          valueField="Id"
          defaultValue={budget.ProjectDuration?.Id}
          errorMsg={errors.duration}
          onChange={(ProjectDuration) => enter({ProjectDuration}, 'duration')}
          testID={TestIDType.DropDown + 'Duration'}
        />
      </View>
      <View style={stepStyles.section}>
        <Text style={stepStyles.heading}>Hour Per Week</Text>
        <DropDownPicker
          aria-label="Hours"
          placeholder="Hour Per Week"
          emptyListText="Loading..."
          data={hours.rows}
          labelField="Hours"
          valueField="Id"
          defaultValue={budget.HoursPerWeek?.Id}
          errorMsg={errors.hours}
          onChange={(HoursPerWeek) => enter({HoursPerWeek}, 'hours')}
          testID={TestIDType.DropDown + 'HoursPerWeek'}
        />
      </View>
      <View style={stepStyles.section}>
        <View style={stepStyles.row}>
          {rateField('MinRate', 'Minimum Rate/Hour')}
          {rateField('MaxRate', 'Maximum Rate/Hour')}
        </View>
        {!!errors.rates && (
          <Text role="alert" style={fieldStyles.error} testID={TestIDType.Error + 'Rates'}>
            {errors.rates}
          </Text>
        )}
      </View>
    </>
  );
}
