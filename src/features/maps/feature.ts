/*
 * Gathers the state slice and the saga watcher of maps in one object.
 */
import { mapboxPropertyDetail, pointsOfInterestSaga } from './state/pointsOfInterest';

export const maps = {
  slices: { mapboxPropertyDetail },
  watchers: [pointsOfInterestSaga],
};
