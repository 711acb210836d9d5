import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {isSameId} from '@/foundation/helpers/ids';
import {removeDiacritics} from '@/foundation/helpers/text';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import type {CountryStateItem} from '@/api/KycService';
import type {PlaceAddress} from './places';
import {useCountryLists} from './useCountryLists';

type Id = number | string;

interface Address {
  country?: CountryStateItem;
  state?: CountryStateItem;
  street: string;
  city: string;
  zipCode: string;
}
type Errors = {[Field in keyof Address]?: string};

export interface AddressOptions {
  defaultCountry?: CountryStateItem | null;
  defaultState?: CountryStateItem | null;
  defaultStreet?: string | null;
  defaultCity?: string | null;
  defaultZip?: string | null;
  /** Called once the countries have loaded; may return the country and state to preselect. */
  onCountryLoaded?: (
    countries: CountryStateItem[],
  ) => {countryCode: Id; stateCode?: Id} | {countryName: string; stateName?: string} | undefined | void;
  onCountryPicked?: (country: CountryStateItem) => void;
}

/** Place look-ups have their accents stripped, the country and state lists do not. */
const normalize = (name: string) => removeDiacritics(name).toLowerCase();
const findByName = (list: CountryStateItem[], name?: string | null) =>
  list.find(({Name}) => normalize(Name) === normalize(name ?? ''));
const findById = (list: CountryStateItem[], id?: Id) => list.find(({Id}) => isSameId(Id, id));

/** State and actions of an address form. `handle` is what the form exposes through its ref. */
export function useAddress({
  defaultCountry,
  defaultState,
  defaultStreet,
  defaultCity,
  defaultZip,
  onCountryLoaded,
  onCountryPicked,
}: AddressOptions) {
  const [address, setAddress] = useState<Address>({
    country: defaultCountry ?? undefined,
    state: defaultState ?? undefined,
    street: defaultStreet ?? '',
    city: defaultCity ?? '',
    zipCode: defaultZip ?? '',
  });
  const [errors, setErrors] = useState<Errors>({});
  const [isTyped, setTyped] = useState(false);
  const {allCountries, statesOf, getCountries, getStates} = useCountryLists();
  /** A place that arrived before the country list did. */
  const pendingPlace = useRef<PlaceAddress>(undefined);

  const {country, state, street, city, zipCode} = address;
  // Choosing a country or a suggested place is quickly done again.
  useUnsavedWork(isTyped && !!street.trim());

  function set(change: Partial<Address>) {
    setAddress((old) => ({...old, ...change}));
    // A field that is still empty keeps its error.
    const settled = Object.entries(change).filter(([, value]) => value !== '');
    setErrors((old) => ({...old, ...Object.fromEntries(settled.map(([field]) => [field, undefined]))}));
  }

  /** Selects a state once the country's states have loaded. */
  async function selectState(of: CountryStateItem, find: (states: CountryStateItem[]) => CountryStateItem | undefined) {
    const found = find(await getStates(of));
    if (!found) return;
    // The user may have chosen another country meanwhile.
    setAddress((old) => (isSameId(old.country?.Id, of.Id) ? {...old, state: found} : old));
    setErrors((old) => ({...old, state: undefined}));
  }

  async function onSelectCountry(next: CountryStateItem, stateKey?: Id, isName = false) {
    if (isSameId(next.Id, country?.Id)) return;
    set({country: next, state: undefined});
    onCountryPicked?.(next);
    await selectState(next, (list) => (isName ? findByName(list, String(stateKey)) : findById(list, stateKey)));
  }

  function selectByName(countryName?: string, stateName?: string) {
    const next = findByName(allCountries, countryName);
    if (!next) return;
    if (!isSameId(next.Id, country?.Id)) void onSelectCountry(next, stateName, true);
    else {
      set({state: undefined});
      void selectState(next, (list) => findByName(list, stateName));
    }
  }

  function onAddress(place: PlaceAddress) {
    // A failed look-up must not clear what the user typed.
    if (Object.keys(place).length === 0) return;
    set({street: place.street ?? '', city: place.city ?? '', zipCode: place.postal_code ?? ''});
    if (allCountries.length) selectByName(place.country, place.state);
    else pendingPlace.current = place;
  }

  const preselect = useEffectEvent(() => {
    const choice = onCountryLoaded?.(allCountries);
    const place = pendingPlace.current;
    if (place) selectByName(place.country, place.state);
    else if (choice && 'countryName' in choice) selectByName(choice.countryName, choice.stateName);
    else if (choice) {
      const next = findById(allCountries, choice.countryCode);
      if (next) void onSelectCountry(next, choice.stateCode);
    }
  });
  const areCountriesKnown = allCountries.length > 0;
  useEffect(() => {
    if (areCountriesKnown) preselect();
  }, [areCountriesKnown]);

  function validate() {
    const found: Errors = {
      ...(!country && {country: 'Please select country'}),
      ...(!street.trim() && {street: 'Please enter street'}),
      ...(!city.trim() && {city: 'Please enter city'}),
      ...(!state && {state: 'Please select state'}),
      ...(!zipCode.trim() && {zipCode: 'Please enter zip code'}),
    };
    setErrors(found);
    return Object.keys(found).length === 0;
  }

  return {
    errors,
    set,
    typeStreet(text: string) {
      setTyped(true);
      set({street: text});
    },
    getCountries,
    getStates,
    handle: {
      ...address,
      allCountries,
      allStates: statesOf(country),
      setCountry: (next?: CountryStateItem) => set({country: next}),
      setState: (next?: CountryStateItem) => set({state: next}),
      setStreet: (text: string) => set({street: text}),
      setCity: (text: string) => set({city: text}),
      setZipCode: (text: string) => set({zipCode: text}),
      setErrors,
      /** The record that holds the address has taken it. */
      markSaved: () => setTyped(false),
      onSelectCountry,
      onAddress,
      validate,
    },
  };
}

/** The type of the form's ref: `useRef<AddressHandle>(null)`. */
export type AddressHandle = ReturnType<typeof useAddress>['handle'];
