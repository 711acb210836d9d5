import {View} from 'react-native';
import {BackButtonHeader} from '../controls/headers/BackButtonHeader';
import type {ScreenProps} from '../platform/navigation';
import {CommonStyles} from '../theme/theme';
import {CustomWebView} from './CustomWebView';

/** A web page under a header. The back arrow closes the screen; it does not go back in the page's history. */
export const WebViewScreen = ({route: {params}}: ScreenProps<'WebViewScreen'>) => (
  <View style={CommonStyles.flex}>
    <BackButtonHeader title={params.title} />
    <CustomWebView
      url={params.url}
      openPostJob={params.openPostJob}
      shouldPreventCookieConsent={params.preventCookieConsent}
    />
  </View>
);
