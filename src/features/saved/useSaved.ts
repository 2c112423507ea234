import { useStore } from 'react-redux';
import { SnackBar } from '#/components/notices/SnackBar';
import type { Id } from '#/domain/listing/listingRecord';
import { type Item, isMarked } from '#/domain/listing/marks';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import {
  saveFavItemToServer,
  toggleFavorite,
  unFavUnitsOfCompound,
  unSaveFavItemFromServer,
} from './state/actions';

/** What is said when something is saved, and when it is removed. */
const TEXTS = {
  property: ['favourite.addToFav', 'favourite.removeFromFav'],
  project: ['favourite.ProAddToFav', 'favourite.removeProFromFav'],
  unit: ['favourite.unitAddToFav', 'favourite.unitRemoveFromFav'],
  plan: ['favourite.masterplanToFav', 'favourite.masterplanRemoveFav'],
  plot: ['favourite.unitAddToFav', 'favourite.unitRemoveFromFav'],
  auction: ['auction.favouriteAuction', 'auction.RemFavAuction'],
} satisfies Record<string, [saved: TextKey, removed: TextKey]>;

type Options = {
  /** The project of a unit or the plan of a plot: it is saved along with it. */
  parent?: Item;
  /** The loaded units of a project or plots of a plan: they are removed along with it. */
  children?: readonly { id: Id }[];
  texts?: keyof typeof TEXTS;
  /** Their names, and what they tell. */
  events?: { save: string; unsave: string; params?: () => object };
};

const say = (text: string, isGood: boolean) => SnackBar(text, isGood ? 1 : 4, undefined, true);

export const isSaved = (state: AppState, item: Item) => isMarked(state.personalizeDataReducer, 'saved', item);

/** Saves or removes an item, on the device and in the account. Widgets use `useSaved`. */
export function setSaved(store: AppStore, item: Item, on: boolean, options: Options = {}) {
  const { parent, children, texts = 'property', events } = options;
  const { dispatch } = store;

  /** The account is told; a guest's hearts stay on the device. */
  const tell = (each: Item, on: boolean) => {
    const { isLoginDone, userId } = selectSession(store.getState());
    const { id, propIdentityTypeId = consts.PROPERTY_TYPE_ID, propertyFor = consts.PROPERTY_BUY } = each;
    if (!isLoginDone || !id) return;
    const requestParam = {
      entityIds: [{ id, propIdentityType: propIdentityTypeId }],
      type: propertyFor === consts.PROPERTY_AUCTION ? consts.SAVE_TYPE_AUCTION : consts.SAVE_TYPE_PROPERTY,
      userId,
      propertyFor,
    };
    const callbackFunc = (refusal?: string) => {
      if (refusal !== undefined) say(refusal, false);
    };
    const ask = on ? saveFavItemToServer : unSaveFavItemFromServer;
    dispatch(ask({ requestParam, callbackFunc }));
  };
  const keep = ({ id, propertyFor, propIdentityTypeId }: Item, more: object) =>
    dispatch(toggleFavorite({ propertyId: id, propertyFor, propIdentityTypeId, ...more }));

  if (!item.id || isSaved(store.getState(), item) === on) return;
  say(strings(TEXTS[texts][on ? 0 : 1]), on);
  if (events) trackEventName(on ? events.save : events.unsave, events.params?.());
  const newParent = on && parent && !isSaved(store.getState(), parent) ? parent : undefined;
  tell(item, on);
  if (newParent) tell(newParent, true);
  if (!on && children) dispatch(unFavUnitsOfCompound(children));
  if (newParent) keep(newParent, { isSaved: true, unitId: item.id });
  keep(item, { isSaved: on, mainId: parent?.id ?? item.mainId });
}

/**
 * The heart of a listing or an auction: `const { saved, set } = useSaved(itemOf(view), { texts: view.kind })`, and a
 * press calls `set(!saved)`. A heart is set to what the person wants to see, so a press that comes twice counts once.
 */
export function useSaved(item: Item, options?: Options) {
  const store = useStore() as AppStore;
  const saved = useApp(state => isSaved(state, item));
  return { saved, set: (on: boolean) => setSaved(store, item, on, options) };
}
