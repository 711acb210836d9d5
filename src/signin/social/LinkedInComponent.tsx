import {SafeAreaView} from 'react-native-safe-area-context';
import {WebView} from '@/foundation/platform/WebView';
import {CommonStyles} from '@/foundation/theme/theme';
import {readLinkedInAnswer} from './linkedInAnswer';

interface Props {
  /** LinkedIn's page on which the user signs in. */
  uri: string;
  /** Comes back with the code. */
  state: string;
  /** Closes the sheet around it, with the code or without one. */
  close: (code?: string) => void;
}

export const LinkedInComponent = ({uri, state, close}: Props) => (
  <SafeAreaView edges={['bottom']} style={CommonStyles.flex}>
    <WebView
      source={{uri}}
      onNavigationStateChange={({url}) => {
        const code = readLinkedInAnswer(url, state);
        if (code !== undefined) close(code);
      }}
      onError={() => close()}
      style={CommonStyles.flex}
    />
  </SafeAreaView>
);
