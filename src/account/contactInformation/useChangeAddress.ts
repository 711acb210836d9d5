/*
 * Holds the state of the address sheet and carries out its Confirm. Confirm validates the form,
 * asks CanChangeAddress whether the change is permitted, and only then saves; the store is updated
 * after the server has accepted. The address fields keep their own values and are read through a
 * ref, while the time zone and the tax choice are kept here. The busy flag spans the check and the
 * save.
 */
import {useCallback, useEffect, useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import {useSelector} from 'react-redux';
import {isSameId} from '@/foundation/helpers/ids';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {AuthService} from '@/api/AuthService';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import type {TimezoneItem} from '@/api/records/jobs';
import {selectTimezones, selectUserDetail, setUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {CanChangeAddress} from '@/widgets/address/CanChangeAddress';
import {scrollToMissingField} from '@/widgets/address/scrollToMissingField';
import type {AddressHandle} from '@/widgets/address/useAddress';

/** The stored time zone and tax choice show until the user picks others, however often the record is reloaded. */
export function useChangeAddress(close: (isSaved: boolean) => void) {
  const dispatch = useAppDispatch();
  const secondSheet = useBottomSheet();
  const snackBar = useSnackBar();
  const showError = useShowError();
  const stored = useSelector(selectUserDetail);
  const timeZones = useSelector(selectTimezones);
  const page = useRef<ScrollView>(null);
  const address = useRef<AddressHandle>(null);
  // Holds only what the user picked. Undefined means that the stored value applies, so a reload of
  // the record cannot overwrite a pick.
  const [pickedTimeZone, setPickedTimeZone] = useState<TimezoneItem>();
  const [pickedTaxService, setPickedTaxService] = useState<boolean>();
  // Keeps the time zone error hidden until the first Confirm; after that it follows the selection.
  const [hasTried, setHasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const loadTimeZones = useCallback(() => void dispatch({type: workflowActions.GET_TIMEZONES}), [dispatch]);
  // Loads the zones when the sheet opens. The picker calls the same function whenever it is
  // opened, which gives another try if the list is still empty.
  useEffect(loadTimeZones, [loadTimeZones]);

  const {Key, Value = ''} = stored.Timezone ?? {};
  // Lets the stored zone show before the list has arrived, or when the list lacks it.
  const storedTimeZone = Key ? {TimezoneID: Key, DisplayName: Value} : undefined;
  // The user's pick comes first, then the listed zone with the stored key, then the stored one.
  // With key 3 stored and only zone 4 loaded, the name from the record is shown.
  const timeZone = pickedTimeZone ?? timeZones.find(({TimezoneID}) => isSameId(TimezoneID, Key)) ?? storedTimeZone;
  const usesTaxService = pickedTaxService ?? !!stored.IsTaxService1099Enable;

  // Expects a validated address: country and state are read without a check for undefined.
  async function save({country, state, street, city, zipCode}: AddressHandle, {TimezoneID, DisplayName}: TimezoneItem) {
    const [Street, CityName, PostalCode] = [street, city, zipCode].map((text) => text.trim());
    setIsBusy(true);
    const answer = await AuthService.saveProfileInfo({
      CountryID: country!.Id,
      Street,
      CityName,
      StateID: state!.Id,
      PostalCode,
      TimeZoneID: TimezoneID,
      IsTaxService1099Enable: usesTaxService,
    });
    setIsBusy(false);
    if (hasFailed(answer)) return showError(answer);
    // Reached only after success. A failure returns above, so the sheet stays open with everything
    // entered and can be confirmed again.
    close(true);
    dispatch(
      setUserDetail({
        Street,
        Country: {Key: country!.Id, Value: country!.Name},
        State: {Key: state!.Id, Value: state!.Name},
        City: {Value: CityName},
        Postalcode: PostalCode,
        Timezone: {Key: TimezoneID, Value: DisplayName},
        IsTaxService1099Enable: usesTaxService,
      }),
    );
  }

  function confirm() {
    // What is saved is what was checked, even if the form is edited while the check runs.
    const entered = address.current!;
    setHasTried(true);
    // Nothing is sent while a field or the time zone is missing; the page scrolls to the gap
    // instead.
    if (!entered.validate() || !timeZone) return scrollToMissingField(page, entered);
    setIsBusy(true);
    CanChangeAddress.validate({
      countryId: entered.country!.Id,
      bottomSheet: secondSheet,
      // Every way out of the check must end the busy state, or the form would stay blocked.
      // onConfirm leaves it set, since save takes over and clears it after the answer.
      onCanNotChange: () => setIsBusy(false),
      onCancel(message) {
        if (message) snackBar.show({message});
        secondSheet.close();
        setIsBusy(false);
      },
      // The time zone and the tax choice also date from the render in which Confirm was pressed,
      // so later picks do not slip into this save.
      onConfirm() {
        secondSheet.close();
        save(entered, timeZone);
      },
    });
  }

  return {
    page,
    address,
    stored,
    timeZones,
    loadTimeZones,
    timeZone,
    timeZoneError: hasTried && !timeZone ? 'Please select timezone' : undefined,
    pickTimeZone: setPickedTimeZone,
    usesTaxService,
    // Flips the value on display, so the first press on a stored true picks false.
    toggleTaxService: () => setPickedTaxService(!usesTaxService),
    form: {isSubmitting: isBusy, submit: confirm, cancel: () => close(false)},
  };
}
