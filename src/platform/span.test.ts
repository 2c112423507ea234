import { nextSpan, type Span } from './span';

const listOf = (count: number, height: number) => Array.from({ length: count + 1 }, (_, at) => at * height);
const CARDS = listOf(100, 400);

/** Each step until the view has all that it needs, as "from-to". */
function steps(now: Span, tops: number[], top: number): string[] {
  const next = nextSpan(now, tops, { top, height: 700 });
  return next === now ? [] : [`${next.from}-${next.to}`, ...steps(next, tops, top)];
}

test.each([
  ['cards come one by one, two screens ahead', { from: 0, to: 2 }, CARDS, 0, '0-3 0-4 0-5 0-6'],
  ['low lines come several at a time', { from: 0, to: 30 }, listOf(100, 50), 0, '0-36 0-42 0-43'],
  ['going down, those far above are given back', { from: 0, to: 9 }, CARDS, 2600, '2-10 2-11 2-12'],
  ['going up, those far below', { from: 10, to: 19 }, CARDS, 4400, '9-18 8-18 7-18'],
  [
    'a jump brings the view first, then both sides',
    { from: 0, to: 6 },
    CARDS,
    20_000,
    '50-52 49-52 49-53 48-53 48-54 47-54 47-55 46-55 46-56',
  ],
  ['a small turn changes nothing', { from: 2, to: 12 }, CARDS, 2450, ''],
  ['beyond the end the last row counts', { from: 0, to: 1 }, listOf(3, 400), 5000, '2-3'],
  ['a list that became shorter starts from what is left', { from: 8, to: 14 }, listOf(3, 50), 0, '0-3'],
])('%s', (_, now, tops, top, expected) => expect(steps(now, tops, top).join(' ')).toBe(expected));
