import type { Feature } from 'geojson';
import { type Dice, dice } from '../../../world/dice';
import type { City, Point, Text } from '../../../world/records';
import { cityGrid, valleyAt } from './cityGrid';
import { feature, fractions, type Kind } from './features';

/** A rectangle on a city's grid, in metres; without width or without height it is a line. */
type Box = [x: number, y: number, width: number, height: number];
/** The part of the map that is wanted; `radius` is in metres. */
type View = { centre: Point; radius: number; zoom: number };

// The longer side of a piece of ground, in metres.
const CITY = 64_000;
/** Larger pieces are cut in the very middle, so that the main roads run straight through. */
const BOROUGH = 4100;
/** Built up or left empty as a whole. */
const QUARTER = 1300;
/** Its blocks all lie the same way. */
const NEIGHBOURHOOD = 420;
const BLOCK = { long: 280, short: 105 };

function roadAcross(size: number, { chance }: Dice): Kind {
  if (size > 17_000 || (size > 9000 && chance(0.4))) return 'highway';
  if (size > 3000) return 'avenue';
  return size > 750 ? 'street' : 'lane';
}

const roadName = (kind: Kind, { en, ar }: Text): Text =>
  kind === 'highway' || kind === 'avenue'
    ? { en: `${en} Road`, ar: `طريق ${ar}` }
    : { en: `${en} St`, ar: `شارع ${ar}` };

/** Two rows of houses along a block, with a few plots left empty. */
function housesOn([x, y, width, height]: Box, { between, chance }: Dice) {
  const [columns, rows] = width > height ? [Math.round(width / 26), 2] : [2, Math.round(height / 26)];
  const [plotWidth, plotHeight] = [(width - 22) / columns, (height - 22) / rows];
  const houses: Box[] = [];
  for (let plot = 0; plot < columns * rows; plot++) {
    const left = x + 13 + (plot % columns) * plotWidth;
    const top = y + 13 + Math.floor(plot / columns) * plotHeight;
    if (chance(0.88))
      houses.push([left, top, plotWidth * between(0.66, 0.86), plotHeight * between(0.6, 0.86)]);
  }
  return houses;
}

/** The two parts of a piece and the line between them. */
function cut(
  [x, y, width, height]: Box,
  share: number,
  cutsWidth: boolean,
): Record<'first' | 'second' | 'line', Box> {
  const at = (cutsWidth ? width : height) * share;
  return cutsWidth
    ? { first: [x, y, at, height], second: [x + at, y, width - at, height], line: [x + at, y, 0, height] }
    : { first: [x, y, width, at], second: [x, y + at, width, height - at], line: [x, y + at, width, 0] };
}

/**
 * Made-up streets, parks and houses of a city: its ground is cut in two again and again, and each cut is a road.
 * Every piece has its own seed, so all tiles and zooms agree without anything being stored.
 */
export function streetsOf(city: City, { centre, radius, zoom }: View) {
  const { pointAt, isInCity, isBuiltUp, metresBetween } = cityGrid(city);
  const names = city.country.cities.flatMap(({ districts }) => districts.map(({ name }) => name));
  const smallestPiece = zoom < 12 ? 330 * 2 ** (11 - Math.max(zoom, 9)) : 0;
  const features: Feature[] = [];

  const trace = (...[x, y, width, height]: Box) => {
    const steps = Math.ceil(Math.abs(width + height) / (zoom < 13 ? 250 : 60));
    return fractions(steps).map(share => pointAt(x + share * width, y + share * height));
  };
  const addArea = (kind: Kind, [x, y, width, height]: Box, name?: Text) => {
    const ring = [
      ...trace(x, y, width, 0),
      ...trace(x + width, y, 0, height),
      ...trace(x + width, y + height, -width, 0),
      ...trace(x, y + height, 0, -height),
    ];
    features.push(feature(kind, 'Polygon', [ring], name));
  };
  const addLine = (kind: Kind, points: Point[], name?: Text) => {
    const inside = points.filter(isInCity);
    if (inside.length > 1) features.push(feature(kind, 'LineString', inside, name));
  };

  function divide(piece: Box, seed: number, parent = { hasWideBlocks: true, isTown: false }) {
    const [x, y, width, height] = piece;
    const size = Math.max(width, height);
    const middle = pointAt(x + width / 2, y + height / 2);
    if (metresBetween(middle, centre) > radius + size) return;

    const isTown = size < QUARTER;
    if (isTown && !parent.isTown) {
      if (!isBuiltUp(middle)) return;
      addArea('town', piece);
    }
    const isInValley = size < 700 && Math.abs(x + width / 2 - valleyAt(y + height / 2)) < 260;
    if (isInValley) return;

    const random = dice(seed);
    const name = random.pick(names);
    if (isTown && size > 130 && random.chance(0.012)) {
      addArea('park', piece, { en: `${name.en} Park`, ar: `حديقة ${name.ar}` });
      return;
    }
    if (size < smallestPiece) return;

    const hasWideBlocks = size > NEIGHBOURHOOD ? random.chance(0.5) : parent.hasWideBlocks;
    const blocksAcross = width / (hasWideBlocks ? BLOCK.long : BLOCK.short);
    const blocksDown = height / (hasWideBlocks ? BLOCK.short : BLOCK.long);
    if (Math.max(blocksAcross, blocksDown) < 1) {
      if (zoom > 14) for (const house of housesOn(piece, random)) addArea('house', house);
      return;
    }

    const share = size > BOROUGH ? 0.5 : random.between(0.38, 0.62);
    const cutsWidth = size > NEIGHBOURHOOD ? width >= height : blocksAcross >= blocksDown;
    const { first, second, line } = cut(piece, share, cutsWidth);
    const road = roadAcross(size, random);
    if (size > BOROUGH || isTown || isBuiltUp(middle)) addLine(road, trace(...line), roadName(road, name));
    for (const part of [first, second]) divide(part, random.whole(0, 2 ** 30), { hasWideBlocks, isTown });
  }

  const rows = fractions(500).map(share => (share - 0.5) * CITY);
  addLine(
    'valley',
    rows.map(y => pointAt(valleyAt(y), y)),
  );
  divide([-CITY / 2, -CITY / 2, CITY, CITY], city.id);
  return features;
}
