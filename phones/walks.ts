/*
 * Drives a fake phone through taps and waits, starting from a given route, to reach states that
 * appear only after interaction. The list holds plain data: each entry pairs a route with an async
 * function that gets the phone and awaits one step after another, so a step that rejects ends its
 * walk. Signing out is a separate sequence that uses the same phone calls.
 */
import type {FakePhone} from './fakePhone/FakePhone';

interface Walk {
  name: string;
  /** The route to start on. The walk runs in the editions that have it. */
  route: string;
  /** The steps, which have to leave every overlay closed. */
  taps: (phone: FakePhone) => Promise<unknown>;
}

/** Tap sequences for what opening the routes does not render: each kind of overlay, and a wizard. */
export const walks: Walk[] = [
  {
    name: 'A sheet that closes together with its progress modal',
    route: 'ViewAllPayMethods',
    async taps(phone) {
      await phone.tap('ActionPayMethodMore1');
      await phone.tap('ActionRemove');
    },
  },
  {
    name: 'A menu above a sheet',
    route: 'MessageThread',
    async taps(phone) {
      await phone.waitFor('ViewMessage');
      await phone.tap('ActionMoreOptions');
      await phone.tap('View All Attachments');
      await phone.tap('CheckAttachment');
      await phone.tap('ActionCopyTo');
      await phone.tap('Private Files');
      await phone.waitFor('1 File successfully copied');
      // The success text alone does not end the walk: this tap comes last because the steps have
      // to leave no overlay open.
      await phone.tap('ActionBSCross');
    },
  },
  {
    name: 'Three overlays above each other that all close',
    route: 'Find Talent',
    async taps(phone) {
      await phone.tap('ViewFL0');
      await phone.tap('ActionGetAQuote');
      await phone.tap('ActionCreateNewJob');
      // Nothing is tapped to close the overlays; the walk ends on the screen that shows
      // InputJobTitle.
      await phone.waitFor('InputJobTitle');
    },
  },
  {
    name: 'A dialog',
    route: 'MessageThread',
    async taps(phone) {
      await phone.waitFor('ViewMessage');
      await phone.tap('ActionMoreOptions');
      await phone.tap('Archive Chat');
      await phone.tap('Confirm');
      await phone.waitFor('1 message has been archived');
    },
  },
  {
    name: 'A drop-down',
    route: 'DeviceLogs',
    async taps(phone) {
      await phone.tap('DDLogType');
      await phone.tap('DDItem1');
      // Waiting for the item to disappear shows that the list has closed, not merely that the tap
      // was delivered.
      await phone.waitUntilGone('DDItem1');
    },
  },
  {
    name: 'A step of posting a job',
    route: 'PostJob',
    async taps(phone) {
      await phone.tap('Continue');
      await phone.waitFor('Select Category');
    },
  },
  {
    name: 'A step of creating an invoice',
    route: 'CreateInvoice',
    async taps(phone) {
      await phone.tap('ActionAwardedJob50009');
      await phone.tap('ActionMiscellaneousInvoice');
      await phone.tap('ActionContinue');
      await phone.waitFor('ViewBillItem');
    },
  },
];

export async function signOut(phone: FakePhone) {
  await phone.tap('ActionHeaderMenu');
  await phone.tap('ActionSDLogout');
  await phone.tap('ActionConfirmYes');
  await phone.waitFor('ActionLogin');
  // The log-in button can be there while an overlay is still closing, so both conditions are
  // awaited before the caller goes on.
  await phone.waitUntilGone('Overlays');
}
