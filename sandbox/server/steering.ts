/*
 * Builds the routes that read and clear the request log, the header faults and the planned faults,
 * and that reset the server. Handlers change the lists of the current state in place, while a
 * reset goes through the callback, which swaps the whole state.
 */
import type { Fault } from './faults';
import { requests } from './log';
import { route, Stop } from './route';

/** Commands to the server itself; an area's own commands stand among its routes. */
export const steering = (reset: (keepsSessions?: boolean) => void) => [
  route('GET', '/sandbox/log', ({ state, query }) => requests(state.log, query.path)),
  route('DELETE', '/sandbox/log', ({ state }) => {
    state.log.length = 0;
    return {};
  }),

  route('GET', '/sandbox/headers', ({ state }) => [...state.headerFaults]),
  route('DELETE', '/sandbox/headers', ({ state }) => {
    state.headerFaults.clear();
    return {};
  }),

  route<Fault>('POST', '/sandbox/faults', ({ state, body }) => {
    if (typeof body.path !== 'string') throw new Stop(400, 'A fault needs the path that it hits.');
    state.faults.push({ ...body, path: body.path });
    return state.faults;
  }),
  route('DELETE', '/sandbox/faults', ({ state }) => {
    state.faults.length = 0;
    return {};
  }),

  route<{ keepsSessions: boolean }>('POST', '/sandbox/reset', ({ body }) => {
    // Without this field the callback gets undefined, so its default of false applies and sessions
    // are dropped.
    reset(body.keepsSessions);
    return {};
  }),
];
