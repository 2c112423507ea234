import { route } from '../../../server/route';

// Loaded with the first map: they slow the start, and Jest can't read their packages.
const tiles = (): typeof import('./tiles') => require('./tiles');
const fonts = (): typeof import('./glyphs') => require('./glyphs');

const FROM = { source: 'atlas', 'source-layer': 'all' };
const ROUND = { layout: { 'line-cap': 'round', 'line-join': 'round' } };
const ALONG = { 'symbol-placement': 'line', 'symbol-spacing': 320, 'text-padding': 12 };
const BOLD = { 'text-font': ['600'], 'text-padding': 10 };
const BESIDE = { 'text-variable-anchor': ['bottom', 'top'], 'text-radial-offset': 0.45 };
const DOT = { 'circle-radius': 2.5, 'circle-color': '#FFFFFF', 'circle-stroke-width': 1.3 };
/** Colour, rim, the zoom from which the rim shows, and width at zoom 10, 14 and 18. */
const ROADS = [
  ['lane', '#FFFFFF', '#DFE0EB', 14.5, 0.15, 1.6, 20],
  ['street', '#FFFFFF', '#D3D5E2', 12.5, 0.7, 4, 30],
  ['avenue', '#FFFFFF', '#C9CBDA', 10.5, 1.7, 8, 42],
  ['highway', '#FCE9BC', '#DDB565', 8, 2.4, 10, 50],
  ['route', '#FCE9BC', '#DDB565', 3, 2.4, 10, 50],
] as const;

const layer = (type: string, kind: string, paint: object, more?: object) =>
  Object.assign({ type, filter: ['==', ['get', 'kind'], kind], paint }, FROM, more);
const fill = (kind: string, color: string) => layer('fill', kind, { 'fill-color': color });
const line = (kind: string, color: string, stops: number[], minzoom = 0) => {
  const width = ['interpolate', ['exponential', kind === 'valley' ? 2 : 1.6], ['zoom'], ...stops];
  return layer('line', kind, { 'line-color': color, 'line-width': width }, { ...ROUND, minzoom });
};

function style(origin: string, language?: string) {
  const text = { 'text-field': ['get', language], 'text-font': ['400'], 'text-line-height': 1.4 };
  const label = (kind: string, minzoom: number, maxzoom: number, size: number, ink: string, more = {}) => {
    const paint = { 'text-color': ink, 'text-halo-color': '#FFFFFFCC', 'text-halo-width': 1.3 };
    const layout = { ...text, 'text-size': size - Number(language === 'ar'), 'text-max-width': 7, ...more };
    return layer('symbol', kind, paint, { minzoom, maxzoom, layout });
  };
  const layers = [
    { type: 'background', paint: { 'background-color': '#C6D8F2' } },
    ...[fill('land', '#EEEFF5'), fill('home', '#FAF8F2'), line('border', '#C9CBDA', [3, 0.8, 10, 2])],
    ...[fill('town', '#E9EAF2'), line('valley', '#CFE9D8', [8, 1.7, 18, 1700]), fill('park', '#BFE3CF')],
    layer('fill', 'house', { 'fill-color': '#DADCE8', 'fill-outline-color': '#C9CBDA' }),
    ...ROADS.map(([kind, , rim, from, a, b, c]) =>
      line(kind, rim, [4, 1.2, 10, a + 1, 14, b + 1.4, 18, c + 2], from),
    ),
    ...ROADS.map(([kind, color, , , a, b, c]) => line(kind, color, [5, 0, 10, a, 14, b, 18, c])),
    ...[label('lane', 16, 24, 11, '#5B6078', ALONG), label('street', 14, 24, 12, '#5B6078', ALONG)],
    ...[label('avenue', 12.5, 24, 12, '#5B6078', ALONG), label('highway', 11.5, 24, 12, '#8A5A0B', ALONG)],
    ...[label('park', 14, 24, 12, '#0B7A4B'), label('district', 10, 16, 13, '#40455F', BOLD)],
    ...[label('sea', 3, 8, 12, '#225C88'), label('satellite', 6, 10, 13, '#161A33', BOLD)],
    label('country', 3, 7, 14, '#676C84'),
    layer('circle', 'city', { ...DOT, 'circle-stroke-color': '#5B6078' }, { maxzoom: 8 }),
    label('city', 3, 10, 14, '#161A33', { 'text-font': ['600'], ...BESIDE }),
  ].map((one, i) => ({ ...one, id: `atlas-${i}` }));
  const sources = { atlas: { type: 'vector', tiles: [`${origin}/atlas/tiles/{z}/{x}/{y}`], maxzoom: 15 } };
  return { version: 8, glyphs: `${origin}/atlas/glyphs/{fontstack}/{range}`, sources, layers };
}

declare module '../../../server/route' {
  interface State {
    isMapBlank: boolean;
  }
}
export const startAtlas = () => ({ isMapBlank: false });
const BLANK_STYLE = { version: 8, sources: {}, layers: [] };

const letters: Record<string, Promise<Buffer>> = {};

/** A map that needs no outside service. Its streets are made up. */
export const atlas = [
  route('GET', '/outside/atlas/style/:language', ({ state, origin, params }) =>
    state.isMapBlank ? BLANK_STYLE : style(origin, params.language),
  ),
  route<{ blank: boolean }>('POST', '/sandbox/map', ({ state, body }) => {
    state.isMapBlank = Boolean(body.blank);
    return {};
  }),
  route('GET', '/atlas/tiles/:z/:x/:y', ({ params: { z, x, y } }) =>
    tiles().tile(Number(z), Number(x), Number(y)),
  ),
  route('GET', '/atlas/glyphs/:weight(^[46]00$)/:range', ({ params: { weight = '', range = '' } }) => {
    letters[weight + range] ??= fonts().glyphs(weight, Number.parseInt(range, 10));
    return letters[weight + range];
  }),
];
