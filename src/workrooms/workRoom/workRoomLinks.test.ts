/*
 * Checks how addresses of the site are turned into links for the app, and how a download gets its
 * title. Each row of the table runs against the site's host with and without www, then against
 * foreign hosts.
 */
import {downloadTitle, readWorkRoomLink} from './workRoomLinks';

jest.mock('@/foundation/platform/settings', () => ({settings: {BASE: 'https://www.ruvo.example'}}));

// Some rows pin the order of the rules: ReviewInvoices.aspx?next=/contact.aspx gives undefined,
// because the missing project id ends the search before the contact rule is tried.
test.each([
  ['/payments/invoices', {to: 'invoiceList'}],
  ['/payments/invoices/', {to: 'invoiceList'}],
  ['/payments/invoices/?q=7', {to: 'invoiceList'}],
  ['/pay/invoices/123/', {to: 'invoice', invoiceId: 123}],
  ['/payments/invoices/123#', {to: 'invoice', invoiceId: 123}],
  ['/pay/invoices/123?tab=2', {to: 'invoice', invoiceId: 123}],
  ['/pay/invoices/details/123', {to: 'invoice', invoiceId: 123}],
  ['/pay/invoices/abc', {to: 'invoice'}],
  ['/payment/invoices/?qs=a%2B/b==', {to: 'payInvoices', encryptedData: 'a%2B/b=='}],
  ['/pro/ReviewInvoices.aspx?ProjectID=7/', {to: 'newInvoice', projectId: 7}],
  ['/pro/ReviewInvoices.aspx?next=/contact.aspx', undefined],
  ['/emp/CreateEmpInvoice.aspx?ProjectID=7&FreelancerID=9#top', {to: 'newInvoice', projectId: 7, freelancerId: 9}],
  ['/emp/CreateEmpInvoice.aspx?ProjectID=7&FreelancerID=../9', {to: 'nowhere'}],
  ['/pro/MileStoneInvoice.aspx?invoiceId=5&edit=1/', {to: 'milestoneInvoice', invoiceId: 5, isEdit: true}],
  ['/pro/milestoneinvoice.aspx?invoiceId=5', {to: 'milestoneInvoice', invoiceId: 5, isEdit: false}],
  ['/contact.aspx', {to: 'support'}],
  ['/payment/vaultra/a/b', {to: 'addFunds', encryptedData: 'a/b'}],
  ['/hire/myRuvos', {to: 'favourites'}],
  ['/hire/quotes/7/../../x', {to: 'quotes', jobId: 7}],
  ['/hire/quotes', {to: 'nowhere'}],
  ['/hire/find', {to: 'findTalent'}],
  ['/workroom/7/files', undefined],
])('%s, only on our own site', (path, link) => {
  // toEqual ignores undefined properties, so {to: 'invoice'} also matches a result whose invoiceId
  // is undefined.
  expect(readWorkRoomLink(`https://www.ruvo.example${path}`)).toEqual(link);
  expect(readWorkRoomLink(`https://ruvo.example${path}`)).toEqual(link);
  // In the last host the part before @ is user info, so the real host is evil.example.
  for (const host of ['www.ruvo.example.evil.example', 'evilruvo.example', 'ruvo.example@evil.example'])
    expect(readWorkRoomLink(`https://${host}${path}`)).toBeUndefined();
});

test('a download is named after its address, without separators or its signature', () => {
  // The slash, the two dots and the next slash are replaced one by one, which gives the three
  // underscores after "a".
  expect(downloadTitle('https://files.example/a/../plan b.pdf?signature=secret')).toBe(
    'workRoom-files.example_a___plan_b.pdf',
  );
});
