import { changeTexts } from '../areas/content/content';
import type { Fault } from './faults';
import { requests } from './log';
import { route, Stop } from './route';

/** What tests and people do to the back end itself. */
export const steering = (reset: () => void) => [
  route('GET', '/sandbox/log', ({ state, query }) => requests(state.log, query.path)),
  route('DELETE', '/sandbox/log', ({ state }) => {
    state.log.length = 0;
    return {};
  }),

  route('GET', '/sandbox/leads', ({ state }) => state.leads),

  route<Fault>('POST', '/sandbox/faults', ({ state, body }) => {
    if (typeof body.path !== 'string') throw new Stop(400, 'A fault needs the path that it hits.');
    state.faults.push({ ...body, path: body.path });
    return state.faults;
  }),
  route('DELETE', '/sandbox/faults', ({ state }) => {
    state.faults.length = 0;
    return {};
  }),

  route<{ slug: string; locale: string; texts: Record<string, unknown> }>(
    'POST',
    '/sandbox/content',
    ({ state, body: { slug, locale, texts } }) => {
      if (!slug || !texts) throw new Stop(400, 'Name the section as "slug" and its changes as "texts".');
      changeTexts(state.texts, locale, slug, texts);
      return {};
    },
  ),

  route('POST', '/sandbox/expire', ({ state }) => {
    for (const session of state.sessions) session.until = 0;
    return {};
  }),

  route('POST', '/sandbox/reset', () => {
    reset();
    return {};
  }),
];
