import {useIsFocused} from '@react-navigation/native';
import {useState, type RefObject} from 'react';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {KycService, type UserAddress} from '@/api/KycService';
import {AccountType, type KycDraft} from '@/api/records/kyc';
import {findMessages, useForm} from '@/foundation/controls/forms/useForm';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {navigate} from '@/foundation/platform/navigation';
import {CanChangeAddress} from '@/widgets/address/CanChangeAddress';
import type {AddressHandle} from '@/widgets/address/useAddress';
import {useIDV} from '../flow/IDVProvider';
import {
  checkName,
  formatRegisteredDetails,
  fromAccountAddress,
  isCompany,
  withPersonalDetails,
} from './personalDetails';

export type FormPart = 'names' | 'address' | 'terms';

const nameChecks = {firstName: checkName('Please enter first name'), lastName: checkName('Please enter last name')};

/** The account's own name and address, requested on demand, or at once when a company resumes its draft. */
function useAccountDetails(isNeededAtOnce: boolean) {
  const modal = useModal();
  const showError = useShowError();
  const [details, setDetails] = useState<KycDraft>();

  function keep({result}: {result: UserAddress | null}) {
    const loaded = result ? fromAccountAddress(result) : undefined;
    setDetails(loaded);
    return loaded;
  }

  useRequest(async (cancelToken) => unwrap(await KycService.getUserAddress(cancelToken)), {
    enabled: isNeededAtOnce && !details,
    onLoaded: keep,
    onFailed: showError,
  });

  async function load() {
    if (details) return details;
    const answer = unwrap(await withProgress(modal, KycService.getUserAddress()));
    return hasFailed(answer) ? void showError(answer) : keep(answer.data);
  }

  return {details, load};
}

/** `reveal` scrolls to the first part of the form that needs attention. */
export function usePersonalInformation(address: RefObject<AddressHandle | null>, reveal: (part: FormPart) => void) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const {kycDetails, draftUserKYCDetails} = useIDV();
  // Resuming at a later step mounts this one under it.
  const isFocused = useIsFocused();
  const account = useAccountDetails(isFocused && isCompany(kycDetails));
  /** What the address fields start from. They own their state, so a new `key` refills them. */
  const [addressSource, setAddressSource] = useState({key: 0, details: kycDetails as KycDraft});
  const refillAddress = (details: KycDraft) => setAddressSource(({key}) => ({key: key + 1, details}));

  const form = useForm({
    values: {
      isCompany: isCompany(kycDetails),
      /** Individuals only. */
      accountInfo: undefined as 'existing' | 'new' | undefined,
      /** Companies only. */
      isSameAsRegistered: false,
      firstName: kycDetails.FirstName ?? '',
      lastName: kycDetails.LastName ?? '',
      hasAcknowledged: false,
    },
    async submit(values) {
      const details = values.isSameAsRegistered ? account.details : readFields(values, address.current);
      const messages = values.isSameAsRegistered ? {} : findMessages<typeof values>(nameChecks, values);
      const hasWrongName = Object.keys(messages).length > 0;
      if (hasWrongName || !details) {
        reveal(hasWrongName ? 'names' : 'address');
        return messages;
      }
      if (!values.hasAcknowledged) {
        reveal('terms');
        return {hasAcknowledged: 'Please acknowledge the terms.'};
      }
      await checkAndSave({...details, AccountType: values.isCompany ? AccountType.Company : AccountType.Individual});
    },
  });

  const checkAndSave = (details: KycDraft) =>
    CanChangeAddress.validate({
      countryId: details.CountryID,
      bottomSheet: sheet,
      onCancel(message) {
        if (message) snackBar.show({message});
        sheet.close();
      },
      onConfirm() {
        sheet.close();
        address.current?.markSaved();
        void draftUserKYCDetails(withPersonalDetails(kycDetails, details));
        navigate('IDVCurrentPhoto');
      },
    });

  function fill(details: KycDraft) {
    form.set({firstName: details.FirstName ?? '', lastName: details.LastName ?? ''});
    refillAddress(details);
  }

  async function chooseAccountInfo(accountInfo: 'existing' | 'new') {
    form.set({accountInfo});
    const details = accountInfo === 'new' ? {} : await account.load();
    if (details) fill(details);
  }

  return {
    form,
    addressSource,
    rejection: kycDetails.PDStatusMessage,
    registeredDetails: form.values.isCompany && account.details ? formatRegisteredDetails(account.details) : undefined,
    chooseAccountInfo,
    // Pressing the account type that is already selected keeps what was typed.
    chooseIndividual() {
      if (!form.values.isCompany) return;
      form.set({isCompany: false, isSameAsRegistered: false});
      if (form.values.accountInfo) void chooseAccountInfo(form.values.accountInfo);
      else fill(kycDetails);
    },
    chooseCompany() {
      if (!form.values.isCompany) fill({});
      form.set({isCompany: true});
      void account.load();
    },
    toggleSameAsRegistered() {
      form.set({isSameAsRegistered: !form.values.isSameAsRegistered});
      refillAddress(kycDetails);
    },
  };
}

/** Undefined while the address is incomplete; its fields then show what is missing. */
function readFields(names: {firstName: string; lastName: string}, address: AddressHandle | null): KycDraft | undefined {
  if (!address?.validate()) return undefined;
  return {
    FirstName: names.firstName.trim(),
    LastName: names.lastName.trim(),
    StreetAddress: address.street.trim(),
    City: address.city.trim(),
    CountryID: address.country?.Id,
    Country: address.country?.Name,
    StateID: address.state?.Id,
    State: address.state?.Name,
    Zip: address.zipCode.trim(),
  };
}
