import type {Keyed} from '@/api/records/payments';
import {getRoundOffValue} from '@/foundation/helpers/money';

/** Rounded to cents, so that 0.70 and 0.10 make 0.80. */
export const sum = (amounts: number[]) => getRoundOffValue(amounts.reduce((all, amount) => all + amount, 0));

/** Parses a typed amount. An empty field, or a lone point, counts as 0. */
export const toAmount = (text: string) => Number(text) || 0;

export const getCashback = (amount: number, percent: number) =>
  Math.round((Math.round(amount * 100) * percent) / 100) / 100;

/** A map lists whole-number keys first, in rising order. */
export const toEntries = <Value>(keyed?: Keyed<Value>) =>
  Array.isArray(keyed)
    ? keyed.map(({Key, Value}) => ({Key: String(Key), Value}))
    : Object.entries(keyed ?? {}).map(([Key, Value]) => ({Key, Value}));

/** The server's amounts include the fee. The fee is the total less the rounded items, so the lines always add up. */
export function splitHandlingFee<Item extends {Value: number}>(entries: Item[], percent: number) {
  const items = entries.map((item) => ({...item, AmountToShow: getRoundOffValue(item.Value / (1 + percent / 100))}));
  const total = sum(items.map(({Value}) => Value));
  const fee = percent > 0 ? sum([total, ...items.map(({AmountToShow}) => -AmountToShow)]) : 0;
  return {items, total, fee};
}
