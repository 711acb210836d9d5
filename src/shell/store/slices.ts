/*
 * Defines the app's Redux state as four slices, together with their actions and the selectors that
 * read them. Dispatched actions reach the slices through the root reducer, which first discards
 * the state on LOGOUT so that each slice starts again from its initial value. Several initial
 * values double as "not loaded yet" marks that the look-up workflows test, so changing one also
 * changes when data is fetched.
 */
import {combineReducers, createSlice, type PayloadAction, type UnknownAction} from '@reduxjs/toolkit';
import {DefaultImages} from '@/foundation/theme/constants';
import type {CompletedAlert} from '../alerts/alertRules';
import type {User, UserDetail as ServerDetail} from '@/api/records/account';
import type {Tag} from '@/api/records/freelancers';
import type {TimezoneItem} from '@/api/records/jobs';
import type {AccountSecurityDetails} from '@/api/records/signIn';

/** The contact record, plus flags that the app sets. */
export type UserDetail = Partial<ServerDetail> & {
  /** The identity verification's status. */
  idvRejected?: boolean;
  idvPendingReview?: boolean;
};

interface UserAuth {
  /**
   * Filled by merging, so a field missing from a later record keeps its earlier value.
   */
  user: User;
  /** The name as typed when signing in. */
  userName: string | null;
  /**
   * Null until a role is set, which keeps an unknown role apart from role 0.
   */
  userRole: number | null;
  /**
   * Replaced as a whole, unlike user and userDetail, so details of an earlier sign-in step do not
   * linger.
   */
  accountSecurityDetails: Partial<AccountSecurityDetails>;
  /** Whether the last second-factor code was accepted; null before any answer. */
  isValidatedGoogleAuth: boolean | null;
  CheckOTPError: string;
  loginErrorMsg: string;
  /** A sign-in step is in progress. */
  showLoader: boolean;
  cashAccountBalance: number;
  userDetail: UserDetail;
  isAlertsLoading: boolean;
  alerts: CompletedAlert[];
  /** `Data` is the announcement as HTML. */
  announcement: {Data?: string} | null;
  cashAccountId: string | number | null;
}

/**
 * Reducers change an Immer draft in place. The void is needed because Immer throws when a reducer
 * both changes the draft and returns some other value, as a bare assignment in an arrow function
 * would.
 */
const userAuth = createSlice({
  name: 'userAuth',
  // As a function it builds a new object each time the slice is started from undefined, which
  // happens at launch and on LOGOUT.
  initialState: (): UserAuth => ({
    user: {ScreenIcon: DefaultImages.defaultUserImg},
    userName: null,
    userRole: null,
    accountSecurityDetails: {},
    isValidatedGoogleAuth: null,
    CheckOTPError: '',
    loginErrorMsg: '',
    showLoader: false,
    cashAccountBalance: 0,
    userDetail: {},
    isAlertsLoading: false,
    alerts: [],
    announcement: null,
    cashAccountId: null,
  }),
  reducers: {
    /** Merges the given fields. */
    setUser: (state, {payload}: PayloadAction<User>) => void Object.assign(state.user, payload),
    /** Merges the given fields. */
    setUserDetail: (state, {payload}: PayloadAction<UserDetail>) => void Object.assign(state.userDetail, payload),
    setUserName: (state, {payload}: PayloadAction<string | null>) => void (state.userName = payload),
    setUserRole: (state, {payload}: PayloadAction<number | null>) => void (state.userRole = payload),
    // Storing {SecurityType: 1} over {SecurityType: 2, PhoneDetails} leaves no PhoneDetails
    // behind.
    setAccountSecurityDetails: (state, {payload}: PayloadAction<Partial<AccountSecurityDetails>>) =>
      void (state.accountSecurityDetails = payload),
    // Passing null returns to the state before any answer.
    setValidatedGoogleAuth: (state, {payload}: PayloadAction<boolean | null>) =>
      void (state.isValidatedGoogleAuth = payload),
    setCheckOTPError: (state, {payload}: PayloadAction<string>) => void (state.CheckOTPError = payload),
    setLoginErrorMsg: (state, {payload}: PayloadAction<string>) => void (state.loginErrorMsg = payload),
    setShowLoader: (state, {payload}: PayloadAction<boolean>) => void (state.showLoader = payload),
    setCashAccountBalance: (state, {payload}: PayloadAction<number>) => void (state.cashAccountBalance = payload),
    setAlertsLoading: (state, {payload}: PayloadAction<boolean>) => void (state.isAlertsLoading = payload),
    setAlerts: (state, {payload}: PayloadAction<CompletedAlert[]>) => void (state.alerts = payload),
    setAnnouncement: (state, {payload}: PayloadAction<UserAuth['announcement']>) => void (state.announcement = payload),
    setUserCashAccounId: (state, {payload}: PayloadAction<UserAuth['cashAccountId']>) =>
      void (state.cashAccountId = payload),
    // Clears only the five fields named here. The rest of this slice, such as userRole, and
    // isLoggedIn in the other slice keep their values; LOGOUT is what resets everything. The user
    // becomes an empty object, without the default picture of the initial state.
    setSignOut: (state) =>
      void Object.assign(state, {user: {}, userName: null, userDetail: {}, alerts: [], announcement: null}),
  },
});

