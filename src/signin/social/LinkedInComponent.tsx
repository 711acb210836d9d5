import {SafeAreaView} from 'react-native-safe-area-context';
import {WebView} from '@/foundation/platform/WebView';
import {CommonStyles} from '@/foundation/theme/theme';
import {readLinkedInRedirect} from './linkedInRedirect';

interface Props {
  /** LinkedIn's authorization URL. */
  uri: string;
  /** The OAuth `state`, returned with the code. */
  state: string;
  /** Closes the sheet, with the authorization code if there is one. */
  close: (code?: string) => void;
}

export const LinkedInComponent = ({uri, state, close}: Props) => (
  <SafeAreaView edges={['bottom']} style={CommonStyles.flex}>
    <WebView
      source={{uri}}
      onNavigationStateChange={({url}) => {
        const code = readLinkedInRedirect(url, state);
        if (code !== undefined) close(code);
      }}
      onError={() => close()}
      style={CommonStyles.flex}
    />
  </SafeAreaView>
);
