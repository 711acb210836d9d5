import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {useAndroidKeyboardAdjustResize} from '@/foundation/overlays/keyboard';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {RuvoColor} from '@/foundation/theme/theme';
import {AuthenticatedWebView} from '@/shell/screens/AuthenticatedWebView';
import {useQuotePage} from './useQuotePage';

/** The site's own form for sending or editing a quote. */
export function SendQuote({route}: ScreenProps<'SendQuote'>) {
  const {bottom} = useSafeAreaInsets();
  useAndroidKeyboardAdjustResize();
  return (
    <View style={[styles.screen, {paddingBottom: bottom}]}>
      <BackButtonHeader title={route.params.projectTitle} />
      {/* Navigating here for another job reuses the route, and its form has to sign in and be trimmed anew. */}
      <QuoteForm key={route.params.sendQuoteWebUrl} route={route} />
    </View>
  );
}

const QuoteForm = ({route}: ScreenProps<'SendQuote'>) => <AuthenticatedWebView {...useQuotePage(route)} />;

const styles = StyleSheet.create({screen: {flex: 1, gap: 16, backgroundColor: RuvoColor.WHITE}});
