import {screen} from '@testing-library/react-native';
import {settings} from '@/foundation/platform/settings';
import {currentStep, hiredJob, jobMilestone} from '@/testing/createInvoice';
import {fakeServer, ok} from '@/testing/fakeServer';
import {invoiceRecord} from '@/testing/invoices';
import {settle, showScreen} from '@/testing/showScreen';

jest.mock('react-native-webview', () => ({
  WebView: ({ref: _, ...props}: {ref: unknown}) => require('react').createElement(require('react-native').View, props),
}));

test.each([
  ['ReviewInvoices.aspx?ProjectID=51', 'SelectInvoiceToCreate', /^Logo/],
  ['ReviewInvoices.aspx?ProjectID=510', 'CreateTaskOrMiscellaneousInvoice', /^Menu/],
  ['ReviewInvoices.aspx?ProjectID=5', 'WorkRoom', 'Job not found'],
  ['milestoneinvoice.aspx?invoiceId=7', 'CreateMilestoneOrRecurringInvoice', 'Rate: $400.00'],
  ['milestoneinvoice.aspx?invoiceId=7&edit=1', 'CreateMilestoneOrRecurringInvoice', 'Edit Invoice: 7'],
  ['milestoneinvoice.aspx?invoiceId=9', 'WorkRoom', 'Invoice not found'],
])("a work room's link %s ends on %s", async (link, step, text) => {
  // The search finds every job with these digits, and the one asked for need not come first.
  const AwardedProjects = [hiredJob({ProjectID: 510, ProjectTitle: 'Menu', AgreementType: 0}), hiredJob()];
  fakeServer({
    'GET freelancer/awardedprojects/0/1/20': ok({AwardedProjects, TotalPages: 1}),
    'GET invoice/getreviewinvoicesummary/51/1/20': ok({MilestoneBasedInvoices: [jobMilestone({InvoiceID: 7})]}),
    'GET Payment/invoices/7/GetInvoiceDetails': ok(invoiceRecord()),
  });
  await showScreen('WorkRoom', {workRoomURl: `${settings.BASE}/workroom/51`, projectTitle: 'Room', JobId: 51});
  const site = screen.getByTestId('ViewSite');
  await settle(() => site.props.onShouldStartLoadWithRequest({url: `${settings.BASE}/pro/${link}`, isTopFrame: true}));
  await settle();
  expect(currentStep()).toBe(step);
  expect(screen.getByText(text)).toBeVisible();
});
