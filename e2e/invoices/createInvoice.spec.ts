import {front, pressText, shown} from '../locators';
import {agreeAndPay} from '../payments/steps';
import {attach} from '../postJob/steps';
import {openRoute} from '../routes';
import {expect, type Page} from '../test';
import {openInvoice, test} from './steps';

// Each test ends in the other side's browser, with the lines and the total that the preview showed.

async function startInvoice(page: Page, jobId: number) {
  await page.getByTestId('ActionCreateInvoice').click();
  await page.getByTestId(`ActionAwardedJob${jobId}`).click();
}

async function pickPeriod(page: Page) {
  for (const [end, day] of [
    ['From Date', '10'],
    ['To Date', '17'],
  ]) {
    await pressText(page, end);
    await page.getByTestId('ViewCalendar').getByText(day, {exact: true}).click();
  }
}

const expectPeriod = (page: Page) =>
  expect(front(page, 'ViewInvoiceAmount')).toContainText(/[a-z]{2} 10,? \d{4} \S+ [A-Z][a-z]{2} 17,? \d{4}/);

/** Fills in the last line. */
async function fillLine(page: Page, fields: {Description?: string; Quantity?: string; Rate: string}) {
  for (const [name, text] of Object.entries(fields)) await front(page, `Input${name}`).fill(text);
}

async function toAttachments(page: Page) {
  await pressText(page, 'Continue');
  await expect(shown(page, 'What kind of job is this?')).toBeVisible();
}

const linesOn = (page: Page) => page.getByTestId('ViewWorkItem').locator('visible=true');

/** Sends from the preview, and opens the invoice from the receiver's notification. */
async function sendAndCompare(sender: Page, receiver: Page, total: string, lines: RegExp[]) {
  await front(sender, 'ActionPreviewDetails').click();
  await expect(front(sender, 'ViewInvoiceAmount')).toContainText(total);
  await expect(linesOn(sender)).toHaveText(lines);
  // The notification is shown for a few seconds only.
  const tapped = receiver.getByRole('button', {name: 'New invoice'}).click();
  await sender.getByTestId('ActionSendInvoice').click();
  await tapped;
  await front(receiver, 'ActionInvoiceDetails').click();
  await expect(linesOn(receiver)).toHaveText(lines);
  await expect(front(receiver, 'ViewAmountLines')).toContainText(total);
}

test('a milestone that has no invoice yet, with additional work', async ({helena, tomas}) => {
  await startInvoice(tomas, 50009);
  await pressText(tomas, 'Final files');
  await pressText(tomas, 'Continue');
  await pressText(tomas, 'Bill For Additional Work');
  await fillLine(tomas, {Description: 'Favicon', Quantity: '2', Rate: '50'});
  await toAttachments(tomas);
  await pressText(tomas, 'Continue');
  await sendAndCompare(tomas, helena, '$1,947.50', [/Final files.*\$1,800\.00$/, /Favicon.*\$100\.00$/]);
  await expect(tomas.getByTestId('ActionCreateInvoice')).toBeVisible();
});

test('the second tap on "Continue" does not send the invoice, though "Send Invoice" lies there', async ({tomas}) => {
  await tomas.clock.install();
  await startInvoice(tomas, 50009);
  await pressText(tomas, 'Final files');
  await pressText(tomas, 'Continue');
  await expect(shown(tomas, 'Bill For Additional Work')).toBeVisible();
  await toAttachments(tomas);
  await shown(tomas, 'Continue').hover();
  await tomas.clock.pauseAt(Date.now() + 60_000);

  // Raw taps, because `click` would wait for the button.
  const tap = () => tomas.mouse.down().then(() => tomas.mouse.up());
  const send = tomas.getByTestId('ActionSendInvoice');
  await tap();
  await expect(send).toBeEnabled();
  // Without an answer, the button stays busy once it is pressed.
  await tomas.route('**/api/invoice/**', () => {});
  await tomas.clock.runFor(430);
  await tap();
  await tomas.clock.runFor(100);
  await send.click({trial: true});
  await expect(send).not.toHaveAttribute('aria-busy', 'true');
  await tap();
  await expect(send).toHaveAttribute('aria-busy', 'true');
});

test.describe('at UTC-10', () => {
  test.use({timezoneId: 'Pacific/Honolulu'});

  test('a task from the second page', async ({helena, tomas}) => {
    await startInvoice(tomas, 49013);
    await pressText(tomas, 'Load More');
    await pressText(tomas, 'Text for lamp no. 25');
    await pressText(tomas, 'Continue');
    await pickPeriod(tomas);
    await fillLine(tomas, {Quantity: '1.25', Rate: '80.17'});
    await toAttachments(tomas);
    await pressText(tomas, 'Continue');
    await sendAndCompare(tomas, helena, '$102.72', [/lamp no\. 25.*1\.25.*\$100\.21$/]);
    await expectPeriod(helena);
  });
});

