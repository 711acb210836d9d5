/*
 * Lays out the contact form; the state and the saving live in useContactInfo. The address fields
 * keep their own values inside AddressComponent, and the hook reads them through the address ref
 * when Continue is pressed. The page ref goes to the frame, so that an incomplete form can be
 * scrolled to the field that needs attention. Missing values show in two places: a banner for the
 * whole form and a message at the time zone.
 */
import {StyleSheet, Text} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AddressComponent} from '@/widgets/address/AddressComponent';
import {useContactInfo} from './useContactInfo';

/** A new freelancer's address and time zone, the last step before the app. */
export function ContactInfo({route}: ScreenProps<'ContactInfo'>) {
  // The two refs are taken out because they are attached to components, while the rest is read as
  // form. Both must stay attached: save reads the address ref without a null check.
  const {page, address, ...form} = useContactInfo(route.params?.screenName);

  // Opening the time zone list requests the zones again, so a first load that failed can be made
  // good there; until then the list shows its empty text.
  return (
    <FormFrame
      ref={page}
      actions={
        <RuvoLoadingButton
          title="Continue"
          onPress={form.save}
          isLoading={form.isSaving}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <Text style={TextStyle.SEMIBOLD_XXLARGE} role="heading">
        Enter your Contact Information
      </Text>
      <Text style={styles.note}>This is kept confidential and used for billing so you can get paid.</Text>
      <APIErrorBanner
        isAPISuccess={!form.missing.any}
        errorMsgForUnsuccessfulAPI="Contact information is required."
        viewStyle={styles.banner}
        testID={TestIDType.Error + 'Banner'}
      />
      <Text style={styles.heading}>Search Address</Text>
      <AddressComponent ref={address} marginTop={8} />
      <Text style={styles.heading}>Time Zone</Text>
      <DropDownPicker
        data={form.timeZones}
        labelField="DisplayName"
        valueField="TimezoneID"
        defaultValue={form.timeZoneId}
        onChange={({TimezoneID}) => form.chooseTimeZone(TimezoneID)}
        onOpen={form.loadTimeZones}
        emptyListText="The time zones have not loaded yet."
        aria-label="Time Zone"
        placeholder="Select Timezones"
        placeholderTextColor={RuvoColor.GREY300}
        dropdownPosition="top"
        errorMsg={form.missing.timeZone ? 'Please select timezone' : undefined}
        containerStyle={styles.timeZone}
        testID={TestIDType.DropDown + 'Timezone'}
      />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  note: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, marginTop: 8},
  banner: {marginTop: 16},
  heading: {...TextStyle.MEDIUM_MEDIUM, marginTop: 24},
  timeZone: {marginTop: 8},
});
