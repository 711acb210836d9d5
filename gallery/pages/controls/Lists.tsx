/*
 * Exercises RuvoFlatList with long, pinned, paged, refreshing, empty, failed and loading content.
 * The long lists share one array of generated jobs, and PagedList serves a slice of it through
 * usePagedList from a pretend server kept in a ref. Nothing may change the shared array, since
 * several examples and the pinned indices read it.
 */
import {useRef, useState} from 'react';
import {Text, View} from 'react-native';
import type {ListHandle} from '@/foundation/controls/lists/FastList';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {usePagedList} from '@/api/hooks/usePagedList';
import {fireEvent} from '@/foundation/platform/appEvents';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

interface Job {
  id: number;
  title: string;
}
/**
 * The text is repeated 1 to 4 times, so rows wrap to different heights: job 0 has it once, job 3
 * four times and job 4 once again. Each id equals the job's index.
 */
const jobs = Array.from({length: 10_000}, (_, id) => ({
  id,
  title: `Job ${id}: ${'logo for a bakery, '.repeat(1 + (id % 4))}`,
}));

const Row = ({title, onPress}: {title: string; onPress?: () => void}) => (
  <Text
    onPress={onPress}
    style={[TextStyle.REGULAR_LARGE, {padding: 16, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200}]}
  >
    {title}
  </Text>
);

/**
 * Built once, so it stays the same element whenever showHeader changes.
 */
const header = (
  <View style={{padding: 12, backgroundColor: RuvoColor.LIGHT_BLUE}}>
    <Text style={TextStyle.MEDIUM_MEDIUM}>Hides on the way down, comes back on the way up</Text>
  </View>
);

/**
 * The list reports through setShowHeader when the header should hide or return, and this component
 * feeds the answer back. The button holds no ref to the list; it sends an app event instead.
 */
function LongList() {
  const [showHeader, setShowHeader] = useState(true);
  return (
    <>
      <RuvoFlatList
        header={header}
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        requireScrollToListener
        data={jobs}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) => <Row title={item.title} />}
      />
      <View style={{flexDirection: 'row'}}>
        <RuvoButton title="To the top" onPress={() => fireEvent('ruvoFlatListScrollTo', undefined, true)} />
      </View>
    </>
  );
}

/**
 * Ids can serve as row indices because the two are equal in jobs: 0, 50, 100 and so on up to 9950.
 * The test in PinnedList's renderItem must use the same 50, or ordinary rows would be pinned.
 */
const everyFiftieth = jobs.filter(({id}) => id % 50 === 0).map(({id}) => id);

function PinnedList() {
  // Gives the buttons the list's scroll methods. A viewPosition of 0.5 puts row 4321 in the middle
  // of the window.
  const list = useRef<ListHandle>(null);
  return (
    <>
      <RuvoFlatList
        ref={list}
        data={jobs}
        stickyHeaderIndices={everyFiftieth}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) =>
          item.id % 50 ? (
            <Row title={item.title} />
          ) : (
            <Text style={[TextStyle.MEDIUM_MEDIUM, {padding: 8, backgroundColor: RuvoColor.LIGHT_BLUE}]}>
              From {item.id}
            </Text>
          )
        }
      />
      <View style={{flexDirection: 'row', gap: 8}}>
        <RuvoButton title="To row 4321" onPress={() => list.current?.scrollToIndex({index: 4321, viewPosition: 0.5})} />
        <RuvoButton title="To the end" onPress={() => list.current?.scrollToEnd()} />
      </View>
    </>
  );
}

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** The third page fails once. Pressing a row removes it. */
function PagedList() {
  // A ref, so that the data outlives renders and changing it causes none. The slice is a copy of
  // 95 jobs, which makes four pages of 20 and a last one of 15.
  const server = useRef({jobs: jobs.slice(0, 95), failures: 0});
  const {listProps, removeItem, total} = usePagedList<Job>(
    async (page) => {
      await wait(800);
      // The counter is read before it rises: 0 lets the first request for page 3 fail, and 1 or
      // more lets a retry through. Other pages stop at the first condition and leave it alone.
      if (page === 3 && !server.current.failures++)
        return {Error: {ErrorCode: 500, ErrorMessage: 'The server did not answer'}};
      // Pages count from 1, so page 2 is rows 20 to 39. The total is read anew each time and
      // therefore follows removals.
      return {items: server.current.jobs.slice((page - 1) * 20, page * 20), total: server.current.jobs.length};
    },
    {keyOf: (job) => job.id},
  );
  // Removes the job on both sides. If only the list dropped it, a reload would bring it back and
  // the server's total would be one too high.
  const remove = (job: Job) => {
    // Compares by identity, so the row must be the very object that the server handed out. filter
    // builds a new array and leaves the shared jobs intact.
    server.current.jobs = server.current.jobs.filter((other) => other !== job);
    removeItem(job);
  };
  return (
    <>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{total} jobs</Text>
      <RuvoFlatList {...listProps} renderItem={({item}) => <Row title={item.title} onPress={() => remove(item)} />} />
    </>
  );
}

const nothing = (
  <View style={LoaderStyle}>
    <Text style={TextStyle.REGULAR_LARGE}>No saved searches yet</Text>
  </View>
);

/**
 * The placeholder for the loading state: a single bar, 20 high.
 */
const skeleton = <Skeleton root={{padding: 16}} levelone={[{attributes: {height: 20}}]} />;

/**
 * Every entry sets a height, because a list fills the space it is given and needs a bounded window
 * to scroll in.
 */
export default [
  {name: 'RuvoFlatList', height: 480, states: {'10,000 rows': <LongList />}},
  {name: 'RuvoFlatList with pinned rows', height: 480, states: {'': <PinnedList />}},
  {name: 'usePagedList', height: 480, states: {'pages of 20': <PagedList />}},
  {
    name: 'RuvoFlatList while it refreshes',
    height: 240,
    states: {
      '': (
        <RuvoFlatList
          header={header}
          data={jobs.slice(0, 2)}
          renderItem={({item}) => <Row title={item.title} />}
          refreshing
          onRefresh={() => {}}
        />
      ),
    },
  },
  {
    name: 'RuvoFlatList without rows',
    height: 240,
    states: {
      empty: <RuvoFlatList header={header} data={[]} renderItem={() => null} ListEmptyComponent={nothing} />,
      failed: (
        <RuvoFlatList
          data={[]}
          renderItem={() => null}
          error="No answer from Ruvo. Check your connection."
          onRetry={() => {}}
        />
      ),
      loading: <RuvoFlatList header={header} isLoading renderItem={() => null} skeleton={skeleton} />,
      'loading without a skeleton': <RuvoFlatList isLoading renderItem={() => null} />,
    },
  },
] satisfies Entry[];
