/*
 * Runs the whole screen against a fake server, from the rendered rows down to the requests sent.
 * Each test gives its routes to `open`, which fixes the clock, shows the screen and then signs in
 * user 7. A route holding an array gives its answers in turn, which is how a refusal followed by a
 * success is played out. The screen is tested as a freelancer sees it, with employers as the
 * authors of the feedback.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import type {ReceivedFeedback} from '@/api/records/account';
import {setUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';

/**
 * Must match the request exactly. Filter 4 stands for satisfied feedback and 3 for not satisfied,
 * as in `useManageFeedback`.
 */
const feedbackPage = (filter: number, page = 1) =>
  `GET account/feedbacks?filter=${filter}&pageSize=10&pageNumber=${page}`;
/**
 * The path ends in the user's ID 7, page 1 and page size 6, so it depends on the user that `open`
 * stores.
 */
const TESTIMONIALS = 'GET profile/getprofiletestimonials/7/1/6';

/**
 * Late evening on an earlier day, while `open` sets the clock to 00:30 on 20 March. `daysAgo(3)`
 * is 17 March 23:30, little more than two full days back but three calendar days, so the expected
 * 4 days left holds only if whole days are compared.
 */
const daysAgo = (days: number) => new Date(2024, 2, 20 - days, 23, 30).getTime();
/**
 * A satisfied row still waiting to be published, unless `change` overrides a field.
 */
const row = (change: Partial<ReceivedFeedback> = {}) => ({
  ID: 1,
  FeedbackStatusID: 1,
  FeedbackDate: daysAgo(3),
  EmployerScreenName: 'Brandt',
  CompanyID: 4,
  InvoiceAmountReceived: 1200,
  InvoicePaidDate: daysAgo(15),
  BillID: 99,
  ...change,
});
/**
 * A total above the number of rows tells the list that another page exists. The null negative
 * count checks that the pill falls back to "Not Satisfied (0)".
 */
const listOf = (rows: object[], TotalFeedbackCount = rows.length) =>
  ok({
    AvgFeedback12: 92,
    FeedbackCountPositive: 11,
    FeedbackCountNegative: null,
    TotalFeedbackCount,
    ListTemplate: rows,
  });

/**
 * The spread comes last, so a test's own routes replace the empty first page given as a default.
 * The returned array of requests keeps growing, which lets a test look at its latest entries after
 * each press.
 */
async function open(routes: Parameters<typeof fakeServer>[0]) {
  jest.setSystemTime(new Date(2024, 2, 20, 0, 30));
  const {requests} = fakeServer({[feedbackPage(4)]: listOf([]), ...routes});
  await showScreen('ManageFeedback');
  await settle(() => store.dispatch(setUser({RuvoID: 7} as never)));
  return requests;
}

/**
 * Reduces the controls on screen to a short list: the matching texts in screen order, then the
 * switch as "on" or "off". A waiting row gives its notice, "Publish Now" and "Hide", while a
 * published one gives just "on".
 */
function controls() {
  const texts = screen.queryAllByText(/^(Will auto.*|Publish Now|Hide|Hide Feedback|In Arbitration)$/);
  const toggle = screen.queryByTestId('RadioSwitch');
  return [...texts.map((text) => text.props.children), ...(toggle ? [toggle.props.value ? 'on' : 'off'] : [])];
}

describe('feedback', () => {
  // The dates check the countdown from 7: a missing date counts as 0 days ago and gives 7, and 9
  // days ago gives -2. The last two cases show that arbitration wins over the switch, whatever the
  // status.
  test.each<[Partial<ReceivedFeedback>, string[]]>([
    [{}, ['Will auto publish in 4 days', 'Publish Now', 'Hide']],
    [{FeedbackDate: null}, ['Will auto publish in 7 days', 'Publish Now', 'Hide']],
    [{FeedbackDate: daysAgo(9)}, ['Will auto publish in -2 days', 'Publish Now', 'Hide']],
    [{FeedbackStatusID: 2}, ['on']],
    [{IsHidden: true}, ['off']],
    [{IsJobInArbitration: true}, ['Hide Feedback', 'In Arbitration']],
    [{IsJobInArbitration: true, FeedbackStatusID: 2, IsHidden: true}, ['In Arbitration']],
  ])('a row with %j offers %j', async (change, offered) => {
    await open({[feedbackPage(4)]: listOf([row(change)])});
    expect(controls()).toEqual(offered);
  });

  test('a row changes only when the server agrees', async () => {
    // `ok(false)` is a reply that arrives but says no, and it must count as a failure. The row
    // then still offers "Publish Now", which the second press relies on.
    await open({
      [feedbackPage(4)]: listOf([row()]),
      'PUT account/feedbacks/1/publish': [ok(false), ok()],
      'PUT account/feedbacks/1/hide': ok(),
    });
    expect(screen.getByText('$1,200.00 paid on Mar 05, 2024 (ID: 99)')).toBeOnTheScreen();
    await press('Publish Now');
    expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
    await press('Publish Now');
    expect(controls()).toEqual(['on']);
    await settle(() => fireEvent(screen.getByTestId('RadioSwitch'), 'valueChange', false));
    expect(controls()).toEqual(['off']);
  });

  test('a page that was loading when the filter changed is dropped; negative feedback has no controls', async () => {
    // Holds back the answer for page 2 until the test releases it, so that the filter can change
    // in between.
    const second = later();
    const requests = await open({
      [feedbackPage(4)]: listOf([row()], 2),
      [feedbackPage(4, 2)]: second.promise,
      [feedbackPage(3)]: listOf([row({ID: 3, Comments: 'Late'})]),
    });
    // With a total of 2 and one row loaded, reaching the end has to ask for page 2.
    await settle(() => fireEvent(screen.getByTestId('ListRuvo'), 'endReached'));
    expect(requests.at(-1)!.route).toBe(feedbackPage(4, 2));
    await press('Not Satisfied (0)');
    // The old filter's page arrives after the new list was requested. Its row "Great" must not
    // join the rows of filter 3.
    await settle(() => second.answer(listOf([row({ID: 2, Comments: 'Great'})], 2)));
    expect(screen.getByText('Late')).toBeOnTheScreen();
    expect(screen.queryByText('Great')).toBeNull();
    expect(controls()).toEqual([]);
  });

  test("a name opens the employer's summary, or says why not", async () => {
    // The path carries the row's `CompanyID` 4. The refusal comes first, to show that its message
    // appears and that the name can be pressed again.
    await open({
      [feedbackPage(4)]: listOf([row()]),
      'GET employer/details/4/1/5': [refused('Account closed'), ok({DisplayName: 'Brandt Interiors'})],
    });
    await press('Brandt');
    expect(screen.getByText('Account closed')).toBeOnTheScreen();
    await press('Brandt');
    expect(screen.getByTestId('TextESName')).toHaveTextContent('Brandt Interiors');
  });
});

