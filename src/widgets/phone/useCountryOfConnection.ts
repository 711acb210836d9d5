import {useEffect} from 'react';
import {useSelector} from 'react-redux';
import {CountryCodes, type Country} from '@/foundation/tables/countries';
import {selectBannedCountriesList, selectCountryCodeByIP} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {isBanned} from './phoneRules';

/**
 * The default country of a phone field: the one of the user's IP address, unless they have `chosen` one.
 * Undefined until the look-ups have answered, and for a banned country.
 */
export function useCountryOfConnection(chosen?: Country) {
  const dispatch = useAppDispatch();
  const byIP = useSelector(selectCountryCodeByIP);
  const banned = useSelector(selectBannedCountriesList);

  useEffect(() => {
    dispatch({type: workflowActions.GET_COUNTRY_CODE_BY_IP});
    dispatch({type: workflowActions.GET_BANNED_COUNTRIES_LIST});
  }, [dispatch]);

  if (chosen) return chosen;
  if (!byIP || !banned.length || isBanned(byIP.CountryCode, banned)) return undefined;
  return CountryCodes.find(({code}) => code === byIP.CountryCode);
}
