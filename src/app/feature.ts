import type { ComponentType } from 'react';
import type { RouteName } from '#/services/names/routes';
import type { AppState } from '#/state/actions';
import type { Reducer } from '#/state/slice';

export type Slices = { [K in keyof AppState]?: Reducer<AppState[K]> };
// biome-ignore lint/suspicious/noExplicitAny: each screen knows its own parameters
export type Screens = { [R in RouteName]?: ComponentType<any> };

/** What a feature brings to the app. */
export type Feature = {
  slices?: Slices;
  watchers?: (() => Generator)[];
  screens?: Screens;
};
