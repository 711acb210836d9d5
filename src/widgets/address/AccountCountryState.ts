import {isSameId} from '@/foundation/helpers/ids';
import {Sentry} from '@/foundation/platform/crashReports';
import {KycService, type CountryStateItem} from '@/api/KycService';
import {hasFailed, type Answer, type CancelToken} from '@/api/http/clients';

function readList(kind: 'Country' | 'State', answer: Answer<CountryStateItem[]>) {
  if (hasFailed(answer) || !answer.data) return [];
  const {data} = answer;
  if (Array.isArray(data)) return data;
  Sentry.captureEvent({
    message: `${kind} list in address component is not an array`,
    fingerprint: [`${kind}List`],
    extra: {type: typeof data, value: data},
  });
  return [];
}

let countryList: CountryStateItem[] = [];
let stateList: CountryStateItem[] = [];
let countryOfStates: number | string | undefined;

/** Caches the countries and the states of one country across address forms. A failed request gives an empty list. */
export const AccountCountryState = {
  async getCountryList(cancelToken?: CancelToken) {
    if (!countryList.length) countryList = readList('Country', await KycService.getAllCountries(cancelToken));
    return countryList;
  },

  async getStateList(countryId: number | string) {
    if (isSameId(countryId, countryOfStates) && stateList.length) return stateList;
    const list = readList('State', await KycService.getStateList(countryId));
    [stateList, countryOfStates] = [list, countryId];
    return list;
  },
};
