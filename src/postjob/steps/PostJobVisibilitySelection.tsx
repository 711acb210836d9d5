import {Text, View} from 'react-native';
import {LocationType} from '@/api/records/jobs';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {date} from '@/foundation/helpers/dates';
import {TestIDType} from '@/foundation/theme/constants';
import {CustomCalendar} from '@/widgets/filters/CustomCalendar';
import {commonEnums, locationTypeNames, PrivacySettings} from '../wizard/postJobData';
import {PostJobHeader} from '../wizard/PostJobHeader';
import {PlacesField, TimeZonesField} from './locationFields';
import {stepStyles, TypeButtons} from './stepParts';
import {useVisibilityStep} from './useVisibilityStep';

const locationTypes = [LocationType.Anywhere, LocationType.ByLocation, LocationType.ByTimezone].map((type) => ({
  type,
  title: locationTypeNames[type],
}));

/** Who sees the job, where its freelancers may be, and until when it takes quotes. */
export function PostJobVisibilitySelection() {
  const {page, ...step} = useVisibilityStep();
  const {visibility, errors, today, enter} = step;

  return (
    <FormFrame
      ref={page}
      header={<PostJobHeader step={5} />}
      contentStyle={stepStyles.page}
      actions={
        <RuvoButton title="Preview Job Post" onPress={step.onPressPreview} testID={TestIDType.Action + 'Preview'} />
      }
    >
      <View style={stepStyles.section}>
        <Text style={stepStyles.heading}>Visible To</Text>
        <DropDownPicker
          aria-label="Visible To"
          data={commonEnums.PrivacySettings}
          labelField="Label"
          valueField="Value"
          defaultValue={visibility.PrivacySetting}
          errorMsg={errors.privacy}
          onChange={(PrivacySetting) => enter({PrivacySetting}, 'privacy')}
          testID={TestIDType.DropDown + 'VisibleTo'}
        />
        {visibility.PrivacySetting?.Value === PrivacySettings.InvitedOnly && (
          <Text style={stepStyles.note}>
            {"Your job post will be made visible to 'everyone' if you don't invite any freelancer within 24 hours."}
          </Text>
        )}
      </View>
      <View style={stepStyles.section}>
        <Text style={stepStyles.heading}>Location</Text>
        <TypeButtons
          options={locationTypes}
          chosen={visibility.LocationType}
          onChange={(type) => enter({LocationType: type}, 'location')}
        />
        {visibility.LocationType === LocationType.ByLocation && <PlacesField {...step} />}
        {visibility.LocationType === LocationType.ByTimezone && <TimeZonesField {...step} />}
      </View>
      <View>
        <RuvoLabelTextInput
          label="Get Quotes Till"
          marginTop={0}
          textStyle={stepStyles.heading}
          editable={false}
          rightIcon="calendar"
          value={date(visibility.ToDate, 'shortDate')}
          errorMsg={errors.date}
          containerStyle={{marginBottom: 8}}
          onPress={step.toggleCalendar}
          testID={TestIDType.TextInput + 'ToDate'}
        />
        {step.showsCalendar && (
          <CustomCalendar
            minDate={today}
            // A month that is over has no day to offer.
            initialDate={visibility.ToDate < today ? today : visibility.ToDate}
            onDateSelection={step.pickDay}
          />
        )}
      </View>
    </FormFrame>
  );
}
