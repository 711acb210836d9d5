import {useRef, useState, type RefObject} from 'react';
import type {ScrollView} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {KycService, type CountryStateItem, type UserAddress} from '@/api/KycService';
import {PaymentsService} from '@/api/PaymentsService';
import type {CardBody, PaymentMethodRecord} from '@/api/records/payments';
import {isSameId} from '@/foundation/helpers/ids';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {AddressHandle} from '@/widgets/address/useAddress';
import {useMethodForm} from '../methods/useMethodForm';
import {
  getCardValues,
  isValidCardNumber,
  newCardChecks,
  splitPhone,
  storedCardChecks,
  type CardValues,
} from './cardForm';
import {CreditCardValidation, parseExpiry} from './CreditCardValidation';
import {useFailedCardCheck} from './useFailedCardCheck';

export interface CardFormOptions {
  /** The stored card to edit. */
  item?: PaymentMethodRecord;
  /** Tells the server that the new card is meant for identity verification. */
  isFromIDVFlow?: boolean;
  /** Leaves the screen. The button spins until it has settled. */
  onSaved: (payMethodId: number) => unknown;
}

const failedCardText =
  'The credit card number entered by you indicates a failed credit card in our system. Please use a different credit card.';

export function useCreditCardForm(
  {item, isFromIDVFlow, onSaved}: CardFormOptions,
  address: RefObject<AddressHandle | null>,
  scrollView: RefObject<ScrollView | null>,
) {
  const card = item?.CreditCardDetails;
  const failedCard = useFailedCardCheck();

  const form = useMethodForm({
    initialValues: getCardValues(card),
    initialCountry: splitPhone(card?.UserAddedPhone, card?.CountryName).country,
    checks: item ? storedCardChecks : newCardChecks,
    checkOtherFields: () => !!address.current?.validate(),
    invalidFormText: 'Some details are incorrect. Please check and try again.',
    scrollView,
    async submit(values, phone) {
      if (!address.current) return;
      const body = toCardBody(values, address.current, phone.number, !!item?.IsPrimaryMethod);
      const verdict = await failedCard.check(values.cardNumber);
      if (verdict !== true) return verdict || scrollView.current?.scrollTo({y: 0});
      const answer = await save(body, values);
      if (hasFailed(answer)) return answer;
      fireEvent('updateAllAvailablePayMethods');
      await onSaved(answer.data.PayMethodID);
    },
  });

  async function save(body: CardBody, {cardNumber, cvv, currency}: CardValues) {
    if (item) {
      const answer = await PaymentsService.editCreditCard({...body, PayMethodID: item.PayMethodID});
      return hasFailed(answer) ? answer : {...answer, data: item};
    }
    const add = isFromIDVFlow ? KycService.addCreditCardFromKYC : PaymentsService.addCreditCard;
    const CardType = CreditCardValidation.getCardType(cardNumber);
    return add({...body, CardType, CardCVVCode: cvv.trim(), UserCurrencyCode: currency});
  }

  /** The country and state to preselect once both the address and the list of countries have loaded. */
  const billingCountry = useRef<{id?: number | null; stateId?: number | null}>({
    id: card?.CountryID,
    stateId: card?.ProvinceID,
  });
  const [billingCountryName, setBillingCountryName] = useState('');

  function applyBillingCountry(countries: CountryStateItem[]) {
    const {id, stateId} = billingCountry.current;
    const country = countries.find(({Id}) => isSameId(Id, id));
    if (!country || address.current?.country) return;
    void address.current?.onSelectCountry(country, stateId ?? undefined);
    setBillingCountryName(country.Name);
  }

  /** The address can arrive late: what the user has entered by then stays. */
  function prefill(own: UserAddress) {
    const fields = address.current;
    if (!fields) return;
    if (!fields.street) fields.setStreet(own.StreetAdreess ?? '');
    if (!fields.city) fields.setCity(own.City ?? '');
    if (!fields.zipCode) fields.setZipCode(own.PostalZone ?? '');
    if (!form.values.accountName && own.Name) form.set({accountName: own.Name});
    if (!form.hasChosenCountry && own.Phone && own.CountryPhoneCode) {
      const {country, number} = splitPhone(own.Phone, own.Country, own.CountryPhoneCode);
      form.set({phoneNumber: number});
      if (country) form.phone.onSelectCountry(country);
    }
    billingCountry.current = {id: own.CountryCode, stateId: own.StateCode};
    applyBillingCountry(fields.allCountries);
  }

  useRequest(async (cancelToken) => unwrap(await KycService.getUserAddress(cancelToken)), {
    enabled: !item,
    onLoaded: ({result}) => result && prefill(result),
  });
  useRequest((cancelToken) => PaymentsService.getCreditCardCurrencyByCountry(billingCountryName, cancelToken), {
    enabled: !item && !!billingCountryName,
    onLoaded: ({Key}) => !form.values.currency && form.set({currency: Key}),
  });
  const currencies = useRequest(
    async (cancelToken) => {
      const answer = await PaymentsService.getCreditCardCurrencyList(cancelToken);
      return hasFailed(answer)
        ? answer
        : {data: answer.data.map((one) => ({...one, Label: `${one.Value} (${one.Key})`}))};
    },
    {enabled: !item},
  );

  const {cardNumber} = form.values;
  return {
    form,
    banner: failedCard.isFailed ? failedCardText : form.banner,
    currencies,
    applyBillingCountry,
    changeCardNumber(text: string) {
      failedCard.forget();
      form.set({cardNumber: text.replace(/\D/g, '').slice(0, 16)});
    },
    checkCardNumber() {
      if (isValidCardNumber(cardNumber) && !form.isSubmitting) void failedCard.check(cardNumber);
    },
  };
}

function toCardBody(values: CardValues, address: AddressHandle, phone: string, isPrimary: boolean): CardBody {
  const {month, year} = parseExpiry(values.expDate);
  return {
    CardNo: values.cardNumber,
    CardExpireMonth: month,
    CardExpireYear: year,
    Name: values.accountName.trim(),
    Street: address.street.trim(),
    CityName: address.city.trim(),
    ProvinceID: address.state!.Id,
    CountryID: address.country!.Id,
    PostalCode: address.zipCode.trim(),
    IsPrimaryMethod: isPrimary,
    IsCorporateCard: values.isCorporate,
    CompanyCardName: values.isCorporate ? values.companyName.trim() : '',
    UserAddedPhone: phone,
  };
}
