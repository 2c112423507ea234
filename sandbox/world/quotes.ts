import type { City } from './records';

/** What people dream of abroad, and the scene of the cities that have it. */
const rows = [
  [1, 'coast', 'Wake up to the sea', 'صباح يبدأ بالبحر'],
  [2, 'towers', 'Live where the lights stay on', 'حياة في قلب المدينة'],
  [3, 'oasis', 'Old streets, slow evenings', 'شوارع عريقة ومساء هادئ'],
] as const;

export const quotes = rows.map(([id, scene, en, ar]) => ({
  id,
  text: { en, ar },
  fits: ({ country, picture }: City) => country.id !== 1 && picture.startsWith(scene),
}));
