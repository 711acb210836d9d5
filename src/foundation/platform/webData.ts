import {requireNativeModule} from 'expo';

/**
 * Deletes the cookies and storage of all web views. The native side is `modules/web-data`: react-native-webview can't
 * delete cookies, and React Native's `clearCookies` does not reach WKWebView's.
 */
export async function clearWebData() {
  await requireNativeModule<{clear: () => Promise<void>}>('WebData').clear();
}
