import type {StyleProp, ViewStyle} from 'react-native';
import {WebView} from 'react-native-webview';
import {isWebAddress} from '../helpers/links';
import {settings} from './settings';

interface Props {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

/** A film or page that a text from outside embeds. It gets no files, scripts or messages of the app. */
export const EmbeddedPage = ({uri, style}: Props) => (
  <WebView
    // YouTube plays nothing for a page that does not say who it is.
    source={{uri, headers: {Referer: `${settings.BASE}/`}}}
    // Without the star the web view hands links of other kinds to the phone, which opens them without being asked.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({url}) => isWebAddress(url) || url.startsWith('about:')}
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    style={style}
    testID="ViewEmbeddedPage"
  />
);
