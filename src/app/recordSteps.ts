import { createMigrate } from 'redux-persist';
import type { MigrationManifest } from 'redux-persist/es/types';
import { kitServices } from '#/features/session/kitServices';

type Fields = Record<string, unknown>;
type Stored = Record<string, Fields>;

/** Changes the fields of one stored slice, where there are any. */
const within = (slice: string, change: (fields: Fields) => Fields) => (record: unknown) => {
  const stored = record as Stored;
  const { [slice]: fields } = stored;
  return (fields ? { ...stored, [slice]: change(fields) } : stored) as never;
};
const without = (names: readonly string[]) => (fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => !names.includes(name)));

type Payout = { known?: string[]; before?: { requestId?: unknown } };

/**
 * How the record of an older version becomes one of today's: a step for each change, under the version that it leads to.
 * A record passes those above its own version, and one without a version all. In a browser, a tab of the older version may
 * still write to it, so a step leaves alone what has today's form already.
 */
const STEPS: MigrationManifest = {
  // No slice has these fields any more, so signing out would not forget what they tell of a person.
  0: within(
    'userInfoReducer',
    without([
      'userNameEn',
      'userNameAr',
      'isAbsherVerified',
      'isAbsherDone',
      'userCRandAdvData',
      'previousBuySearches',
      'previousRentSearches',
      'buyCount',
      'rentCount',
      'internationalPreviousSeaches',
    ]),
  ),
  // A withdrawal that waits for its verdict names all before it, not only the one that was under way.
  1: within('unsettledReducer', ({ sent, ...fields }) => ({
    ...fields,
    sent: Object.fromEntries(
      Object.entries(sent as Record<string, Payout>).map(([key, { before, ...order }]) => [
        key,
        before ? { known: [before.requestId].filter(Boolean).map(String), ...order } : order,
      ]),
    ),
  })),
  // What people searched from the home page stood in the projects' own search, which begins anew.
  2: record =>
    within(
      'searchRevamapReducer',
      without(['selectedLocationList']),
    )(
      within(
        'userInfoReducer',
        without([
          'propertyStatus',
          'purchaseOption',
          'propertyCategory',
          'propertyPricePreLoadData',
          'selectedFilter',
          'selectedFilterObj',
        ]),
      )(record),
    ),
};

export const VERSION = Math.max(...Object.keys(STEPS).map(Number));

/** A step that fails is reported, and leaves the record as it was: all else in it counts more. */
const careful =
  (step: MigrationManifest[string]): typeof step =>
  stored => {
    try {
      return step(stored);
    } catch (error) {
      kitServices.report(error);
      return stored;
    }
  };
export const upgrade = createMigrate(
  Object.fromEntries(Object.entries(STEPS).map(([version, step]) => [version, careful(step)])),
);
