/** Fees and times of the ways to send money from a bank. */
export const transferTerms = {
  wire: 'Within US: $10 Fee, 2 days | Outside US: $20 Fee, 5 days',
  ach: 'US Only | Processed in 2 days',
  check: 'US Only | Processed in 5 days',
};
