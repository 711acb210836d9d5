import type {Locator} from './test';

/** Drags from the centre of the control, pausing before the release so that there is no momentum. */
export async function drag(control: Locator, [right, down]: [right: number, down: number]) {
  await control.scrollIntoViewIfNeeded();
  const {x, y, width, height} = (await control.boundingBox())!;
  const session = await control.page().context().newCDPSession(control.page());
  // Explicit timestamps: the browser computes the velocity from them, even on a busy machine.
  let timestamp = Date.now() / 1000;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', progress = 0) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd' ? [] : [{x: x + width / 2 + right * progress, y: y + height / 2 + down * progress}],
      timestamp: (timestamp += 0.016),
    });
  await touch('touchStart');
  for (let step = 1; step <= 10; step++) await touch('touchMove', step / 10);
  timestamp += 0.3;
  await touch('touchMove', 1);
  await touch('touchEnd');
  await session.detach();
}