interface UserInfo {
  /**
   * Both flags are undefined until an answer is stored. The look-up workflow relies on this to
   * tell "unknown" from a status of false.
   */
  whatsappStatus: {whatsappVerificationStatus?: boolean; isWhatsappConnectAllowed?: boolean};
  isLoggedIn: boolean;
  /**
   * Empty also means not loaded: the workflow tests the length, so an empty answer is requested
   * again next time.
   */
  bannedCountries: {Abbreviation: string}[];
  /** Codes in upper case. Undefined until loaded; the list itself may be empty. */
  smsBlockedCountries?: string[];
  /**
   * The empty string stands for not loaded; it is falsy where a stored record is truthy.
   */
  countryCodeByIP: '' | {CountryCode: string};
  timezones: TimezoneItem[];
  /** Undefined until loaded; the list itself may be empty. */
  freelancerTags?: Tag[];
}

const userInfo = createSlice({
  name: 'userInfo',
  // smsBlockedCountries and freelancerTags are left out so that they start undefined. Starting
  // them as empty arrays would make the workflows take them for loaded and never fetch them.
  initialState: (): UserInfo => ({
    whatsappStatus: {},
    isLoggedIn: false,
    bannedCountries: [],
    countryCodeByIP: '',
    timezones: [],
  }),
  reducers: {
    /** Merges the given fields. */
    setWhatsappStatus: (state, {payload}: PayloadAction<UserInfo['whatsappStatus']>) =>
      void Object.assign(state.whatsappStatus, payload),
    /** True shows the signed-in screens. */
    setIsLoggedIn: (state, {payload}: PayloadAction<boolean>) => void (state.isLoggedIn = payload),
    setBannedCountriesList: (state, {payload}: PayloadAction<UserInfo['bannedCountries']>) =>
      void (state.bannedCountries = payload),
    // Expects codes already in upper case; the workflow converts them before dispatching.
    setSmsBlockedCountriesList: (state, {payload}: PayloadAction<string[]>) =>
      void (state.smsBlockedCountries = payload),
    setCountryCodeByIP: (state, {payload}: PayloadAction<UserInfo['countryCodeByIP']>) =>
      void (state.countryCodeByIP = payload),
    setTimezones: (state, {payload}: PayloadAction<TimezoneItem[]>) => void (state.timezones = payload),
    setUpFreelancerTags: (state, {payload}: PayloadAction<UserInfo['freelancerTags']>) =>
      void (state.freelancerTags = payload),
  },
});

/** The workflows that load the post-job wizard's options. */
export type OptionsLookUp = 'GET_TIMEZONES' | 'GET_PROJECT_BUDGET' | 'GET_PROJECT_DURATION' | 'GET_HOURS_PER_WEEK';

/** The options of the post-job wizard. The pickers need a `testID` on each. */
interface PostJob {
  /**
   * The key is Id, while the server's rows use ID; the workflows rename it. An empty list means
   * not loaded, here and in the two lists below.
   */
  projectBudget: {Id: number; Name: string; testID: string}[];
  projectDuration: {Id: number; Description: string; testID: string}[];
  hoursPerWeek: {Id: number; Hours: string; testID: string}[];
  /** Why a list's latest request failed. */
  lookUpErrors: Partial<Record<OptionsLookUp, string>>;
}

const postJob = createSlice({
  name: 'postJob',
  initialState: (): PostJob => ({projectBudget: [], projectDuration: [], hoursPerWeek: [], lookUpErrors: {}}),
  reducers: {
    setProjectBudget: (state, {payload}: PayloadAction<PostJob['projectBudget']>) =>
      void (state.projectBudget = payload),
    setProjectDuration: (state, {payload}: PayloadAction<PostJob['projectDuration']>) =>
      void (state.projectDuration = payload),
    setHoursPerWeek: (state, {payload}: PayloadAction<PostJob['hoursPerWeek']>) => void (state.hoursPerWeek = payload),
    // Merges by workflow type, so {GET_TIMEZONES: undefined} clears that one error and leaves the
    // others.
    setLookUpError: (state, {payload}: PayloadAction<PostJob['lookUpErrors']>) =>
      void Object.assign(state.lookUpErrors, payload),
  },
});

