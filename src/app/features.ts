import { account } from '#/features/account/feature';
import { home } from '#/features/home/feature';
import { requirements } from '#/features/requirements/feature';
import { saved } from '#/features/saved/feature';
import { search } from '#/features/search/feature';
import { session } from '#/features/session/feature';
import { joinReducers, type Reducer } from '#/state/slice';
import type { Feature, Screens, Slices } from './feature';
import { shell } from './shell';

/** All features; their watchers start in this order. */
const features: Feature[] = [session, saved, search, requirements, home, account, shell];

/** Two features may keep fields in the same slice. */
export const slices = features.reduce<Record<string, Reducer<object>>>((all, feature) => {
  for (const [name, reducer] of Object.entries((feature.slices ?? {}) as Record<string, Reducer<object>>)) {
    all[name] = all[name] ? joinReducers(all[name], reducer) : reducer;
  }
  return all;
}, {}) as Slices;

export const watchers = features.flatMap(feature => feature.watchers ?? []);
export const screens: Screens = Object.assign({}, ...features.map(feature => feature.screens));
