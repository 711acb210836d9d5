import {front} from '../locators';
import {expect, test} from '../test';
import {openPostedJobs, openQuotes} from './steps';

test("an employer proves their WhatsApp number once, and receives a freelancer's contact there", async ({
  page,
  testApi,
}) => {
  await openPostedJobs(page);
  await openQuotes(page, 'Menu and sign for Café Éloïse');
  await front(page, 'ActionHeaderSearch').click();
  await page.getByPlaceholder('Search Quotes').fill('Tomás');
  await page.keyboard.press('Enter');
  await page.getByText('Tomás Rivera').click();

  const contact = page.getByTestId('ActionRuvoWhatsApp');
  await expect(contact).toHaveJSProperty('offsetHeight', 44);
  await contact.click();
  await page.getByTestId('ActionSendCode').click();
  await expect(page.getByTestId('InputOtp')).toBeFocused();
  const {phone} = await testApi<{phone: string}>('GET codes?for=helena');
  // Pasted codes often contain a space.
  await page.getByTestId('InputOtp').fill(`${phone.slice(0, 3)} ${phone.slice(3)}`);
  await page.getByTestId('ActionVerify').click();
  await expect(page.getByText('Phone number verified successfully')).toBeVisible();
  await page.keyboard.press('Escape');
  await contact.click();
  await expect(page.getByText('Connect info sent to your WhatsApp')).toBeVisible();
});
