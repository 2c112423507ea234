import { createMigrate } from 'redux-persist';
import type { MigrationManifest } from 'redux-persist/es/types';
import { inCategory, type Selection } from '#/domain/search/filters';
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
 * Each step changes the record of an older version; its number is the record's new version. A record goes through all
 * steps above its own version, and a record without a version through all steps. In a browser, a tab of the older version
 * may still write to the record, so a step leaves alone what has the new form already.
 */
const STEPS: MigrationManifest = {
  // No slice has these fields any more, so a sign-out would not delete the personal data in them.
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
  // A withdrawal without a verdict now lists all earlier ones, not only the one that was under way.
  1: within('unsettledReducer', ({ sent, ...fields }) => ({
    ...fields,
    sent: Object.fromEntries(
      Object.entries(sent as Record<string, Payout>).map(([key, { before, ...order }]) => [
        key,
        before ? { known: [before.requestId].filter(Boolean).map(String), ...order } : order,
      ]),
    ),
  })),
  // Searches from the home page were stored in the projects' own search. The projects now begin with a new one.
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
  // Villas and townhouses are one type now.
  3: within('userInfoReducer', fields => ({
    ...fields,
    srpSelectedFilter: inCategory(
      (fields.srpSelectedFilter ?? []) as Selection,
      fields.srpPropertyCategory as string | undefined,
    ),
  })),
};

export const VERSION = Math.max(...Object.keys(STEPS).map(Number));

/** Reports a step that fails, and keeps the record as it was: the rest of the record matters more. */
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
