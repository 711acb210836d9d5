/*
 * Fills the screen with a load error and a retry button, and leaves the retry itself to the
 * caller. A second button for going back appears only if a navigation object is given and it has
 * somewhere to return to.
 */
import {StyleSheet, View} from 'react-native';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';

interface Props {
  onTryAgain: () => void;
  /**
   * Without it the Go Back button is left out. goBack is handed to the button detached from its
   * object, so it must not rely on `this`.
   */
  navigation?: {canGoBack: () => boolean; goBack: () => void};
}

/** Shown in place of a screen whose chunk failed to load. */
export const NotLoaded = ({onTryAgain, navigation}: Props) => (
  <View style={styles.screen}>
    <EmptyView title="This page could not be loaded. Check your connection and try again.">
      <View style={CommonStyles.row}>
        <RuvoButton title="Try Again" paddingStart={24} paddingEnd={24} onPress={onTryAgain} />
      </View>
      {navigation?.canGoBack() && (
        <View style={CommonStyles.row}>
          <RuvoOutlineButton title="Go Back" paddingStart={24} paddingEnd={24} onPress={navigation.goBack} />
        </View>
      )}
    </EmptyView>
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: RuvoColor.WHITE}});
