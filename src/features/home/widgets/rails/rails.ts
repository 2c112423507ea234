import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { AppState } from '#/state/actions';
import { selectHome } from '../../state/home';

/** Both rails have a list for somebody who comes back, after their last search, and one for everybody. */
const RAILS = {
  homes: {
    own: 'returnPropData',
    changes: 'returnPropShowLoader',
    common: 'newPropData',
    loads: 'newPropFetching',
  },
  projects: {
    own: 'returnProjData',
    changes: 'returnProjShowLoader',
    common: 'newProjData',
    loads: 'newProjFetching',
  },
} as const;
export type RailName = keyof typeof RAILS;

const NONE: readonly ListingRecord[] = [];

/** What a rail shows: the person's own list where it has something. */
export const railOf = (name: RailName) => (state: AppState) => {
  const home = selectHome(state);
  const { own, changes, common, loads } = RAILS[name];
  const ownItems = home[own]?.properties ?? NONE;
  const isOwn = ownItems.length > 0;
  const items = isOwn ? ownItems : (home[common]?.properties ?? NONE);
  return {
    items,
    isOwn,
    isLoading: Boolean(home.speCaseShowLoader || home[changes] || (home[loads] && !items.length)),
  };
};
