/** The rendered rows of a virtual list, from `from` inclusive to `to` exclusive. */
export type Span = { from: number; to: number };
/** The viewport, measured from the top of the first row. */
export type View = { top: number; height: number };

/** Distances from the viewport, in screens, at which rows are mounted and unmounted. */
const [MADE, KEPT] = [2, 2.5];
/** The height of the rows mounted in one step: one card, or a few lines. */
const STEP = 250;

/**
 * The next small step towards the rows that a view needs, or the same span when it has them all.
 * `tops` says where each row begins, and last where the list ends.
 */
export function nextSpan(now: Span, tops: readonly number[], { top, height }: View): Span {
  const last = tops.length - 2;
  const rowAt = (y: number) =>
    Math.min(
      Math.max(
        tops.findLastIndex(start => start <= y),
        0,
      ),
      last,
    );
  const around = (screens: number) => ({
    from: rowAt(top - screens * height),
    to: rowAt(top + (1 + screens) * height) + 1,
  });
  const [seen, wanted, kept] = [around(0), around(MADE), around(KEPT)];
  if (now.to <= seen.from || now.from >= seen.to) return seen;

  const [from, to] = [Math.max(now.from, kept.from), Math.min(now.to, kept.to)];
  const [start = 0, end = 0] = [tops[from], tops[to]];
  const [lacksAbove, lacksBelow] = [from > wanted.from, to < wanted.to];
  // The side that runs out first.
  if (lacksBelow && (!lacksAbove || end - top - height <= top - start))
    return { from, to: Math.min(rowAt(end + STEP) + 1, wanted.to) };
  return lacksAbove ? { from: Math.max(rowAt(start - STEP), wanted.from), to } : now;
}
