/*
 * Shows the filter chips of a search, together and one by one. The combined example keeps one
 * filters object in state, hands it to six chips and prints it as JSON below them, so the effect
 * of a change can be read. The choice chips keep their own values instead. The sample data stands
 * at module level, and the tags also go into the Redux store.
 */
import {useState, type ReactNode} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {Provider} from 'react-redux';
import {CategoryFilterButton} from '@/widgets/filters/CategoryFilterButton';
import {MultiChoiceFilterButton, SingleChoiceFilterButton} from '@/widgets/filters/choiceFilterButtons';
import {FilterButton} from '@/widgets/filters/FilterButton';
import {FilterStrip} from '@/widgets/filters/FilterStrip';
import {LocationFilter} from '@/widgets/filters/LocationFilter';
import {LocationFilterButton} from '@/widgets/filters/LocationFilterButton';
import {MoreFiltersButton} from '@/widgets/filters/MoreFiltersButton';
import {NoResults} from '@/widgets/filters/NoResults';
import {anyCategory, type SearchFilters} from '@/widgets/filters/searchFilters';
import {SkillSuggestions} from '@/widgets/filters/SkillSuggestions';
import {StatsFilterButton} from '@/widgets/filters/StatsFilterButton';
import {StatusFilterButton} from '@/widgets/filters/StatusFilterButton';
import {TagsFilterButton} from '@/widgets/filters/TagsFilterButton';
import {TextStyle} from '@/foundation/theme/theme';
import {setUpFreelancerTags} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import type {Entry} from '../../App';

const none = () => {};

const Row = ({children}: {children: ReactNode}) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{gap: 8}}>
    {children}
  </ScrollView>
);

/**
 * The counts cover a large number, a small one, zero and none at all, so the location controls
 * meet each case.
 */
const places = [
  {Id: 1, Key: 'New York, New York, United States', Value: 'ny', Count: 412},
  {Id: 2, Key: 'Lisbon, Portugal', Value: 'lisbon', Count: 38},
  {Id: 3, Key: 'United Kingdom', Value: 'uk', Count: 0},
  {Id: 4, Key: 'Hamburg, Germany', Value: 'hamburg'},
];
const showOnly = [
  {Key: 'Hide Freelancers without WhatsApp', Value: 'withwhatsapp'},
  {Key: 'Hide Freelancers without Portfolio', Value: 'withportfolio'},
];
const tags = [
  {Key: 'Design', Value: 1},
  {Key: 'Fast', Value: 2},
];

/**
 * Gives each of the six groups a starting value. Both copies of Chips begin with this same object,
 * so it must be replaced and not changed in place.
 */
const noFilters: SearchFilters = {
  categoryFilters: anyCategory(),
  locationFilters: {locations: []},
  statsFilters: {},
  moreFilters: [],
  tagsFilters: [],
  statusFilters: {index: 0},
};

/** Acts as a screen would: merges each chip's change into the filters. */
function Chips({disabled}: {disabled?: boolean}) {
  const [filters, setFilters] = useState(noFilters);
  // The merge is shallow: a change that carries locationFilters replaces that whole group and
  // leaves the other five alone. A chip therefore has to report its group complete, not just the
  // part that changed.
  const onApplyFilter = (change: Partial<SearchFilters>) => setFilters({...filters, ...change});
  const chip = {filters, disabled, onApplyFilter};
  // The printed copy sets categoryFilters to undefined, which JSON.stringify leaves out, so the
  // line begins with locationFilters. The tags chip gets no list as a prop, unlike the location
  // chip with its places.
  return (
    <Provider store={store}>
      <Row>
        <CategoryFilterButton {...chip} />
        <LocationFilterButton {...chip} topLocations={places} eventTag="GalleryLocation" />
        <StatsFilterButton {...chip} />
        <MoreFiltersButton {...chip} showOnlyFilters={showOnly} />
        <TagsFilterButton {...chip} />
        <StatusFilterButton {...chip} />
      </Row>
      <Text style={TextStyle.REGULAR_SMALL}>{JSON.stringify({...filters, categoryFilters: undefined})}</Text>
    </Provider>
  );
}

const kinds = [
  {text: 'Any', value: ''},
  {text: 'Hourly', value: 'hourly'},
  {text: 'Fixed Price', value: 'fixed'},
];

/**
 * A single choice is kept as one string and several choices as an array, so the two handlers take
 * different types though the rows have one shape. The second chip gets kinds.slice(1), just Hourly
 * and Fixed Price, since Any would contradict a pick beside it.
 */
function ChoiceChips() {
  const [value, setValue] = useState('');
  const [values, setValues] = useState(['hourly']);
  return (
    <FilterStrip>
      <SingleChoiceFilterButton title="One" sheetHeight={300} rows={kinds} value={value} onChange={setValue} />
      <MultiChoiceFilterButton
        title="Several"
        sheetHeight={300}
        rows={kinds.slice(1)}
        values={values}
        onChange={setValues}
      />
    </FilterStrip>
  );
}

const skills = ['Logo Design', 'Menu Design'].map((Key) => ({Key, Value: Key}));

// Runs on import, so the tags are in the store before the chips first render. Nothing here takes
// them out again, so other users of the same store see them too.
store.dispatch(setUpFreelancerTags(tags));

/**
 * LocationFilter sits in a view with flex 1 to fill the height given to its entry. Its limit of
 * two is below the four sample places, so the limit can be reached.
 */
export default [
  {name: 'Search filter chips', states: {normal: <Chips />, disabled: <Chips disabled />}},
  {
    name: 'FilterButton',
    states: {
      '': (
        <Row>
          <FilterButton title="Normal" openBottomSheet={none} />
          <FilterButton title="Applied" isSelected openBottomSheet={none} />
          <FilterButton title="Applied" isSelected badgeCount={3} openBottomSheet={none} />
          <FilterButton title="Disabled" disabled openBottomSheet={none} />
        </Row>
      ),
    },
  },
  {name: 'Chips from a table of choices', states: {'': <ChoiceChips />}},
  {
    name: 'SkillSuggestions',
    height: 160,
    states: {
      found: <SkillSuggestions suggestions={skills} onChoose={none} />,
      'not found': <SkillSuggestions suggestions={[]} onChoose={none} />,
    },
  },
  {name: 'NoResults', height: 220, states: {'': <NoResults title="There are no jobs to show." />}},
  {
    name: 'LocationFilter',
    height: 420,
    states: {
      'to pick up to two places': (
        <View style={{flex: 1}}>
          <LocationFilter
            title="Select Locations"
            locations={places}
            maxLocations={2}
            showFilterButtons={false}
            setFilters={none}
          />
        </View>
      ),
    },
  },
] satisfies Entry[];
