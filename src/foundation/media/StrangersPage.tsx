import {useReducer} from 'react';
import {Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {useIsIgnoringTaps} from '../controls/buttons/secondTap';
import {isEmbeddable} from '../helpers/links';
import {isPlayer} from '../helpers/videoLinks';
import {EmbeddedPage} from '../platform/EmbeddedPage';
import {TestIDType} from '../theme/constants';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Props {
  uri: string;
  style: StyleProp<ViewStyle>;
  /** The addresses of the pages that the reader has opened in this text. */
  openedPages: Set<string>;
  /** The page could not be used here: only the beginning of its text is visible. */
  isCut: boolean;
}

const MAX_HOST_LENGTH = 30;

/** The end of a host name tells whose it is: "www.youtube.com.thief.example". */
function nameHost(uri: string) {
  const {hostname} = new URL(uri);
  return hostname.length > MAX_HOST_LENGTH ? `…${hostname.slice(-MAX_HOST_LENGTH)}` : hostname;
}

/**
 * A page embedded in untrusted HTML. It could take the keyboard from the reader, or freeze the app, and no sandbox
 * prevents that. So only the players of the known video sites load by themselves.
 */
export function StrangersPage({uri, style, openedPages, isCut}: Props) {
  const isIgnoringTaps = useIsIgnoringTaps();
  const [, render] = useReducer((count: number) => count + 1, 0);
  if (!isEmbeddable(uri)) return null;
  if (isPlayer(uri) || (openedPages.has(uri) && !isCut)) return <EmbeddedPage uri={uri} style={style} />;
  if (isCut) {
    return (
      <View style={[styles.box, style]}>
        <Text style={styles.text}>Page from {nameHost(uri)}</Text>
      </View>
    );
  }

  function open() {
    if (isIgnoringTaps) return;
    openedPages.add(uri);
    render();
  }
  return (
    <Pressable
      role="button"
      onPress={open}
      style={({pressed}) => [styles.box, styles.button, style, pressed && styles.pressed]}
      testID={TestIDType.Action + 'ShowPage'}
    >
      <Text style={[styles.text, styles.link]}>Show the page from {nameHost(uri)}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Room for the longest name, however small the page.
  box: {
    minWidth: 160,
    maxWidth: '100%',
    minHeight: 88,
    padding: 8,
    borderWidth: 1,
    borderColor: RuvoColor.GREY200,
    backgroundColor: RuvoColor.GREY_BACKGROUND,
  },
  button: {justifyContent: 'center'},
  pressed: {opacity: 0.6},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  link: {color: RuvoColor.PRIMARY, textAlign: 'center'},
});
