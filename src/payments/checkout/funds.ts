import {sum, toAmount} from '../shared/amounts';
import type {CheckoutData} from './checkoutData';

/** The amount applied from each source, with two decimals; "" for a source that is not ticked. */
export interface AppliedFunds {
  vaultraValue: string;
  cashAccountValue: string;
}

export const noFunds: AppliedFunds = {vaultraValue: '', cashAccountValue: ''};

/** The amount to apply from one source: what the other leaves unpaid, up to the available balance. */
const fill = (data: CheckoutData, available: number, other: string) =>
  Math.max(0, Math.min(sum([data.TotalPayableAmount, -toAmount(other)]), available)).toFixed(2);

const unlessZero = (value: string) => (toAmount(value) ? value : '');

/** Vaultra first, then the cash account. */
export function getInitialFunds(data: CheckoutData): AppliedFunds {
  const vaultraValue = data.appliesVaultra ? unlessZero(fill(data, data.VaultraValuePayable, '')) : '';
  return {vaultraValue, cashAccountValue: unlessZero(fill(data, data.CashAccountBalance, vaultraValue))};
}

/** After a reload the amounts stay, unless their source is no longer offered: nobody could take them out then. */
export function keepFunds(data: CheckoutData, funds: AppliedFunds): AppliedFunds {
  // The Vaultra of several jobs cannot be edited, so it follows what is available now.
  const isWhole = data.HasMoreThanOneVaultraAccount && !!funds.vaultraValue;
  const vaultraValue = isWhole ? data.VaultraValuePayable.toFixed(2) : funds.vaultraValue;
  return {
    vaultraValue: data.UseVaultra ? vaultraValue : '',
    cashAccountValue: data.ShowCashAccount ? funds.cashAccountValue : '',
  };
}

export const toggleCashAccount = (data: CheckoutData, funds: AppliedFunds): AppliedFunds => ({
  ...funds,
  cashAccountValue: funds.cashAccountValue ? '' : fill(data, data.CashAccountBalance, funds.vaultraValue),
});

export function toggleVaultra(data: CheckoutData, funds: AppliedFunds): AppliedFunds {
  if (!data.HasMoreThanOneVaultraAccount)
    return {
      ...funds,
      vaultraValue: funds.vaultraValue ? '' : fill(data, data.VaultraValuePayable, funds.cashAccountValue),
    };
  // The Vaultra funds of several jobs are applied in full and cannot be unticked; the cash amount shrinks to fit.
  if (funds.vaultraValue) return funds;
  const vaultraValue = data.VaultraValuePayable.toFixed(2);
  return {vaultraValue, cashAccountValue: funds.cashAccountValue && fill(data, data.CashAccountBalance, vaultraValue)};
}

/** What the applied funds leave for a payment method, and what is wrong with them. */
export function checkFunds(data: CheckoutData, funds: AppliedFunds) {
  const vaultra = toAmount(funds.vaultraValue);
  const cash = toAmount(funds.cashAccountValue);
  const left = sum([data.TotalPayableAmount, -vaultra, -cash]);
  const problems = {
    exceedsTotal: left < 0,
    exceedsVaultra: vaultra > data.VaultraValuePayable,
    exceedsCash: cash > data.CashAccountBalance,
    lacksFunds: left > 0 && !data.UsePayMethods,
  };
  return {
    ...problems,
    hasError: Object.values(problems).some(Boolean),
    remaining: Math.max(left, 0),
    needsMethod: left > 0 && data.UsePayMethods,
  };
}
