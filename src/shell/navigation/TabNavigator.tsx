import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {useNavigationState, useRoute, type ParamListBase} from '@react-navigation/native';
import {useState, type ReactElement} from 'react';
import {SafeAreaView} from 'react-native-safe-area-context';
import {withErrorBoundary} from '@/foundation/controls/status/ErrorBoundary';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {isEmployer} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {MyTabBar, type Tab} from './MyTabBar';
import type {TabRoutes} from './parameters';
import {screens} from './routes';

const Tabs = createBottomTabNavigator<ParamListBase>();

const tabs: (Tab & {name: keyof TabRoutes})[] = [
  ...(isEmployer
    ? ([
        {name: 'Find Talent', icon: 'find', label: 'Find Talent', testID: 'FindTalent'},
        {name: 'Hire', icon: 'hire', label: 'Hire', testID: 'Hire'},
        {name: 'Manage', icon: 'manage', label: 'Manage', testID: 'Manage'},
      ] as const)
    : ([
        {name: 'FindWork', icon: 'find', label: 'Find Work', testID: 'FindWork'},
        {name: 'Quotes', icon: 'hire', label: 'Quotes', testID: 'Quotes'},
        {name: 'Jobs', icon: 'manage', label: 'Jobs', testID: 'Jobs'},
      ] as const)),
  {name: 'Messages', icon: 'messages', label: 'Messages', testID: 'Messages'},
  {name: 'Payment', icon: 'pay', label: 'Payments', testID: 'Payments'},
];

/** Unmounts a tab when another is selected, but not when a screen covers the tabs. */
function UnmountWhenLeft({children}: {children: ReactElement}) {
  const {key} = useRoute();
  return useNavigationState((state) => state.routes[state.index].key === key) ? children : null;
}

export function TabNavigator() {
  const [showTabBar, setShowTabBar] = useState(true);
  useAppEvent('showHideToolbar', 'Tabs', setShowTabBar);

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flex, {backgroundColor: RuvoColor.WHITE}]}>
      <Tabs.Navigator
        backBehavior="firstRoute"
        tabBar={({state}) => showTabBar && <MyTabBar tabs={tabs} focused={state.index} />}
        screenOptions={{headerShown: false}}
        screenLayout={(props) => <UnmountWhenLeft>{withErrorBoundary(props)}</UnmountWhenLeft>}
      >
        {tabs.map(({name}) => (
          <Tabs.Screen key={name} name={name} component={screens.tabs[name]} />
        ))}
      </Tabs.Navigator>
    </SafeAreaView>
  );
}
