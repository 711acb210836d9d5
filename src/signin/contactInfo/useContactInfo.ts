/*
 * Collects the address and time zone, saves them as the profile and then moves into the app. The
 * address lives in the component behind the address ref, while the time zone and the messages are
 * state here. A position found by useCurrentAddress can fill the address, and save goes through
 * validation, the request and the token in that order.
 */
import {useCallback, useEffect, useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectTimezones, selectUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {scrollToMissingField} from '@/widgets/address/scrollToMissingField';
import type {AddressHandle} from '@/widgets/address/useAddress';
import {useChallenge} from '../shared/useChallenge';
import {useCurrentAddress} from './useCurrentAddress';

export function useContactInfo(screenName?: string) {
  const dispatch = useAppDispatch();
  const showError = useShowError();
  const {FirstName, LastName} = useSelector(selectUserDetail);
  const {getToken} = useChallenge();
  const timeZones = useSelector(selectTimezones);
  const page = useRef<ScrollView>(null);
  const address = useRef<AddressHandle>(null);
  const [timeZoneId, setTimeZoneId] = useState<number>();
  const [missing, setMissing] = useState({any: false, timeZone: false});
  const [isSaving, setIsSaving] = useState(false);

  useCurrentAddress((place) => {
    const form = address.current;
    // The found place is used while country, street, city and zip code are all empty; one typed
    // letter in any of them keeps it out.
    const isUntouched = form && !form.country && !form.street && !form.city && !form.zipCode;
    if (isUntouched) form.onAddress(place);
  });

  // The void makes the callback return undefined, since an effect may return nothing but a
  // clean-up function.
  const loadTimeZones = useCallback(() => void dispatch({type: workflowActions.GET_TIMEZONES}), [dispatch]);
  useEffect(loadTimeZones, [loadTimeZones]);

  async function save() {
    const {validate, country, state, street, city, zipCode} = address.current!;
    // validate() stands first so that it runs even without a time zone; the other way round, &&
    // would skip it.
    const isComplete = validate() && !!timeZoneId;
    setMissing({any: !isComplete, timeZone: !timeZoneId});
    if (!isComplete) return scrollToMissingField(page, address.current!);

    setIsSaving(true);
    const answer = await AuthService.saveProfileInfo({
      FirstName,
      LastName,
      CountryID: country?.Id,
      Street: street.trim(),
      CityName: city.trim(),
      StateID: state?.Id,
      PostalCode: zipCode.trim(),
      TimeZoneID: String(timeZoneId),
      Screenname: screenName,
    });
    setIsSaving(false);
    if (hasFailed(answer)) showError(answer);
    else if (!answer.data?.Data) showError(unexpectedAnswer());
    else await enterApp();
  }

  async function enterApp() {
    const token = await getToken();
    // Without a token the user stays on the form.
    if (token) dispatch({type: workflowActions.PROCEED_TO_AUTHSTACK, payload: {token}});
  }

  return {
    page,
    address,
    timeZones,
    loadTimeZones,
    timeZoneId,
    chooseTimeZone(id: number) {
      setTimeZoneId(id);
      // Clears the field's own message; the banner's any flag stays until the next save.
      setMissing({...missing, timeZone: false});
    },
    missing,
    isSaving,
    save,
  };
}
