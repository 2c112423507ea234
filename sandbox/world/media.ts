import type { Dice } from './dice';
import type { MarketKind } from './kinds';
import type { Media } from './records';

type Family = MarketKind['family'];

/** Rooms and corners that each family is photographed in, besides its front. */
const scenes: Record<Family, string[]> = {
  house: ['living', 'majlis', 'kitchen', 'bedroom', 'bathroom', 'dining', 'bedroom', 'street'],
  flat: ['living', 'kitchen', 'bedroom', 'bathroom', 'majlis', 'bedroom'],
  land: ['aerial', 'street'],
  building: ['street', 'living', 'kitchen', 'bathroom', 'aerial'],
  work: ['workspace', 'workspace', 'street', 'bathroom'],
  leisure: ['garden', 'majlis', 'kitchen', 'bedroom', 'bathroom'],
};

const HOURS = ['day', 'day', 'noon', 'noon', 'morning', 'dusk', 'dusk'] as const;
const FROM_ABOVE = ['aerial', 'plots'];

/**
 * A picture's name says all that its drawing needs: scene, a number (floors, or which of several rooms) and hour.
 */
export const mediaOf = (
  { family, slug, bedrooms }: MarketKind,
  { floors, amenities }: { floors: number; amenities: string[] },
  { pick, whole, chance }: Dice,
): Media => {
  // The real-estate authority's own listings come without pictures.
  if (chance(0.01)) return { images: [], floorPlans: [] };
  const outdoors = ['pool', 'garden'].filter(scene => amenities.includes(scene) && family !== 'flat');
  const inside = scenes[family].slice(0, whole(2, scenes[family].length));
  const named = (scene: string, number: number) =>
    `${scene}-${number}-${FROM_ABOVE.includes(scene) ? 'day' : pick(HOURS)}.jpg`;
  const images = [
    named(slug, floors),
    ...outdoors.map(scene => named(scene, 1)),
    ...inside.map((scene, i) => named(scene, i + 1)),
  ];
  // Some advertisers begin with what is special: a living room, a pool, the place on the map.
  const first = chance({ flat: 0.35, land: 0.35, house: 0.15 }[family as string] ?? 0.1) ? whole(1, 2) : 0;
  return {
    images: [...images.splice(first, 1), ...images],
    floorPlans: bedrooms && chance(0.5) ? [`plan-${floors}-day.jpg`] : [],
  };
};
