import { waitFor } from '@testing-library/react-native';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { AppAction } from '#/state/actions';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { session } from '../../session/feature';
import { saved } from '../feature';
import {
  fetchAllFollowAuctionFromServer,
  fetchHomeFavoriteProperties,
  fetchSavedItemsIdFromServer,
  saveFavItemToServer,
  saveVisitedPropertyToServer,
  toggleUpgradeFavorite,
  unSaveFavItemFromServer,
  userItemsCount,
} from './actions';

const { FOLLOWED_AUCTION, SAVE_TYPE_AUCTION, SAVE_TYPE_PROPERTY } = consts;

/** A store whose requests all get one answer, none at all for an error, and what was put into it. */
function start(answer: object | Error) {
  const put: AppAction[] = [];
  const log = (_: unknown, action: AppAction) => {
    put.push(action);
    return null;
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return new Response(JSON.stringify(answer));
  });
  const slices = { ...session.slices, ...saved.slices, log };
  const store = makeStore({ slices, watchers: saved.watchers }, testServices);
  const settle = () => waitFor(() => expect(put.some(({ type }) => type === 'ANSWERED')).toBe(true));
  return { store, put, settle };
}

const refusal = (data: object) => ({ status: false, message: 'no', data });
test.each<[string, 'save' | 'remove', string, object, { type: string; payload: unknown }, string[]]>([
  [
    'a followed auction is among the followed ones, which are read again',
    'save',
    FOLLOWED_AUCTION,
    { status: true },
    { type: 'ALL_FOLLOW_AUCTION_API_REQUEST', payload: { data: { requestParam: { allUserActions: true } } } },
    [],
  ],
  [
    'an auction that is being edited says so',
    'save',
    FOLLOWED_AUCTION,
    refusal({ isAuctionEditing: true }),
    { type: 'UPDATE_AUCTION_STATUS', payload: { isAuctionEditModeOn: true, isRejected: false } },
    ['no'],
  ],
  [
    'a rejected one is to come again',
    'save',
    FOLLOWED_AUCTION,
    refusal({ isAuctionGroupReject: true }),
    { type: 'UPDATE_AUCTION_STATUS', payload: { isGroupRejected: true, status: consts.UPCOMING } },
    ['no'],
  ],
  [
    'one that was cancelled is closed, and tells when',
    'remove',
    FOLLOWED_AUCTION,
    refusal({ cancelDate: 'May' }),
    { type: 'AUCTION_CLOSED_SOCKET', payload: { data: { isAuctionCanceled: true, cancelDate: 'May' } } },
    ['no'],
  ],
  [
    'a refusal without a word still is one',
    'save',
    FOLLOWED_AUCTION,
    { status: false },
    { type: 'ANSWERED', payload: { on: 'FAV_API_REQUEST' } },
    [strings('app.somethingWentWrong')],
  ],
  [
    'a refused listing says nothing of auctions',
    'remove',
    SAVE_TYPE_PROPERTY,
    refusal({ isAuctionEditing: true, cancelDate: 'May' }),
    { type: 'ANSWERED', payload: { on: 'UNFAV_API_REQUEST' } },
    ['no'],
  ],
])('%s', async (_, way, type, answer, follows, told) => {
  const { store, put, settle } = start(answer);
  const callbackFunc = jest.fn();
  const ask = way === 'save' ? saveFavItemToServer : unSaveFavItemFromServer;
  store.dispatch(ask({ requestParam: { type, entityIds: [{ id: 7 }] }, callbackFunc }));
  await settle();
  expect(put.find(action => action.type === follows.type)).toMatchObject(follows);
  const isNews = follows.type !== 'ANSWERED';
  expect(put.some(({ type }) => type.includes('AUCTION'))).toBe(isNews);
  expect(callbackFunc).toHaveBeenCalledTimes(1);
  expect(callbackFunc.mock.calls[0].slice(0, 1)).toEqual(told);
});

test.each<[string, object, AppAction, object]>([
  [
    'a count says what it counts',
    { status: true, data: { icon: 'saved-properties', auctionsCount: 4 } },
    userItemsCount({ requestParams: { type: SAVE_TYPE_AUCTION, onlyCount: true } }),
    { allSavedItemsCount: 4 },
  ],
  [
    'followed auctions do not touch the saved ones',
    { status: true, data: { followed_auction: [{ entity_id: 5 }, { entity_id: 5 }] } },
    fetchAllFollowAuctionFromServer({ requestParam: { allUserActions: true } }),
    { auctionFollowItems: [5], auctionFavItems: [{ id: 8 }] },
  ],
])('%s, and it goes with the person', async (_, answer, ask, expected) => {
  const { store, settle } = start(answer);
  store.dispatch({
    type: 'FAVORITE_TOGGLE',
    payload: { data: { propertyId: 8, propertyFor: 'property-auction' } },
  });
  store.dispatch(ask);
  await settle();
  expect(store.getState().personalizeDataReducer).toMatchObject(expected);
  store.dispatch({ type: 'RESET_USER_DATA' });
  const { auctionFavItems, auctionFavCount, aucFavUpdateTime, ...left } =
    store.getState().personalizeDataReducer;
  expect(auctionFavItems).toHaveLength(1);
  expect(JSON.parse(JSON.stringify(left))).toEqual({});
});

test('a lead that was refused in an ordinary answer has failed', async () => {
  const { store, put, settle } = start({ status: false, message: 'no' });
  store.dispatch(saveVisitedPropertyToServer({ leadData: {} }));
  await settle();
  expect(put.at(-1)).toMatchObject({ payload: { end: 'failed', error: 'no' } });
});

test('the home page asks for the five newest, newest first', () => {
  const fav = [1, 2, 3, 4, 5, 6, 7, 8];
  const { requestParam } = fetchHomeFavoriteProperties({ favParam: { fav } }).payload.data;
  expect(requestParam.fav).toEqual([8, 7, 6, 5, 4]);
  expect(fav).toHaveLength(8);
});

// The account has removed 5 and saved 6 elsewhere.
test.each<[unknown, number[]]>([
  [{ properties: [6], count: 1 }, [6]],
  [{ properties: [{ id: 6 }] }, [6]],
  [[6], [6]],
  [{ propertyIds: [6], properties: [], actions: [] }, [6]],
  [{ properties: [], count: 0 }, []],
  [{ properties: null }, []],
  [{ count: 0 }, []],
  [{ properties: null, count: 1 }, [5]],
  [{ properties: [6], count: 300 }, [6, 5]],
  [{ properties: [{ entity: 6 }] }, [5]],
  [{ listings: [6], actions: [] }, [5]],
  [{}, [5]],
  [null, [5]],
])('an account that answers with %j has these saved: %j', async (data, ids) => {
  const { store, settle } = start({ status: true, data });
  store.dispatch({ type: 'MARKS_CLAIMED', payload: { account: 1 } });
  store.dispatch(toggleUpgradeFavorite({ propertyListing: [{ id: 5 }], propertyFor: consts.PROPERTY_BUY }));
  store.dispatch(fetchSavedItemsIdFromServer({ itemType: consts.FAV_IDS_SALE, requestParam: {} }));
  await settle();
  expect(store.getState().personalizeDataReducer.favoriteItems).toEqual(
    ids.map(id => expect.objectContaining({ id })),
  );
});
