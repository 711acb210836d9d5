/*
 * Renders filter options as text fields, radio rows, checkbox rows or date ranges, depending on
 * each option's `type`. The option objects themselves are the state: `change` writes the input
 * into them and forces a render, and the callbacks take no arguments because the caller holds the
 * same objects. An edit is therefore in the options before any button is pressed. Positions
 * recorded during layout let the list scroll to a date range when its calendar opens.
 */
import {Fragment, useReducer, useRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ChoiceRow} from '@/foundation/controls/fields/ChoiceRow';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {DateRangeFilter} from './DateRangeFilter';
import {FilterActionButtons} from './FilterActionButtons';
import type {FilterOption} from './filterOptions';

interface Props {
  /**
   * The options have to be mutable and stay the same objects while the sheet is open. If the
   * parent made new copies on each render, the input would be lost.
   */
  filter: {title: string; options: FilterOption[]};
  /** Without buttons each tap on a single choice applies at once. */
  showButtons?: boolean;
  /** Both callbacks read the choices from the options and close the sheet. */
  onApplyFilter?: () => void;
  onClearFilter?: () => void;
}

/** The content of a filter sheet. It mutates the screen's options to record the user's choices. */
export function FilterModal({filter, showButtons = true, onApplyFilter, onClearFilter}: Props) {
  const list = useRef<ScrollView>(null);
  /** The y offset of each control in the list. */
  const offsets = useRef<number[]>([]);
  // The count is not read. Raising it makes React render again, which changing an option in place
  // does not do.
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  // `Option` ties `next` to the fields of that kind of option, so a text can't be written into a
  // date range.
  function change<Option extends FilterOption>(option: Option, next: Partial<Option>) {
    Object.assign(option, next);
    rerender();
  }

  // `position` counts hidden options too, so hiding one does not shift the test ids or offsets of
  // the others.
  function control(option: FilterOption, position: number) {
    switch (option.type) {
      // An option without a text yet passes an empty string, which keeps the field controlled.
      case 'input':
        return (
          <RuvoTextInput
            containerStyle={styles.field}
            maxLength={50}
            placeholder={option.placeholder}
            value={option.text ?? ''}
            onChangeText={(text) => change(option, {text})}
            testID={`${TestIDType.TextInput}Option${position}`}
          />
        );
      case 'single':
        // Without a `filterType` the first row looks selected, but nothing is written to the
        // option until a tap.
        return option.options.map((title, index) => (
          <ChoiceRow
            key={index}
            kind="radio"
            title={title}
            isSelected={index === (option.filterType ?? 0)}
            onPress={() => {
              // The choice has to be recorded first, because `onApplyFilter` reads it from the
              // option.
              change(option, {filterType: index});
              if (!showButtons) onApplyFilter?.();
            }}
            style={styles.choice}
          />
        ));
      case 'multiple': {
        // Holds indexes in the order of the taps: with [0, 2], a tap on row 1 gives [0, 2, 1], and
        // a tap on row 0 then gives [2, 1].
        const ticked = option.filterType ?? [];
        return option.options.map((title, index) => (
          <ChoiceRow
            key={index}
            kind="checkbox"
            title={title}
            isSelected={ticked.includes(index)}
            onPress={() =>
              change(option, {
                filterType: ticked.includes(index) ? ticked.filter((other) => other !== index) : [...ticked, index],
              })
            }
            style={styles.choice}
          />
        ));
      }
      case 'daterange':
        // The calendar reports its opening from its layout event, when this control's offset has
        // long been recorded. The offset is relative to the scrolled content, as the measured view
        // is a direct child of it, so the date buttons move towards the top with the calendar
        // below.
        return (
          <DateRangeFilter
            option={option}
            onChange={(next) => change(option, next)}
            onOpenCalendar={() => list.current?.scrollTo({x: 0, y: offsets.current[position]})}
          />
        );
    }
  }

  return (
    <SheetFrame
      title={filter.title}
      titleTestID={TestIDType.Text + 'FilterTitle'}
      actions={showButtons && <FilterActionButtons onApply={onApplyFilter} onClear={onClearFilter} />}
    >
      <ScrollView
        ref={list}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        testID={TestIDType.List + 'Options'}
      >
        {filter.options.map(
          (option, position) =>
            !option.hide && (
              <Fragment key={position}>
                {!!option.title && (
                  <Text role="heading" style={styles.band} testID={`${TestIDType.Text}Option${position}`}>
                    {option.title}
                  </Text>
                )}
                <View onLayout={({nativeEvent}) => (offsets.current[position] = nativeEvent.layout.y)}>
                  {control(option, position)}
                </View>
              </Fragment>
            ),
        )}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  band: {
    ...TextStyle.MEDIUM_LARGE,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: RuvoColor.GREY_BACKGROUND,
  },
  field: {padding: 16},
  choice: {paddingHorizontal: 16, paddingVertical: 12},
});
