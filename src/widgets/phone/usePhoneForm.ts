import {useEffect, useState} from 'react';
import {useSelector} from 'react-redux';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {showProgressModal} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {VerificationProcessType} from '@/foundation/tables/codes';
import type {Country} from '@/foundation/tables/countries';
import {hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import {selectBannedCountriesList, selectSmsBlockedCountriesList, selectUserDetail} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {channelsFor, isWhatsAppRestricted, modeOf, WHATSAPP} from './channels';
import type {PhoneCodeRequest} from '@/api/records/signIn';
import {countryOfNumber, readPhoneNumber, sendFailure, unitedStates, withoutDialCode} from './phoneRules';
import {useCountryOfConnection} from './useCountryOfConnection';

export function usePhoneForm({channel = WHATSAPP, isChannelFixed}: {channel?: number; isChannelFixed: boolean}) {
  const {PhoneNumber} = useSelector(selectUserDetail);
  const smsBlocked = useSelector(selectSmsBlockedCountriesList);
  const [storedNumber] = useState(PhoneNumber ?? '');
  const [number, setNumber] = useState(() => withoutDialCode(storedNumber));
  const [numberError, setNumberError] = useState('');
  const [message, setMessage] = useState('');
  const [allowsConnect, setAllowsConnect] = useState(true);
  const [chosenCountry, setCountry] = useState<Country>();
  const [suggestedCountry, suggestCountry] = useState<Country>();
  const [chosenChannel, selectChannel] = useState(channel);

  useBlockUntilCountriesLoad();
  const likeliest = useCountryOfConnection(suggestedCountry);
  const country = chosenCountry ?? countryOfNumber(storedNumber, likeliest) ?? likeliest ?? unitedStates;

  const {options, only} = channelsFor(country, smsBlocked);
  // A forced channel stays selected when the user switches to a country that offers both.
  if (!isChannelFixed && only && chosenChannel !== only) selectChannel(only);
  useRestrictionNotice(!isChannelFixed && isWhatsAppRestricted(country) ? country : undefined);

  function clearErrors() {
    setMessage('');
    setNumberError('');
  }

  /** Resolves with the sent request, or with undefined after showing the error. */
  async function sendCode(resend = 1): Promise<PhoneCodeRequest | undefined> {
    const phone = await readPhoneNumber(number, country);
    if (!phone) {
      setNumberError(number ? 'Your phone number is not valid' : 'This field is required');
      return undefined;
    }
    setMessage('');
    const request: PhoneCodeRequest = {
      countryAbbreviation: country.code.toLowerCase(),
      verificationMode: modeOf(chosenChannel),
      phone,
      resend,
      phoneCode: country.dialCode.slice(1),
      processType: VerificationProcessType.PhoneVerification,
      whatsappConnectAllowed: allowsConnect,
    };
    const answer = await JobsService.sendVerificationCode(request);
    if (!hasFailed(answer)) return request;
    setMessage(sendFailure(answer));
    return undefined;
  }

  return {
    number,
    numberError,
    message,
    country,
    suggestCountry,
    chooseCountry(next: Country) {
      setCountry(next);
      clearErrors();
    },
    options,
    channel: chosenChannel,
    selectChannel,
    allowsConnect,
    setAllowsConnect,
    sendCode,
    typeNumber(text: string) {
      setNumber(text);
      clearErrors();
    },
  };
}

/** A progress modal that only flashes would just swallow the first tap. */
const MODAL_DELAY = 300;
const MODAL_TIMEOUT = 5000;

/** Blocks the form until the country lists that decide its options have loaded. Without them the server validates. */
function useBlockUntilCountriesLoad() {
  const dispatch = useAppDispatch();
  const modal = useModal();
  const banned = useSelector(selectBannedCountriesList);
  const isKnown = !!useSelector(selectSmsBlockedCountriesList) && banned.length > 0;
  const [hasGivenUp, setHasGivenUp] = useState(false);
  const isBlocked = !isKnown && !hasGivenUp;

  useAppEvent('CountryListUnavailable', 'PhoneForm', () => setHasGivenUp(true));
  // `useCountryOfConnection` loads the banned countries.
  useEffect(() => void dispatch({type: workflowActions.GET_SMS_BLOCKED_COUNTRIES_LIST}), [dispatch]);

  useEffect(() => {
    if (!isBlocked) return;
    let closeModal = () => {};
    const delay = setTimeout(() => {
      showProgressModal(modal);
      closeModal = modal.close;
    }, MODAL_DELAY);
    const timeout = setTimeout(() => setHasGivenUp(true), MODAL_TIMEOUT);
    return () => {
      clearTimeout(delay);
      clearTimeout(timeout);
      closeModal();
    };
  }, [isBlocked, modal]);
}

function useRestrictionNotice(country?: Country) {
  const snackBar = useSnackBar();
  useEffect(() => {
    if (!country) return;
    snackBar.show({
      message:
        'WhatsApp currently does not support sending business messages to users in the selected country. Please try another method.',
    });
    return snackBar.dismiss;
  }, [country, snackBar]);
}
