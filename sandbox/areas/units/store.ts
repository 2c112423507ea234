import type { Id } from '#/domain/listing/listingRecord';
import type { State } from '../../server/route';
import type { Listing, Plan, Plot, Project, World } from '../../world/records';

/** A unit of a project or a plot of a plan. */
export type Child = Plot | (Listing & Required<Pick<Listing, 'unit'>>);

export interface Booking {
  id: number;
  childId: number;
  userId: number;
  status: 'reserved' | 'sold' | 'rejected';
  amount: number;
  bookedAt: number;
}

declare module '../../server/route' {
  interface State {
    /** Newest first. */
    bookings: Booking[];
  }
}

export const startBookings = () => ({ bookings: [] as Booking[] });

export const HOLD_MS = 10 * 60_000;

export function childOf({ world }: Pick<State, 'world'>, id: Id = '') {
  const found = world.find(id);
  return found?.type === 'plot' || (found?.type === 'listing' && found.unit) ? (found as Child) : undefined;
}

/** A child's project or plan as it is now; the child's own link leads to the seeded one. */
export const parentOf = ({ world }: Pick<State, 'world'>, child: Child) =>
  world.find((child.type === 'plot' ? child.plan : child.unit.project).id) as Project | Plan;

export const childrenOf = (parent: Project | Plan) =>
  (parent.type === 'plan' ? parent.plots : parent.units) as Child[];

/** What reserving costs, in riyals. */
export const amountOf = ({ price }: Child) => (price < 200_000 ? 1000 : price < 1_000_000 ? 5000 : 10_000);

/** The seeded world is never changed: the state gets a copy with this child and its parent replaced. */
function replace(state: State, child: Child) {
  const { world } = state;
  const swap = <T extends { id: number }>(list: T[], next: { id: number }) =>
    list.map(entry => (entry.id === next.id ? (next as T) : entry));
  const before = parentOf(state, child);
  const parent =
    before.type === 'plan'
      ? { ...before, plots: swap(before.plots, child) }
      : { ...before, units: swap(before.units, child) };
  const find: World['find'] = id => [child, parent].find(entry => entry.id === Number(id)) ?? world.find(id);
  state.world = { ...world, projects: swap(world.projects, parent), plans: swap(world.plans, parent), find };
}

/** Sets a child's status and holder, whatever they were. What is for rent is rented in place of sold. */
export function setStatus(state: State, id: Id, status: Plot['status'], holder?: Child['holder']) {
  const child = childOf(state, id);
  if (!child) return;
  const isRented = status === 'sold' && child.type === 'listing' && child.purpose === 'rent';
  replace(state, { ...child, status: isRented ? 'rented' : status, holder } as Child);
}

const isHeldBy = ({ holder }: Child, userId: number) => holder?.userId === userId && Boolean(holder.until);

/** Whether this user may reserve it: it is available, or held for them. */
export function isFreeFor(state: State, id: Id, userId: number) {
  const child = childOf(state, id);
  return Boolean(child && (child.status === 'available' || isHeldBy(child, userId)));
}

/** Frees whatever is held for this user. */
export function release(state: State, userId: number) {
  const { projects, plans } = state.world;
  const held = [...projects, ...plans].flatMap(childrenOf).filter(child => isHeldBy(child, userId));
  for (const { id } of held) setStatus(state, id, 'available');
}

/**
 * Holds a child while the user pays, in place of any other hold of theirs; holding it again doesn't extend the time.
 * Returns when the hold ends, or undefined when somebody else has it.
 */
export function hold(state: State, id: Id, userId: number, ms = HOLD_MS) {
  if (!isFreeFor(state, id, userId)) return undefined;
  const running = childOf(state, id)?.holder?.until;
  if (running) return running;
  release(state, userId);
  const holder = { userId, until: Date.now() + ms };
  setStatus(state, id, 'reserved', holder);
  setTimeout(() => {
    if (childOf(state, id)?.holder === holder) setStatus(state, id, 'available');
  }, ms).unref();
  return holder.until;
}

/** Reserves a child for good; undefined when somebody else has it. */
export function book(
  state: State,
  id: Id,
  userId: number,
  bookingId = 70_001 + state.bookings.length,
): Booking | undefined {
  const child = childOf(state, id);
  if (!child || !isFreeFor(state, id, userId)) return undefined;
  setStatus(state, id, 'reserved', { userId });
  const booking: Booking = {
    id: bookingId,
    childId: child.id,
    userId,
    status: 'reserved',
    amount: amountOf(child),
    bookedAt: Date.now(),
  };
  state.bookings.unshift(booking);
  return booking;
}
