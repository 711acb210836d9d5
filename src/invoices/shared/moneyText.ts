import {getRoundOffValue, toCurrency} from '@/foundation/helpers/money';

/** "$1,234.50". The second fallback keeps a difference that rounds to -0 from reading "-$0.00". */
export const moneyText = (amount: number | null | undefined) =>
  String(toCurrency(getRoundOffValue(amount ?? 0) || 0, 2));
