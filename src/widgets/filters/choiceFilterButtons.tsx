import {FilterButton} from './FilterButton';
import {radioList, tickList, type ChoiceRow} from './tickList';
import {useFilterSheet} from './useFilterSheet';

interface Props<Value> {
  title: string;
  /** Defaults to the chip's title. */
  sheetTitle?: string;
  sheetHeight: number;
  rows: readonly ChoiceRow<Value>[];
  disabled?: boolean;
  testID?: string;
}

/** A chip for one choice out of a table, whose first row means "any". */
export function SingleChoiceFilterButton<Value>({
  title,
  sheetTitle = title,
  sheetHeight,
  rows,
  value,
  onChange,
  ...chip
}: Props<Value> & {value: Value; onChange: (value: Value) => void}) {
  const openFilter = useFilterSheet();
  function open() {
    const {option, readChosen} = radioList(rows, value);
    openFilter({
      title: sheetTitle,
      height: sheetHeight,
      options: [option],
      onApply: () => onChange(readChosen()),
      onClear: () => onChange(rows[0].value),
    });
  }
  return <FilterButton {...chip} title={title} isSelected={value !== rows[0].value} openBottomSheet={open} />;
}

/** A chip for any number of choices out of a table. The values keep the order in which they were ticked. */
export function MultiChoiceFilterButton<Value>({
  title,
  sheetTitle = title,
  sheetHeight,
  rows,
  values,
  onChange,
  ...chip
}: Props<Value> & {values: readonly Value[]; onChange: (values: Value[]) => void}) {
  const openFilter = useFilterSheet();
  function open() {
    const {option, readTicked} = tickList(rows, values);
    openFilter({
      title: sheetTitle,
      height: sheetHeight,
      options: [option],
      onApply: () => onChange(readTicked()),
      onClear: () => onChange([]),
    });
  }
  return (
    <FilterButton
      {...chip}
      title={title}
      isSelected={values.length > 0}
      badgeCount={values.length}
      openBottomSheet={open}
    />
  );
}
