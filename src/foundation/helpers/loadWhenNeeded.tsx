import {useEffect, useState, type ComponentType} from 'react';
import {StyleSheet, Text} from 'react-native';
import {fetchSharedCode} from '../platform/sharedChunk';
import {RuvoColor, TextStyle} from '../theme/theme';

interface Failure {
  onTryAgain: () => void;
}

/**
 * Code-splits a component: the browser loads its chunk on first render. Unlike React's `lazy`, this does not delay a
 * loaded screen by another 300 ms or unmount the whole page when the chunk fails to load.
 */
export function loadWhenNeeded<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Failed: ComponentType<NoInfer<Props> & Failure> = TryAgain,
): ComponentType<Props> & {prepare: () => void} {
  let cached: ComponentType<Props> | undefined;
  async function loadOnce() {
    // A component that several screens use is in the shared chunk.
    cached ??= await load().catch(() => fetchSharedCode().then(load));
    return cached;
  }

  function LoadedWhenNeeded(props: Props) {
    const [Loaded, setLoaded] = useState(() => cached);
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
  /** Preloads the chunk, to avoid a layout shift when the component is about to be rendered. */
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
