import type {ViewNode} from './viewTree';

/** In milliseconds. */
const FRAME = 16;

/** The visible modals by their tags, each with the tag of the modal that it is in. */
function visibleModals(nodes: ViewNode[], outer?: number): [number, number | undefined][] {
  return nodes.flatMap(({name, tag, props, children}) =>
    name.endsWith('ModalHostView') && props.visible
      ? [[tag, outer], ...visibleModals(children, tag)]
      : visibleModals(children, outer),
  );
}

/**
 * UIKit's side of `Modal`. Told to dismiss a modal that presents another, it dismisses only that other one: the outer
 * modal stays and takes every touch. A dismissal is over with the next frame, not at once.
 */
export class Modals {
  private visible = new Set<number>();
  private readonly presented = new Map<number, number | undefined>();

  constructor(
    private readonly report: (problem: unknown) => void,
    private readonly onDismissed: (tag: number) => void,
  ) {}

  /** The tag of the modal that takes the touches. */
  get top() {
    return [...this.presented.keys()].at(-1);
  }

  update(roots: ViewNode[]) {
    const next = new Map(visibleModals(roots));
    for (const tag of this.visible) if (!next.has(tag)) this.dismiss(tag);
    for (const [tag, outer] of next) this.presented.set(tag, outer);
    this.visible = new Set(next.keys());
  }

  private dismiss(tag: number) {
    if ([...this.presented.values()].includes(tag))
      this.report('A Modal was hidden while one inside it was shown, which freezes an iPhone');
    setTimeout(() => {
      if (this.visible.has(tag)) return;
      this.presented.delete(tag);
      this.onDismissed(tag);
    }, FRAME);
  }
}
