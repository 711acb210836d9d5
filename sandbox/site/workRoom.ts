/*
 * Renders the visitor's work rooms for one job. `workRoom` looks up the part of the address in the
 * `rooms` table, collects the rooms with `roomsOf` and puts a heading, the menu and the chosen
 * section on the page for each of them. The section functions take the visit and a room and return
 * HTML; the one change made here to the state is the reset of the unread counts. An unknown part,
 * job or room gives undefined, which ends in a 404.
 */
import type {State} from '../state/state';
import {sentInvoices} from '../world/invoiceRules';
import {findConversation} from '../world/jobRules';
import {paymentToken} from '../world/payments';
import {employerOf, freelancerOf, withoutMarkup} from '../world/people';
import type {AgreementKind, Terms, WorkRoom} from '../world/records';
import {type Html, html, page} from './html';
import type {Visit} from './visit';

/**
 * 1200 becomes "$1,200.00".
 */
const money = (amount: number) => amount.toLocaleString('en-US', {style: 'currency', currency: 'USD'});
/**
 * The fixed time zone gives the same day on every machine; with the local zone, a time near
 * midnight could show the day before or after.
 */
const day = (date: number) => new Date(date).toLocaleDateString('en-US', {dateStyle: 'medium', timeZone: 'UTC'});

/**
 * Typed as a Record, so that a new agreement kind without a label doesn't compile.
 */
const kinds: Record<AgreementKind, string> = {
  fixed_price: 'Fixed price',
  hrly: 'By the hour',
  task_based: 'Task based',
  recurring_price: 'Recurring payments',
  placeholder_bid: 'To be agreed',
};

/**
 * Maps all three lists whatever the kind is; those that are empty add no items. `DueDate` is text,
 * of which just the part before the first space is shown.
 */
const describeTerms = (terms: Terms) =>
  html` <p><b>${kinds[terms.kind]}</b></p>
    <ul>
      ${terms.milestones.map((one) => html`<li>${one.MilestoneName}: ${money(one.Amount)}, due ${one.DueDate.split(' ')[0]}</li>`)}
      ${terms.team.map((one) => html`<li>${one.TeamMemberName}: ${money(one.RatePerHour)} an hour, up to ${one.HoursPerWeek} hours a week</li>`)}
      ${terms.payments.map((one) => html`<li>${one.Description}: ${money(one.Amount)}, ${one.Frequency.toLowerCase()}</li>`)}
    </ul>
    <p>${withoutMarkup(terms.scope)}</p>`;

/** The user's work rooms for a job: an employer has one for each freelancer. */
const roomsOf = ({state, account}: Visit, jobId: number, ruvoId?: number) =>
  state.rooms.filter(
    (room) =>
      room.jobId === jobId &&
      (account.edition === 'freelancer'
        ? room.ruvoId === account.id
        : state.jobs.some(({id, employerId}) => id === jobId && employerId === account.id)) &&
      (ruvoId === undefined || room.ruvoId === ruvoId),
  );

/**
 * Relies on each room's `quoteId` naming a quote that is still in the state. If a quote were
 * removed, the overview, the files and the agreement would throw on `.terms`.
 */
const quoteOf = (state: State, room: WorkRoom) => state.quotes.find(({id}) => id === room.quoteId)!;

function roomMenu({account}: Visit, {jobId, ruvoId}: WorkRoom) {
  const room = `/site/workroom/${jobId}`;
  // An employer can have several rooms for one job, so their Vaultra link names the freelancer:
  // `/site/workroom/50009/ruvo/2001/vaultra`. A freelancer has no need of that and gets
  // `/site/workroom/50009/vaultra`. The other links leave the freelancer out, so for an employer
  // they open the page with all rooms of the job.
  const side = account.edition === 'employer' ? `${room}/ruvo/${ruvoId}` : room;
  return html`<p>
    <a href="${room}">Overview</a> · <a href="${room}/tasks">Tasks</a> · <a href="${room}/files">Files</a> ·
    <a href="${room}/status">Status</a> · <a href="${side}/vaultra">Vaultra</a>
  </p>`;
}

