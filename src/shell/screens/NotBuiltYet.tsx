import {useNavigation, useRoute} from '@react-navigation/native';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {goBack, NavigationService} from '../../foundation/platform/navigation';
import {LoaderStyle, RuvoColor, TextStyle} from '../../foundation/theme/theme';
import {selectIsLoggedIn} from '../store/slices';

/** Stands in for every screen that is still to come. */
export function NotBuiltYet() {
  const {name} = useRoute();
  const isTab = useNavigation().getState()?.type === 'tab';
  const isLoggedIn = useSelector(selectIsLoggedIn);

  return (
    <View style={styles.page}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.note}>This screen is not built yet.</Text>
      {!isTab && (
        <Pressable role="button" onPress={() => (isLoggedIn ? goBack() : NavigationService.reset('Login'))}>
          <Text style={styles.link}>{isLoggedIn ? 'Go back' : 'Back to log-in'}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {...LoaderStyle, backgroundColor: RuvoColor.WHITE, padding: 16, gap: 8},
  name: TextStyle.MEDIUM_XLARGE,
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  link: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY, padding: 12},
});
