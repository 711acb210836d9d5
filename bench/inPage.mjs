// These functions are serialized and run in the page, so they can use nothing outside their own bodies.

/** Sets `window.seen` when `ready` is on the screen: the time, long tasks and scripts since the start or the tap. */
export function observeUntil(ready) {
  let start = document.readyState === 'complete' ? performance.now() : 0;
  addEventListener('pointerdown', () => (start = performance.now()), {once: true, capture: true});
  performance.setResourceTimingBufferSize(1000);
  const tasks = [];
  new PerformanceObserver((list) => tasks.push(...list.getEntries())).observe({type: 'longtask', buffered: true});

  function finish() {
    const end = performance.now();
    const isMeasured = ({startTime}) => startTime >= start && startTime <= end;
    const isScript = ({name}) => name.endsWith('.js');
    // Long tasks and scripts are reported only once they have ended.
    setTimeout(() => {
      window.seen = {
        time: end - start,
        longTasks: tasks.filter(isMeasured).reduce((sum, {duration}) => sum + duration, 0),
        scripts: performance
          .getEntriesByType('resource')
          .filter((entry) => isScript(entry) && isMeasured(entry))
          .map(({name}) => name),
      };
    }, 2000);
  }
  function check() {
    const box = document.querySelector(ready)?.getBoundingClientRect();
    requestAnimationFrame(box?.width && box.top < innerHeight ? finish : check);
  }
  requestAnimationFrame(check);
}

export function findLongestList() {
  const range = (element) => element.scrollHeight - element.clientHeight;
  return [...document.querySelectorAll('div')]
    .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
    .sort((a, b) => range(b) - range(a))[0];
}

/** Scrolls down at a constant speed for 5 seconds; a sample is blank where no row was rendered yet. */
export function fling(list) {
  const {top, height, width} = list.getBoundingClientRect();
  const GAP = 16; // Larger than the gap between two cards.
  function isBlank(y) {
    const element = document.elementFromPoint(width / 2, y);
    return !(element?.getBoundingClientRect().height <= height * 1.5) || element.matches('[data-group]');
  }
  return new Promise((done) => {
    let [frames, samples, blank, startTime, last] = [0, 0, 0, 0, 0];
    const step = (now) => {
      startTime ||= last = now;
      list.scrollTop += 3 * (now - last);
      last = now;
      frames++;
      for (const part of [0.1, 0.5, 0.9]) {
        const y = top + height * part;
        samples++;
        if (isBlank(y) && isBlank(y + GAP)) blank++;
      }
      if (now - startTime < 5000) requestAnimationFrame(step);
      else done({frames: frames / 5, blank: (100 * blank) / samples});
    };
    requestAnimationFrame(step);
  });
}

/** Scrolls down by one screen. False if the list has not moved for a second: it is at its end. */
export async function scrollOn(list) {
  const before = list.scrollTop;
  for (let attempt = 0; attempt < 20; attempt++) {
    list.scrollTop += list.clientHeight;
    await new Promise((done) => setTimeout(done, 50));
    if (list.scrollTop > before) return true;
  }
  return false;
}
