import {AccessibilityInfo} from 'react-native';

/** Has the screen reader speak the text. */
export const announce = (text: string) =>
  // VoiceOver drops an ordinary announcement when the screen changes at the same time.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true, priority: 'high'});
