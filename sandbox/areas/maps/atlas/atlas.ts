import type { FastifyReply } from 'fastify';
import { route, Stop } from '../../../server/route';
import { BLANK_STYLE, MAX_TILE_ZOOM, mapStyle } from './style';

declare module '../../../server/route' {
  interface State {
    /** Maps get a style without tiles, which is quick to serve and to draw. */
    isMapBlank: boolean;
  }
}
export const startAtlas = () => ({ isMapBlank: false });

// Loaded with the first map: they slow the start, and Jest can't read their packages.
const tiles = (): typeof import('./tiles') => require('./tiles');
const glyphs = (): typeof import('./glyphs') => require('./glyphs');

const CACHE_SIZE = 2000;
const cache = new Map<string, Buffer | Promise<Buffer>>();

/** Makes a file once; the oldest goes when the cache is full. */
function cached(reply: FastifyReply, make: () => Buffer | Promise<Buffer>) {
  const key = reply.request.url;
  const file = cache.get(key) ?? make();
  cache.set(key, file);
  if (cache.size > CACHE_SIZE) cache.delete(cache.keys().next().value as string);
  reply.type('application/x-protobuf').header('cache-control', 'max-age=3600');
  return file;
}

/** A base map that needs no outside service. Tiles and glyphs stay out of the request log. */
export const atlas = [
  route('GET', '/outside/atlas/style/:language', ({ state, origin, params }) =>
    state.isMapBlank ? BLANK_STYLE : mapStyle(origin, params.language === 'en' ? 'en' : 'ar'),
  ),

  route('GET', '/atlas/tiles/:z(^\\d+$)/:x(^\\d+$)/:y(^\\d+$)', ({ params }, reply) => {
    const [z, x, y] = [Number(params.z), Number(params.x), Number(params.y)];
    if (z > MAX_TILE_ZOOM || Math.max(x, y) >= 2 ** z) throw new Stop(404, 'There is no such tile.');
    return cached(reply, () => tiles().makeTile(z, x, y));
  }),

  route('GET', '/atlas/glyphs/:weight(^[46]00$)/:range', ({ params: { weight = '', range = '' } }, reply) =>
    cached(reply, () => glyphs().makeGlyphRange(weight, Number.parseInt(range, 10))),
  ),

  route<{ blank: boolean }>('POST', '/sandbox/map', ({ state, body }) => {
    state.isMapBlank = Boolean(body.blank);
    return {};
  }),
];
