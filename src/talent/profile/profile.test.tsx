/*
 * Drives the profile through the rendered talent search against a fake server, and checks what is
 * on the screen, what was sent and where the app navigated. Each test sets up its server before
 * opening the profile, starting from the shared routes and overriding those it cares about. A
 * route with a list of answers gives them in turn, and one with a pending promise answers when the
 * test decides, which is how retries and slow replies are played out.
 */
import {fireEvent, screen, within} from '@testing-library/react-native';
import {act} from 'react';
import {Alert, Share} from 'react-native';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import * as navigation from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen, type} from '@/testing/showScreen';
import {ada, profileRoutes} from '@/testing/talent';

// Jest hoists this call above the imports, so the real settings are fetched inside the factory.
// Only `USER_TYPE` is replaced; values such as `settings.BASE` stay real.
jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

/**
 * Details of a freelancer who was hired before. The name differs from the card's "Ada", so a test
 * can tell which of the two was used.
 */
const hired = {LastHiredJobId: 5, LastHiredJobName: 'Menu', FreelancerScreenName: 'Ada L.'};

/**
 * Settles after the press, so that the caller can check the outcome at once.
 */
async function pressId(testID: string) {
  await fireEvent.press(screen.getByTestId(testID));
  await settle();
}
/**
 * Opens the first search result. The fake server must already be set up, because the search itself
 * is answered by it.
 */
async function openProfile() {
  await showScreen('Find Talent');
  await pressId('ViewFL0');
  await settle();
}
/**
 * Replaces the alert with one that does nothing, so its text can be checked and none of its
 * buttons is ever pressed.
 */
const spyOnAlerts = () => jest.spyOn(Alert, 'alert').mockImplementation();
/**
 * Returns the labels in the order they are rendered, so comparing the result checks order as well
 * as presence. Each element must contain exactly one text with a word character, or the query
 * throws.
 */
const labelsOf = (testID: RegExp) =>
  screen.getAllByTestId(testID).map((element) => within(element).getByText(/\w/).props.children);

// Without this, a silenced `navigate` or `alert` would leak into the next test.
afterEach(() => jest.restoreAllMocks());

