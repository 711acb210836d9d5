import {front, pressText, shown} from '../locators';
import {openRoute, openRoutes} from '../routes';
import {signIn, signOut} from '../signIn/steps';
import {expect, test} from '../test';
import {continueTo, expectStep, fill, pdf, picture, startFromAlert, takeSelfie, upload} from './steps';

test('an employer starts at the post-job gate, leaves after the selfie, and resumes after a restart', async ({
  page,
  marketplace,
  testApi,
}) => {
  await testApi('POST job', {user: 'paul', qualified: false});
  await startFromAlert(page, marketplace.employer, 'paul');
  await front(page, 'ActionHeaderBack').click();
  await front(page, 'ActionHeaderMenu').click();
  await page.getByTestId('ActionSDPostJob').click();
  await pressText(page, 'Start Verification');
  await expect(shown(page, 'Complete the following steps to verify')).toBeVisible();
  await pressText(page, 'Start Verification');

  await fill(page, 'InputPhone', '5125550199');
  await pressText(page, 'Send Code');
  await expect(front(page, 'InputOtp')).toBeVisible();
  await fill(page, 'InputOtp', (await testApi<{phone: string}>('GET codes?for=paul')).phone);
  await pressText(page, 'Submit Code');
  await expect(front(page, 'TextPhone')).toHaveText('+15125550199');

  await continueTo(page, 'Contact Information');
  await expect(shown(page, 'Colorado')).toBeVisible();
  await front(page, 'CheckTerms').click();
  await continueTo(page, 'Current Photo');
  await takeSelfie(page);
  await front(page, 'ActionHeaderCross').click();
  await pressText(page, 'Exit');
  await expect.poll(() => openRoutes(page)).not.toContain('>');

  await page.reload();
  await pressText(page, 'Verify your identity');
  await pressText(page, 'Resume Verification');
  await expectStep(page, 'Government Issued ID');
  await upload(page, picture, 'Front');
  await upload(page, pdf, 'Back');
  // The preview leaves no copy among the downloads.
  const downloads: unknown[] = [];
  page.on('download', (download) => downloads.push(download));
  await pressText(page, 'price-list.pdf');
  await expect(page.locator('.pdf-page canvas').first()).toBeVisible();
  expect(downloads).toEqual([]);
  await page.getByTestId('ActionBSCross').click();
  await continueTo(page, 'Address Proof');
  await upload(page, pdf);
  await pressText(page, 'Continue');
  await pressText(page, 'Submit');
  await expect(shown(page, 'Under Review')).toBeVisible();
  await pressText(page, 'Back to Home');
  await expect.poll(() => openRoutes(page)).not.toContain('>');
  expect((await testApi<{complaint?: string}[]>('GET requests')).filter(({complaint}) => complaint)).toEqual([]);
});

test('only the refused documents are asked for again, and the next user sees none of them', async ({
  page,
  marketplace,
  testApi,
}) => {
  const messages = {SP: 'There are multiple faces in the photo.', AP: 'Other: This bill is not yours.'};
  await testApi('POST verification', {user: 'marcus', state: 'reject', messages});
  await startFromAlert(page, marketplace.employer, 'marcus', 'Update your documents');
  await pressText(page, 'Continue');
  await expect(front(page, 'ErrorRejectedMessage')).toContainText('Please upload a new photo of just you.');
  await pressText(page, 'Continue');
  await expect(front(page, 'ErrorBanner')).toHaveText('Please update photo');
  await takeSelfie(page, 'Retake Selfie');
  await continueTo(page, 'Government Issued ID');
  await continueTo(page, 'Address Proof');
  await expect(front(page, 'ErrorRejectedMessage')).toHaveText('This bill is not yours.');
  await upload(page, pdf);
  await pressText(page, 'Continue');
  await expect(page.getByLabel(/: For review$/)).toHaveCount(2);
  await pressText(page, 'Resubmit');
  await expect(shown(page, 'Under Review')).toBeVisible();
  await pressText(page, 'Back to Home');

  await testApi('POST verification', {user: 'marcus', state: 'approve'});
  await openRoute(page, 'IDV');
  await expect(shown(page, 'You are Verified!')).toBeVisible();
  await pressText(page, 'Back to Home');

  await signOut(page);
  await signIn(page, 'dana');
  await pressText(page, 'Verify your identity');
  await pressText(page, 'Start Verification');
  await continueTo(page, 'Contact Information');
  await expect(front(page, 'InputFirstName')).toHaveValue('Dana');
  await expect(page.locator('img[src*="/files/"]')).toHaveCount(0);
});

test('a freelancer verifies a card, is declined, takes another one, and pays once although the answer is lost', async ({
  page,
  marketplace,
  testApi,
}) => {
  async function addCard(number: string) {
    await fill(page, 'InputCardNo', number);
    await front(page, 'InputExpDate').pressSequentially('1240');
    await fill(page, 'InputCVV', '123');
    await expect(shown(page, 'Nigerian Naira (NGN)')).toBeVisible();
    await expect(front(page, 'InputState')).toContainText('Lagos');
    await continueTo(page, 'Verify Amount');
    await pressText(page, 'United States Dollar (USD)');
  }
  async function nameChargeAndSubmit() {
    await fill(page, 'InputAmt', (await testApi<{charge: string}>('GET codes?for=samuel')).charge);
    await pressText(page, 'Verify');
    await page.getByTestId('ActionBSCross').click();
    await continueTo(page, 'Verify Your Identity');
    await pressText(page, 'Continue');
    await pressText(page, 'Submit for Review ($4.95)');
  }

  await testApi('POST verification', {user: 'samuel', state: 'draft'});
  await startFromAlert(page, marketplace.freelancer, 'samuel');
  await pressText(page, 'Resume Verification');
  await addCard('4242424242424242');
  await fill(page, 'InputAmt', '10.01');
  await pressText(page, 'Verify');
  await expect(shown(page, '1 Attempt Left')).toBeVisible();
  await testApi('POST card', {user: 'samuel', state: 'decline'});
  await nameChargeAndSubmit();
  // The snack bar covers the button.
  await pressText(page, 'OK');

  await pressText(page, 'Add another card');
  await addCard('5555555555554444');
  await testApi('POST fail', {method: 'POST', path: 'kyc/payandsubmit', loseAnswer: true});
  await nameChargeAndSubmit();
  await expect(shown(page, 'Under Review')).toBeVisible();
  await pressText(page, 'Find Jobs');
  await expect.poll(() => openRoutes(page)).toBe('Feed/FindWork');

  await openRoute(page, 'CashAccountHistory');
  await expect(page.getByText('ID Verification fee')).toHaveCount(1);
});
