/*
 * Lets the user drill down from a category to a subcategory to a skill, and hands the result to
 * `onApply`. One `choice` object holds the level, the chosen rows and the lists fetched so far,
 * and what is shown follows from it and the loading flag. A tap runs `choose`, which moves to the
 * next choice at once and fetches rows if the level has changed, while `goBack` returns a level.
 * Both call `requestLatest`, so an answer counts only if no newer call was made. The parent hears
 * nothing until a button of the sheet is pressed.
 */
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {FreelancersService} from '@/api/FreelancersService';
import {Loader} from '@/foundation/controls/status/Loader';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useNewestAnswer} from '@/api/hooks/requests';
import {ALL_CATEGORIES} from '@/foundation/tables/categories';
import {isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {chooseRow, finishChoice, stepBack} from './categoryChoice';
import {FilterActionButtons} from './FilterActionButtons';
import {anyCategory, type CategoryChoice} from './searchFilters';

interface Props {
  categoryFilters: CategoryChoice;
  onApply: (choice: CategoryChoice) => void;
}

/**
 * Indexed by `level`: 0 lists categories, 1 subcategories and 2 skills.
 */
const titles = ['Filter by Category', 'Filter by Subcategory', 'Filter by  Skill'];

export function CategoryFilter({categoryFilters, onApply}: Props) {
  // A working copy, seeded from the prop at mount. Later changes of the prop are not taken up.
  const [choice, setChoice] = useState(categoryFilters);
  const [isLoading, setIsLoading] = useState(false);
  const requestLatest = useNewestAnswer();

  // A choice may come without a level or lists; the defaults then show the categories, and empty
  // lists further down.
  const {category, subCategory, subSubCategory, level = 0, subCategories = [], subSubCategories = []} = choice;
  const rows = [ALL_CATEGORIES, subCategories, subSubCategories][level];
  // The row to highlight. With category 200 and subcategory 201 but no skill, it is 201, which at
  // level 2 matches the row that stands for the whole subcategory.
  const deepest = subSubCategory ?? subCategory ?? category;

  async function choose(row: (typeof rows)[number]) {
    const next = chooseRow(choice, row);
    setChoice(next);
    // A tap that stays on the level, such as one on a skill, needs no further rows.
    if (next.level === level) return;

    setIsLoading(true);
    // At level 0 the tapped row is the category itself, and `category` still holds the earlier
    // one. At level 1 the request needs both ids.
    const answer = await requestLatest(async () =>
      unwrapList(
        level === 0
          ? await FreelancersService.getSubcategory(row.Id, isFreelancer)
          : await FreelancersService.getSubSubcategory(category.Id, row.Id, isFreelancer),
      ),
    );
    // A newer call has replaced this one. The loader now belongs to that call, so it must not be
    // cleared here.
    if (!answer) return;
    setIsLoading(false);
    // The level has already changed, so the user sees no new rows but can still go back or apply
    // the category.
    if (hasFailed(answer)) return;
    const found = answer.data;
    // Builds on `next`, because `choice` in this closure is still the one from before the tap. The
    // first subcategory is preselected: if the answer starts with "All Design", that row is
    // highlighted. An empty answer leaves `subCategory` undefined.
    setChoice(
      level === 0 ? {...next, subCategories: found, subCategory: found[0]} : {...next, subSubCategories: found},
    );
  }

  function goBack() {
    // Discard the pending response for the level being left.
    void requestLatest(async () => {});
    // The discarded request returns before it resets the flag, so the loader would stay without
    // this line.
    setIsLoading(false);
    setChoice(stepBack(choice));
  }

  return (
    <SheetFrame
      title={titles[level]}
      titleTestID={TestIDType.Text + 'FilterBy'}
      actions={
        <FilterActionButtons onApply={() => onApply(finishChoice(choice))} onClear={() => onApply(anyCategory())} />
      }
    >
      {level > 0 && (
        <View style={styles.header} testID={TestIDType.View + 'CatHeader'}>
          <Pressable
            role="button"
            aria-label="Back"
            hitSlop={12}
            onPress={goBack}
            testID={TestIDType.Action + 'CatHeaderBack'}
          >
            <RuvoIcon name="chevron-left" size={20} color={RuvoColor.PRIMARY} />
          </Pressable>
          <Text numberOfLines={1} style={styles.headerTitle} testID={TestIDType.Text + 'CatHeaderTitle'}>
            {(level === 1 ? category : subCategory)?.Key}
          </Text>
        </View>
      )}
      <View style={styles.list}>
        <ScrollView key={level} testID={TestIDType.List + 'Categories'}>
          {rows.map((row, i) => {
            // Compared by `Id`, since the same entry can come from two answers as different
            // objects with different labels.
            const isChosen = row.Id === deepest.Id;
            // A row without a `Value` shows neither count nor chevron. Skills have no chevron
            // either, as no level follows.
            return (
              <Pressable
                key={row.Id}
                role="button"
                aria-selected={isChosen}
                style={({pressed}) => [styles.row, pressed && styles.pressed]}
                onPress={() => void choose(row)}
                testID={`${TestIDType.Action}Category${i}`}
              >
                <Text style={[styles.name, isChosen && styles.chosen]}>{row.Key}</Text>
                {!!row.Value && <Text style={[styles.count, isChosen && styles.chosen]}>{row.Count}</Text>}
                {!!row.Value && level < 2 && <RuvoIcon name="chevron-right" size={20} color={RuvoColor.GREY400} />}
              </Pressable>
            );
          })}
        </ScrollView>
        {isLoading && <Loader size="large" style={styles.cover} />}
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '100%',
    marginHorizontal: 16,
    marginBottom: 8,
    paddingVertical: 8,
    paddingStart: 8,
    paddingEnd: 16,
    borderRadius: 30,
    backgroundColor: RuvoColor.LIGHT_BLUE,
  },
  headerTitle: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1},
  list: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 16, paddingVertical: 8},
  pressed: {backgroundColor: RuvoColor.GREY100},
  name: {...TextStyle.REGULAR_LARGE, flex: 1},
  count: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  chosen: {color: RuvoColor.PRIMARY},
  cover: {...StyleSheet.absoluteFill, ...LoaderStyle, backgroundColor: RuvoColor.WHITE},
});
