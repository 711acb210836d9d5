import {useState, type RefObject} from 'react';
import type {ScrollView} from 'react-native';
import {errorText, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {findMessages, useForm, type Checks} from '@/foundation/controls/forms/useForm';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {Country} from '@/foundation/tables/countries';
import {readPhoneNumber, unitedStates} from '@/widgets/phone/phoneRules';
import {useCountryOfConnection} from '@/widgets/phone/useCountryOfConnection';

interface Options<Values> {
  initialValues: Values;
  initialCountry?: Country;
  checks: Checks<Values>;
  /** For fields that keep their own messages; true when they are in order. */
  checkOtherFields?: () => boolean;
  invalidPhoneText?: string;
  /** The banner's text while a field is invalid. */
  invalidFormText?: string;
  /** Scrolled to the top when the banner appears. */
  scrollView: RefObject<ScrollView | null>;
  /** A failure that it returns goes to the banner. */
  submit: (values: Values, phone: {number: string; country: Country}) => Promise<ApiErrorResult | void>;
}

export const required = (message: string) => (text: string) => !text.trim() && message;

/**
 * `useForm` for adding a card, a bank account or PayPal. All three have a phone number, whose check has to wait for a
 * library, and show every message at once.
 */
export function useMethodForm<Values extends {phoneNumber: string}>(options: Options<Values>) {
  const {invalidPhoneText = 'Your phone number is not valid', invalidFormText = '', scrollView} = options;
  const [chosenCountry, setCountry] = useState(options.initialCountry);
  const country = useCountryOfConnection(chosenCountry) ?? unitedStates;
  const [banner, setBanner] = useState('');

  function showBanner(text: string) {
    setBanner(text);
    scrollView.current?.scrollTo({y: 0});
  }

  const form = useForm({
    values: options.initialValues,
    async submit(values) {
      const typed = values.phoneNumber.trim();
      const number = await readPhoneNumber(typed, country);
      const phoneNumber = () => (typed ? !number && invalidPhoneText : 'Please enter phone number');
      const messages = findMessages<Values>({...options.checks, phoneNumber}, values);
      const areOthersValid = options.checkOtherFields?.() ?? true;
      if (!number || !areOthersValid || Object.keys(messages).length) {
        showBanner(invalidFormText);
        return messages;
      }
      setBanner('');
      const failure = await options.submit(values, {number, country});
      if (failure && !wasCanceled(failure)) showBanner(errorText(failure));
      // The method may have been added, so reload the list in which the user will check.
      if (failure?.Error.isInDoubt) fireEvent('updateAllAvailablePayMethods');
    },
  });

  return {
    ...form,
    banner,
    hasChosenCountry: !!chosenCountry,
    /** The props of `PhoneField`. */
    phone: {
      ...form.field('phoneNumber'),
      country,
      onSelectCountry: setCountry,
      onChangeText(text: string) {
        // The country by IP address can arrive late: a number keeps the country that it was typed for.
        setCountry(country);
        form.field('phoneNumber').onChangeText(text);
      },
    },
  };
}
