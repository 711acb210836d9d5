/*
 * Checks that the ways into a screen lead where they should: the drawer, the account menu, the
 * alerts and links inside the site's pages. Tables pair each entry with a `Target`; the tests
 * press the entry and hand the target to `expectScreen`. The tables are read while the tests are
 * being declared, so a row in `people` adds a group of tests and a row in `siteLinks` adds one
 * test.
 */
import {front, shown} from '../locators';
import {closeAllScreens, closeTopScreen, frontRoute, openRoute} from '../routes';
import {startSignedIn} from '../startSignedIn';
import {expect, test, type Page} from '../test';

/** The route that a press opens, and a text on that screen or in its web view. */
type Target = {route: string; shows: string | RegExp} | {route: string; site: string};

/**
 * Polls the route first, because navigation takes a moment after a press. `frontRoute` names the
 * focused tab when nothing covers it, so a tab such as `Messages` can be a target too. The logout
 * button belongs to the drawer, and its absence shows that the drawer has closed. The text is then
 * sought in the iframe for a `site` target, and on the app's own screen otherwise.
 */
async function expectScreen(page: Page, target: Target) {
  await expect.poll(() => frontRoute(page)).toBe(target.route);
  await expect(page.getByTestId('ActionSDLogout')).toBeHidden();
  const text = 'site' in target ? page.frameLocator('iframe').getByText(target.site) : shown(page, target.shows);
  await expect(text).toBeVisible();
}

/**
 * Resets the stack to `Feed` first, so that the header menu can be reached whatever the previous
 * entry opened. The name is the button's id without its prefix: `SDHelp` presses `ActionSDHelp`.
 */
async function pressInDrawer(page: Page, name: string) {
  await closeAllScreens(page, 'Feed');
  await front(page, 'ActionHeaderMenu').click();
  await page.getByTestId(`Action${name}`).click();
}

/**
 * The amounts, names and memberships are texts that the local marketplace shows for these two
 * users, so they must change together with its data.
 */
const people = [
  {edition: 'employer', user: 'helena', name: 'Helena Brandt', cash: '$2,450.75', membership: 'Basic'},
  {edition: 'freelancer', user: 'tomas', name: 'Tomás Rivera', cash: '$3,120.40', membership: 'Professional'},
] as const;

const postJob = {route: 'PostJob', shows: 'Post Your Job on Ruvo'};
/**
 * Holds for both `people`, whose check is complete. Samuel's link below reaches the same route but
 * expects "Start Verification".
 */
const identity = {route: 'IDV', shows: 'You are Verified!'};

