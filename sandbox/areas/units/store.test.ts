import { consts } from '#/services/names/consts';
import { start } from '../../server/state';
import { DEVELOPMENTS } from '../../world/developments';
import type { Plan, Project } from '../../world/records';
import { createWorld } from '../../world/world';
import { cardOf, type Reader } from '../listings/cards';
import { availabilityOf } from './cards';
import { book, childOf, HOLD_MS, hold } from './store';

const world = createWorld();
const [plot, otherPlot] = [DEVELOPMENTS.masterPlan + 7, DEVELOPMENTS.masterPlan + 9];
const [first, second] = [1, 2];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('two people never get the same plot, and a reset frees it', () => {
  const state = start(world);
  const available = () => availabilityOf(state.world.find(DEVELOPMENTS.masterPlan) as Plan).available;
  expect(hold(state, plot, first)).toBeDefined();
  expect(available()).toBe(24);
  expect([hold(state, plot, second), book(state, plot, second)]).toEqual([undefined, undefined]);

  expect(book(state, plot, first)).toMatchObject({ childId: plot, userId: first });
  jest.advanceTimersByTime(HOLD_MS);
  expect([book(state, plot, first), book(state, plot, second)]).toEqual([undefined, undefined]);
  expect(childOf(start(world), plot)?.status).toBe('available');
});

test('a hold ends with its time, or when its user holds another plot', () => {
  const state = start(world);
  hold(state, plot, first);
  hold(state, otherPlot, first);
  expect([plot, otherPlot].map(id => childOf(state, id)?.status)).toEqual(['available', 'reserved']);
  jest.advanceTimersByTime(HOLD_MS);
  expect(childOf(state, otherPlot)?.status).toBe('available');
});

test.each([
  [DEVELOPMENTS.masterPlan, 25],
  [DEVELOPMENTS.mixedProject, 37],
])("the card of %d doesn't count what is reserved as available", (id, value) => {
  const reader: Reader = { language: 'en', say: en => en, origin: '' };
  const { attributes } = cardOf(world.find(id) as Plan | Project, reader);
  expect(attributes?.find(({ key }) => key === consts.NO_OF_HOMES)).toMatchObject({ value });
});
