/*
 * Shows a filter sheet, a floating sort button and a calendar. The component that opens the sheet
 * keeps the options in its state and passes them in on each opening; applying and clearing both
 * close the sheet, but only clearing replaces the options. The sort button likewise gets its index
 * from a parent.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {CustomCalendar} from '@/widgets/filters/CustomCalendar';
import {FilterModal} from '@/widgets/filters/FilterModal';
import type {FilterOption} from '@/widgets/filters/filterOptions';
import {SortFloatingButton} from '@/widgets/filters/SortFloatingButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {JobsSortOptions} from '@/foundation/tables/codes';
import type {Entry} from '../../App';

/**
 * A function rather than a constant, so clearing gets new objects that carry nothing over from
 * earlier use.
 */
const makeOptions = (): FilterOption[] => [
  {type: 'input', title: 'Invoice Number', placeholder: 'Enter invoice number'},
  {type: 'daterange', title: 'Invoice Date'},
  {type: 'single', title: 'Type', options: ['Any', 'Invoice', 'Deposit request']},
  {type: 'multiple', title: 'Status', options: ['Paid', 'Unpaid', 'Waiting for approval', 'Cancelled']},
];

/** Keeps its options, so that the sheet reopens with the last choice. */
function OpenFilter() {
  const sheet = useBottomSheet();
  // Passes makeOptions itself, not its result, so the options are built for the first render and
  // not again on later ones.
  const [options, setOptions] = useState(makeOptions);
  const close = () => sheet.close();
  // Puts fresh options in state before closing, so the next opening builds its content from them.
  // Applying keeps the same option objects.
  function clear() {
    setOptions(makeOptions());
    close();
  }
  return (
    <RuvoOutlineButton
      title="Filter"
      onPress={() =>
        sheet.open({
          avoidKeyboard: true,
          content: <FilterModal filter={{title: 'Filter by', options}} onApplyFilter={close} onClearFilter={clear} />,
        })
      }
    />
  );
}

function Sort({disabled}: {disabled?: boolean}) {
  const [index, setIndex] = useState(0);
  return (
    <View style={{height: 80}}>
      <SortFloatingButton sortArray={JobsSortOptions} selectedIndex={index} onSelect={setIndex} disabled={disabled} />
    </View>
  );
}

/**
 * Counts a day as 24 hours: 10 adds 864,000,000 milliseconds to the present moment, which keeps
 * the time of day unless the clocks change in between.
 */
const daysFromNow = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000);

/**
 * The calendar limits are worked out once, when the module loads. Days 1 to 10 run from tomorrow
 * to the tenth day, ten days with both ends counted.
 */
export default [
  {name: 'FilterModal', states: {normal: <OpenFilter />}},
  {name: 'SortFloatingButton', states: {normal: <Sort />, disabled: <Sort disabled />}},
  {
    name: 'CustomCalendar',
    states: {
      normal: <CustomCalendar />,
      'the next ten days only': <CustomCalendar minDate={daysFromNow(1)} maxDate={daysFromNow(10)} />,
    },
  },
] satisfies Entry[];
