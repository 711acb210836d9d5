/*
 * Chooses the page for a visitor whose account is already known. `signedInPage` compares the
 * address with the job page, then the work rooms, then three fixed addresses, and returns the
 * first match's HTML or redirect. Undefined means that nothing matched, which the route in site.ts
 * answers with a 404.
 */
import {html, page} from './html';
import {quotePage} from './quoteForm';
import type {Visit} from './visit';
import {workRoom} from './workRoom';

/**
 * An employer's team is the employer accounts with exactly the same company name, the visitor's
 * own included. A freelancer sees just their own account.
 */
function team({state, account}: Visit) {
  const members =
    account.edition === 'employer'
      ? state.accounts.filter((one) => one.edition === 'employer' && one.companyName === account.companyName)
      : [account];
  return page(
    'My Team',
    html`<section>
      <ul>
        ${members.map((one) => html`<li>${one.firstName} ${one.lastName}, ${one.role === 9 ? 'member' : 'owner'}</li>`)}
      </ul>
      <p><a href="/site/login.aspx">Log in as another member</a></p>
    </section>`,
  );
}

/** The apps hide the breadcrumb and the panel of tabs, and take the box's margin away. */
const membership = ({account}: Visit) =>
  page(
    'Membership',
    html`<style>
        .flex {
          display: flex !important;
        }
        .panelHold {
          margin: 24px;
        }
      </style>
      <nav class="module_headerCrumb control-group flex flex-center">Edit Profile › Membership</nav>
      <nav class="switchPanel fixedpos affix">Overview · Services · Portfolio · Membership</nav>
      <section class="panelHold whiteBox boxSize">
        <p>Your membership is <b>${account.membership}</b>. You have ${account.bids} bids left this month.</p>
        <p>Members are paid to their <a href="/site/payments/transfer-methods">transfer methods</a>.</p>
      </section>`,
  );

/**
 * Built once at load, as nothing in it depends on the visitor.
 */
const transferMethods = page(
  'Transfer Methods',
  html`<section>
    <p>Your earnings are paid to your primary transfer method.</p>
    <p><a href="/site/pro/profilebuild.aspx?tab=8">Back to your membership</a></p>
  </section>`,
);

/** The signed-in page at this path, a redirect, or undefined. */
export function signedInPage(
  visit: Visit,
  address: string,
  query: Record<string, string>,
  form?: Record<string, string>,
): string | {moveTo: string} | undefined {
  // Without a match `jobId` is undefined and `Number` makes it NaN, which equals no id, so `job`
  // stays undefined.
  const jobId = address.match(/^work\/detail\/(\d+)$/)?.[1];
  const job = visit.state.jobs.find(({id}) => id === Number(jobId));
  if (job && visit.account.edition === 'freelancer') return quotePage(visit, job, !!query.apply, form);
  // `workroom/50009/ruvo/2001/vaultra/` gives room 50009, ruvoId 2001 and part `vaultra`; the lazy
  // last group leaves the closing slash out. A bare `workroom/50009` gives the part "".
  const [, room, ruvoId, part = ''] =
    address.match(/^(?:workroom|jobs)\/(\d+)(?:\/ruvo\/(\d+))?(?:\/(.*?))?\/?$/) ?? [];
  if (room) return workRoom(visit, Number(room), ruvoId ? Number(ruvoId) : undefined, part);
  if (address === 'payments/transfer-methods') return transferMethods;
  if (address === 'manage/myteam') return team(visit);
  if (address === 'pro/profilebuild.aspx' && query.tab === '8') return membership(visit);
  return undefined;
}
