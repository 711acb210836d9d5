/** Rounds to cents the way an amount is displayed, so that 120.3 - 20.1 equals 100.2. */
export const getRoundOffValue = (amount: number) => Number(amount.toFixed(2));

/** In some languages the number pad has a comma instead of a point. Elsewhere "1,500" must not become $1.50. */
export const withDecimalPoint = (typed: string) =>
  new Intl.NumberFormat().format(1.5).includes(',') ? typed.replace(',', '.') : typed;

/** $1,234.50, or $(1,234.50) for a negative amount. */
export function currency(amount: number | string, decimals = 2, withSign = true) {
  const formatted = Number(amount).toFixed(decimals);
  if (formatted === 'NaN') return '';
  const [whole, ...fraction] = formatted.replace('-', '').split('.');
  const text = [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
  return `${withSign ? '$' : ''}${Number(formatted) < 0 ? `(${text})` : text}`;
}

/** $1.3M, $45.5K, $999 */
export function shortCurrency(amount: number | null | undefined) {
  if (amount === null || amount === undefined) return undefined;
  const withoutZero = (value: number) => Number(value.toFixed(1));
  if (amount >= 1_000_000) return `$${withoutZero(amount / 1_000_000)}M`;
  if (amount >= 1000) return `$${withoutZero(amount / 1000)}K`;
  return `$${amount.toFixed(0)}`;
}

/**
 * $1,234.5 or -$20, with at most 2 decimals. `minDecimals` -1 gives 2 decimals or none. Non-numbers are returned as is.
 */
export function toCurrency<Amount>(amount: Amount, minDecimals = 0) {
  if (typeof amount !== 'number') return amount;
  const atLeast = minDecimals === -1 ? (amount % 1 ? 2 : 0) : minDecimals;
  return amount.toLocaleString('en-US', {
    style: 'currency',
    currency: 'USD',
    minimumFractionDigits: atLeast,
    maximumFractionDigits: 2,
  });
}
