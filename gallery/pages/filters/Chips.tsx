import {useState, type ReactNode} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {Provider} from 'react-redux';
import {CategoryFilterButton} from '@/widgets/filters/CategoryFilterButton';
import {FilterButton} from '@/widgets/filters/FilterButton';
import {LocationFilter} from '@/widgets/filters/LocationFilter';
import {LocationFilterButton} from '@/widgets/filters/LocationFilterButton';
import {MoreFiltersButton} from '@/widgets/filters/MoreFiltersButton';
import {anyCategory, type SearchFilters} from '@/widgets/filters/searchFilters';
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
  const onApplyFilter = (change: Partial<SearchFilters>) => setFilters({...filters, ...change});
  const chip = {filters, disabled, onApplyFilter};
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

store.dispatch(setUpFreelancerTags(tags));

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