for (const {edition, user, name, cash, membership} of people)
  test.describe(`${edition} edition`, () => {
    const isEmployer = edition === 'employer';
    const cashAccount = {route: 'CashAccountHistory', shows: cash};
    const contactInformation = {route: 'ContactInformation', shows: name};
    const emailPreferences = {route: 'EmailPreferences', shows: `${user}@home.test`};

    test('the drawer and the account menu open their screens', async ({page, marketplace}) => {
      // One test visits 21 screens for the employer and 19 for the freelancer, which needs more
      // than the usual time.
      test.slow();
      // The order matters at the end: the last entry opens `ManageAccount`, and the account menu's
      // rows are pressed there.
      const drawer: Record<string, Target> = {
        ...(isEmployer ? {SDPostJob: postJob} : {SDFindJobs: {route: 'FindWork', shows: /^Job Matches/}}),
        SDMessages: {route: 'Messages', shows: 'New look for Brandt Interiors'},
        SDCashAcc: cashAccount,
        SDGetSupport: {route: 'ContactUs', shows: 'Send us a Message'},
        SDHelp: {route: 'WebViewScreen', site: 'Compare quotes'},
        SDPrivacy: {route: 'WebViewScreen', site: 'We keep what you tell us'},
        SDReportIssue: {route: 'ReportIssue', shows: 'What are you facing a problem with?'},
        [isEmployer ? 'SDManageAcc' : 'SDProNAcc']: {route: 'ManageAccount', shows: 'Delete Account'},
      };
      // The keys are the accessible names of the rows. For a freelancer the spread of `false` adds
      // nothing, so the first two rows are left out.
      const accountMenu: Record<string, Target> = {
        ...(isEmployer && {
          'Screen Identity': {route: 'EmpScreenIdentity', shows: 'Brandt Interiors'},
          'Payment Methods': {route: 'ViewAllPayMethods', shows: 'Visa - 4821'},
        }),
        Feedback: {route: 'ManageFeedback', shows: 'Not Satisfied (1)'},
        'Social Networks': {route: 'SocialNetworks', shows: `${user}@ruvo.test`},
        'Account Security': {route: 'EditAccountSecurity', shows: 'Security questions are active on your account'},
        'ID Verification': identity,
        'Username & Password': {route: 'UsernamePassword', shows: user},
        'Contact Information': contactInformation,
        'Cash Account': cashAccount,
        APIs: {route: 'APIs', shows: 'Request Access'},
        'Device Logs': {route: 'DeviceLogs', shows: /^Logged In:/},
        'Email Preferences': emailPreferences,
        'Delete Account': {route: 'DeleteAccountReasons', shows: 'Manage Vaultra Requests'},
      };

      await startSignedIn(page, marketplace[edition], user);
      await page.goto(marketplace[edition]);
      // `closeAllScreens` looks for the navigator in the mounted app and would fail if it ran
      // before the app has rendered.
      await expect(front(page, 'ActionHeaderMenu')).toBeVisible();
      for (const [entry, target] of Object.entries(drawer))
        await test.step(entry, async () => {
          await pressInDrawer(page, entry);
          await expectScreen(page, target);
        });
      for (const [row, target] of Object.entries(accountMenu))
        await test.step(row, async () => {
          await page.getByRole('button', {name: row, exact: true}).click();
          await expectScreen(page, target);
          // Going back to `ManageAccount` puts the next row within reach.
          await closeTopScreen(page);
        });
    });

    test('each alert leads to the place where it is settled', async ({page, marketplace, testApi}) => {
      test.slow();
      // Key 9 is missing here because it opens a page of its own in the browser, and is checked
      // separately before the loop.
      const alerts: Record<number, Target> = {
        0: contactInformation,
        1: emailPreferences,
        2: {route: 'ManageTeam', site: `${name}, owner`},
        3: {route: 'Membership', site: `Your membership is ${membership}.`},
        4: {route: 'VerifyPhone', shows: 'Verify Your Phone Number'},
        5: identity,
        6: identity,
        7: identity,
        11: identity,
      };
      // Alert 2 comes last: opening the team's page removes it until the next reload, which would move cards below it.
      for (const Key of [9, 0, 1, 3, 4, 5, 6, 7, 11, 2])
        await testApi('POST account', {user, alert: {Key, Alert: `Alert ${Key}`, Action: 'See to it'}});

      await startSignedIn(page, marketplace[edition], user);
      await page.goto(marketplace[edition]);
      // The wait for the new page is set up together with the click, so the page can't open
      // unnoticed.
      const [services] = await Promise.all([
        page.context().waitForEvent('page'),
        page.getByTestId('ActionKey9').click(),
      ]);
      await expect(services.getByRole('heading', {name: 'Your Services'})).toBeVisible();
      await services.close();

      // Whole-number keys come out in ascending order, so alert 2 is opened third although it was
      // posted last. The drawer is opened anew for each alert, since the previous one left its
      // screen in front.
      for (const [key, target] of Object.entries(alerts))
        await test.step(`Alert ${key}`, async () => {
          await pressInDrawer(page, 'Alerts');
          await page.getByTestId(`ActionKey${key}`).click();
          await expectScreen(page, target);
        });
    });
  });

/**
 * Each row brings up a web view in its own way through `open`, then names the link to press and
 * the app screen that must replace the site's page.
 */
const siteLinks = [
  {
    edition: 'employer',
    user: 'helena',
    open: (page: Page) => pressInDrawer(page, 'SDHelp'),
    link: 'Post a job',
    target: postJob,
  },
  {
    edition: 'freelancer',
    user: 'tomas',
    open: (page: Page) => openRoute(page, 'Membership'),
    link: 'transfer methods',
    target: {route: 'ViewAllPayMethods', shows: 'Transfer Methods'},
  },
  {
    edition: 'freelancer',
    user: 'samuel',
    async open(page: Page) {
      // His alerts open by themselves, shortly after the start.
      await page.getByTestId('ActionBSCross').click();
      // The leading slash keeps only the origin of the current address, so the page comes from the
      // marketplace that this run uses.
      const sendQuoteWebUrl = new URL('/site/work/detail/50004?apply=true', page.url()).href;
      await openRoute(page, 'SendQuote', {sendQuoteWebUrl, projectTitle: 'Wallpaper', JobId: 50004});
    },
    link: 'Verify your identity',
    target: {route: 'IDV', shows: 'Start Verification'},
  },
] as const;

for (const {edition, user, open, link, target} of siteLinks)
  test(`the site's link "${link}" opens the app's own screen`, async ({page, marketplace}) => {
    await startSignedIn(page, marketplace[edition], user);
    await page.goto(marketplace[edition]);
    await expect(front(page, 'ActionHeaderMenu')).toBeVisible();
    await open(page);
    const anchor = page.frameLocator('iframe').getByRole('link', {name: link});
    // The link comes first: before the page starts to load there may be no overlay yet, and the
    // next check would pass too soon.
    await expect(anchor).toBeVisible();
    // The loading overlay would swallow the click.
    await expect(page.getByTestId('ViewLoader').locator('visible=true')).toHaveCount(0);
    await anchor.click();
    await expectScreen(page, target);
  });
