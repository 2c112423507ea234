import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import type { LatLon } from '#/services/placeService/client';
import {
  fetchNearestPlacesFromGoogle,
  hasPlaces,
  type NearbyPlace,
} from '#/services/placeService/placeSearch';
import { plainAction } from '#/state/actions';
import { type Category, categoriesOf, withToggled } from '../placeKinds';

export type SurroundingsEntry = Category & {
  data: readonly NearbyPlace[];
  /** The listing whose places `data` holds; 0 until they have loaded. */
  proeprtyId: Id;
};

declare module '#/state/actions' {
  interface AppActions {
    /** An auction's page keeps its categories and their places in its own slice. */
    SET_AUCTION_MAP_BUTTON_LIST: { buttonList: readonly SurroundingsEntry[] };
  }
}

export const setAuctionMapButtonList = plainAction('SET_AUCTION_MAP_BUTTON_LIST');

const CATEGORIES = categoriesOf('store', 'restaurant', 'mosque', 'hospital', 'school');
export const ButtonList: readonly SurroundingsEntry[] = CATEGORIES.map(category => ({
  ...category,
  data: [],
  proeprtyId: 0,
}));

/**
 * The nearby places of one listing. Its page creates them and shares them with the full-screen map, so that both
 * show the same choice and no category is requested twice. `buttonList` itself is never changed.
 */
export function createSurroundings(listingId: Id, location: LatLon, buttonList = ButtonList) {
  const isLoaded = ({ proeprtyId }: SurroundingsEntry) => same(proeprtyId, listingId);
  let entries: readonly SurroundingsEntry[] = buttonList.map(entry =>
    isLoaded(entry) ? entry : { ...entry, data: [] },
  );
  const requested = new Set(entries.filter(isLoaded).map(({ id }) => id));
  const listeners = new Set<() => void>();

  function publish(next: readonly SurroundingsEntry[]) {
    entries = next;
    for (const listener of listeners) listener();
  }

  async function load({ id, kind }: SurroundingsEntry) {
    if (requested.has(id)) return;
    requested.add(id);
    const result = await fetchNearestPlacesFromGoogle({ location, type: kind });
    if (!hasPlaces(result)) return void requested.delete(id);
    const loaded = { data: result.data, proeprtyId: listingId };
    publish(entries.map(entry => (entry.id === id ? { ...entry, ...loaded } : entry)));
  }

  return {
    entries: () => entries,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** The first category loads before anybody chooses it. */
    open() {
      entries.filter(({ isSelected }, index) => isSelected || index === 0).forEach(load);
    },
    toggle(id: number) {
      publish(withToggled(entries, id));
      entries.filter(({ isSelected }) => isSelected).forEach(load);
    },
  };
}

export type Surroundings = ReturnType<typeof createSurroundings>;
