import {useCallback, useEffect, useRef, useState} from 'react';
import type {CountryStateItem} from '@/api/KycService';
import {getCancelToken, type CancelToken} from '@/api/http/clients';
import {AccountCountryState} from './AccountCountryState';

/** Cache key of the country list; state lists are keyed by country id. */
const COUNTRIES = 'countries';
type Key = number | string;

/** Loads the countries on mount, and a country's states on demand. */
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

  /** Waits for the pending request, and retries if it returns nothing. */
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
