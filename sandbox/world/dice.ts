/** Chance that repeats: the same seed gives the same throws. */
export const dice = (seed: number) => {
  // Adding 1 keeps seed 0 from starting at state 0.
  let state = Math.imul(seed + 1, 0x9e3779b1) | 0;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    // The unsigned shift and the division give 0 up to, but not including, 1, so an index made
    // from it stays inside its list.
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (low: number, high: number) => low + next() * (high - low);
  const whole = (low: number, high: number) => Math.floor(between(low, high + 1));
  // An empty list gives undefined, despite the cast.
  const pick = <T>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T;
  const some = <T>(list: readonly T[], count: number) => {
    // Picks leave this copy, so none repeats and the caller's list stays whole.
    const rest = [...list];
    const picked: T[] = [];
    while (rest.length && picked.length < count)
      picked.push(...rest.splice(Math.floor(next() * rest.length), 1));
    return picked;
  };
  /** Picks by weight: the running totals are made once, as thousands of throws follow. */
  const byWeight = <T>(list: readonly T[], weight: (item: T) => number) => {
    let total = 0;
    const totals = list.map(item => {
      total += weight(item);
      return total;
    });
    return () => {
      // Weights 2 and 3 give totals 2 and 5: a mark of 1.9 picks the first, 2 the second.
      const mark = next() * total;
      return list[totals.findIndex(sum => sum > mark)] as T;
    };
  };
  return { next, between, whole, pick, some, byWeight, chance: (share: number) => next() < share };
};

export type Dice = ReturnType<typeof dice>;
