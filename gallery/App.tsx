import {NavigationContainer} from '@react-navigation/native';
import {useState, type ReactNode} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Dialogs} from '@/foundation/platform/dialogs';
import {GestureRoot, KeyboardProvider} from '@/foundation/platform/roots';
import {BackHandlerProvider} from '@/foundation/overlays/BackHandler';
import {OverlayProvider} from '@/foundation/overlays/OverlayProvider';
import {SnackBarProvider} from '@/foundation/overlays/SnackBar';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface Entry {
  name: string;
  /** The control in each of its states, by name. */
  states: Record<string, ReactNode>;
  /** For lists and whole screens; other controls size themselves. */
  height?: number;
}

const files = require.context('./pages', true, /\.tsx$/);
/** One page for each file, named by its path: "controls/Buttons". */
const pages = files
  .keys()
  .sort()
  .map((path: string) => ({title: path.slice(2, -4), entries: files(path).default as Entry[]}));

function Page({entries}: {entries: Entry[]}) {
  return entries.map(({name, states, height}) => (
    <View key={name} style={styles.entry} testID={`gallery ${name}`}>
      <Text style={TextStyle.BOLD_LARGE}>{name}</Text>
      {Object.entries(states).map(([state, control]) => (
        <View key={state} style={styles.state}>
          <Text style={styles.label}>{state}</Text>
          <View style={height ? {height} : undefined}>{control}</View>
        </View>
      ))}
    </View>
  ));
}

function Gallery() {
  // The current page is kept in the URL hash, so that a reload or a screenshot script finds it.
  const [shown, setShown] = useState(() => decodeURIComponent(location.hash.slice(1)));
  const page = pages.find(({title}) => title === shown);
  const open = (title: string) => {
    location.hash = title;
    setShown(title);
  };
  return (
    <ScrollView
      style={[styles.window, noScrollAnchoring]}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      {page && (
        <Pressable role="link" onPress={() => open('')}>
          <Text style={styles.link}>‹ All controls</Text>
        </Pressable>
      )}
      <Text style={TextStyle.SEMIBOLD_XXLARGE}>{page?.title ?? 'Controls'}</Text>
      {page ? (
        <Page entries={page.entries} />
      ) : (
        pages.map(({title, entries}) => (
          <Pressable key={title} role="link" testID="gallery page" onPress={() => open(title)}>
            <Text style={styles.link}>{title}</Text>
            <Text style={styles.label}>{entries.map(({name}) => name).join(', ')}</Text>
          </Pressable>
        ))
      )}
    </ScrollView>
  );
}

/** Replaces the app's root, with the same providers. */
export function App() {
  return (
    <GestureRoot style={{flex: 1}}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <NavigationContainer>
            <BackHandlerProvider>
              <SnackBarProvider>
                <OverlayProvider>
                  <Gallery />
                </OverlayProvider>
              </SnackBarProvider>
            </BackHandlerProvider>
          </NavigationContainer>
        </KeyboardProvider>
        <Dialogs />
      </SafeAreaProvider>
    </GestureRoot>
  );
}

// Chrome would anchor the page to a row of an example list, and move the page when that list jumps.
const noScrollAnchoring = {overflowAnchor: 'none'} as ViewStyle;

const styles = StyleSheet.create({
  window: {flex: 1, backgroundColor: RuvoColor.WHITE},
  content: {padding: 16, gap: 16},
  entry: {gap: 16, paddingTop: 16, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  state: {gap: 6},
  label: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  link: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.PRIMARY, paddingVertical: 4},
});
