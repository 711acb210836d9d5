import {makeSceneSync} from './sceneSync';

/** Three tabs under a header of 200 points; the first is active, the third was scrolled to 800 before. */
function open({disableSnap}: {disableSnap: boolean}) {
  const settings = {activeKey: 'a', headerHeight: 200, disableSnap, snapThreshold: 0.5, snapTimeout: 250};
  const sync = makeSceneSync({...settings, activeKey: 'c'});
  const at: Record<string, number> = {a: 0, b: 0, c: 0};
  for (const key of 'abc')
    sync.register(key, {
      scrollTo({y}: {y: number}) {
        at[key] = y;
      },
    });
  sync.scrolled((at.c = 800));
  sync.configure(settings);
  const drag = (to: number) => {
    sync.touched();
    sync.scrolled((at.a = to));
    sync.settled();
  };
  return {sync, at, drag};
}

test.each([
  {released: 90, left: {a: 90, b: 90, c: 90}, snapped: {a: 0, b: 0, c: 0}},
  {released: 110, left: {a: 110, b: 110, c: 110}, snapped: {a: 200, b: 200, c: 200}},
  {released: 500, left: {a: 500, b: 200, c: 800}, snapped: {a: 500, b: 200, c: 800}},
  {released: -30, left: {a: -30, b: 0, c: 800}, snapped: {a: -30, b: 0, c: 800}},
])(
  'released at $released the tabs rest at $left, and at $snapped when the header snaps',
  ({released, left, snapped}) => {
    for (const disableSnap of [true, false]) {
      const {at, drag} = open({disableSnap});
      drag(released);
      expect(at).toEqual(left);
      jest.advanceTimersByTime(260);
      expect(at).toEqual(disableSnap ? left : snapped);
    }
  },
);

test('the header does not snap during a drag', () => {
  const {sync, at, drag} = open({disableSnap: false});
  drag(90);
  sync.touched();
  jest.advanceTimersByTime(1000);
  expect(at.a).toBe(90);
  sync.released();
  jest.advanceTimersByTime(260);
  expect(at.a).toBe(0);
});
