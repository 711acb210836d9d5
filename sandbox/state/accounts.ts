/*
 * Describes an account, builds the accounts the sandbox starts with and looks accounts up.
 * `makeAccounts` calls its inner `person` for each of them, which takes the defaults from
 * `newAccount`, fills in address, phone and security questions, and lays the special fields on
 * top. Places and pictures are stored indirectly: ids that `countryOf`, `stateOf` and `timeZoneOf`
 * resolve, and URLs with a mark that is replaced when a response is sent. Times are counted back
 * from the `today` that is passed in.
 */
import {day} from './clock';
import {countries, findCountry, states, timeZones} from './places';

interface SecurityQuestion {
  /**
   * Starts at 1; `person` numbers its three questions 1 to 3.
   */
  SequenceOrder: number;
  /** 0 for a custom question. */
  QuestionID: number;
  Question: string;
  /**
   * Kept as plain text.
   */
  Answer: string;
}

/**
 * One shape for both editions. Someone who uses both apps has two accounts, and fields that matter
 * to one edition simply keep their default in the other.
 */
export interface Account {
  /**
   * Carries meaning among the accounts of `makeAccounts`: below 2000 is an employer, from 2000 a
   * freelancer. The last three digits are below 100 for the main accounts and higher for those
   * that show a special case. `person` and the social networks' `peopleAt` both depend on that.
   */
  id: number;
  edition: 'employer' | 'freelancer';
  /**
   * A new employer starts with 1 and a new freelancer with 2. The team members among the starting
   * accounts have 9 (Dana, an employer) and 10 (Greta, a freelancer).
   */
  role: number;
  /** What sets this account apart; printed by `npm start`. */
  about: string;
  /**
   * Compared without regard to case by `findAccount`, which accepts the e-mail address in its
   * place.
   */
  userName: string;
  password: string;
  email: string;
  isEmailVerified: boolean;
  /**
   * Milliseconds, like `today` in `makeAccounts`.
   */
  joined: number;
  /** Blocks the log-in. */
  isLocked: boolean;
  /**
   * A closed account stays in the list, but `findAccount` skips it and the website no longer
   * accepts its session.
   */
  isClosed: boolean;

  firstName: string;
  lastName: string;
  /**
   * Also what holds a team together: employers with exactly the same name appear on one team page,
   * as Helena and Dana do with "Brandt Interiors". A changed spelling takes someone out of the
   * team.
   */
  companyName: string;
  screenName: string;
  /** "" while the account has the default picture. */
  picture: string;
  skype: string;
  street: string;
  city: string;
  /**
   * 0 in a new account. `stateOf` gives undefined for an id that no state has.
   */
  stateId: number;
  countryId: number;
  postalCode: string;
  timeZoneId: number;
  usesTaxService: boolean;
  hasContactInformation: boolean;

  /** "+" and digits; "" while none is on file. */
  phone: string;
  isPhoneVerified: boolean;
  isWhatsAppVerified: boolean;
  /** A freelancer lets employers write; an employer may ask for contacts. */
  allowsWhatsApp: boolean;

  security: {
    /** 0 none, 1 questions, 2 authenticator. */
    type: 0 | 1 | 2;
    questions: SecurityQuestion[];
    /** Index of the next question to ask. */
    asks: number;
    wrongAnswers: number;
    /** Set after too many wrong answers: only an e-mailed code lets the user in again. */
    needsMailedCode: boolean;
    /**
     * Among the starting accounts, filled just for those of type 2.
     */
    authenticatorKey: string;
    /** The authenticator key of a set-up whose first code is not verified yet. */
    newKey: string;
    backupCodes: {Code: string; Status: boolean; DateCreated: string}[];
    /**
     * Three for a new account; Simon starts with none.
     */
    skipsLeft: number;
  };

  /** 0 not submitted, 1 submitted, 2 revised, 3 verified, 4 rejected, 5 draft, 6 asked for again. */
  identity: number;
  /** Changed only by `book`, which writes the history too. */
  cash: number;
  /** Set aside outside of any work room; only tests do that. `vaultraOf` gives the whole sum. */
  otherVaultra: number;
  /** A withdrawal is on its way to the bank, which blocks a freelancer's deletion; only tests set it. */
  hasPendingTransfer: boolean;
  /**
   * Ten for a new account. Sending a quote costs one, changing it costs nothing.
   */
  bids: number;
  membership: string;

