import {useImperativeHandle, useRef, type Ref} from 'react';
import {View, type TextInput} from 'react-native';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import type {CountryStateItem} from '@/api/KycService';
import {CountryStatePicker} from './CountryStatePicker';
import {PlaceAutoCompleteSuggestions} from './PlaceAutoCompleteSuggestions';
import {useAddress, type AddressHandle, type AddressOptions} from './useAddress';

interface Props extends AddressOptions {
  ref?: Ref<AddressHandle>;
  marginTop?: number;
}

/**
 * Postal address fields with a place search that fills them. The parent reads the address and calls `validate` through
 * the `ref`. Inside a sheet, wrap it in an `OverlayProvider`, or its pickers replace that sheet.
 */
export function AddressComponent({ref, marginTop, ...options}: Props) {
  const {handle, errors, set, typeStreet, getCountries, getStates} = useAddress(options);
  const {country, state, street, city, zipCode} = handle;
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const cityField = useRef<TextInput>(null);
  const zipCodeField = useRef<TextInput>(null);
  useImperativeHandle(ref, () => handle);

  const chooseCountry = () => choose(true, handle.allCountries, getCountries);
  const chooseState = () =>
    country
      ? choose(false, handle.allStates, () => getStates(country))
      : handle.setErrors((old) => ({...old, state: 'Please select country first'}));

  async function choose(isCountry: boolean, known: CountryStateItem[], load: () => Promise<CountryStateItem[]>) {
    // The snack bar may still show the previous load failure.
    snackBar.dismiss();
    const data = known.length ? known : await withProgress(modal, load());
    if (!data.length) {
      snackBar.show({message: `The list of ${isCountry ? 'countries' : 'states'} did not load. Please try again.`});
      return;
    }
    sheet.open({
      avoidKeyboard: true,
      content: (
        <CountryStatePicker
          data={data}
          isCountry={isCountry}
          selectedItem={isCountry ? country : state}
          onSelectItem={sheet.close}
        />
      ),
      onClose: (item?: CountryStateItem) => item && (isCountry ? changeCountry(item) : handle.setState(item)),
    });
  }

  function changeCountry(next: CountryStateItem) {
    if (next.Id === country?.Id) return;
    handle.setZipCode('');
    void handle.onSelectCountry(next);
  }

  return (
    <View style={{marginTop}}>
      <PlaceAutoCompleteSuggestions onAddress={handle.onAddress} />
      <RuvoLabelTextInput
        label="Country"
        editable={false}
        onPress={chooseCountry}
        placeholder="Select Country"
        value={country?.Name}
        errorMsg={errors.country}
        rightIcon="chevron-down"
        testID={TestIDType.TextInput + 'Country'}
      />
      <RuvoLabelTextInput
        label="Street"
        value={street}
        onChangeText={typeStreet}
        errorMsg={errors.street}
        maxLength={255}
        autoComplete="street-address"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => cityField.current?.focus()}
        testID={TestIDType.TextInput + 'Street'}
      />
      <RuvoLabelTextInput
        ref={cityField}
        label="City"
        value={city}
        onChangeText={(text) => set({city: text})}
        errorMsg={errors.city}
        maxLength={30}
        autoComplete="postal-address-locality"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => zipCodeField.current?.focus()}
        testID={TestIDType.TextInput + 'City'}
      />
      <RuvoLabelTextInput
        label="State"
        editable={false}
        onPress={chooseState}
        placeholder="Select State"
        value={state?.Name}
        errorMsg={errors.state}
        rightIcon="chevron-down"
        testID={TestIDType.TextInput + 'State'}
      />
      <RuvoLabelTextInput
        ref={zipCodeField}
        label="Zip Code"
        value={zipCode}
        onChangeText={(text) => set({zipCode: text})}
        errorMsg={errors.zipCode}
        maxLength={10}
        autoComplete="postal-code"
        returnKeyType="done"
        testID={TestIDType.TextInput + 'Zipcode'}
      />
    </View>
  );
}
