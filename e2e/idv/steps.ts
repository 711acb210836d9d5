import type {FileChooser} from '@playwright/test';
import {front, pressText} from '../locators';
import {startSignedIn} from '../startSignedIn';
import {expect, type Page} from '../test';

export const picture = 'sandbox/pictures/papers/id-front.png';
export const pdf = 'sandbox/pictures/files/price-list.pdf';

/** Signs in and follows the alert that opens by itself. */
export async function startFromAlert(page: Page, address: string, user: string, link = 'Verify your identity') {
  await startSignedIn(page, address, user);
  await page.goto(address);
  await pressText(page, link);
}

export const expectStep = (page: Page, title: string) => expect(front(page, 'TextHeaderTitle')).toContainText(title);

export async function continueTo(page: Page, title: string) {
  await pressText(page, 'Continue');
  await expectStep(page, title);
}

/** The click waits for a closing progress modal, which would keep the focus. */
export async function fill(page: Page, testID: string, text: string) {
  await front(page, testID).click();
  await front(page, testID).fill(text);
}

/** In a browser the camera is a file chooser. */
export async function takeSelfie(page: Page, button = 'Capture a Selfie') {
  const chooser = page.waitForEvent('filechooser');
  await pressText(page, button);
  await chooseFile(page, chooser, 'sandbox/pictures/people/person2.png');
}

export async function upload(page: Page, file: string, side: '' | 'Front' | 'Back' = '') {
  const chooser = page.waitForEvent('filechooser');
  await front(page, `ActionUpload${side}`).click();
  await pressText(page, file.endsWith('.pdf') ? 'Select Pdf' : 'Select Photos');
  await chooseFile(page, chooser, file);
}

async function chooseFile(page: Page, chooser: Promise<FileChooser>, file: string) {
  const uploaded = page.waitForResponse('**/uploadattachment');
  await (await chooser).setFiles(file);
  await uploaded;
}
