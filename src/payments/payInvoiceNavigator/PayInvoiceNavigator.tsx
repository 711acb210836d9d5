import {PayReasonType} from '@/api/records/payments';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import {RuvoPaymentProvider} from '../checkout/RuvoPaymentProvider';
import {PayInvoices} from './PayInvoices';
import {PayInvoicesReceipt} from './PayInvoicesReceipt';

declare module '@/foundation/platform/navigation' {
  interface Routes {
    PayInvoicesScreen: undefined;
    PayInvoicesReceipt: undefined;
  }
}

/** Pays invoices in two steps: choosing the sources, then the summary with the terms. */
export const PayInvoiceNavigator = ({route}: ScreenProps<'PayInvoices'>) => (
  <RuvoPaymentProvider reasonType={PayReasonType.Invoices} routeParams={route.params}>
    <WizardStack steps={{PayInvoicesScreen: PayInvoices, PayInvoicesReceipt}} />
  </RuvoPaymentProvider>
);
