import {closeScreen} from '@/foundation/platform/navigation';
import {WizardHeader} from '@/foundation/wizard/WizardHeader';
import {useRuvoPayment} from '../checkout/RuvoPaymentProvider';

export function PayInvoiceHeader({isHalfProgress}: {isHalfProgress?: boolean}) {
  const {routeKey} = useRuvoPayment();
  return (
    <WizardHeader
      title="Pay Invoice"
      step={isHalfProgress ? 1 : 2}
      totalSteps={2}
      onExit={() => closeScreen(routeKey)}
    />
  );
}
