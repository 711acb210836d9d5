/*
 * Lets the user tick places, up to a limit, from a given list or from the results of a search.
 * `list` is the working copy that carries the ticks, and `found` takes its place on screen while
 * it has rows. Ticking a search result puts it into `list` through `toggle` and ends the search.
 * Requests go through `requestLatest`, so an edit or a cleared text discards the pending one. The
 * parent receives the ticked rows when a button is pressed.
 */
import {useState} from 'react';
import {Keyboard, ScrollView, StyleSheet, Text, View} from 'react-native';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {FreelancersService} from '@/api/FreelancersService';
import {ChoiceRow} from '@/foundation/controls/fields/ChoiceRow';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {Search} from '@/foundation/controls/fields/Search';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useNewestAnswer} from '@/api/hooks/requests';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FilterActionButtons} from './FilterActionButtons';
import type {SearchFilters, SearchLocation} from './searchFilters';

interface Props {
  /** Rows with `isChecked` start out ticked. The rows are not mutated. */
  locations: readonly SearchLocation[];
  title?: string;
  /** Passed to `Search`. */
  eventTag?: string;
  /**
   * Includes the rows that start out ticked. At the limit the search field and the unticked rows
   * are disabled.
   */
  maxLocations?: number;
  /** False: "Cancel" and "Apply" instead of "Apply Filters" and "Clear". */
  showFilterButtons?: boolean;
  /** Called with the ticked rows (none for "Clear"); has to close the sheet. */
  setFilters: (change: Pick<SearchFilters, 'locationFilters'>) => void;
  /** By default "Cancel" acts like "Clear". */
  onCancel?: () => void;
}

export function LocationFilter({
  locations,
  title = 'Filter by Locations',
  eventTag = 'LocationFilter',
  maxLocations = 3,
  showFilterButtons = true,
  setFilters,
  onCancel,
}: Props) {
  // Taken from the prop at mount. Each change makes a new array and a new row, so the parent's
  // rows stay as they were.
  const [list, setList] = useState(locations);
  // The text last searched for; empty when no search is active, which `toggle` relies on.
  const [query, setQuery] = useState('');
  const [found, setFound] = useState<SearchLocation[]>([]);
  const [isNotFound, setIsNotFound] = useState(false);
  const requestLatest = useNewestAnswer();

  const ticked = list.filter(({isChecked}) => isChecked);
  // Looks the place up in `list` by `Id`, because a search result is a separate object that knows
  // nothing of the ticks. A place that is already ticked thus shows its tick among the results
  // too.
  const isTicked = ({Id}: SearchLocation) => ticked.some((row) => row.Id === Id);
  const isFull = ticked.length >= maxLocations;

  // Earlier rows stay on screen until the answer arrives, since nothing is reset at the start.
  async function search(text: string) {
    if (!text.trim()) return endSearch();
    setQuery(text);
    const answer = await requestLatest(async () => unwrapList(await FreelancersService.searchLocations(text)));
    // Without an answer a newer call has taken over. After a failure the rows stay, and submitting
    // the same text tries again.
    if (!answer || hasFailed(answer)) return;
    const places = answer.data;
    // An empty answer leaves `found` alone: if "Ro" found Rome and the next search finds nothing,
    // Rome stays on screen below the notice.
    setIsNotFound(places.length === 0);
    if (places.length) setFound(places);
  }

  /** Discards the pending response, whose search text is outdated. */
  const discardResponse = () => void requestLatest(async () => {});

  // Without the discard, a pending answer would fill `found` again after the reset.
  function endSearch() {
    discardResponse();
    setQuery('');
    setFound([]);
    setIsNotFound(false);
  }

  function toggle(place: SearchLocation) {
    const isChecked = !isTicked(place);
    // A known place changes where it stands, and a new one goes to the front: with Lisbon and Oslo
    // listed, ticking a found Rome gives Rome, Lisbon, Oslo.
    setList(
      list.some(({Id}) => Id === place.Id)
        ? list.map((row) => (row.Id === place.Id ? {...row, isChecked} : row))
        : [{...place, isChecked}, ...list],
    );
    // Outside a search a tap changes the tick and nothing else.
    if (!query) return;
    Keyboard.dismiss();
    endSearch();
    // `Search` is given no value and keeps its own text, so resetting `query` does not empty the
    // field. The event reaches it by its tag.
    fireEvent('setSearchString', eventTag, '');
  }

  // The rows go out in list order and with `isChecked` set, so they start out ticked if they come
  // back as `locations`.
  const apply = () => setFilters({locationFilters: {locations: ticked}});
  const clear = () => setFilters({locationFilters: {locations: []}});

  return (
    <SheetFrame
      title={title}
      actions={
        showFilterButtons ? (
          <FilterActionButtons onApply={apply} onClear={clear} />
        ) : (
          <>
            <RuvoOutlineButton title="Cancel" onPress={onCancel ?? clear} testID={TestIDType.Action + 'SLCancel'} />
            <RuvoButton title="Apply" onPress={apply} testID={TestIDType.Action + 'SLApply'} />
          </>
        )
      }
    >
      <View style={styles.search}>
        <Search
          dynamicSearchEnabled
          placeholder="City, State or Country"
          editable={!isFull}
          eventTag={eventTag}
          onChangeText={discardResponse}
          onEnter={search}
        />
      </View>
      {isNotFound && (
        <Text role="alert" style={styles.notFound} testID={TestIDType.Error + 'NoLocation'}>
          This location can not be found
        </Text>
      )}
      <ScrollView keyboardShouldPersistTaps="handled" testID={TestIDType.List + 'List'}>
        {(found.length ? found : list).map((place, i) => {
          // Ticked rows stay enabled at the limit, because unticking one is how the user makes
          // room for another.
          const isDimmed = isFull && !isTicked(place);
          // A count of 0 is shown; a missing or negative one is not.
          return (
            <View key={place.Id} style={[styles.row, isDimmed && styles.dimmed]}>
              <ChoiceRow
                kind="checkbox"
                title={place.Key}
                isSelected={isTicked(place)}
                disabled={isDimmed}
                onPress={() => toggle(place)}
                style={styles.choice}
                testID={`${TestIDType.Action}Loc${i}`}
              />
              {typeof place.Count === 'number' && place.Count >= 0 && <Text style={styles.count}>{place.Count}</Text>}
            </View>
          );
        })}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: 16, paddingBottom: 12},
  notFound: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED, paddingHorizontal: 16, paddingBottom: 8},
  row: {flexDirection: 'row', alignItems: 'center', paddingEnd: 16},
  dimmed: {opacity: 0.4},
  choice: {flex: 1, paddingHorizontal: 16, paddingVertical: 12},
  count: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
