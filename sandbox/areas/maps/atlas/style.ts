import { tone } from '#/components/theme/colors';
import { ZONE_ZOOM_LEVEL } from '#/domain/places/mapRules';
import type { Kind } from './features';

/** Closer views enlarge the tiles of this zoom. */
export const MAX_TILE_ZOOM = 15;
export const BLANK_STYLE = { version: 8, sources: {}, layers: [] };

const WATER = '#C6D8F2';

type Road = {
  kind: Kind;
  color: string;
  rim: string;
  rimFromZoom: number;
  /** At zoom 10, 14 and 18. */
  widths: [number, number, number];
};
const HIGHWAY = { color: '#FCE9BC', rim: '#DDB565' };
const ROADS: Road[] = [
  { kind: 'lane', color: tone.white, rim: '#DFE0EB', rimFromZoom: 14.5, widths: [0.15, 1.6, 20] },
  { kind: 'street', color: tone.white, rim: '#D3D5E2', rimFromZoom: 12.5, widths: [0.7, 4, 30] },
  { kind: 'avenue', color: tone.white, rim: tone.edge, rimFromZoom: 10.5, widths: [1.7, 8, 42] },
  { kind: 'highway', ...HIGHWAY, rimFromZoom: 8, widths: [2.4, 10, 50] },
  { kind: 'route', ...HIGHWAY, rimFromZoom: 3, widths: [2.4, 10, 50] },
];

type Label = {
  kind: Kind;
  zooms: [from: number, until?: number];
  size: number;
  color: string;
  layout?: object;
};
const ALONG_LINE = { 'symbol-placement': 'line', 'symbol-spacing': 320, 'text-padding': 12 };
const BOLD = { 'text-font': ['600'], 'text-padding': 10 };
const BESIDE_DOT = {
  'text-font': ['600'],
  'text-variable-anchor': ['bottom', 'top'],
  'text-radial-offset': 0.45,
};
/** Where labels collide, the later one wins. */
const LABELS: Label[] = [
  { kind: 'lane', zooms: [16], size: 11, color: tone.quiet, layout: ALONG_LINE },
  { kind: 'street', zooms: [14], size: 12, color: tone.quiet, layout: ALONG_LINE },
  { kind: 'avenue', zooms: [12.5], size: 12, color: tone.quiet, layout: ALONG_LINE },
  { kind: 'highway', zooms: [11.5], size: 12, color: tone.gold, layout: ALONG_LINE },
  { kind: 'park', zooms: [14], size: 12, color: tone.green },
  { kind: 'district', zooms: [10, 16], size: 13, color: tone.slate, layout: BOLD },
  { kind: 'sea', zooms: [3, 8], size: 12, color: tone.sea },
  { kind: 'satellite', zooms: [6, 10], size: 13, color: tone.ink, layout: BOLD },
  { kind: 'country', zooms: [3, 7], size: 14, color: tone.muted },
  // From farther away the search map names the cities itself, and these labels would show around its markers.
  { kind: 'city', zooms: [ZONE_ZOOM_LEVEL, 10], size: 14, color: tone.ink, layout: BESIDE_DOT },
];

const layer = (type: string, kind: Kind, paint: object, more?: object) => ({
  type,
  source: 'atlas',
  'source-layer': 'all',
  filter: ['==', ['get', 'kind'], kind],
  paint,
  ...more,
});

const fill = (kind: Kind, color: string) => layer('fill', kind, { 'fill-color': color });

/** `widths` are by zoom; between them a line grows by `growth` a zoom level, where 2 keeps it true to scale. */
function line(kind: Kind, color: string, widths: Record<number, number>, { minzoom = 0, growth = 1.6 } = {}) {
  const stops = Object.entries(widths).flatMap(([zoom, width]) => [Number(zoom), width]);
  const paint = {
    'line-color': color,
    'line-width': ['interpolate', ['exponential', growth], ['zoom'], ...stops],
  };
  return layer('line', kind, paint, { minzoom, layout: { 'line-cap': 'round', 'line-join': 'round' } });
}

const roadRim = ({ kind, rim, rimFromZoom, widths: [far, middle, near] }: Road) =>
  line(kind, rim, { 4: 1.2, 10: far + 1, 14: middle + 1.4, 18: near + 2 }, { minzoom: rimFromZoom });

const roadSurface = ({ kind, color, widths: [far, middle, near] }: Road) =>
  line(kind, color, { 5: 0, 10: far, 14: middle, 18: near });

function label({ kind, zooms: [minzoom, maxzoom = 24], size, color, layout }: Label, language: 'ar' | 'en') {
  const paint = { 'text-color': color, 'text-halo-color': '#FFFFFFCC', 'text-halo-width': 1.3 };
  const text = {
    'text-field': ['get', language],
    'text-font': ['400'],
    'text-size': language === 'ar' ? size - 1 : size,
    'text-line-height': 1.4,
    'text-max-width': 7,
  };
  return layer('symbol', kind, paint, { minzoom, maxzoom, layout: { ...text, ...layout } });
}

const CITY_DOT = {
  'circle-radius': 2.5,
  'circle-color': tone.white,
  'circle-stroke-width': 1.3,
  'circle-stroke-color': tone.quiet,
};

/** The base map as a MapLibre style, in the app's colours. */
export function mapStyle(origin: string, language: 'ar' | 'en') {
  const layers = [
    // The background shows while a tile is on its way, which must not look like a flood.
    { type: 'background', paint: { 'background-color': tone.mist } },
    fill('water', WATER),
    fill('land', tone.mist),
    fill('home', '#FAF8F2'),
    line('border', tone.edge, { 3: 0.8, 10: 2 }),
    fill('town', '#E9EAF2'),
    line('valley', '#CFE9D8', { 8: 1.7, 18: 1700 }, { growth: 2 }),
    fill('park', tone.greenLine),
    layer('fill', 'house', { 'fill-color': '#DADCE8', 'fill-outline-color': tone.edge }),
    ...ROADS.map(roadRim),
    ...ROADS.map(roadSurface),
    layer('circle', 'city', CITY_DOT, { maxzoom: 8 }),
    ...LABELS.map(one => label(one, language)),
  ];
  return {
    version: 8,
    glyphs: `${origin}/atlas/glyphs/{fontstack}/{range}`,
    sources: {
      atlas: { type: 'vector', tiles: [`${origin}/atlas/tiles/{z}/{x}/{y}`], maxzoom: MAX_TILE_ZOOM },
    },
    layers: layers.map((one, index) => ({ id: `atlas-${index}`, ...one })),
  };
}