const workRoom = createSlice({
  name: 'workRoom',
  // The job whose invoices the work room linked to; 0 for none.
  initialState: {selectedWorkRoomJobId: 0},
  reducers: {
    setWorkRoomJobId: (state, {payload}: PayloadAction<number>) => void (state.selectedWorkRoomJobId = payload),
  },
});

/**
 * The keys must match the paths used by the selectors below. Given undefined as the whole state,
 * combineReducers passes undefined to each slice, and each returns its initial value.
 */
const slices = combineReducers({
  userAuth: userAuth.reducer,
  userInfo: userInfo.reducer,
  postJob: postJob.reducer,
  workRoom: workRoom.reducer,
});
/**
 * Derived from the reducers, so a field added to a slice's interface appears here by itself.
 */
export type State = ReturnType<typeof slices>;

/** Sign-out resets the whole state before any slice or workflow sees the action. */
export const reducer = (state: State | undefined, action: UnknownAction) =>
  slices(action.type === 'LOGOUT' ? undefined : state, action);

/**
 * Redux Toolkit makes one action creator for each reducer and builds the type from the slice and
 * reducer names, such as 'userAuth/setUser'. Renaming either one changes the type that is
 * dispatched.
 */
export const {
  setUser,
  setUserDetail,
  setUserName,
  setUserRole,
  setAccountSecurityDetails,
  setValidatedGoogleAuth,
  setCheckOTPError,
  setLoginErrorMsg,
  setShowLoader,
  setCashAccountBalance,
  setAlertsLoading,
  setAlerts,
  setAnnouncement,
  setUserCashAccounId,
  setSignOut,
} = userAuth.actions;
export const {
  setWhatsappStatus,
  setIsLoggedIn,
  setBannedCountriesList,
  setSmsBlockedCountriesList,
  setCountryCodeByIP,
  setTimezones,
  setUpFreelancerTags,
} = userInfo.actions;
/**
 * loadOptions dispatches setLookUpError both to clear an error before a request and to record one
 * after it.
 */
export const {setProjectBudget, setProjectDuration, setHoursPerWeek, setLookUpError} = postJob.actions;
export const {setWorkRoomJobId} = workRoom.actions;

/**
 * The selectors return the stored value itself, not a copy. The reference stays the same until a
 * reducer changes that part, which lets useSelector skip needless renders. Callers must not modify
 * the result.
 */
export const selectUser = (state: State) => state.userAuth.user;
export const selectUserName = (state: State) => state.userAuth.userName;
export const selectUserRole = (state: State) => state.userAuth.userRole;
export const selectAccountSecurityDetails = (state: State) => state.userAuth.accountSecurityDetails;
export const selectValidatedGoogleAuth = (state: State) => state.userAuth.isValidatedGoogleAuth;
export const selectCheckOTPError = (state: State) => state.userAuth.CheckOTPError;
export const selectLoginErrorMsg = (state: State) => state.userAuth.loginErrorMsg;
export const selectShowLoader = (state: State) => state.userAuth.showLoader;
export const selectCashAccountBalance = (state: State) => state.userAuth.cashAccountBalance;
export const selectUserDetail = (state: State) => state.userAuth.userDetail;
export const selectAlertsLoading = (state: State) => state.userAuth.isAlertsLoading;
export const selectAlerts = (state: State) => state.userAuth.alerts;
export const selectAnnouncement = (state: State) => state.userAuth.announcement;
export const selectCashAccountId = (state: State) => state.userAuth.cashAccountId;

export const selectWhatsappStatus = (state: State) => state.userInfo.whatsappStatus;
export const selectIsLoggedIn = (state: State) => state.userInfo.isLoggedIn;
export const selectBannedCountriesList = (state: State) => state.userInfo.bannedCountries;
/**
 * Undefined until loaded, so callers must handle that before treating it as a list.
 */
export const selectSmsBlockedCountriesList = (state: State) => state.userInfo.smsBlockedCountries;
export const selectCountryCodeByIP = (state: State) => state.userInfo.countryCodeByIP;
/**
 * loadOptions also uses this selector and the three post-job list selectors as its cache test,
 * through the length of the result.
 */
export const selectTimezones = (state: State) => state.userInfo.timezones;
/**
 * Undefined until loaded, while an empty array means that the server had no tags.
 */
export const selectFreelancerTags = (state: State) => state.userInfo.freelancerTags;

export const selectProjectBudget = (state: State) => state.postJob.projectBudget;
export const selectProjectDuration = (state: State) => state.postJob.projectDuration;
export const selectHoursPerWeek = (state: State) => state.postJob.hoursPerWeek;
/**
 * Keyed by workflow type, so the time zone error is found here under GET_TIMEZONES although the
 * list itself is in userInfo.
 */
export const selectLookUpErrors = (state: State) => state.postJob.lookUpErrors;
export const selectWorkRoomJobId = (state: State) => state.workRoom.selectedWorkRoomJobId;
