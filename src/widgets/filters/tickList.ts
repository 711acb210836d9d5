import type {MultipleOption} from './filterOptions';

interface Row<Value> {
  text: string;
  value: Value;
}

/** A check box group that works with values instead of indexes. Values without a row are dropped. */
export function tickList<Value>(rows: Row<Value>[], ticked: Value[]) {
  const option: MultipleOption = {
    type: 'multiple',
    options: rows.map(({text}) => text),
    filterType: ticked.map((value) => rows.findIndex((row) => row.value === value)).filter((place) => place >= 0),
  };
  return {option, readTicked: () => (option.filterType ?? []).map((place) => rows[place].value)};
}
