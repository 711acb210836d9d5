export type SceneKey = string | number;

interface Settings {
  activeKey: SceneKey;
  headerHeight: number;
  disableSnap: boolean;
  /** The fraction of the header's height below which it snaps open. */
  snapThreshold: number;
  /** The idle time before snapping, in milliseconds. */
  snapTimeout: number;
}

/**
 * Syncs the scroll offsets of a `CollapsibleTabView`'s scenes: they share one header, so each has to be scrolled as far
 * as the header is collapsed.
 */
export function makeSceneSync(settings: Settings) {
  const scenes = new Map<SceneKey, {view: unknown; offset: number}>();
  let isTouched = false;
  let snapping: ReturnType<typeof setTimeout> | undefined;

  const activeOffset = () => scenes.get(settings.activeKey)?.offset ?? 0;
  const isHeaderVisible = (offset: number) => offset >= 0 && offset <= settings.headerHeight;

  function snapOffset(offset: number) {
    const {headerHeight, disableSnap, snapThreshold} = settings;
    if (disableSnap || !isHeaderVisible(offset)) return offset;
    return offset <= headerHeight * snapThreshold ? 0 : headerHeight;
  }

  function snap() {
    if (isTouched) return snapLater();
    snapping = undefined;
    const place = snapOffset(activeOffset());
    if (place === activeOffset()) return;
    for (const {view} of scenes.values()) scrollScene({ref: view, offset: place, animated: true});
  }
  function snapLater() {
    clearTimeout(snapping);
    snapping = setTimeout(snap, settings.snapTimeout);
  }

  function follow(scene: {view: unknown; offset: number}) {
    const offset = activeOffset();
    // While the header is collapsed, a scene that is scrolled past it keeps its offset.
    if (!isHeaderVisible(offset) && scene.offset >= settings.headerHeight) return;
    scene.offset = Math.max(0, Math.min(offset, settings.headerHeight));
    scrollScene({ref: scene.view, offset: scene.offset, animated: false});
  }

  return {
    configure(next: Settings) {
      settings = next;
    },
    /** A scene may swap a placeholder for its list; the latest view wins. */
    register(key: SceneKey, view: unknown) {
      // React may call a ref callback again with the same view.
      if (!view || scenes.get(key)?.view === view) return;
      const scene = {view, offset: 0};
      scenes.set(key, scene);
      // The view can be scrolled only after layout.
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
    /** A drag or momentum scroll has ended. */
    settled() {
      isTouched = false;
      if (snapOffset(activeOffset()) !== activeOffset()) snapLater();
      for (const [key, scene] of scenes) if (key !== settings.activeKey) follow(scene);
    },
    stop: () => clearTimeout(snapping),
  };
}

/** Supports lists and scroll views; ignores any other ref. */
export function scrollScene({ref, offset, animated}: {ref: unknown; offset: number; animated: boolean}) {
  const view = ref as {
    scrollToOffset?: (to: {offset: number; animated: boolean}) => void;
    scrollTo?: (to: {y: number; animated: boolean}) => void;
  } | null;
  if (view?.scrollToOffset) view.scrollToOffset({offset, animated});
  else view?.scrollTo?.({y: offset, animated});
}
