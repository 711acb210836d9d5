import type {MultipleOption, SingleOption} from './filterOptions';

export interface ChoiceRow<Value> {
  text: string;
  value: Value;
}

/** A check box group that works with values instead of indexes. Values without a row are dropped. */
export function tickList<Value>(rows: readonly ChoiceRow<Value>[], ticked: readonly Value[], title?: string) {
  const option: MultipleOption = {
    type: 'multiple',
    title,
    options: rows.map(({text}) => text),
    filterType: ticked.map((value) => rows.findIndex((row) => row.value === value)).filter((place) => place >= 0),
  };
  return {option, readTicked: () => (option.filterType ?? []).map((place) => rows[place].value)};
}

/** The same for radio buttons. A value without a row selects the first. */
export function radioList<Value>(rows: readonly ChoiceRow<Value>[], chosen: Value, title?: string) {
  const place = rows.findIndex(({value}) => value === chosen);
  const option: SingleOption = {
    type: 'single',
    title,
    options: rows.map(({text}) => text),
    filterType: Math.max(0, place),
  };
  return {option, readChosen: () => rows[option.filterType ?? 0].value};
}
