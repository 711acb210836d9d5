import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';

/** The link under a list that has further pages, or a spinner while one loads. */
export const LoadMore = ({isLoading, onPress, name}: {isLoading: boolean; onPress: () => void; name: string}) =>
  isLoading ? (
    <View style={styles.spinner} testID={TestIDType.View + name}>
      <ActivityIndicator color={RuvoColor.PRIMARY} />
    </View>
  ) : (
    <TextLink title="Load More" name={name} onPress={() => onPress()} />
  );

const styles = StyleSheet.create({
  spinner: {height: 44, justifyContent: 'center'},
});
