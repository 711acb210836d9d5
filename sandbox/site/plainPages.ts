/*
 * Finds the public page for an address and returns it as finished markup, or undefined so that the
 * caller can answer for an unknown address. Profiles are tried first and built from the state,
 * while the other pages come from a fixed table of titles and paragraphs. Both go through `page`
 * and the `html` tag, which escapes the texts.
 */
import type {State} from '../state/state';
import {freelancerExists, freelancerOf} from '../world/people';
import {html, page} from './html';

/**
 * Built once and shared by all pages that show it, which works because it holds no data of a
 * visitor.
 */
const postJob = html`<p><a href="/site/post-job/">Post a job</a></p>`;

/** Title and paragraphs by path. The employer's help page ends with a link to post a job. */
const texts: Record<string, [title: string, ...paragraphs: string[]]> = {
  'privacy-policy': [
    'Privacy Policy',
    'We keep what you tell us to run your account: your name, your addresses, your jobs, quotes, messages and payments.',
    'Others see only your public profile and what you send them. We never sell what we know about you.',
    'You can read, correct and delete your data in your account settings at any time.',
  ],
  'terms-of-service': [
    'Terms of Service',
    'Employers post jobs, freelancers send quotes. An agreement begins when the freelancer accepts the hire.',
    'Payments for work that began here are made here. Each side gives honest feedback when an invoice is paid.',
    'If you cannot agree about work or money, either side may ask for arbitration.',
  ],
  'trademark-copyright-policy': [
    'Trademark and Copyright Policy',
    'Upload only what you made yourself or may use. The work belongs to the employer once it is paid.',
    'If something here uses your work without your consent, write to us with its address and we will look into it.',
  ],
  'help/employer': [
    'Help for Employers',
    'Describe what you need, set a budget and choose who may send quotes.',
    'Compare quotes, ask questions on the question board, and hire with one press.',
  ],
  'help/employer/add-credit-card': [
    'Adding a Credit Card',
    'We charge a small amount that differs each time. Enter the amount that your statement shows, and the card is ready.',
  ],
  'help/employer/bank-account-employer': [
    'Adding a Bank Account',
    'Two small deposits arrive within three working days. Enter both amounts, and you can pay from your account.',
  ],
  'help/employer/1099-services-employer': [
    '1099 Services',
    'If you wish, we send the forms 1099 for the freelancers that you paid here. You find the switch in your account settings.',
  ],
  'help/freelancer/job-qa-freelancer': [
    'The Question Board of a Job',
    'Ask what you need to know before you send a quote. Everybody who can see the job reads questions and answers.',
  ],
  'help/freelancer/about-arbitration-freelancer': [
    'About Arbitration',
    'When you and your employer cannot agree, both tell their side and show their papers. An arbitrator then divides the funds set aside for the job.',
  ],
  'pro/profilebuild.aspx?tab=2': [
    'Your Services',
    'Log in to add services to your profile. Employers find you by them.',
  ],
  'apihelp/help.html': [
    'API Documentation',
    'Exchange your client ID and client secret for an access token with OAuth2, and send that token with every request.',
    'Keep the secret on your own server. When a new request for access is granted, the old secret stops working.',
  ],
  'post-job': ['Post a Job', 'Tell us what you need. In the app this opens the form for a new job.'],
};

/** A freelancer's public profile, which the apps link to when sharing. */
function profilePage(state: State, ruvoId: number) {
  // Tagline, bio and services are what the freelancer wrote, so they are passed as plain values
  // for `html` to escape. Without services the list adds nothing.
  const {name, tagline, bio, services} = freelancerOf(state, ruvoId);
  return page(
    name,
    html`<section>
        <p><b>${tagline}</b></p>
        <p>${bio}</p>
      </section>
      ${services.map(
        (service) =>
          html`<section>
            <h2>${service.name}</h2>
            <p>${service.description}</p>
          </section>`,
      )}`,
  );
}

/** The public page at this path, if there is one. */
export function plainPage(state: State, address: string) {
  // The address comes without a leading slash. "freelancers/12" and "freelancers/12/" both give
  // 12. For any other address the match is null and the number becomes NaN, which equals no id.
  const ruvoId = Number(address.match(/^freelancers\/(\d+)\/?$/)?.[1]);
  // A number that belongs to no freelancer goes on to the table, has no entry there either and
  // ends as undefined.
  if (freelancerExists(state, ruvoId)) return profilePage(state, ruvoId);
  // Table keys have no slash at the end, so "post-job/", the form that the link above uses, is
  // looked up as "post-job".
  const name = address.replace(/\/$/, '');
  // `hasOwn` keeps out names that every object inherits, such as "constructor". One key contains
  // "?tab=2", so the address must still carry its query for that page to be found.
  if (!Object.hasOwn(texts, name)) return undefined;
  // The first entry is the title and the rest are paragraphs, in the order in which they are
  // shown.
  const [title, ...paragraphs] = texts[name];
  // The prefix also matches the pages below the employer's help, such as
  // "help/employer/add-credit-card", so they get the link as well. The freelancer's help does not.
  return page(
    title,
    html`<section>${paragraphs.map((text) => html`<p>${text}</p>`)}</section>
      ${name.startsWith('help/employer') ? postJob : ''}`,
  );
}