function overview({state, account}: Visit, room: WorkRoom) {
  const {jobId, ruvoId, quoteId} = room;
  const isEmployer = account.edition === 'employer';
  // Continues the room's address in the link below. The `ruvo` part narrows an employer's page to
  // this one freelancer.
  const agreement = isEmployer ? `ruvo/${ruvoId}/agreement/${quoteId}` : `agreement/${quoteId}`;
  // Narrowed by job and freelancer, since another freelancer's invoices for the same job belong to
  // a different room.
  const invoices = sentInvoices(state).filter((one) => one.jobId === jobId && one.ruvoId === ruvoId && !one.isDeleted);
  const query = `ProjectID=${jobId}&FreelancerID=${ruvoId}`;
  // Takes the first unpaid invoice, so the label "oldest" below depends on `sentInvoices` listing
  // older ones first.
  const open = invoices.find((one) => !one.paid);
  // May be another invoice than `open`, as it skips kinds other than 1.
  const milestone = invoices.find((one) => one.kind === 1 && !one.paid);
  // The list stops at five invoices, while `open` and `milestone` were sought among all of them.
  // With seven invoices of which the last alone is unpaid, the list shows five paid ones and the
  // links still lead to the seventh.
  return html` <section>
      <h2>Agreement</h2>
      ${describeTerms(quoteOf(state, room).terms)} <a href="/site/workroom/${jobId}/${agreement}">Read the agreement</a>
    </section>
    <section>
      <h2>Invoices</h2>
      <ul>
        ${invoices.slice(0, 5).map((one) => html`<li><a href="/site/payments/invoices/${one.id}">Invoice ${one.id}</a>, ${one.paid ? 'paid' : 'open'}</li>`)}
        <li><a href="/site/payments/invoices">All invoices of this job</a></li>
        <li><a href="/site/payments/invoices/?q=${jobId}">Search the invoices</a></li>
        ${open && html`<li><a href="/site/pay/invoices/${open.id}/">The oldest open invoice</a></li>`}
        ${isEmployer && open && html`<li><a href="/site/payment/invoices/?qs=${paymentToken('InvoiceID', open.id)}">Pay invoice ${open.id}</a></li>`}
        ${!isEmployer && milestone && html`<li><a href="/site/pro/milestoneinvoice.aspx?invoiceId=${milestone.id}&edit=1">Edit the milestone's invoice</a></li>`}
        ${!isEmployer && milestone && html`<li><a href="/site/pro/milestoneinvoice.aspx?invoiceId=${milestone.id}">Bill the milestone again</a></li>`}
        <li>
          <a href="/site/${isEmployer ? 'emp/CreateEmpInvoice' : 'pro/ReviewInvoices'}.aspx?${query}"
            >Create an invoice</a
          >
        </li>
      </ul>
    </section>
    <section>
      <h2>More</h2>
      <ul>
        ${
          isEmployer &&
          html` <li>
              <a href="/site/payment/vaultra/${paymentToken('Vaultra', `${jobId}-${ruvoId}`)}"
                >Set money aside for this job</a
              >
            </li>
            <li><a href="/site/hire/quotes/${jobId}">Quotes for this job</a></li>
            <li><a href="/site/hire/myRuvos">Your favorite freelancers</a></li>
            <li><a href="/site/hire/find">Find another freelancer</a></li>`
        }
        <li><a href="/site/contact.aspx">Contact support</a></li>
        <li><a href="https://partner.example/contact.aspx">Our print partner</a></li>
      </ul>
    </section>`;
}

/**
 * The due date is shown just while the task isn't done.
 */
const tasks = (_: Visit, room: WorkRoom) =>
  html`<section>
    <h2>Tasks</h2>
    <ul>
      ${room.tasks.map((task) => html`<li>${task.title}, ${task.isDone ? 'done' : `due ${day(task.due)}`}</li>`)}
    </ul>
    ${!room.tasks.length && html`<p>There are no tasks yet.</p>`}
  </section>`;

function roomFiles({state}: Visit, room: WorkRoom) {
  const messages = findConversation(state, room.jobId, room.ruvoId)?.messages ?? [];
  // The quote's files come first, then those of the messages in the conversation's order. A room
  // without a conversation still lists the quote's files.
  const files = [...quoteOf(state, room).terms.files, ...messages.flatMap((message) => message.files)];
  return html`<section>
    <h2>Files</h2>
    <ul>
      ${files.map((file) => html`<li><a href="${file.FileURL}" download="${file.FileName}">${file.FileName}</a></li>`)}
    </ul>
    ${!files.length && html`<p>Nobody has shared a file yet.</p>`}
  </section>`;
}

/**
 * A room without milestones shows the day on which it was opened instead.
 */
const status = (_: Visit, room: WorkRoom) =>
  html`<section>
    <h2>Status</h2>
    <ul>
      ${room.milestones.map((one) => html`<li>${one.name}: ${money(one.amount)}, ${one.percentDone} % done, due ${day(one.due)}</li>`)}
    </ul>
    ${!room.milestones.length && html`<p>Work began on ${day(room.opened)}.</p>`}
  </section>`;

/**
 * The number in the address just selects this section; the terms come from the room's own quote,
 * whichever number was asked for.
 */
const agreement = ({state}: Visit, room: WorkRoom) =>
  html`<section>
    <h2>Agreement</h2>
    ${describeTerms(quoteOf(state, room).terms)}
  </section>`;

/**
 * `!!` makes a requested sum of 0 false, so that the template isn't handed the number 0.
 */
const vaultra = (_: Visit, room: WorkRoom) =>
  html`<section>
    <h2>Vaultra</h2>
    <p>${money(room.vaultra)} are set aside for this job.</p>
    ${!!room.requested && html`<p>${money(room.requested)} more were asked for.</p>`}
    ${room.isDisputed && html`<p>An arbitrator is looking at this job.</p>`}
  </section>`;

/**
 * Describes the sum and releases nothing; the wording depends on the side that looks.
 */
const release = ({account}: Visit, room: WorkRoom) =>
  html`<section>
    <h2>Release funds</h2>
    <p>
      ${money(room.vaultra)} can be
      released${account.edition === 'employer' ? ' to the freelancer' : ' to you, once the employer agrees'}.
    </p>
  </section>`;

/**
 * The patterns are anchored at both ends and exclude each other, so their order is free. Without
 * the anchors `vaultra` would also match `vaultra/release-funds` and hide the entry below it.
 */
const rooms: [address: RegExp, show: (visit: Visit, room: WorkRoom) => Html][] = [
  [/^$/, overview],
  [/^tasks$/, tasks],
  [/^files$/, roomFiles],
  [/^status$/, status],
  [/^agreement\/(create|\d+)$/, agreement],
  [/^vaultra$/, vaultra],
  [/^vaultra\/release-funds$/, release],
];

export function workRoom(visit: Visit, jobId: number, ruvoId: number | undefined, part: string) {
  const show = rooms.find(([address]) => address.test(part))?.[1];
  // Without a `ruvoId` an employer gets the rooms of all freelancers on the job. A freelancer gets
  // their own, or none if the address names someone else.
  const found = roomsOf(visit, jobId, ruvoId);
  const job = visit.state.jobs.find(({id}) => id === jobId);
  // Must stay ahead of the reset below, so that an address without a page leaves the counts alone.
  // The reset clears messages, tasks and files together, whichever part is opened, but just for
  // the visitor's edition; the other side keeps its counts.
  if (!show || !job || !found.length) return undefined;
  // Visiting resets the unread counts.
  for (const room of found) room.news[visit.account.edition] = {messages: 0, tasks: 0, files: 0};
  // The heading over each room names the other side: the freelancer for an employer, the employer
  // for a freelancer.
  return page(
    job.title,
    html`${found.map(
      (room) =>
        html` <h2>
            ${visit.account.edition === 'employer' ? freelancerOf(visit.state, room.ruvoId).name : employerOf(visit.state, job.employerId).name}
          </h2>
          ${roomMenu(visit, room)}${show(visit, room)}`,
    )}`,
  );
}
