/*
 * Renders a chip for several threshold groups and turns the sheet's row numbers into a record of
 * search values. Opening maps each applied value to a row, with row 0 as "Any"; applying maps the
 * rows back and replaces the whole record. The two mappings must keep the same offset of one.
 */
import {TestIDType} from '@/foundation/theme/constants';
import {FilterButton} from './FilterButton';
import type {SingleOption} from './filterOptions';
import type {ChipProps} from './searchFilters';
import {useFilterSheet} from './useFilterSheet';

interface Group {
  /**
   * The property of `statsFilters` that holds this group's value.
   */
  key: string;
  title: string;
  /** Label and search value; "Any" is added before them. */
  choices: [text: string, value: string][];
}

const earnings: Group = {
  key: 'earnings',
  title: 'All-Time Earnings',
  choices: [
    ['Above $25,000', '25k+'],
    ['Above $50,000', '50k+'],
    ['Above $100,000', '100k+'],
    ['Above $250,000', '250k+'],
  ],
};
const employers: Group = {
  key: 'emps',
  title: 'Employers Worked For',
  choices: [
    ['Over 3', '3+'],
    ['Over 7', '7+'],
    ['Over 15', '15+'],
    ['Over 25', '25+'],
  ],
};
const transactions: Group = {
  key: 'trans',
  title: 'Number of Transactions',
  choices: [
    ['Over 10', '10+'],
    ['Over 25', '25+'],
    ['Over 50', '50+'],
    ['Over 100', '100+'],
  ],
};
const largestEmployer: Group = {
  key: 'empearn',
  title: 'Largest Employer',
  choices: [
    ['Above $5,000', '5k+'],
    ['Above $10,000', '10k+'],
    ['Above $25,000', '25k+'],
    ['Above $50,000', '50k+'],
  ],
};

const groups = [earnings, employers, transactions, largestEmployer];
/** The quote list has no transactions filter and uses another key for earnings. */
const quoteGroups = [{...earnings, key: 'allTimeEarnings'}, employers, largestEmployer];

interface Props extends ChipProps<'statsFilters'> {
  fromQuotes?: boolean;
}

export function StatsFilterButton({filters: {statsFilters}, disabled, onApplyFilter, fromQuotes}: Props) {
  const openFilter = useFilterSheet();

  function open() {
    const shown = (fromQuotes ? quoteGroups : groups).map(({key, title, choices}) => {
      // `findIndex` gives -1 for a missing or unknown value, so adding 1 selects "Any". For
      // employers, "7+" is choice 1 and therefore row 2, "Over 7".
      const option: SingleOption = {
        type: 'single',
        title,
        options: ['Any', ...choices.map(([text]) => text)],
        filterType: 1 + choices.findIndex(([, value]) => value === statsFilters[key]),
      };
      return {key, choices, option};
    });
    function apply() {
      // Starts empty, so a group set to "Any" leaves no key, and keys of groups that are not shown
      // are dropped. Row 3 of the earnings group reads choice 2, "100k+". Row 0 must be skipped,
      // since it would read choice -1.
      const chosen: Record<string, string> = {};
      for (const {key, choices, option} of shown)
        if (option.filterType) chosen[key] = choices[option.filterType - 1][1];
      onApplyFilter({statsFilters: chosen});
    }
    openFilter({
      title: 'Filter by Freelancer Stats',
      options: shown.map(({option}) => option),
      onApply: apply,
      onClear: () => onApplyFilter({statsFilters: {}}),
    });
  }

  // Empty values don't count, so the badge shows the number of keys with a real threshold.
  const count = Object.values(statsFilters).filter(Boolean).length;
  return (
    <FilterButton
      title="Stats"
      isSelected={count > 0}
      badgeCount={count}
      disabled={disabled}
      openBottomSheet={open}
      testID={TestIDType.Action + 'Stats'}
    />
  );
}
