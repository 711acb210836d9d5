import {Linking} from 'react-native';
import {getLinkAddress} from '@/foundation/helpers/links';
import {navigate} from '@/foundation/platform/navigation';

/** Returns an anchor's press handler, or undefined if it is no link. The marketplace's own messages use `onclick`. */
export function handleHyperlink({onclick = '', href = ''}: {onclick?: string; href?: string}) {
  const invoiceId = /^viewInvoice\((\d+)\)/.exec(onclick)?.[1];
  if (invoiceId) return () => navigate('InvoiceDetails', {invoiceId: Number(invoiceId)});
  if (onclick.startsWith("viewPage('/contact.aspx')")) return () => navigate('ContactUs');
  const address = getLinkAddress(href);
  return address ? () => void Linking.openURL(address).catch(() => {}) : undefined;
}
