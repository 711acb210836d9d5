import {useEffect, useState, type ComponentType} from 'react';
import {StyleSheet, Text} from 'react-native';
import {fetchSharedCode} from '../platform/sharedChunk';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Failure {
  onTryAgain: () => void;
}

/**
 * The browser loads the component's file when it is first drawn. React's `lazy` would do the same, but hold a loaded
 * screen back for another 300 ms, and take the whole page away when the file can't be fetched.
 */
export function loadWhenNeeded<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Failed: ComponentType<NoInfer<Props> & Failure> = TryAgain,
): ComponentType<Props> & {prepare: () => void} {
  let known: ComponentType<Props> | undefined;
  async function loadOnce() {
    // A component that other screens draw as well has no file of its own.
    known ??= await load().catch(() => fetchSharedCode().then(load));
    return known;
  }

  function LoadedWhenNeeded(props: Props) {
    const [Loaded, setLoaded] = useState(() => known);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Loaded || hasFailed) return;
      loadOnce().then(
        (component) => setLoaded(() => component),
        () => setHasFailed(true),
      );
    }, [Loaded, hasFailed]);

    if (Loaded) return <Loaded {...props} />;
    return hasFailed && <Failed {...props} onTryAgain={() => setHasFailed(false)} />;
  }
  /** For a screen that is about to draw it: what comes late pushes the rest down. */
  const prepare = () => void loadOnce().catch(() => {});
  return Object.assign(LoadedWhenNeeded, {prepare});
}

const TryAgain = ({onTryAgain}: Failure) => (
  <Text role="button" onPress={onTryAgain} style={styles.text}>
    This part could not be loaded. <Text style={styles.link}>Try again</Text>
  </Text>
);

const styles = StyleSheet.create({
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, paddingVertical: 12},
  link: {color: RuvoColor.PRIMARY},
});
