/*
 * Fills the look-up data in the store from the server, with the store itself as the cache. The
 * workflows that fetch go through load or loadOptions, which stop if the state already holds the
 * value, then wait for the request and dispatch the slice action built from its answer. The two
 * differ on failure: load stores nothing and stays silent, while loadOptions records an error text
 * under the workflow's type.
 */
import {fireEvent} from '@/foundation/platform/appEvents';
import {isEmployer} from '@/foundation/theme/constants';
import {errorText, hasFailed, type Answer} from '@/api/http/clients';
import {failUnless, unwrapList} from '@/api/http/guards';
import {FreelancersService} from '@/api/FreelancersService';
import {JobsService} from '@/api/JobsService';
import type {Enveloped} from '@/api/records/answers';
import {
  selectHoursPerWeek,
  selectProjectBudget,
  selectProjectDuration,
  selectTimezones,
  setBannedCountriesList,
  setCountryCodeByIP,
  setHoursPerWeek,
  setLookUpError,
  setProjectBudget,
  setProjectDuration,
  setSmsBlockedCountriesList,
  setTimezones,
  setUpFreelancerTags,
  setWhatsappStatus,
  type OptionsLookUp,
  type State,
} from './slices';
import type {Action, Run, Workflows} from './workflows';

// Look-up lists that rarely change. Each is fetched once per session, when a screen first needs it.

/** Fetches and stores a list unless it is cached. After a failure the next screen tries again. */
async function load<Data>(
  {getState, pause, dispatch}: Run,
  isKnown: (state: State) => unknown,
  request: () => Promise<Answer<Data>>,
  store: (data: Data) => Action | undefined | false,
) {
  // Any truthy result counts as known, so callers choose what an empty list means: an empty array
  // is truthy, but its length is not.
  if (isKnown(getState())) return;
  const answer = await pause(request());
  // store may return a falsy value to turn an answer down. Nothing is dispatched then, and the
  // value stays unknown.
  const action = !hasFailed(answer) && store(answer.data);
  if (action) dispatch(action);
}

/** The workflow for a list that the user has to choose from. It stores an error if the list fails or is empty. */
const loadOptions =
  <Row>(
    selectRows: (state: State) => unknown[],
    request: () => Promise<Answer<Enveloped<Row[]>>>,
    store: (rows: Row[]) => Action,
  ) =>
  async ({type}: {type: OptionsLookUp}, {getState, pause, dispatch}: Run) => {
    if (selectRows(getState()).length) return;
    // Removes the error of an earlier attempt while the new one runs. The reducer merges, so the
    // errors of other lists remain.
    dispatch(setLookUpError({[type]: undefined}));
    const answer = unwrapList(await pause(failUnless(request(), ({data}) => data?.Data?.length)));
    dispatch(hasFailed(answer) ? setLookUpError({[type]: errorText(answer)}) : store(answer.data));
  };

export const userWorkflows: Workflows = {
  // The comparison with undefined matters because false is a valid known status. force skips the
  // cache.
  GET_WHATSAPP_VERIFICATION_STATUS: ({force}, run) =>
    load(
      run,
      ({userInfo}) => !force && userInfo.whatsappStatus.whatsappVerificationStatus !== undefined,
      JobsService.getWhatsappVerificationStatus,
      (data) => {
        // The employer edition gets the record itself, the other edition gets it under Data.
        const status = isEmployer ? data : data?.Data;
        return (
          status &&
          setWhatsappStatus({
            whatsappVerificationStatus: status.IsWhatsAppVerified,
            isWhatsappConnectAllowed: status.IsWhatsAppConnectAllowed,
          })
        );
      },
    ),

  // Sets the status without a request. The reducer merges, so isWhatsappConnectAllowed keeps its
  // value.
  UPDATE_WHATSAPP_VERIFICATION_STATUS: ({status}, {dispatch}) => {
    dispatch(setWhatsappStatus({whatsappVerificationStatus: status}));
  },

  async GET_BANNED_COUNTRIES_LIST(_, run) {
    const isKnown = ({userInfo}: State) => userInfo.bannedCountries.length;
    await load(run, isKnown, JobsService.getBannedCountriesList, setBannedCountriesList);
    // load does not report failure, so the state is read again. An empty list also fires the
    // event, since the test is on length.
    if (!isKnown(run.getState())) fireEvent('CountryListUnavailable');
  },

  async GET_SMS_BLOCKED_COUNTRIES_LIST(_, run) {
    const isKnown = ({userInfo}: State) => userInfo.smsBlockedCountries;
    await load(run, isKnown, JobsService.getSmsBlockedCountriesList, (codes) =>
      setSmsBlockedCountriesList(codes.map((code) => code.toUpperCase())),
    );
    // Here an empty list counts as loaded, so the event fires only while the list is still
    // undefined.
    if (!isKnown(run.getState())) fireEvent('CountryListUnavailable');
  },

  GET_COUNTRY_CODE_BY_IP: (_, run) =>
    load(
      run,
      ({userInfo}) => userInfo.countryCodeByIP,
      JobsService.getCountryCodeByIP,
      ({Data}) => Data && setCountryCodeByIP(Data),
    ),

  GET_TIMEZONES: loadOptions(selectTimezones, JobsService.getTimezones, setTimezones),

  // Null becomes an empty array, which is truthy and so is not fetched again unless forceCallApi
  // is set.
  GET_FREELANCER_TAGS: ({forceCallApi}, run) =>
    load(
      run,
      ({userInfo}) => !forceCallApi && userInfo.freelancerTags,
      FreelancersService.getFreelancerTags,
      ({Data}) => setUpFreelancerTags(Data === null ? [] : Data),
    ),
};

/**
 * Rows are reshaped before they are stored: {ID: 3, Name: 'A'} becomes an option with Id 3, the
 * same Name and a testID.
 */
export const postJobWorkflows: Workflows = {
  GET_PROJECT_BUDGET: loadOptions(selectProjectBudget, JobsService.getProjectBudget, (rows) =>
    setProjectBudget(rows.map(({ID, Name}) => ({Id: ID, Name, testID: ''}))),
  ),

  GET_PROJECT_DURATION: loadOptions(selectProjectDuration, JobsService.getProjectDuration, (rows) =>
    setProjectDuration(rows.map(({ID, Description}) => ({Id: ID, Description, testID: ''}))),
  ),

  GET_HOURS_PER_WEEK: loadOptions(selectHoursPerWeek, JobsService.getHoursPerWeek, (rows) =>
    setHoursPerWeek(rows.map(({ID, Hours}) => ({Id: ID, Hours, testID: ''}))),
  ),
};
