import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {CreditCardForm} from '../card/CreditCardForm';

/** Adds a card, or edits the one that it is given. */
export const AddCreditCard = ({route}: ScreenProps<'AddCreditCard'>) => (
  <CreditCardForm item={route.params?.item} onSaved={() => closeScreen(route.key)} />
);
