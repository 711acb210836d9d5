/*
 * Shows a plain tab strip and a tab view with a collapsible header. In both, the selected index
 * lives in the parent component, goes down as a prop and comes back through a callback. In the
 * collapsible one, the route's key also goes to its scene, which passes it to a hook to get list
 * props, so the key ties a tab to its list.
 */
import {useState} from 'react';
import {Animated, Text, View} from 'react-native';
import {CollapsibleTabView} from '@/foundation/controls/tabs/CollapsibleTabView';
import {useCollapsibleScene} from '@/foundation/controls/tabs/collapsibleScenes';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

function Strip({titles, scrollEnabled}: {titles: string[]; scrollEnabled?: boolean}) {
  const [active, setActive] = useState(0);
  // A title doubles as its route's key, so the titles in one strip must differ.
  const routes = titles.map((title) => ({key: title, title}));
  return <RuvoTabView {...{routes, scrollEnabled}} activeTabIndex={active} onTabPressed={setActive} />;
}

/**
 * The hook's props are spread first, so the data and renderItem given here win over any of the
 * same name. The items are plain strings, so the list falls back to the index as key.
 */
function Scene({name, rows}: {name: string; rows: number}) {
  return (
    <Animated.FlatList
      {...useCollapsibleScene(name)}
      data={Array.from({length: rows}, (_, row) => `${name} ${row + 1}`)}
      renderItem={({item}) => <Text style={[TextStyle.REGULAR_LARGE, {padding: 16}]}>{item}</Text>}
    />
  );
}

/**
 * Two lists are far longer than the frame and one has three rows, so switching tabs meets content
 * with and without room to scroll. The array stays the same object across renders.
 */
const routes = [
  {key: 'Services', title: 'Services', rows: 40},
  {key: 'Portfolio', title: 'Portfolio', rows: 80},
  {key: 'About', title: 'About', rows: 3},
];

function Profile({disableSnap}: {disableSnap?: boolean}) {
  const [index, setIndex] = useState(0);
  return (
    <CollapsibleTabView
      navigationState={{index, routes}}
      onIndexChange={setIndex}
      disableSnap={disableSnap}
      renderHeader={() => (
        <View style={{height: 160, padding: 16, gap: 12, backgroundColor: RuvoColor.LIGHT_BLUE}}>
          <Text style={TextStyle.BOLD_XLARGE}>Aiko Tanaka</Text>
          <Text style={TextStyle.REGULAR_MEDIUM}>Illustrator in Kyoto</Text>
          <RuvoButton title="Get a quote" />
        </View>
      )}
      renderScene={({route}) => <Scene name={route.key} rows={route.rows} />}
    />
  );
}

export default [
  {
    name: 'RuvoTabView',
    states: {
      'more tabs than fit': <Strip titles={['Quotes (12)', 'Shortlisted', 'Hired', 'Declined', 'Archive']} />,
      'sharing the width': <Strip titles={['Inbox', 'Archive']} scrollEnabled={false} />,
    },
  },
  {
    name: 'CollapsibleTabView',
    height: 560,
    states: {'header opens or closes': <Profile />, 'header stays as it is left': <Profile disableSnap />},
  },
] satisfies Entry[];
