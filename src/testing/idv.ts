import type {KycDetails} from '@/api/records/kyc';
import {navigationRef} from '@/foundation/platform/navigation';
import {setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {ok} from './fakeServer';
import {settle, showScreen} from './showScreen';

/** A draft with every document in. */
export const completeDraft: KycDetails = {
  VerificationStatus: 5,
  AccountType: 0,
  FirstName: 'Mia',
  LastName: 'van Dam',
  StreetAddress: '1 Main Street',
  City: 'Austin',
  CountryID: 1,
  Country: 'United States',
  StateID: 101,
  State: 'Texas',
  Zip: '78701',
  SelfiePhotoFileGroupID: 10,
  SelfiePhotoFileURL: 'https://files.test/selfie.png',
  GIDFrontFileGroupID: 11,
  GIDFrontFileURL: 'https://files.test/front.png',
  GIDBackFileGroupID: 12,
  GIDBackFileURL: 'https://files.test/back.png',
  GIDDocumentType: 'Government ID',
  APFileGroupID: 13,
  APFileURL: 'https://files.test/bill.png',
  APDocumentType: 'Utility Bill',
  APDocumentTypeDetail: '',
  IsPersonalDetailAccepted: true,
  IsSelfieAccepted: true,
  IsGIDAccepted: true,
  IsAPAccepted: true,
};

/** For `fakeServer`: the record, and the look-ups of the address form. */
export const verificationRoutes = (changes: KycDetails = {}) => ({
  'GET kyc/getuserkycdetails': ok({Data: {...completeDraft, ...changes}}),
  'GET accounts/getcountrylist': ok([
    {Id: 1, Name: 'United States'},
    {Id: 2, Name: 'Canada'},
  ]),
  'GET accounts/getstatelistforcountry?countryId=1': ok([{Id: 101, Name: 'Texas'}]),
  'GET accounts/getstatelistforcountry?countryId=2': ok([{Id: 201, Name: 'Ontario'}]),
});

/** Opens the start screen for a user in the United States whose phone is verified. */
export async function showVerification() {
  await showScreen('IDV');
  await settle(() => store.dispatch(setUserDetail({Phone: '+15125550100', Country: {Key: 1, Value: 'United States'}})));
}

export const currentStep = () => navigationRef.getCurrentRoute()?.name;
