import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';

/** The kinds of nearby places, by the place-search service's word; `category` is the map service's. */
export const placeKinds = {
  store: { title: 'surrounding.shopping', category: 'shop', icon: ICONOGRAPHY.SHOPPING, color: tone.plum },
  restaurant: {
    title: 'surrounding.restaurants',
    category: 'food',
    icon: ICONOGRAPHY.RESTAURANT,
    color: tone.gold,
  },
  mosque: { title: 'surrounding.mosques', category: 'mosque', icon: ICONOGRAPHY.MOSQUE, color: tone.green },
  hospital: {
    title: 'surrounding.hospitals',
    category: 'hospital',
    icon: ICONOGRAPHY.HOSPITAL,
    color: tone.red,
  },
  school: { title: 'surrounding.schools', category: 'education', icon: ICONOGRAPHY.SCHOOL, color: tone.sea },
} as const;

export type PlaceKind = keyof typeof placeKinds;

/** What a chip needs of a category. */
export type Category = { id: number; kind: PlaceKind; isSelected: boolean };

/** Unselected categories in the given order, which is also their ids. */
export const categoriesOf = (...kinds: PlaceKind[]): readonly Category[] =>
  kinds.map((kind, id) => ({ id, kind, isSelected: false }));

export const withToggled = <Entry extends Category>(entries: readonly Entry[], id: number) =>
  entries.map(entry => (entry.id === id ? { ...entry, isSelected: !entry.isSelected } : entry));
