export type SceneKey = string | number;

interface Settings {
  activeKey: SceneKey;
  headerHeight: number;
  disableSnap: boolean;
  /** The part of the header up to which it opens again. */
  snapThreshold: number;
  /** Milliseconds of quiet before that. */
  snapTimeout: number;
}

/**
 * Keeps the scenes of a `CollapsibleTabView` in step: all tabs share one header, so each has to be scrolled as far as
 * the header is out of sight.
 */
export function makeSceneSync(settings: Settings) {
  const scenes = new Map<SceneKey, {view: unknown; offset: number}>();
  let isTouched = false;
  let snapping: ReturnType<typeof setTimeout> | undefined;

  const activeOffset = () => scenes.get(settings.activeKey)?.offset ?? 0;
  const isHeaderInSight = (offset: number) => offset >= 0 && offset <= settings.headerHeight;

  function restingPlace(offset: number) {
    const {headerHeight, disableSnap, snapThreshold} = settings;
    if (disableSnap || !isHeaderInSight(offset)) return offset;
    return offset <= headerHeight * snapThreshold ? 0 : headerHeight;
  }

  function snap() {
    if (isTouched) return snapLater();
    snapping = undefined;
    const place = restingPlace(activeOffset());
    if (place === activeOffset()) return;
    for (const {view} of scenes.values()) scrollScene({ref: view, offset: place, animated: true});
  }
  function snapLater() {
    clearTimeout(snapping);
    snapping = setTimeout(snap, settings.snapTimeout);
  }

  function follow(scene: {view: unknown; offset: number}) {
    const offset = activeOffset();
    // A scene that was scrolled past the header before keeps its place while the header is out of sight.
    if (!isHeaderInSight(offset) && scene.offset >= settings.headerHeight) return;
    scene.offset = Math.max(0, Math.min(offset, settings.headerHeight));
    scrollScene({ref: scene.view, offset: scene.offset, animated: false});
  }

  return {
    configure(next: Settings) {
      settings = next;
    },
    /** Also for a scene that shows its list only after a placeholder: the newest view counts. */
    register(key: SceneKey, view: unknown) {
      // React hands over the same view again whenever it likes.
      if (!view || scenes.get(key)?.view === view) return;
      const scene = {view, offset: 0};
      scenes.set(key, scene);
      // It has its height, and so can be scrolled, only after it was drawn.
      requestAnimationFrame(() => {
        if (key !== settings.activeKey && activeOffset() > 0) follow(scene);
      });
    },
    scrolled(offset: number) {
      const scene = scenes.get(settings.activeKey);
      if (scene) scene.offset = offset;
      if (snapping) snapLater();
    },
    touched() {
      isTouched = true;
    },
    released() {
      isTouched = false;
    },
    /** A drag or a fling has ended. */
    settled() {
      isTouched = false;
      if (restingPlace(activeOffset()) !== activeOffset()) snapLater();
      for (const [key, scene] of scenes) if (key !== settings.activeKey) follow(scene);
    },
    stop: () => clearTimeout(snapping),
  };
}

/** Takes lists and plain scroll views; leaves anything else alone. */
export function scrollScene({ref, offset, animated}: {ref: unknown; offset: number; animated: boolean}) {
  const view = ref as {
    scrollToOffset?: (to: {offset: number; animated: boolean}) => void;
    scrollTo?: (to: {y: number; animated: boolean}) => void;
  } | null;
  if (view?.scrollToOffset) view.scrollToOffset({offset, animated});
  else view?.scrollTo?.({y: offset, animated});
}
