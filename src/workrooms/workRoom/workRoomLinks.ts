import {getQueryParamsFromURL, isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';

/** A link of the site that the app takes over. An id is absent when the link holds none. */
export type WorkRoomLink =
  | {to: 'invoiceList' | 'support' | 'favourites' | 'findTalent' | 'nowhere'}
  | {to: 'invoice'; invoiceId?: number}
  | {to: 'payInvoices' | 'addFunds'; encryptedData: string}
  | {to: 'newInvoice'; projectId: number; freelancerId?: number}
  | {to: 'milestoneInvoice'; invoiceId: number; isEdit: boolean}
  | {to: 'quotes'; jobId: number};

const hostOf = (address: string) => new URL(address).host.replace(/^www\./, '');

/** A page elsewhere must not be able to start a payment or an invoice in the app. */
const isOnSite = (address: string) => isWebAddress(address) && hostOf(address) === hostOf(settings.BASE);

function readId(text = '') {
  const digits = /^\d+/.exec(text)?.[0];
  return digits ? Number(digits) : undefined;
}

function textAfter(address: string, marker: string) {
  const start = address.indexOf(marker);
  return start < 0 ? '' : address.slice(start + marker.length);
}

/** The job that a page of a work room belongs to. */
export const readJobId = (address: string) => readId(textAfter(address, '/workroom/'));

/** The first matching rule wins. Undefined if the address is a page for the web view. */
export function readWorkRoomLink(address: string): WorkRoomLink | undefined {
  if (!isOnSite(address)) return undefined;
  const has = (text: string) => address.includes(text);
  const query = getQueryParamsFromURL(address);
  const freelancerId = readId(query.FreelancerID);

  if (has('pay/invoices') || has('payments/invoices/') || address.endsWith('payments/invoices')) {
    if (/payments\/invoices\/?$/.test(address) || has('?q=')) return {to: 'invoiceList'};
    return {
      to: 'invoice',
      invoiceId: readId(textAfter(address, '/invoices/')) ?? readId(/[/=](\d+)[/#]?$/.exec(address)?.[1]),
    };
  }
  if (has('payment/invoices/?qs')) return {to: 'payInvoices', encryptedData: textAfter(address, '?qs=')};
  if (has('pro/ReviewInvoices.aspx?') || has('emp/CreateEmpInvoice.aspx?')) {
    const projectId = readId(query.ProjectID);
    if (!projectId) return undefined;
    return freelancerId || has('pro/ReviewInvoices.aspx?')
      ? {to: 'newInvoice', projectId, freelancerId}
      : {to: 'nowhere'};
  }
  if (address.toLowerCase().includes('milestoneinvoice.aspx?')) {
    const invoiceId = readId(query.invoiceId);
    return invoiceId ? {to: 'milestoneInvoice', invoiceId, isEdit: readId(query.edit) === 1} : {to: 'nowhere'};
  }
  if (has('/contact.aspx')) return {to: 'support'};
  if (has('/payment/vaultra/')) return {to: 'addFunds', encryptedData: textAfter(address, '/payment/vaultra/')};
  if (has('hire/myRuvos')) return {to: 'favourites'};
  if (has('hire/quotes')) {
    const jobId = readId(textAfter(address, 'hire/quotes/'));
    return jobId ? {to: 'quotes', jobId} : {to: 'nowhere'};
  }
  return has('hire/find') ? {to: 'findTalent'} : undefined;
}

/** The site names no file for a download, so its address serves. The query can hold a signature and is left out. */
export const downloadTitle = (address: string) =>
  'workRoom-' +
  address
    .replace(/^\w+:\/\/|[?#].*$/gs, '')
    .replace(/[^\w.-]+|\.{2,}/g, '_')
    .slice(-100);