  /**
   * A network counts as linked as soon as an entry has its `ProviderType`; the address in the
   * entry isn't compared.
   */
  social: SocialIdentity[];
  /** Temporary passwords issued by a social sign-in. */
  socialPasses: {value: string; until: number}[];
  /** Until this time the password may be reset without the old one, because a code was verified. */
  mayResetUntil: number;
  /** Tokens of devices that have signed in before. */
  deviceTokens: string[];
  pushTokens: {token: string; deviceType: number}[];
  secondaryEmail: string;
  preferences: {
    IsNewServiceContentEnabled: boolean;
    IsFeaturedContentEnabled: boolean;
    IsSubscribedToRuvoAnnouncements: boolean;
    IsSubscribedToMatchNotifications: boolean;
    IsOptedToCC: boolean;
  };
  /** HTML; "" when there is none. */
  announcement: string;
  /** Alerts in addition to those derived from the account's state. */
  alerts: Alert[];
  /** `status`: 0 requested, 1 granted, 2 denied, 3 none. */
  apiAccess: {status: number; date: number; secret?: string};
}

export interface SocialIdentity {
  /** 1 Facebook, 3 Google, 8 LinkedIn, 18 Apple. */
  ProviderType: number;
  FirstName: string;
  LastName: string;
  Email: string;
  socialId: string;
}

export interface Alert {
  Key: number;
  Alert: string;
  /** The link's text. */
  Action: string;
}

/** Replaced by the request's origin in every response, so that images are same-origin for both editions. */
export const originMark = '{origin}';
/** Image and file URLs are stored without their origin. */
export const keepAddress = (address: string, origin: string) => address.replace(origin, originMark);
/**
 * `people/helena.png` becomes `{origin}/pictures/ruvo/image/upload/static/people/helena.png`.
 * Whoever sends it must still replace the mark.
 */
export const pictureAddress = (file: string) => `${originMark}/pictures/ruvo/image/upload/static/${file}`;

/**
 * Submitted, revised and rejected identities all count as not verified.
 */
export const isVerified = ({identity}: Account) => identity === 3;

/**
 * The id is the group's place times ten, plus the position from 1: the third question of the
 * second group gets 1 * 10 + 2 + 1 = 13. Ten questions fit in a group before its ids would run
 * into the next one's. Accounts store these ids, so moving a question gives it a new id.
 */
export const securityQuestions = [
  ['In what city were you born?', 'What was the name of your first pet?', 'What was the make of your first car?'],
  ['In what city did your parents meet?', 'What was your childhood nickname?', 'What is your favorite book?'],
  ['Where did you go on your first vacation abroad?', 'Who was your first teacher?', 'What is your dream job?'],
].map((group, place) => group.map((Question, index) => ({QuestionID: place * 10 + index + 1, Question})));

/**
 * Shared by all accounts that `makeAccounts` builds.
 */
const password = 'Ruvo#2026';
const answer = 'Lisbon';

/** Someone who has just signed up. */
export function newAccount(
  given: Pick<Account, 'id' | 'edition' | 'userName' | 'password' | 'email' | 'joined'> & Partial<Account>,
): Account {
  // `given` is spread last, so it wins over the defaults. The merge is shallow: a given `security`
  // or `preferences` replaces the whole object and has to be complete. The arrays and objects are
  // created in each call, so no two accounts share a default list.
  return {
    role: given.edition === 'employer' ? 1 : 2,
    about: 'Signed up in the app.',
    isEmailVerified: true,
    isLocked: false,
    isClosed: false,
    firstName: '',
    lastName: '',
    companyName: '',
    screenName: '',
    picture: '',
    skype: '',
    street: '',
    city: '',
    stateId: 0,
    countryId: 1,
    postalCode: '',
    timeZoneId: 4,
    usesTaxService: false,
    hasContactInformation: false,
    phone: '',
    isPhoneVerified: false,
    isWhatsAppVerified: false,
    allowsWhatsApp: given.edition === 'employer',
    security: {
      type: 0,
      questions: [],
      asks: 1,
      wrongAnswers: 0,
      needsMailedCode: false,
      authenticatorKey: '',
      newKey: '',
      backupCodes: [],
      skipsLeft: 3,
    },
    identity: 0,
    cash: 0,
    otherVaultra: 0,
    hasPendingTransfer: false,
    bids: 10,
    membership: 'Basic',
    social: [],
    socialPasses: [],
    mayResetUntil: 0,
    deviceTokens: [],
    pushTokens: [],
    secondaryEmail: '',
    preferences: {
      IsNewServiceContentEnabled: true,
      IsFeaturedContentEnabled: true,
      IsSubscribedToRuvoAnnouncements: true,
      IsSubscribedToMatchNotifications: true,
      IsOptedToCC: false,
    },
    announcement: '',
    alerts: [],
    apiAccess: {status: 3, date: 0},
    ...given,
  };
}