describe('the sheet', () => {
  const always = ['Share Profile', 'Report Freelancer', 'Cancel'];
  // Each row has the details, the expected buttons and the expected menu. A favorite adds Manage
  // Tags and an earlier hire adds a Rehire button. With both, Send Message takes the first place
  // and Rehire moves into the menu.
  test.each([
    [{}, ['Get a Quote'], always],
    [{IsFavorite: true}, ['Get a Quote'], ['Manage Tags', ...always]],
    [hired, ['Get a Quote', 'Rehire'], always],
    [{...hired, IsFavorite: true}, ['Send Message', 'Get a Quote'], ['Rehire', 'Manage Tags', ...always]],
  ])('with %j offers %j and the menu %j', async (details, buttons, menu) => {
    fakeServer(profileRoutes(details));
    await openProfile();
    expect(labelsOf(/^Action(GetAQuote|Rehire|SendMsg)$/)).toEqual(buttons);
    await pressId('ActionFPMore');
    expect(labelsOf(/^ActionOption/)).toEqual(menu);
  });

  test('fills only the gaps of the card, shares the link and opens the last conversation', async () => {
    const share = jest.spyOn(Share, 'share').mockResolvedValue({action: 'sharedAction'});
    // The location contradicts the card's, which has to win. The earnings are missing from the
    // card, so the 900 from the details is shown.
    const details = {FreelancerLocation: 'Elsewhere', YearlyEarning: 900, FreelancerSeoURL: '/freelancers/ada'};
    fakeServer(profileRoutes({...hired, ...details, IsFavorite: true, MembershipType: 'Basic+'}));
    await openProfile();
    expect(screen.getByTestId('TextFPLocation')).toHaveTextContent('Porto, Portugal');
    expect(screen.getByText('900/yr')).toBeOnTheScreen();
    expect(screen.getByText('MEMBER')).toBeOnTheScreen();

    await pressId('ActionFPMore');
    await press('Share Profile');
    expect(share.mock.calls[0][0].message).toBe(
      `Check out this profile I found on Ruvo\n${settings.BASE}/freelancers/ada`,
    );

    // Navigation does nothing from here on, so the profile can only disappear at the end by
    // closing itself.
    const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
    await press('Send Message');
    // The job and the name come from the last hire in the details, hence "Ada L." and not the
    // card's "Ada"; 7 is the freelancer's id.
    const thread = {
      JobId: 5,
      JobTitle: 'Menu',
      SenderId: 7,
      SenderName: 'Ada L.',
      conversionType: 2,
      activeTabIndex: 0,
    };
    expect(navigate).toHaveBeenCalledWith('MessageThread', thread);
    expect(screen.queryByTestId('TextFPScreenName')).toBeNull();
  });

  test('survives an attachment without a name, and a `null` among the skills', async () => {
    const LstAttachedFiles = [{FileName: null, FileAccessDetails: 'https://files.example/1'}];
    // There is a `null` both in the skills of the search result and in those that the profile
    // requests. Each has a valid neighbor that must still be rendered.
    fakeServer({
      ...profileRoutes(),
      'GET search/services/': ok({Data: {Results: [{...ada, Skills: [null, 'Logos']}]}}),
      'GET profile/GetExpertises/7/50/0': ok({Data: [null, 'Menus']}),
      'GET profile/GetProfileOverview/7': ok({Data: {LstAttachedFiles}}),
    });
    await openProfile();
    // The About tab is not the one in front, so its content is found only when hidden elements are
    // included.
    expect(screen.getByTestId('ActionAbFile0', {includeHiddenElements: true})).toBeOnTheScreen();
    for (const skill of ['Logos', 'Menus']) expect(screen.getByText(skill)).toBeOnTheScreen();
  });

  test('makes way for the support form when the employer may not use WhatsApp', async () => {
    // The freelancer's details allow connecting, which makes the icon available, but the
    // employer's own status then refuses.
    fakeServer({
      ...profileRoutes({IsWhatsAppConnectAllowed: true}),
      'GET whatsapp/getwhatsappverificationstatus/': ok({IsWhatsAppConnectAllowed: false, IsWhatsAppVerified: false}),
    });
    await openProfile();
    const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
    await pressId('ActionRuvoWhatsApp');
    await press('contact us');
    await settle();
    expect(navigate).toHaveBeenCalledWith('ContactUs');
    expect(screen.queryByTestId('TextFPScreenName')).toBeNull();
  });

  test('the heart waits for the server: one request, no success message for a refusal', async () => {
    const answer = later();
    // The first request stays open until the test answers it; the second succeeds straight away.
    const {requests} = fakeServer({...profileRoutes(), 'POST search/common/myruvo/': [answer.promise, ok()]});
    await openProfile();
    await pressId('ActionRuvoFavorite');
    // Pressed again while the first request is still open, which must not send another.
    await pressId('ActionRuvoFavorite');
    // The heart already shows its new state before the answer, but the success message has to
    // wait.
    expect(screen.getByLabelText('Remove Ada from favorites')).toBeOnTheScreen();
    expect(screen.queryByTestId('TextSnackBar')).toBeNull();
    await settle(() => answer.answer(refused('Your list is full')));
    expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Your list is full');

    // Finding the heart by its "Add" label also proves that the refusal turned it back.
    await settle(() => fireEvent.press(screen.getByLabelText('Add Ada to favorites')));
    expect(screen.getByText('Ada was successfully added to Favorite Freelancers.')).toBeOnTheScreen();
    // Three presses led to two requests, as the one made during the open request was dropped.
    expect(requests.filter(({route}) => !route.startsWith('GET')).map(({body}) => body)).toEqual([[7], [7]]);
  });

  // The two delays, in milliseconds from the press on the cross, put the refusal during the
  // closing animation and after it.
  test.each([
    ['while the profile slides away', 50],
    ['after the profile has closed', 1000],
  ])('a heart that is refused %s shows the refusal', async (_, delay) => {
    const answer = later();
    fakeServer({...profileRoutes(), 'POST search/common/myruvo/': answer.promise});
    await openProfile();
    await pressId('ActionRuvoFavorite');
    await fireEvent.press(screen.getByTestId('ActionBSCross'));
    setTimeout(() => answer.answer(refused('Your list is full')), delay);
    // Moves the fake clock past both delays, so the closing and the late answer have both happened
    // before the checks.
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(screen.queryByTestId('TextFPScreenName')).toBeNull();
    // The profile is gone by now, so the message must be shown by something that outlives it.
    expect(screen.getByText('Your list is full')).toBeVisible();
  });

  test('a refused report can be sent again; a second report is stopped', async () => {
    const alert = spyOnAlerts();
    const {requests} = fakeServer({...profileRoutes(), 'POST profile/reportprofile': [refused('Try later'), ok()]});
    await openProfile();
    await pressId('ActionFPMore');
    await press('Report Freelancer');
    // The comment is still empty, so there is nothing to send.
    expect(screen.getByTestId('ActionReportFL')).toBeDisabled();
    await fireEvent.changeText(screen.getByTestId('InputReportFL'), ' Stolen work ');
    await pressId('ActionReportFL');
    expect(alert).toHaveBeenLastCalledWith('Try later');
    // The text is not typed again: the refused form must have kept it.
    await pressId('ActionReportFL');
    expect(requests.at(-1)!.body).toEqual({RuvoID: 7, ReportedFromPage: 1, UserComments: ' Stolen work '});
    expect(screen.getByText('We will review the report submitted.')).toBeOnTheScreen();

    // The successful report cleared `CanReport`, so this attempt ends in an alert instead of the
    // form.
    await pressId('ActionFPMore');
    await press('Report Freelancer');
    expect(alert).toHaveBeenLastCalledWith('Report this Freelancer', expect.stringContaining('already reported'));
  });
});

