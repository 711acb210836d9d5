import type {StyleProp, ViewStyle} from 'react-native';
import {WebView} from 'react-native-webview';
import {isWebAddress} from '../helpers/links';
import {settings} from './settings';

interface Props {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

/** A video or page embedded in untrusted HTML. It has no access to the app's files, scripts or messages. */
export const EmbeddedPage = ({uri, style}: Props) => (
  <WebView
    // YouTube refuses to play without a Referer.
    source={{uri, headers: {Referer: `${settings.BASE}/`}}}
    // Without the wildcard, the web view passes other schemes to the system, which opens them without asking.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({url}) => isWebAddress(url) || url.startsWith('about:')}
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    style={style}
    testID="ViewEmbeddedPage"
  />
);
