import {id} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, countryOf, defaultPicture, stateOf, timeZoneOf} from '../state/accounts';

const isVerified = (account: Account) => account.identity === 3;

/** What an employer's page shows: to the employer, and to the freelancers who look at a job. */
const employerDetails = (account: Account) => ({
  CompanyID: account.id,
  ScreenName: account.screenName,
  DisplayName: account.screenName,
  ScreenIcon: account.picture || defaultPicture(account),
  City: account.city,
  State: stateOf(account)?.Name ?? '',
  Country: countryOf(account).Name,
  MemberSinceDate: account.joined,
  Payment: 0,
  AverageFeedback: 0,
  IDVStatus: isVerified(account),
  HasVerifiedPaymentMethod: account.hasPaymentMethod,
  JobsPosted: 0,
  JobsPaid: 0,
  InvoicesPaid: 0,
  TotalInvoices: 0,
  InvoicesOutstanding: 0,
  AveragePaytimeLag: '',
  TotPublishedFeedBacks: 0,
  Feedbacks: [],
  IsAccountLocked: false,
  IsVerifyPayment: false,
});

const userDetail = (account: Account) => ({
  Name: `${account.firstName} ${account.lastName}`.trim(),
  FirstName: account.firstName,
  LastName: account.lastName,
  CompanyName: account.companyName,
  Email: account.email,
  IsEmailVerified: account.isEmailVerified,
  PhoneNumber: account.phone,
  Phone: account.isPhoneVerified ? account.phone : '',
  Skype: account.skype,
  Street: account.street,
  City: {Value: account.city},
  State: {Key: account.stateId, Value: stateOf(account)?.Name ?? ''},
  Country: {Key: account.countryId, Value: countryOf(account).Name},
  Postalcode: account.postalCode,
  Timezone: {Key: account.timeZoneId, Value: timeZoneOf(account).DisplayName},
  IsTaxService1099Enable: account.usesTaxService,
  ProfilePictureURL: account.picture || defaultPicture(account),
  ScreenName: account.screenName,
  IsProfilePhotoUploaded: !!account.picture,
  IsContactInformationUpdated: account.hasContactInformation,
});

export const accountRoutes = [
  route(
    'GET employer/details/{companyId}/{page}/{size}',
    {who: 'user', path: {companyId: id, page: id, size: id}},
    (call) => {
      const employer = call.state.accounts.find((one) => one.id === call.path.companyId && one.edition === 'employer');
      return employer ? employerDetails(employer) : refuse('This employer does not exist.');
    },
  ),

  route(
    'GET accounts/freelancer/getfreelancerdetails/{ruvoId}',
    {who: 'freelancer', path: {ruvoId: id}},
    ({account}) => ({
      RuvoID: account.id,
      CompanyID: account.id,
      ScreenName: account.screenName,
      ScreenIcon: account.picture || defaultPicture(account),
      IDVStatus: isVerified(account),
      IsAccountLocked: false,
      IsVerifyPayment: false,
      Country: countryOf(account).Name,
    }),
  ),

  route('GET accounts/contactus/accountinfo', {who: 'user'}, ({account}) => ({Data: userDetail(account)})),

  route('GET payments/getcashaccountbalance', {who: 'user'}, ({account}) => ({
    Data: {CashAccountBalance: account.cash},
  })),
];
