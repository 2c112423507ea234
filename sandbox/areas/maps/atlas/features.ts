import type { Feature, FeatureCollection, Geometry } from 'geojson';
import type { Text } from '../../../world/records';

/** What the style tells apart. "home" is the land of Saudi Arabia, "satellite" a city close to a larger one. */
export type Kind =
  | ('water' | 'land' | 'home' | 'border' | 'country' | 'sea' | 'city' | 'satellite' | 'district')
  | ('town' | 'valley' | 'park' | 'house')
  | ('route' | 'highway' | 'avenue' | 'street' | 'lane');

export const feature = (kind: Kind, type: Geometry['type'], coordinates: unknown, name?: Text) =>
  ({ type: 'Feature', properties: { kind, ...name }, geometry: { type, coordinates } }) as Feature;

export const collection = (features: Feature[]): FeatureCollection => ({
  type: 'FeatureCollection',
  features,
});

/** From 0 to 1 in equal steps, both ends included. */
export const fractions = (steps: number) => Array.from({ length: steps + 1 }, (_, step) => step / steps);
