/*
 * Shows the four tabs of the profile under one header and reports changes of tab to analytics. One
 * table holds the key, title, scene and event name of each tab, and the selected index points into
 * it for the tab view and the report alike.
 */
import {memo, useState} from 'react';
import {StyleSheet} from 'react-native';
import {CollapsibleTabView} from '@/foundation/controls/tabs/CollapsibleTabView';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {windowWidth} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {AboutTab} from '../aboutFreelancer/AboutTab';
import {PerformanceTab} from '../performance/PerformanceTab';
import {PortfolioTab} from '../portfolios/PortfolioTab';
import {ServiceTab} from '../services/ServiceTab';
import {ABOUT_TABKEY, PERFORMANCE_TABKEY, PORTFOLIO_TABKEY, SERVICE_TABKEY} from './profileContext';
import {ScrollableHeader} from './ScrollableHeader';

/**
 * The order here is the order of the tabs: index 2 is Performance and logs
 * 'ViewFreelancerProfile-Reviews'. The key is copied from the title, so titles must differ.
 */
const routes = [
  {tabKey: SERVICE_TABKEY, title: 'Services', Scene: ServiceTab, pageTitle: 'ViewFreelancerProfile-Services'},
  // The analytics reports know this event by its misspelt name.
  {tabKey: PORTFOLIO_TABKEY, title: 'Portfolios', Scene: PortfolioTab, pageTitle: 'ViewFreelancerProfiertle-Portfolio'},
  {tabKey: PERFORMANCE_TABKEY, title: 'Performance', Scene: PerformanceTab, pageTitle: 'ViewFreelancerProfile-Reviews'},
  {tabKey: ABOUT_TABKEY, title: 'About', Scene: AboutTab, pageTitle: 'ViewFreelancerProfile-About'},
].map((route) => ({...route, key: route.title}));

/** All four tabs are mounted, and start loading, when the sheet opens. */
export const FreelancerProfileTabs = memo(function FreelancerProfileTabs() {
  const [index, setIndex] = useState(0);

  // A repeated index is ignored, so choosing the current tab logs no second event. Services, the
  // tab shown at the start, is not logged from here on opening either.
  function changeTab(next: number) {
    if (next === index) return;
    setIndex(next);
    FirebaseAnalytics.logTrackEvent(routes[next].pageTitle);
  }

  return (
    <CollapsibleTabView
      navigationState={{index, routes}}
      routeKeyProp="tabKey"
      onIndexChange={changeTab}
      renderHeader={() => <ScrollableHeader />}
      renderScene={({route: {Scene}}) => <Scene />}
      initialLayout={{width: windowWidth}}
      disableSnap
      style={styles.tabs}
    />
  );
});

const styles = StyleSheet.create({
  tabs: {backgroundColor: RuvoColor.WHITE},
});