const atNetwork = (ProviderType: number, name: string, Email: string): SocialIdentity => {
  // Splits at the first space and keeps the rest together through the capture group: "Helena
  // Brandt" gives "Helena", "Brandt" and an unused "".
  const [FirstName, LastName] = name.split(/ (.*)/);
  return {ProviderType, FirstName, LastName, Email, socialId: `${ProviderType}-${Email}`};
};
/**
 * Covers the four `ProviderType` values of `SocialIdentity`.
 */
const atAllNetworks = (name: string, email: string) => [1, 3, 8, 18].map((type) => atNetwork(type, name, email));

/**
 * The state is given by name and the country by code; `person` turns both into ids.
 */
type Place = [city: string, state: string, country: string, street: string, postalCode: string, timeZoneId: number];

/**
 * `satisfies` checks each entry but keeps the exact keys, so that a misspelt place in a call of
 * `person` doesn't compile.
 */
const places = {
  austin: ['Austin', 'Texas', 'US', '412 Congress Avenue', '78701', 3],
  denver: ['Denver', 'Colorado', 'US', '1801 Blake Street', '80202', 2],
  boston: ['Boston', 'Massachusetts', 'US', '60 Beacon Street', '02108', 4],
  porto: ['Porto', 'Porto', 'PT', 'Rua das Flores 120', '4050-265', 6],
  kyoto: ['Kyoto', 'Kyoto', 'JP', '28 Gokomachi-dori', '604-8062', 13],
  hamburg: ['Hamburg', 'Hamburg', 'DE', 'Lange Reihe 44', '20099', 7],
  lagos: ['Lagos', 'Lagos', 'NG', '9 Adeola Odeku Street', '101241', 8],
  amman: ['Amman', 'Amman', 'JO', 'Rainbow Street 17', '11181', 10],
  dublin: ['Dublin', 'Leinster', 'IE', '31 Capel Street', 'D01 K2F7', 6],
} satisfies Record<string, Place>;

/**
 * The records are new on each call, so changes to one set don't reach the next. Their order
 * matters: `peopleAt` takes the last or the first match, and another order would offer other
 * people.
 */
