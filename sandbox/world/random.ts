/** A seeded random generator, so that every marketplace starts with the same data. */
export function makeRandom(seed: number) {
  const next = () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let mix = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    mix = (mix + Math.imul(mix ^ (mix >>> 7), 61 | mix)) ^ mix;
    return ((mix ^ (mix >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    /** An integer from `from` to `to`, inclusive. */
    whole: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    oneOf: <T>(list: readonly T[]): T => list[Math.floor(next() * list.length)],
    happens: (share: number) => next() < share,
    some: <T>(list: readonly T[], count: number): T[] =>
      list
        .map((value) => ({value, place: next()}))
        .sort((a, b) => a.place - b.place)
        .slice(0, count)
        .map(({value}) => value),
  };
}