test.describe('at UTC+13', () => {
  test.use({timezoneId: 'Pacific/Tongatapu'});

  test('a new job by billing code, with a discount and exactly the two files shown', async ({
    helena,
    tomas,
    testApi,
  }) => {
    await tomas.getByTestId('ActionCreateInvoice').click();
    await tomas.getByTestId('ActionBillingCode').click();
    await tomas.getByTestId('InputBillingCode').fill('55501001');
    await tomas.getByTestId('ActionLookUpCode').click();
    await tomas.getByTestId('ActionNewJob').click();
    await tomas.getByTestId('InputJobTitle').fill('Christmas cards');
    await pressText(tomas, 'Confirm');
    await pickPeriod(tomas);
    await fillLine(tomas, {Description: 'Motifs', Quantity: '3', Rate: '70'});
    await toAttachments(tomas);
    await tomas.getByTestId('InputDiscount').fill('12.5');
    await tomas.getByTestId('InputNotes').fill('Merry Christmas');
    for (const name of ['motifs.pdf', 'proof.pdf']) await attach(tomas, name);
    await expect(tomas.getByTestId('ActionRemoveFile')).toHaveCount(2);
    await testApi('POST fail', {method: 'POST', path: 'kyc/uploadattachment', status: 504, loseAnswer: true});
    await attach(tomas, 'unseen.pdf');
    await tomas.getByTestId('TextSnackBar').click();
    await expect(tomas.getByTestId('ActionRemoveFile')).toHaveCount(2);
    await pressText(tomas, 'Choose a category');
    await pressText(tomas, 'Design & Art');
    await pressText(tomas, 'Continue');
    await sendAndCompare(tomas, helena, '$197.50', [/Motifs.*\$210\.00$/]);
    await expectPeriod(helena);
    await front(helena, 'ActionInvoiceNotes').click();
    for (const text of ['Christmas cards', 'Design & Art', 'Merry Christmas', 'motifs.pdf', 'proof.pdf'])
      await expect(shown(helena, text)).toBeVisible();
    await expect(helena.getByText('unseen.pdf')).toBeHidden();
  });
});

test("a miscellaneous invoice of the next milestone's amount becomes that milestone's", async ({helena, tomas}) => {
  await startInvoice(tomas, 50009);
  await tomas.getByTestId('ActionMiscellaneousInvoice').click();
  await pickPeriod(tomas);
  await fillLine(tomas, {Description: 'The rest', Rate: '1800'});
  await toAttachments(tomas);
  await pressText(tomas, 'Continue');
  await tomas.getByTestId('ActionAnswerMilestone').click();
  await expect(tomas.getByTestId('ViewFixedLine')).toContainText('Final files');
  await toAttachments(tomas);
  await pressText(tomas, 'Continue');
  await sendAndCompare(tomas, helena, '$1,845.00', [/Final files.*\$1,800\.00$/]);
});

test('a rejected invoice is corrected and sent again', async ({helena, tomas}) => {
  await openInvoice(tomas, 700112);
  await pressText(tomas, 'Resend Invoice');
  await fillLine(tomas, {Rate: '40'});
  await toAttachments(tomas);
  await pressText(tomas, 'Continue');
  await sendAndCompare(tomas, helena, '$82.00', [/Travel to the site.*\$80\.00$/]);
  await expect(shown(helena, 'Pay Invoice')).toBeVisible();
  await expect(shown(tomas, 'Edit Invoice')).toBeVisible();
});

test('the hours of an hourly invoice are changed', async ({helena, tomas}) => {
  await openInvoice(tomas, 700102);
  await pressText(tomas, 'Edit Invoice');
  await tomas.getByTestId('ActionAdjustHours').first().click();
  await tomas.getByTestId('InputHours').fill('10:5');
  await tomas.getByTestId('ActionAdjust').click();
  await toAttachments(tomas);
  await pressText(tomas, 'Continue');
  const others = [/\$70\.00$/, /\$364\.00$/, /\$144\.00$/, /\$7\.00$/];
  await sendAndCompare(tomas, helena, '$1,219.55', [/Tomás.*10:05.*\$604\.80$/, ...others]);
});

test.describe('an employer at UTC+13', () => {
  test.use({timezoneId: 'Pacific/Tongatapu'});

  test('bills a job from its work room and pays', async ({helena, tomas, marketplace}) => {
    const room = `${marketplace.employer}/site/workroom/50009`;
    await openRoute(helena, 'WorkRoom', {workRoomURl: room, projectTitle: 'New look', JobId: 50009});
    await expect(helena.frameLocator('iframe').getByText('Contact support')).toBeVisible();
    await expect(helena.getByTestId('ViewLoader')).toBeHidden();
    await helena.frameLocator('iframe').getByText('Create an invoice').click();
    await pickPeriod(helena);
    await fillLine(helena, {Description: 'Bonus', Rate: '100'});
    await toAttachments(helena);
    await pressText(helena, 'Continue');
    await front(helena, 'ActionPreviewDetails').click();
    await expect(front(helena, 'ViewAmountLines')).toHaveText(
      /\$100\.00Handling Fee\(2\.9%\)\$2\.90Invoice Total\$102\.90/,
    );
    const tapped = tomas.getByRole('button', {name: 'New invoice'}).click();
    await helena.getByTestId('ActionSendInvoice').click();
    await tapped;
    await front(tomas, 'ActionInvoiceDetails').click();
    await expect(linesOn(tomas)).toHaveText([/Bonus.*\$100\.00$/]);
    await expectPeriod(tomas);

    await pressText(helena, 'Continue');
    await agreeAndPay(helena);
    await expect(helena.getByTestId('ViewItemSummary')).toContainText('$100.00');
  });
});
