import type {StyleProp, ViewStyle} from 'react-native';
import {isEmbeddable} from '../helpers/links';
import {settings} from './settings';
import {WebView} from './WebView';

interface Props {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

/** YouTube refuses to play without a Referer, which the frame takes from here. */
const baseUrl = new URL(`${settings.BASE}/`).href;

const escape = (text: string) => text.replace(/[&"<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The page has the site's origin, so its policy lets no script run in it. The sandbox refuses dialogs, downloads, new
 * windows and leaving the frame. Android does not ask the app before a frame follows a redirect to the site;
 * `credentialless` keeps the session's cookies from it.
 */
const pageAround = (uri: string) => `<!doctype html>
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; frame-src http: https:">
<meta name="viewport" content="width=device-width, initial-scale=1">
<iframe src="${escape(new URL(uri).href)}" credentialless
  sandbox="allow-scripts allow-same-origin allow-presentation"
  allow="fullscreen; encrypted-media; picture-in-picture" allowfullscreen
  style="position: fixed; top: 0; left: 0; width: 100%; height: 100%; border: 0"></iframe>`;

/** A video or page embedded in untrusted HTML. It has no access to the app's files, scripts or messages. */
export function EmbeddedPage({uri, style}: Props) {
  if (!isEmbeddable(uri)) return null;
  return (
    <WebView
      source={{html: pageAround(uri), baseUrl}}
      // Without the wildcard, the web view passes other schemes to the system, which opens them without asking.
      originWhitelist={['*']}
      // iOS asks about our own page too, and about every frame and redirect within it.
      onShouldStartLoadWithRequest={({url}) => url === baseUrl || url.startsWith('about:') || isEmbeddable(url)}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      style={style}
      testID="ViewEmbeddedPage"
    />
  );
}
