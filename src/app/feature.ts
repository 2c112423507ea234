import type { RouteName } from '#/services/names/routes';
import type { Screens } from '#/services/screens';
import type { AppState } from '#/state/actions';
import { joinReducers, type Reducer } from '#/state/slice';

export type Slices = { [K in keyof AppState]?: Reducer<AppState[K]> };

/** What a feature brings to the app. */
export type Feature = {
  slices?: Slices;
  watchers?: (() => Generator)[];
  /** Only what the first screen needs; all other pages are in the feature's `pages.ts`. */
  screens?: Screens;
};

export type SlicesOf<F> = F extends { slices: infer S } ? keyof S : never;
export type RoutesOf<F> = F extends { screens: infer S } ? keyof S & RouteName : never;
type Joined<F> = Required<Feature> & { screens: Required<Pick<Screens, RoutesOf<F>>> };

/** Merges what the features bring. Reducers under the same key share one slice, each with fields of its own. */
export function joinFeatures<const All extends readonly Feature[]>(features: All): Joined<All[number]> {
  const slices: Record<string, Reducer<object>> = {};
  for (const feature of features) {
    for (const [name, reducer] of Object.entries((feature.slices ?? {}) as typeof slices)) {
      slices[name] = slices[name] ? joinReducers(slices[name], reducer) : reducer;
    }
  }
  return {
    slices: slices as Slices,
    watchers: features.flatMap(feature => feature.watchers ?? []),
    screens: Object.assign({}, ...features.map(feature => feature.screens)),
  };
}
