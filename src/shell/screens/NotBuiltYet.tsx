/*
 * Stands in for a route without a finished screen and shows the route's own name as its title. The
 * header depends on two things: signed-in users get a plain title in a tab and a back button
 * elsewhere, and signed-out users get no header but a button that resets to the log-in.
 */
import {useNavigation, useRoute} from '@react-navigation/native';
import {StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/BackButtonHeader';
import {RuvoButton} from '@/foundation/controls/RuvoButton';
import {RuvoTitleHeader} from '@/foundation/controls/RuvoTitleHeader';
import {NavigationService} from '@/foundation/platform/navigation';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectIsLoggedIn} from '../store/slices';

/** The placeholder for screens that are not built yet. */
export function NotBuiltYet() {
  const {name} = useRoute();
  // This is the state of the navigator that directly holds the route. A screen in a stack nested
  // inside a tab therefore counts as a stack screen and gets the back button.
  const isTab = useNavigation().getState()?.type === 'tab';
  const isLoggedIn = useSelector(selectIsLoggedIn);

  return (
    <View style={styles.screen}>
      {isLoggedIn && (isTab ? <RuvoTitleHeader title={name} /> : <BackButtonHeader title={name} />)}
      <View style={styles.content}>
        <Text style={TextStyle.MEDIUM_XLARGE}>{name}</Text>
        <Text style={styles.note}>This screen is not built yet.</Text>
        {!isLoggedIn && (
          <View style={CommonStyles.row}>
            <RuvoButton
              title="Back to log-in"
              paddingStart={24}
              paddingEnd={24}
              onPress={() => NavigationService.reset('Login')}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  content: {...LoaderStyle, padding: 16, gap: 12},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