describe('testimonials', () => {
  // Every testimonial gets the ID 5, so pass at most one message: the list tells its rows apart by
  // that ID.
  const testimonials = (...messages: string[]) =>
    ok({
      Data: {
        Testimonials: messages.map((TestimonialMessage) => ({
          TestimonialId: 5,
          ReviewerName: 'Greg',
          TestimonialMessage,
        })),
        TotalTestimonialCount: messages.length,
      },
    });

  test('the form checks both fields, and keeps them when the server refuses', async () => {
    // The list is read twice, empty at first and again after the save, so "Clear price" on screen
    // proves that it was reloaded.
    const requests = await open({
      [TESTIMONIALS]: [testimonials(), testimonials('Clear price')],
      'POST account/addtestimonial': [refused('No'), ok()],
    });
    await press('Testimonials');
    await press('Add Testimonial');
    // Each name gets past the check before it. Spaces alone are trimmed to nothing, " Ann " is
    // trimmed to 3 characters, and "Inês" has the 4 characters needed but fails on its letters.
    for (const [name, error] of [
      ['   ', 'Reviewer name cannot be empty'],
      [' Ann ', 'Please use atleast 4 characters'],
      ['Inês', 'Please enter a valid reviewer name'],
    ]) {
      await type('Reviewer Name', name);
      await press('Add');
      expect(screen.getByText(error)).toBeOnTheScreen();
    }
    expect(screen.getByText('Testimonial cannot be empty')).toBeOnTheScreen();

    // Apostrophe, hyphen, comma, full stop and inner spaces are accepted in a name, and the outer
    // spaces are cut before sending.
    await type('Reviewer Name', " O'Neil-Ray, Jr. ");
    await type('Testimonial', ' Clear price ');
    await press('Add');
    expect(screen.getByText('Something went wrong. Please try again')).toBeOnTheScreen();
    // Pressed again without typing, so the body checked next also proves that the refused form
    // kept both fields.
    await press('Add');
    // The save is the last request but one, because the reload of the list follows it.
    expect(requests.at(-2)!.body).toEqual({ReviewerName: "O'Neil-Ray, Jr.", TestimonialMessage: 'Clear price'});
    expect(screen.getByText('Testimonial added successfully!')).toBeOnTheScreen();
    expect(screen.getByText('Clear price')).toBeOnTheScreen();
  });

  test('one is updated, then deleted', async () => {
    const requests = await open({
      [TESTIMONIALS]: [testimonials('Good'), testimonials('Very good'), testimonials()],
      'PUT account/updatetestimonial': ok(),
      'DELETE account/deletetestimonial/5': [refused('Not now'), ok()],
    });
    await press('Testimonials');
    // The rating came with the feedback list, which is no longer mounted on this tab, so the
    // header must have kept it.
    expect(screen.getByText('92%')).toBeOnTheScreen();
    await settle(() => fireEvent.press(screen.getByTestId('ActionUpdate')));
    await type('Testimonial', 'Very good');
    await press('Update');
    expect(requests.at(-2)!.body).toEqual({ReviewerName: 'Greg', TestimonialMessage: 'Very good', ID: 5});

    for (const message of ['Not now', 'Testimonial removed successfully!']) {
      await settle(() => fireEvent.press(screen.getByTestId('ActionDelete')));
      await press('Delete');
      expect(screen.getByText(message)).toBeOnTheScreen();
    }
    expect(screen.queryByText('Very good')).toBeNull();
  });
});
