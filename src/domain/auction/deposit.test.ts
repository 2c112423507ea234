import { standingOf } from './deposit';

test.each([
  [['on_hold'], 0],
  [['on_hold', 'on_hold'], 1],
  [['on_hold', 'captured'], 1],
  [['on_hold', 'refunded', 'captured'], 1],
  [['captured', 'on_hold'], 0],
  [[], undefined],
])('of the movements %p, the one at %p says how the deposit stands', (statuses, index) => {
  const history = statuses.map((status, id) => ({ id, status }));
  expect(standingOf(history)?.id).toBe(index);
});
