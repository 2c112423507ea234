import { abroad } from '#/features/abroad/feature';
import { banners } from '#/features/banners/feature';
import { detail } from '#/features/detail/feature';
import { filters } from '#/features/filters/feature';
import { financing } from '#/features/financing/feature';
import { insights } from '#/features/insights/feature';
import { leads } from '#/features/leads/feature';
import { listings } from '#/features/listings/feature';
import { maps } from '#/features/maps/feature';
import { places } from '#/features/places/feature';
import { results } from '#/features/results/feature';
import { resultsMap } from '#/features/resultsMap/feature';
import { saved } from '#/features/saved/feature';
import { search } from '#/features/search/feature';
import { session } from '#/features/session/feature';
import { joinFeatures, type RoutesOf } from './feature';
import type { latePages } from './latePages';
import { shell } from './shell';

/** All features, from the lowest to the highest; their watchers start in this order. */
const features = [
  session,
  banners,
  saved,
  maps,
  listings,
  leads,
  search,
  financing,
  filters,
  places,
  abroad,
  results,
  resultsMap,
  insights,
  detail,
  shell,
] as const;

export const { slices, watchers, screens } = joinFeatures(features);

/** The routes that have a screen; all others show `ComingPage`. */
export type BuiltRoute = RoutesOf<(typeof features)[number]> | keyof typeof latePages;