describe('invitations', () => {
  // Method and path together are the fake server's keys, and the same strings are compared with
  // the recorded requests.
  const JOBS = 'GET jobs/getjobstorehireandgetquote/';
  const INVITE = 'POST employer/jobs/invitefreelancerstoquote';
  const REHIRE = 'POST employer/jobs/rehirefreelancerforexistingproject';
  // `Approved` comes back in the invitation's body as `isJobApproved`, and it decides which
  // confirmation is shown.
  const jobs = (Approved: boolean) => ok({Data: [{Title: 'Logo design', ProjectID: 123, Approved}]});

  // Needs the form to be open with its jobs loaded. The option's label joins the title and the id.
  async function chooseJob() {
    await pressId('DDExistingJobs');
    await press('Logo design ( 123 )');
  }

  test("a rehire that may have gone through says so in the alert's message, which is never cut", async () => {
    const alert = spyOnAlerts();
    // A 503 does not tell whether the rehire was carried out, so the alert must say so rather than
    // invite a blind second try.
    fakeServer({...profileRoutes(hired), [JOBS]: jobs(true), [REHIRE]: refused('Down', 503)});
    await openProfile();
    await press('Rehire');
    await chooseJob();
    await pressId('ActionGQSubmit');
    expect(alert).toHaveBeenCalledWith('Rehire', expect.stringContaining('may have gone through'));
  });

  // Each row has the button, whether the job is approved, the route, the confirmation and the form
  // type that is logged. An unapproved job still sends the invitation but gets a different
  // confirmation.
  test.each([
    ['Get a Quote', true, INVITE, 'Invitation Sent.', 'PostJobViewFreelancerProfileForm'],
    ['Get a Quote', false, INVITE, /^We're looking it over now/, 'PostJobViewFreelancerProfileForm'],
    ['Rehire', true, REHIRE, 'Success! Ada can now accept your job and start working.', 'PostJobRehireForm'],
  ])('%s, job approved: %s', async (button, isJobApproved, route, confirmation, formType) => {
    const alert = spyOnAlerts();
    const logged = jest.spyOn(FirebaseAnalytics, 'logFormSubmission');
    const {requests} = fakeServer({
      ...profileRoutes(hired),
      [JOBS]: jobs(isJobApproved),
      [route]: [refused('Busy'), ok()],
    });
    await openProfile();
    await press(button);
    // Opening the form makes the list of jobs the latest request. `isRehire` is true for the
    // Rehire row alone.
    expect(requests.at(-1)!.route).toBe(`${JOBS}?isRehire=${route === REHIRE}&ruvoId=7`);
    expect(screen.getByTestId('ActionGQSubmit')).toBeDisabled();
    await chooseJob();
    await type('Send a Message (Optional)', 'Hello');
    await pressId('ActionGQSubmit');
    expect(alert).toHaveBeenCalledWith('Busy');

    // After the refused attempt, a double press must send one more request, so two equal bodies
    // are expected from three presses.
    await pressTwice(screen.getByTestId('ActionGQSubmit'));
    const body = {FreelancerIds: [7], JobID: 123, Message: 'Hello', isJobApproved};
    expect(requests.filter((request) => request.route === route).map((request) => request.body)).toEqual([body, body]);
    expect(screen.getByText(confirmation)).toBeOnTheScreen();
    // One entry for two requests: the refused attempt is not logged as a submission.
    expect(logged.mock.calls).toEqual([[{formType, JobSubmit: 'PostExistingJob'}]]);
  });

  test.each([
    [
      true,
      'PostJob',
      {fromGetAQuote: true, isRehire: true, RuvoId: 7, fromFavorite: false, freelancerScreenName: 'Ada'},
    ],
    [false, 'UnqualifiedEmployer', {RuvoId: 7}],
  ])('a new job, also when the jobs did not load; qualified: %s', async (isQualified, route, params) => {
    // The list of jobs fails in both rows, yet creating a new job must still work. The answer
    // about qualification picks the destination.
    fakeServer({...profileRoutes(hired), [JOBS]: refused('Busy'), 'GET employer/isqualifiedemployer': ok(isQualified)});
    await openProfile();
    await press('Rehire');
    expect(screen.getByTestId('ErrorLoadFailed')).toHaveTextContent('Busy');
    const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
    await press('Create New Job');
    await settle();
    // Comparing the whole list of calls also proves that there was just one navigation.
    expect(navigate.mock.calls).toEqual([[route, params]]);
    expect(screen.queryByTestId('TextFPScreenName')).toBeNull();
  });
});

describe('the tabs', () => {
  // Numbers the services from `first`: `services(9, 2)` gives ids 9 and 10, which continue a first
  // page of eight.
  const services = (first: number, length: number) =>
    ok({Data: Array.from({length}, (_, i) => ({ServiceId: first + i, ServiceName: `Service ${first + i}`}))});
  // Repeats one and the same entry, so removing duplicates would shorten the list. The total is 10
  // whatever the length of the page.
  const feedbacks = (length: number) =>
    ok({Data: {LstFeedbacks: Array(length).fill({FeedbackComments: 'Great'}), TotalFeedbackCount: 10}});

  test.each([
    ['Services', 'This freelancer has not added any services.', 'GET profile/getprofileservices/7/1/8'],
    ['Portfolios', 'This freelancer has not uploaded any portfolios.', 'GET profile/getprofileportfolios/7/1/8'],
    ['Performance', 'No Performance Data', 'GET search/common/account/reviews/7'],
    ['About', 'The freelancer has not added any information.', 'GET profile/GetProfileOverview/7'],
  ] as const)('%s does not look empty after a failure, and loads again', async (tab, emptyText, route) => {
    const routes = profileRoutes();
    // The first request fails and the retry gets the usual empty answer, so the empty text may
    // appear only after the retry.
    fakeServer({...routes, [route]: [refused('Busy'), routes[route]]});
    await openProfile();
    await press(tab);
    expect(screen.queryByText(emptyText)).toBeNull();
    await press('Try again');
    expect(screen.getByText(emptyText)).toBeOnTheScreen();
  });

  test('services page up to the number that the About tab reports, and not before it has', async () => {
    // Holds back the total number of services, which stays 0 until this answer arrives.
    const about = later();
    const {requests} = fakeServer({
      ...profileRoutes(),
      'GET profile/GetProfileOverview/7': about.promise,
      'GET profile/getprofileservices/7/1/8': services(1, 8),
      'GET profile/getprofileservices/7/2/8': services(9, 2),
    });
    const reachEnd = () => settle(() => fireEvent(screen.getByTestId('ListSRTab'), 'endReached'));
    const pages = () => requests.filter(({route}) => route.includes('getprofileservices')).length;
    await openProfile();
    await reachEnd();
    // The end was reached, but with the total unknown no second page may be requested.
    expect(pages()).toBe(1);
    await settle(() => about.answer(ok({Data: {NumServices: 10}})));
    await reachEnd();
    await reachEnd();
    // With a total of 10 and 8 loaded, the next end loads page 2. That makes 8 + 2 = 10, so the
    // last end requests nothing.
    expect(pages()).toBe(2);
  });

  test('a refused page of feedback is asked for again, and equal entries all stay', async () => {
    // The decimals check the formatting too: 99.6 is shown as $100 and 1234 as 1,234.
    fakeServer({
      ...profileRoutes(),
      'GET search/common/account/reviews/7': ok({Data: {Reviews: [{}], Earning12Month: 99.6, NoOfPaidInvoices: 1234}}),
      'GET profile/getprofilefeedbacks/7/1/8': feedbacks(8),
      'GET profile/getprofilefeedbacks/7/2/8': [refused('Busy'), feedbacks(2)],
    });
    await openProfile();
    await press('Performance');
    expect(screen.getByTestId('TextPREarnings12')).toHaveTextContent('$100');
    expect(screen.getByTestId('TextPRInvoicesPaid')).toHaveTextContent('1,234');
    await press('Load More');
    expect(screen.getByTestId('TextSnackBar')).toHaveTextContent('Busy');
    // Asks for page 2 again rather than skipping to page 3. The 8 + 2 entries then reach the total
    // of 10, and the button goes away.
    await press('Load More');
    expect(screen.getAllByText('Great')).toHaveLength(10);
    expect(screen.queryByText('Load More')).toBeNull();
  });

  test("a service's related work opens over it, with its files in order and no chip for empty skills", async () => {
    // The indexes 9 and 10 used below are chosen in effect to need a numeric sort: compared as
    // text, "10" would come before "9".
    const file = (FileName: string, DisplayIndex: number) => ({
      type: 'excel',
      FileURL: 'https://a.example/a',
      FileName,
      DisplayIndex,
    });
    fakeServer({
      ...profileRoutes(),
      'GET profile/getprofileservices/7/1/8': services(1, 1),
      'GET profile/GetServiceDescription/7/1': [
        refused('Busy'),
        ok({Data: {LstPortfolios: [{PortfolioId: 3, PortfolioName: 'Café'}]}}),
      ],
      'GET profile/GetPortfolioDescription/3': ok({
        Data: {Files: [file('Last', 10), file('First', 9)], Skills: '', Services: null},
      }),
    });
    await openProfile();
    await press('Service 1');
    await press('Try again');
    // The answer holds related work and nothing else, so no other tab is offered.
    expect(labelsOf(/^TabSR/)).toEqual(['Related Work']);
    await press('Café');
    expect(labelsOf(/^ActionPFFile/)).toEqual(['First', 'Last']);
    expect(screen.queryByText('Skills & Industries')).toBeNull();
    // Going back closes the portfolio piece alone; the service beneath it must still be open.
    await pressId('ActionPFBack');
    expect(screen.getByTestId('TextSRName')).toHaveTextContent('Service: Service 1');
  });
});
