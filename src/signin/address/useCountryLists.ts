import {useCallback, useEffect, useRef, useState} from 'react';
import type {CountryStateItem} from '@/api/KycService';
import {getCancelToken, type CancelToken} from '@/api/http/clients';
import {AccountCountryState} from './AccountCountryState';

/** Key of the countries; the states of each stand under its id. */
const COUNTRIES = 'countries';
type Key = number | string;

/** The countries from the start, and the states of a country once somebody wants them. */
export function useCountryLists() {
  const [lists, setLists] = useState<Record<Key, CountryStateItem[]>>({});
  const requests = useRef<Record<Key, Promise<CountryStateItem[]>>>({});

  const load = useCallback((key: Key, cancelToken?: CancelToken) => {
    const {getCountryList, getStateList} = AccountCountryState;
    const request = key === COUNTRIES ? getCountryList(cancelToken) : getStateList(key);
    requests.current[key] = request;
    void request.then((list) => list.length && setLists((old) => ({...old, [key]: list})));
    return request;
  }, []);

  useEffect(() => {
    const {token, cancel} = getCancelToken();
    void load(COUNTRIES, token);
    return cancel;
  }, [load]);

  /** Waits for the request under way, and asks again if that brings nothing. */
  async function get(key: Key) {
    const list = lists[key] ?? (await requests.current[key]);
    return list?.length ? list : load(key);
  }

  return {
    allCountries: lists[COUNTRIES] ?? [],
    statesOf: (country?: CountryStateItem) => (country && lists[country.Id]) ?? [],
    getCountries: () => get(COUNTRIES),
    getStates: (country: CountryStateItem) => get(country.Id),
  };
}
