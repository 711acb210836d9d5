/*
 * Shows the sheet in which the user changes the address, the time zone and, where it is offered,
 * the tax service choice. The view holds little logic: useChangeAddress supplies the values and
 * handlers and is given two refs in return, one on the page and one on the address fields. Through
 * them it reads what was entered and scrolls on Confirm. The only state kept here is the picked
 * country, which decides whether the tax service is shown.
 */
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {AddressComponent} from '@/widgets/address/AddressComponent';
import {FormSheet} from '../shared/FormSheet';
import {textStyles} from '../shared/textStyles';
import {isTaxServiceOffered, TaxService} from './TaxService';
import {useChangeAddress} from './useChangeAddress';

/** The address and time zone. Needs an `OverlayProvider` of its own for the pickers and the compliance sheet. */
export function ChangeAddress({close}: {close: (isSaved: boolean) => void}) {
  const {page, address, stored, form, ...fields} = useChangeAddress(close);
  // Undefined until the address fields report a country. For an employer, Id 1 brings up the tax
  // service check box and another country takes it away again. The choice itself lives in the
  // hook, so it is kept while the box is hidden.
  const [countryId, setCountryId] = useState<number>();

  return (
    <FormSheet
      ref={page}
      title="Change Address"
      actions={
        <SheetFormButtons
          form={form}
          title="Confirm"
          testID={TestIDType.Action + 'Confirm'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <AddressComponent
        ref={address}
        marginTop={4}
        defaultStreet={stored.Street}
        defaultCity={stored.City?.Value}
        defaultZip={stored.Postalcode}
        onCountryLoaded={() => stored.Country && {countryCode: stored.Country.Key, stateCode: stored.State?.Key}}
        onCountryPicked={({Id}) => setCountryId(Id)}
      />
      <Text style={styles.label}>Time Zone</Text>
      <DropDownPicker
        data={fields.timeZones}
        labelField="DisplayName"
        valueField="TimezoneID"
        defaultValue={fields.timeZone}
        onChange={fields.pickTimeZone}
        onOpen={fields.loadTimeZones}
        emptyListText="The time zones have not loaded yet."
        aria-label="Time Zone"
        placeholder="Select Timezone"
        dropdownPosition="top"
        errorMsg={fields.timeZoneError}
        testID={TestIDType.DropDown + 'Timezone'}
      />
      {isTaxServiceOffered(countryId) && (
        <TaxService
          isSelected={fields.usesTaxService}
          onPress={fields.toggleTaxService}
          testID={TestIDType.CheckBox + '1099TaxService'}
        />
      )}
    </FormSheet>
  );
}

const styles = StyleSheet.create({label: {...textStyles.label, marginTop: 24}});
