import type {UserAddress} from '@/api/KycService';
import {AccountType, IDVStatus, type KycDraft} from '@/api/records/kyc';
import type {HeldDetails} from '../flow/heldDetails';

export const forbiddenCharactersText = 'You cannot use $, %, ;, =, <, >, {, }, [, ], `, ~, @, *, |, " in this field';

export const checkName = (missingText: string) => (name: string) =>
  name.trim() ? /[$%;=<>{}[\]`~@*|"]/.test(name) && forbiddenCharactersText : missingText;

/** The account's contact data under the field names of the verification record. */
export const fromAccountAddress = (address: UserAddress): KycDraft => ({
  FirstName: address.FirstName,
  LastName: address.LastName,
  StreetAddress: address.StreetAdreess,
  City: address.City,
  CountryID: address.CountryCode,
  Country: address.Country,
  StateID: address.StateCode,
  State: address.State,
  Zip: address.PostalZone,
});

/** Four lines, or undefined if anything is missing. */
export function formatRegisteredDetails({FirstName, LastName, StreetAddress, City, State, Country, Zip}: KycDraft) {
  if (![FirstName, LastName, StreetAddress, City, State, Country, Zip].every(Boolean)) return undefined;
  return `${FirstName} ${LastName}\n${StreetAddress}\n${City}, ${State}, ${Country}\n${Zip}`;
}

export const isCompany = (details: KycDraft) => Number(details.AccountType) === AccountType.Company;

const reviewedFields = [
  'AccountType',
  'FirstName',
  'LastName',
  'StreetAddress',
  'City',
  'CountryID',
  'StateID',
  'Zip',
] as const;

/** The record with these personal details. If they changed after a rejection, the review lists them again. */
export function withPersonalDetails(record: HeldDetails, details: KycDraft): HeldDetails {
  const hasChanged = reviewedFields.some((field) => String(details[field] ?? '') !== String(record[field] ?? ''));
  return {
    ...record,
    ...details,
    GIDDocumentType: record.GIDDocumentType || null,
    APDocumentType: record.APDocumentType || null,
    APDocumentTypeDetail: record.APDocumentTypeDetail || '',
    personalInfoUpdated: record.personalInfoUpdated || (hasChanged && record.VerificationStatus === IDVStatus.Rejected),
  };
}