export function makeAccounts(today: number): Account[] {
  /** A complete account with a security question as its second step; `special` overrides fields. */
  function person(
    id: number,
    userName: string,
    name: string,
    companyName: string,
    place: keyof typeof places,
    about: string,
    special: Partial<Omit<Account, 'security'>> & {security?: Partial<Account['security']>} = {},
  ) {
    const [firstName, lastName] = name.split(/ (.*)/);
    // The edition follows from the id alone, so an employer given an id of 2000 or more would
    // become a freelancer.
    const edition = id < 2000 ? 'employer' : 'freelancer';
    const [city, stateName, countryCode, street, postalCode, timeZoneId] = places[place] as Place;
    const country = findCountry(countryCode);
    // The values derived from the id keep accounts apart yet the same on each start. Id 1001
    // joined 400 + 1 * 37 = 437 days ago, and its phone number ends in 5125551001. Id 1104 has 104
    // as its last three digits, so it gets a shared portrait, number 4 + 1 = 5.
    const account = newAccount({
      id,
      edition,
      userName,
      password,
      email: `${userName}@ruvo.test`,
      joined: today - (400 + (id % 100) * 37) * day,
      about,
      firstName,
      lastName,
      companyName,
      screenName: edition === 'employer' ? companyName || name : name,
      // Accounts that only demonstrate a sign-in path share a few portraits.
      picture: pictureAddress(`people/${id % 1000 < 100 ? userName : `person${(id % 10) + 1}`}.png`),
      city,
      stateId: states.find((state) => state.countryId === country.Id && state.Name === stateName)?.Id,
      countryId: country.Id,
      street,
      postalCode,
      timeZoneId,
      hasContactInformation: true,
      phone: `${country.dialCode}${country.code === 'US' ? '512555' : '21655'}${id}`,
      isPhoneVerified: true,
      secondaryEmail: `${userName}@home.test`,
    });
    // Takes the first question of each group, which are the ids 1, 11 and 21, and gives them all
    // the same answer.
    const questions = securityQuestions.map(([question], index) => ({
      ...question,
      SequenceOrder: index + 1,
      Answer: answer,
    }));
    // `security` has to come after `special`, whose partial object would otherwise replace the
    // complete one. Merged this way, Wanda's `needsMailedCode` alone is changed, and she keeps
    // type 1 and her three questions.
    return {
      ...account,
      ...special,
      security: {...account.security, type: 1 as const, questions, ...special.security},
    };
  }

  const verified = {identity: 3};
  const withoutPicture = {picture: ''};
  // Empties the questions too, because `person` fills them in for everyone and setting the type
  // alone would leave them there.
  const withoutSecurity = {type: 0 as const, questions: []};
  // The fifth digit of a backup code is its index, so the ten codes differ; the sixth is the last
  // digit of seven times the index. Index 0 gives 788600, the code named in the descriptions, and
  // index 3 gives 788631.
  const authenticator = (key: string) => ({
    type: 2 as const,
    questions: [],
    authenticatorKey: key,
    backupCodes: Array.from({length: 10}, (_, index) => ({
      Code: `7886${index}${(index * 7) % 10}`,
      Status: false,
      DateCreated: new Date(today - 30 * day).toISOString(),
    })),
  });

  // Tests and social sign-ins refer to these accounts by name, id range or order, so a new special
  // case belongs at an id whose last three digits are 100 or more. Below that it would get a
  // portrait named after the user and become a candidate in `peopleAt`.
  return [
    person(
      1001,
      'helena',
      'Helena Brandt',
      'Brandt Interiors',
      'austin',
      'Password and security answer, nothing else.',
      {
        ...verified,
        cash: 2450.75,
        social: [atNetwork(3, 'Helena Brandt', 'helena@ruvo.test')],
      },
    ),
    person(1002, 'marcus', 'Marcus Webb', 'Webb Outdoor', 'denver', 'A second employer, identity not verified.', {
      cash: 120,
      isWhatsAppVerified: true,
      announcement: 'New: quotes can be sorted by best match. <a href="/help/employer/">Read how</a>',
      social: atAllNetworks('Marcus Webb', 'marcus@ruvo.test'),
    }),
    person(1003, 'priya', 'Priya Nair', 'Nair Health', 'boston', 'A third employer, without cash or WhatsApp.', {
      ...verified,
      allowsWhatsApp: false,
    }),
    person(1101, 'nora', 'Nora Lind', 'Lind Ceramics', 'austin', 'New: no account security yet, may skip it.', {
      ...withoutPicture,
      security: withoutSecurity,
    }),
    person(1102, 'paul', 'Paul Ortega', 'Ortega Foods', 'denver', 'Phone number not verified: asks for a phone code.', {
      ...withoutPicture,
      isPhoneVerified: false,
    }),
    person(1103, 'olga', 'Olga Petrova', 'Petrova Travel', 'boston', 'Authenticator codes, or backup code 788600.', {
      ...withoutPicture,
      security: authenticator('JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP'),
    }),
    person(1104, 'victor', 'Victor Lang', 'Lang Motors', 'austin', 'Locked: cannot sign in.', {
      ...withoutPicture,
      isLocked: true,
    }),
    person(
      1105,
      'dana',
      'Dana Brooks',
      'Brandt Interiors',
      'austin',
      'Member of a team (role 9): cannot repost jobs.',
      {
        ...withoutPicture,
        role: 9,
      },
    ),
    person(1106, 'simon', 'Simon Hale', 'Hale Legal', 'boston', 'No account security, and no skip left.', {
      ...withoutPicture,
      security: {...withoutSecurity, skipsLeft: 0},
    }),
    person(1107, 'wanda', 'Wanda Cole', 'Cole Events', 'denver', 'Too many wrong answers: needs a mailed code.', {
      ...withoutPicture,
      security: {needsMailedCode: true},
    }),
    person(1161, 'grace', 'Grace Meyer', 'Meyer Books', 'boston', 'Her jobs are approved at once.', verified),
    person(1162, 'ethan', 'Ethan Ross', 'Ross Cycles', 'denver', 'May not post a job before a verification.'),
    person(2001, 'tomas', 'Tomás Rivera', '', 'porto', 'Password and security answer, nothing else.', {
      ...verified,
      cash: 3120.4,
      bids: 42,
      isWhatsAppVerified: true,
      allowsWhatsApp: true,
      membership: 'Professional',
      social: [atNetwork(3, 'Tomás Rivera', 'tomas@ruvo.test')],
    }),
    person(2002, 'aiko', 'Aiko Tanaka', '', 'kyoto', 'An illustrator with a verified identity.', {
      ...verified,
      cash: 860,
      social: atAllNetworks('Aiko Tanaka', 'aiko@ruvo.test'),
    }),
    person(2003, 'lena', 'Lena Fischer', '', 'hamburg', 'A web developer with a verified identity.', {
      ...verified,
      cash: 5400,
      membership: 'Professional',
    }),
    person(2004, 'samuel', 'Samuel Okafor', '', 'lagos', 'A copywriter, identity not verified.', {
      cash: 75.5,
      phone: '+2348021552004',
    }),
    person(2005, 'noor', 'Noor Haddad', '', 'amman', 'A video editor whose identity is being checked.', {identity: 1}),
    person(2006, 'jack', "Jack O'Brien", '', 'dublin', 'A bookkeeper with a verified identity.', {
      ...verified,
      cash: 410,
    }),
    person(2101, 'nina', 'Nina Costa', '', 'porto', 'New: no account security yet, may skip it.', {
      security: withoutSecurity,
    }),
    person(2102, 'oscar', 'Oscar Lindqvist', '', 'hamburg', 'Phone number not verified: asks for a phone code.', {
      isPhoneVerified: false,
    }),
    person(2103, 'mila', 'Mila Novak', '', 'hamburg', 'Authenticator codes, or backup code 788600.', {
      security: authenticator('KRSXG5CTMVRXEZLUKRSXG5CTMVRXEZLU'),
    }),
    person(2104, 'ivan', 'Ivan Horvat', '', 'dublin', 'Locked: cannot sign in.', {isLocked: true}),
    person(2105, 'greta', 'Greta Olsen', '', 'hamburg', 'Member of a team (role 10).', {role: 10}),
    person(2106, 'emil', 'Emil Sørensen', '', 'hamburg', 'Onboarding unfinished: picture, screen name, address.', {
      ...withoutPicture,
      screenName: '',
      street: '',
      city: '',
      postalCode: '',
      stateId: 0,
      hasContactInformation: false,
    }),
    person(2107, 'ruth', 'Ruth Adeyemi', '', 'lagos', 'Too many wrong answers: needs a mailed code.', {
      security: {needsMailedCode: true},
    }),
  ];
}

/**
 * An unknown id falls back to the first country, so callers needn't handle a missing one;
 * `stateOf` has no such fallback and can give undefined.
 */
export const countryOf = (account: Account) => countries.find(({Id}) => Id === account.countryId) ?? countries[0];
export const stateOf = (account: Account) => states.find(({Id}) => Id === account.stateId);
export const timeZoneOf = (account: Account) =>
  timeZones.find(({TimezoneID}) => TimezoneID === account.timeZoneId) ?? timeZones[0];

/**
 * Depends on the edition alone and doesn't look at `picture`; whether that is "" is for the caller
 * to check.
 */
export const defaultPicture = ({edition}: Account) => pictureAddress(`ScreenIcon/${edition}.png`);

/** Finds an account that is not closed by user name or e-mail address, ignoring case. */
export const findAccount = (accounts: Account[], name: string) =>
  accounts.find(
    ({userName, email, isClosed}) =>
      !isClosed && [userName.toLowerCase(), email.toLowerCase()].includes(name.trim().toLowerCase()),
  );
