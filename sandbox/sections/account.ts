/*
 * Answers the requests about a user's own account, from profile and alerts to devices, API access
 * and closing. The routes are declared in groups by topic and joined into one list at the end.
 * Handlers receive input that is already parsed and change the account object in the shared state
 * directly, so an assignment is all the saving there is. A refusal is thrown and ends the handler,
 * which is why the checks stand before the changes. Alerts, figures and the deletion code are
 * worked out on request instead of being stored.
 */
import {randomInt} from 'node:crypto';
import {z} from 'zod';
import {base64, email, filled, flag, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {
  type Account,
  type Alert,
  countryOf,
  defaultPicture,
  findAccount,
  isVerified,
  keepAddress,
  stateOf,
  timeZoneOf,
} from '../state/accounts';
import {now} from '../state/clock';
import type {Marketplace} from '../state/marketplace';
import {countries, states, timeZones} from '../state/places';
import {endSessions} from '../state/sessions';
import type {State} from '../state/state';
import {pageOf} from '../world/jobRules';
import {vaultraOf} from '../world/money';
import {hasVerifiedMethod, methodsOf, removeMethod} from '../world/payMethods';
import {employerFigures, freelancerOf} from '../world/people';
import {isRefused, isUnderReview, revokeVerification} from '../world/verifications';
import {findLinked, provider, socialIdentity} from './signUp';

/** The employer's profile, as the employer and the freelancers who view a job see it. */
function employerDetails(state: State, account: Account, page: number, size: number) {
  const figures = employerFigures(state, account.id);
  // Only feedback that a freelancer gave and that is published counts, newest first. The filter
  // returns a new array, so sorting in place does not reorder the invoices in the state.
  const feedback = state.invoices
    .filter(({employerId, feedback: {freelancer}}) => employerId === account.id && freelancer?.status === 'published')
    .sort((one, other) => other.feedback.freelancer!.date - one.feedback.freelancer!.date);
  // One page of feedback goes out together with the count of all published entries, so a client
  // can tell whether more follow. An invoice whose job is not found shows its own title, and an
  // unpaid one the amount 0.
  return {
    CompanyID: account.id,
    ScreenName: account.screenName,
    DisplayName: account.screenName,
    ScreenIcon: account.picture || defaultPicture(account),
    City: account.city,
    State: stateOf(account)?.Name ?? '',
    Country: countryOf(account).Name,
    MemberSinceDate: account.joined,
    Payment: figures.spent,
    AverageFeedback: figures.feedback,
    IDVStatus: isVerified(account),
    HasVerifiedPaymentMethod: hasVerifiedMethod(state, account),
    JobsPosted: figures.jobsPosted,
    JobsPaid: figures.jobsPaid,
    InvoicesPaid: figures.paidInvoices,
    TotalInvoices: figures.invoices,
    InvoicesOutstanding: figures.openInvoices,
    AveragePaytimeLag: `${figures.averageDaysToPay} days`,
    TotPublishedFeedBacks: feedback.length,
    Feedbacks: pageOf(feedback, page, size).map((invoice) => ({
      ID: invoice.id,
      ScreenIcon: freelancerOf(state, invoice.ruvoId).picture,
      FreelancerScreenName: freelancerOf(state, invoice.ruvoId).name,
      FeedbackDate: invoice.feedback.freelancer!.date,
      Comments: invoice.feedback.freelancer!.comment,
      ProjectTitle: state.jobs.find(({id: jobId}) => jobId === invoice.jobId)?.title ?? invoice.title,
      InvoiceAmountReceived: invoice.paid?.amount ?? 0,
      BillID: invoice.id,
    })),
    IsAccountLocked: false,
    IsVerifyPayment: false,
  };
}

/**
 * PhoneNumber is filled in whether or not it is verified, Phone only once it is. The picture's
 * address falls back to a default, so IsProfilePhotoUploaded is what tells whether the user has
 * one of their own.
 */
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

/** Alerts are derived from the account, so each lasts as long as its cause. */
function alertsOf(account: Account): Alert[] {
  // Pairs a condition with the alert it causes. A new alert needs only another pair, and its place
  // here decides where it is shown.
  const causes: [boolean, Alert][] = [
    [
      account.cash < 0,
      {
        Key: 12,
        Alert: 'Your cash account balance is below zero. Please fund your cash account at the earliest.',
        Action: '',
      },
    ],
    [
      !account.hasContactInformation,
      {Key: 0, Alert: 'Your contact information is incomplete.', Action: 'Update it now'},
    ],
    [
      !account.isPhoneVerified,
      {Key: 4, Alert: 'Your phone number is not verified yet.', Action: 'Verify your phone number'},
    ],
    [
      [0, 5].includes(account.identity),
      {Key: 5, Alert: 'Show others that you are who you say you are.', Action: 'Verify your identity'},
    ],
    [
      isRefused(account),
      {Key: 7, Alert: 'We could not accept some of your documents.', Action: 'Update your documents'},
    ],
    [
      !account.secondaryEmail,
      {Key: 1, Alert: 'Add a second e-mail address, so that no message is lost.', Action: 'Add an address'},
    ],
  ];
  // Alerts whose condition holds come first, in the order above, followed by those stored on the
  // account. With cash at -5 the alert with Key 12 leads the list.
  return [...causes.filter(([stands]) => stands).map(([, alert]) => alert), ...account.alerts];
}

const records = [
  route(
    'GET employer/details/{companyId}/{page}/{size}',
    {who: 'user', path: {companyId: id, page: id, size: id}},
    ({state, path}) => {
      // The id of a freelancer is refused in the same way as an unknown one.
      const employer = state.accounts.find((one) => one.id === path.companyId && one.edition === 'employer');
      return employer
        ? employerDetails(state, employer, path.page, path.size)
        : refuse('This employer does not exist.');
    },
  ),

  route('GET accounts/freelancer/getfreelancerdetails/{ruvoId}', {who: 'freelancer', path: {ruvoId: id}}, (call) => {
    // The address names an account, but a freelancer can read only their own.
    if (call.path.ruvoId !== call.account.id) refuse('These details belong to another account.');
    return {
      RuvoID: call.account.id,
      CompanyID: call.account.id,
      ScreenName: call.account.screenName,
      ScreenIcon: call.account.picture || defaultPicture(call.account),
      IDVStatus: isVerified(call.account),
      IsAccountLocked: call.account.isLocked,
      IsVerifyPayment: false,
      Country: countryOf(call.account).Name,
    };
  }),

  route('GET accounts/contactus/accountinfo', {who: 'user'}, ({account}) => ({Data: userDetail(account)})),
  route('GET accounts/getalerts', {who: 'user'}, ({account}) => alertsOf(account)),
  route('GET account/getannouncement', {who: 'user'}, ({account}) => ({Data: account.announcement})),
  route('PUT account/removeannouncement', {who: 'user'}, ({account}) => {
    // Nothing is returned, so the response is true; the announcement then reads as an empty text.
    account.announcement = '';
  }),
  route('GET payments/getcashaccountbalance', {who: 'user'}, ({account}) => ({
    Data: {CashAccountBalance: account.cash},
  })),
];

/** A device gets push messages only for the account that registered it last. */
function forgetDevice({state}: Marketplace, token: string) {
  // Goes through the caller's account as well, so callers have to add the new entry after this
  // step, not before it.
  for (const account of state.accounts) account.pushTokens = account.pushTokens.filter((one) => one.token !== token);
}

const pushDevices = [
  route(
    'POST accounts/registeruserdevice',
    {who: 'user', body: {Token: filled, DeviceType: z.literal([0, 1])}},
    ({market, account, body}) => {
      // Registering the same token twice leaves a single entry, because the earlier one is taken
      // out first, whichever account held it.
      forgetDevice(market, body.Token);
      account.pushTokens.push({token: body.Token, deviceType: body.DeviceType});
    },
  ),
  route(
    'PUT accounts/updateregistereduserdevice',
    {who: 'user', body: {Token: filled, NewToken: filled}},
    ({market, account, body}) => {
      // Has to be read before the old token is forgotten, or the device type would be lost. A
      // token that this account does not hold counts as type 1.
      const deviceType = account.pushTokens.find(({token}) => token === body.Token)?.deviceType ?? 1;
      forgetDevice(market, body.Token);
      // The new token may already be registered, here or with another account, and would otherwise
      // be listed twice.
      forgetDevice(market, body.NewToken);
      account.pushTokens.push({token: body.NewToken, deviceType});
    },
  ),
  route('DELETE accounts/deregisteruserdevice', {who: 'user', body: {Token: filled}}, ({account, body}) => {
    // Looks only at the caller's own list, unlike forgetDevice. A token that is not in it changes
    // nothing and is not an error.
    account.pushTokens = account.pushTokens.filter(({token}) => token !== body.Token);
  }),
];

/**
 * The account itself is left out, so users can save their name unchanged or change only its
 * capitals. Spaces around the requested name and differences in case do not make it a new name.
 */
const isTaken = ({state}: Marketplace, name: string, account: Account) =>
  state.accounts.some((one) => one !== account && one.screenName.toLowerCase() === name.trim().toLowerCase());

/**
 * Body of both picture requests. It is checked strictly, so UploadedBy and UploadBy both have to
 * be listed for either to be accepted. CustomCoordinates is empty or exactly four numbers:
 * "0,0,200,200" fits, "0,0,200" does not.
 */
export const picture = {
  UserID: text,
  ProfilePicturePage: z.literal('1'),
  FilePath: filled,
  FileName: text,
  Size: z.number(),
  CustomCoordinates: z.string().regex(/^(-?[\d.]+(,-?[\d.]+){3})?$/, 'must be "x,y,height,width" or ""'),
  LocalPath: text.optional(),
  UploadedBy: z.literal(1).optional(),
  UploadBy: z.literal(1).optional(),
};

const identity = [
  route(
    'PUT accounts/Update',
    {
      who: 'user',
      body: {
        FirstName: filled.optional(),
        LastName: filled.optional(),
        CompanyName: text.optional(),
        Skype: text.optional(),
        CountryID: id.optional(),
        Street: text.optional(),
        CityName: text.optional(),
        StateID: id.optional(),
        PostalCode: text.optional(),
        TimeZoneID: id.optional(),
        IsTaxService1099Enable: flag.optional(),
        Screenname: filled.optional(),
      },
    },
    ({market, account, body}) => {
      // A field that was left out passes, as it is not going to be changed. An unknown id makes
      // refuse throw, and since this happens before anything is written, a refused update leaves
      // the account as it was.
      const known = (ids: number[], value: number | undefined, name: string) =>
        value === undefined || ids.includes(value) || refuse(`${name}: there is none with this id`);
      known(countries.map((one) => one.Id), body.CountryID, 'CountryID'); // prettier-ignore
      known(states.map((one) => one.Id), body.StateID, 'StateID'); // prettier-ignore
      known(timeZones.map((one) => one.TimezoneID), body.TimeZoneID, 'TimeZoneID'); // prettier-ignore
      if (body.Screenname && isTaken(market, body.Screenname, account)) refuse('This screen name is taken.');

      // Compared while the account still has its old country. Sending the present country again is
      // not a move and keeps the verification.
      const movesAbroad = body.CountryID !== undefined && body.CountryID !== account.countryId;
      // Identity documents and payment methods of the former country no longer count.
      if (movesAbroad) {
        revokeVerification(market.state, account);
        // The old state belongs to the old country. A StateID in the same request is written
        // further down and replaces this 0.
        account.stateId = 0;
        for (const method of methodsOf(market.state, account))
          if (method.type === 22) removeMethod(market.state, method);
      }
      const changed = {
        firstName: body.FirstName,
        lastName: body.LastName,
        companyName: body.CompanyName,
        skype: body.Skype,
        countryId: body.CountryID,
        street: body.Street,
        city: body.CityName,
        stateId: body.StateID,
        postalCode: body.PostalCode,
        timeZoneId: body.TimeZoneID,
        usesTaxService: body.IsTaxService1099Enable,
        screenName: body.Screenname,
      };
      // Object.assign would also copy undefined and wipe stored values, so fields that were left
      // out are removed first. An empty text stays in, which lets a user clear the company name,
      // for example.
      Object.assign(account, Object.fromEntries(Object.entries(changed).filter(([, value]) => value !== undefined)));
      // This can turn the mark on but not off: once a street and a city have been stored together,
      // clearing one of them later leaves it true. The alert about incomplete contact information
      // goes by this mark.
      account.hasContactInformation ||= !!(account.street && account.city);
      return {Data: true};
    },
  ),

  route('PUT account/updateemail', {who: 'user', body: {Email: email}}, ({market, state, account, body}) => {
    const owner = findAccount(state.accounts, body.Email);
    // Finding the caller's own account is no conflict, for example when only the capitals of the
    // address change.
    if (owner && owner !== account) refuse('There is already an account with this e-mail address.');
    // Sending the verified address again, in whatever case, changes nothing. An unverified one
    // goes on, so the same request also serves to get the mail once more.
    if (account.isEmailVerified && body.Email.toLowerCase() === account.email.toLowerCase()) return;
    // A user name that is the old e-mail address stays as it is.
    account.email = body.Email;
    // The new address starts unverified even if the former one had been confirmed.
    account.isEmailVerified = false;
    market.say(`Mail to ${body.Email}: please confirm your new address.`);
  }),

  route('GET account/canchangecontactaddress', {who: 'user'}, ({state, account}) => ({
    IsProcessingNonUSBankTransactions: false,
    IsKYCSubmitted: isUnderReview(account),
    IsKYCVerified: isVerified(account),
    IsNonUSBankAccountExists: false,
    IsPaypalAccountExists: methodsOf(state, account).some(({type}) => type === 22),
    IsWireTransferExists: false,
    IsNonUSBankTransactionsExists: false,
    IsPaypalTransactionsExists: false,
    IsWireTransferTransactionsExists: false,
  })),

  route('GET account/screennameexists/{name...}', {who: 'user', path: {name: base64}}, ({market, account, path}) =>
    isTaken(market, path.name, account),
  ),
  route('POST account/uploadprofilepicture', {who: 'freelancer', body: picture}, ({account, body, origin}) => {
    // The request carries the picture's address, not its content. What keepAddress makes of it is
    // both stored and returned.
    account.picture = keepAddress(body.FilePath, origin);
    return account.picture;
  }),
  route('PUT account/screenidentity/image', {who: 'employer', body: picture}, ({account, body, origin}) => {
    account.picture = keepAddress(body.FilePath, origin);
    return {image: account.picture};
  }),
  route('PUT account/screenidentity/name', {who: 'employer', body: filled}, ({market, account, body}) => {
    // The body is the bare name, not an object with fields.
    if (isTaken(market, body, account)) refuse('This screen name is taken.');
    account.screenName = body.trim();
  }),
];

/** Refuses with a message for each field. */
const refuseFields = (fields: Record<string, string>) => refuse({Error: fields});

const logIn = [
  route('GET account/username', {who: 'user'}, ({account}) => ({Username: account.userName})),
  route('PUT account/username', {who: 'user', body: {Username: filled, Password: text}}, ({state, account, body}) => {
    // The password is checked first, so a wrong one is reported without saying whether the user
    // name is taken.
    if (body.Password !== account.password) refuseFields({Password: 'The password is incorrect.'});
    const owner = findAccount(state.accounts, body.Username);
    if (owner && owner !== account) refuseFields({Username: 'This user name is taken.'});
    account.userName = body.Username;
  }),
  route(
    'PUT account/password',
    {who: 'user', body: {CurrentPassword: text, NewPassword: text}},
    ({state, account, session, body}) => {
      // The checks run in this order and stop at the first that fails, so a response names a
      // single field. They need the old password and therefore come before the assignment.
      if (body.CurrentPassword !== account.password)
        refuseFields({CurrentPassword: 'The current password is incorrect.'});
      // Exactly 8 characters are enough. Spaces count, because the schema does not trim this text.
      if (body.NewPassword.length < 8) refuseFields({NewPassword: 'The password needs at least 8 characters.'});
      if (body.NewPassword === account.password) refuseFields({NewPassword: 'This is your current password.'});
      account.password = body.NewPassword;
      // Keep the current session: the app still unregisters its push token before it signs out.
      endSessions(state, account, session);
    },
  ),
];

const preferences = [
  route('GET account/emailpreferences', {who: 'user'}, ({account}) => ({
    ...account.preferences,
    PrimaryEmail: account.email,
    SecondaryEmail: account.secondaryEmail,
  })),
  route(
    'PUT account/emailpreferences',
    {
      who: 'user',
      body: {
        IsOptedToCC: flag,
        EmailNewServiceContent: flag,
        EmailFeaturedContent: flag,
        IsSubscribedToNews: flag,
        IsSubscribedToMatchNotifications: flag,
      },
    },
    ({account, body}) => {
      // The object is replaced as a whole, which works because the schema requires all five flags.
      // Three are stored under other names than they are sent with: EmailNewServiceContent, for
      // one, is read back as IsNewServiceContentEnabled.
      account.preferences = {
        IsOptedToCC: body.IsOptedToCC,
        IsNewServiceContentEnabled: body.EmailNewServiceContent,
        IsFeaturedContentEnabled: body.EmailFeaturedContent,
        IsSubscribedToRuvoAnnouncements: body.IsSubscribedToNews,
        IsSubscribedToMatchNotifications: body.IsSubscribedToMatchNotifications,
      };
    },
  ),
  route(
    'PUT account/emailpreferences/secondaryemail',
    {who: 'user', body: {SecondaryEmail: email, IsOptedToCC: flag}},
    ({account, body}) => {
      // Compared without regard to case, so the primary address cannot be added again in other
      // capitals.
      if (body.SecondaryEmail.toLowerCase() === account.email.toLowerCase())
        refuse('This is already your primary address.');
      account.secondaryEmail = body.SecondaryEmail;
      account.preferences.IsOptedToCC = body.IsOptedToCC;
    },
  ),
  route('DELETE account/emailpreferences/secondaryemail', {who: 'user'}, ({account}) => {
    // An empty address also brings back the alert with Key 1, which asks for a second one.
    account.secondaryEmail = '';
    // Saving a second address sets this flag, so removing the address clears it too.
    account.preferences.IsOptedToCC = false;
  }),
];

const apiAccess = [
  route('GET account/getapiaccessstatus', {who: 'user'}, ({account}) => {
    // Status 1 stands for granted and 2 for denied, while a new request sets 0. The key is derived
    // from the account's id and shown only when access is granted; the secret is whatever the
    // record holds, or empty.
    const isGranted = account.apiAccess.status === 1;
    return {
      IsUserAccountLocked: account.isLocked,
      CanAccessApiTab: isVerified(account),
      Status: account.apiAccess.status,
      ReasonDenied: account.apiAccess.status === 2 ? 'The description does not say what the access is for.' : '',
      ClientKey: isGranted ? `ruvo-${account.id}` : '',
      ClientSecret: account.apiAccess.secret ?? '',
      DateRegistered: account.apiAccess.date,
    };
  }),
  route('POST account/requestapiaccess', {who: 'user', body: {Name: filled, Description: filled}}, (call) => {
    if (call.account.isLocked) refuse('This account is locked.');
    if (!isVerified(call.account)) refuse('Please verify your identity first.');
    // The record is replaced, not updated, so a secret from an earlier grant disappears with it.
    // Asking again therefore gives up access that was already granted.
    call.account.apiAccess = {status: 0, date: now(call.state)};
  }),
];

const devices = [
  route(
    'GET getmydevices/{filter}/{page}/20/',
    {who: 'user', path: {filter: z.enum(['0', '1', '2', '3', '4']), page: id}},
    ({state, account, session, path}) => {
      // Rows are completed before they are filtered, because filter 0 needs isActive, which is
      // worked out from the session. Filter 1 takes devices with a Status other than 2, filters 2
      // and 3 go by a flag of the device, and 4 lets everything through.
      const rows = state.devices
        .filter((device) => device.accountId === account.id)
        .map(({sessionKey, ...device}) => {
          const itsSession = state.sessions.find(({key}) => key === sessionKey);
          // Status 2 alone is not enough: the session must still be in the list and must not have
          // ended. Ending a session therefore makes its device inactive without a change to the
          // device itself.
          const isActive = device.Status === 2 && !!itsSession && !itsSession.hasEnded;
          const IsCurrentDevice = sessionKey === session.key;
          // The device that asks cannot be logged out from this list. The session's key was split
          // off above and is not sent.
          return {...device, isActive, IsCurrentDevice, CanLoggedOut: isActive && !IsCurrentDevice};
        })
        .filter(
          (row) =>
            ({
              0: row.isActive,
              1: row.Status !== 2,
              2: row.IsRemeberedDeveice,
              3: row.IsTFADevice,
              4: true,
            })[path.filter],
        );
      // Sorting in place affects only the rows built above, not the devices in the state.
      const latest = rows.sort((one, other) => other.LoginTimestamp - one.LoginTimestamp);
      // Pages count from 1 and hold 20 rows: page 2 takes the positions 20 to 39. A page past the
      // end gives an empty list. The two fields that served only the selection are split off here.
      return {
        Data: latest.slice((path.page - 1) * 20, path.page * 20).map(({accountId, isActive, ...row}) => row),
      };
    },
  ),
  route('PUT logoutmydevices/{ids}', {who: 'user', path: {ids: text}}, ({state, account, path}) => {
    const ids = path.ids.split(',').map(Number);
    // Ids of other accounts' devices, and parts that are not numbers, match nothing and are passed
    // over without an error: "3,x" selects device 3 if it is the caller's.
    const chosen = state.devices.filter((one) => one.accountId === account.id && ids.includes(one.DeviceLoginID));
    for (const session of state.sessions)
      if (chosen.some(({sessionKey}) => sessionKey === session.key)) session.hasEnded = true;
  }),
];

/**
 * The fields are picked one by one, so the socialId that findLinked searches by is not sent.
 */
const socialNetworks = [
  route('GET account/socialprofiles', {who: 'user'}, ({account}) =>
    account.social.map(({ProviderType, FirstName, LastName, Email}) => ({ProviderType, FirstName, LastName, Email})),
  ),
  route(
    'POST accounts/linksocialprofile',
    {who: 'user', body: {ShortTermAccessToken: filled, ProviderName: provider, IsOneTapSignIn: flag.optional()}},
    ({state, account, body}) => {
      const profile = socialIdentity(state, body.ProviderName, body.ShortTermAccessToken, account.edition);
      const owner = findLinked(state, profile.socialId);
      // An identity that belongs to another account is answered with an empty list, not with an
      // error status. One that is already linked to this account is returned as usual but not
      // added a second time.
      if (owner && owner !== account) return {Data: []};
      if (!owner) account.social.push(profile);
      return {
        Data: [
          {
            PrimaryEmail: profile.Email,
            FirstName: profile.FirstName,
            LastName: profile.LastName,
            SocialIDProvider: profile.ProviderType,
          },
        ],
      };
    },
  ),
  route('POST accounts/delinksocialprofile/{network}', {who: 'user', path: {network: provider}}, ({account, path}) => {
    // Removes whatever is linked from this network. If nothing is, the request still succeeds.
    account.social = account.social.filter(({ProviderType}) => ProviderType !== path.network);
  }),
];

/**
 * The keys 1 to 5 come from the positions, so a reason inserted in the middle would change the
 * keys of those after it.
 */
const reasons = [
  'I found what I needed',
  'I have another account',
  'I receive too many e-mails',
  'The fees are too high',
  'Other',
].map((Value, index) => ({Key: index + 1, Value}));

/** What blocks the deletion, as the code that the apps decode; 0 for nothing. */
function deletionCode(state: State, account: Account) {
  // A pending transfer counts only for freelancers; an employer gets one of the codes 0 to 3.
  const hasTransfer = account.edition === 'freelancer' && account.hasPendingTransfer;
  // Both rows have the same order, and a pending transfer adds 4. Cash alone gives 3, or 7 with a
  // transfer; both balances together give 1 or 5.
  const [none, both, vaultra, cash] = hasTransfer ? [4, 5, 6, 7] : [0, 1, 2, 3];
  // Any balance other than 0 counts, so a negative cash balance blocks the deletion too.
  if (vaultraOf(state, account)) return account.cash ? both : vaultra;
  return account.cash ? cash : none;
}

/**
 * Declares the three requests once for each edition, under that edition's address and open only to
 * its users. The "as const" keeps the two names as literal types, which route needs for "who".
 */
const closing = (['employer', 'freelancer'] as const).flatMap((who) => [
  route(`GET accounts/${who}/candeleteaccount`, {who}, ({state, account}) => deletionCode(state, account)),
  route(`GET accounts/${who}/getdeleteaccountreasons`, {who}, () => reasons),
  route(
    `DELETE accounts/${who}/deleteaccount`,
    {who, body: {Key: id, Password: text, Value: text.optional()}},
    ({state, account, body}) => {
      if (body.Password !== account.password) refuse('The password is incorrect.');
      // Worked out again, because a client need not have asked candeleteaccount first and the
      // balance may have changed since. Any code but 0 refuses.
      if (deletionCode(state, account)) refuse('Please empty your accounts first.');
      // The account is marked and stays in the list. Unlike after a password change, no session is
      // passed on to be kept, so the caller's own ends as well.
      account.isClosed = true;
      endSessions(state, account);
    },
  ),
]);

/**
 * Neither request changes the state. The first answers with a random number of six digits, from
 * 100000 to 999999, since the upper bound is exclusive.
 */
const support = [
  route(
    'POST contactus/sendmessage',
    {who: 'anyone', body: {Name: filled, Email: email, Phone: text.optional(), Message: filled}},
    () => randomInt(100_000, 1_000_000),
  ),
  route(
    'POST accounts/reportanissue',
    {
      who: 'user',
      body: {
        Name: text.optional(),
        Email: text.optional(),
        Phone: text,
        Message: filled,
        IssueCategory: z.int().min(1).max(7),
        DeviceInfo: text,
      },
    },
    () => true,
  ),
];

/**
 * The groups are not exported themselves, so a new one has to be added here to become part of the
 * API.
 */
export const accountRoutes = [
  ...records,
  ...pushDevices,
  ...identity,
  ...logIn,
  ...preferences,
  ...apiAccess,
  ...devices,
  ...socialNetworks,
  ...closing,
  ...support,
];
