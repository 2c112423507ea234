import {
  fetchInternationalProperties,
  fetchInternationalPropertiesList,
} from '#/features/abroad/state/abroad';
import { actionDealsCityRequest } from '#/features/deals/state/deals';
import { fetchPaymentEntities } from '#/features/payments/state/listingPayment';
import { fetchDeactivateReasons } from '#/features/posting/state/masters';
import { fetchTrendingProjectsHomeAction } from '#/features/projects/state/trending';
import { fetchProjectListData } from '#/features/results/state/homeLists';
import { fetchPropertyListData } from '#/features/results/state/results';
import { getProjectListData } from '#/features/search/state/projects';
import { fetchInvoiceList } from '#/features/wallet/state/invoices';
import type { AppAction, AppState } from '#/state/actions';
import { answerTo } from '#/state/answers';
import { start } from '#/testing/store';

afterEach(() => jest.restoreAllMocks());

type Paged = {
  ask: (page: number) => unknown;
  /** The number of the first page, unless it is 0. */
  first?: number;
  /** The list's name in the answer's data. */
  list: string;
  /** Its rows in the store, whether they are all, and whether a page has failed. */
  held: (state: AppState) => [readonly unknown[] | null | undefined, unknown, unknown];
};

const param =
  (type: string, rest: object, name = 'param') =>
  (page: number) => ({
    type,
    payload: { data: { [name]: { page, pageSize: 10, ...rest } } },
  });
const children = (slice: 'unitListReducer' | 'muhakatatDetailReducer', rows: string, owner: string) => ({
  list: 'properties',
  held(state: AppState): ReturnType<Paged['held']> {
    const fields = state[slice] as unknown as Record<string, never>;
    const { hasEnded, hasFailed } = (fields[owner] ?? {}) as { hasEnded?: boolean; hasFailed?: boolean };
    return [fields[rows], hasEnded, hasFailed];
  },
});

const PAGED: Record<string, Paged> = {
  results: {
    ask: pageNumber => fetchPropertyListData({ pageNumber }),
    list: 'properties',
    held: ({ propertyListReducer: list }) => [
      list.propertyListData,
      list.isPageFinished,
      list.propertyListFail || list.isPaginationError,
    ],
  },
  'results nearby': {
    ask: pageNumber => fetchPropertyListData({ pageNumber, paginateNearby: true }),
    list: 'properties',
    held: ({ propertyListReducer: list }) => [
      list.propertyListDataNearby,
      list.isPageFinished,
      list.isPaginationError,
    ],
  },
  projects: {
    ask: pageNumber => getProjectListData({ pageNumber }),
    list: 'properties',
    held: ({ projectListReducer: list }) => [
      list.projectData,
      list.isProjectPageFinished,
      list.projectListFail || list.isPaginationError,
    ],
  },
  'homes abroad': {
    ask: pageNumber => fetchInternationalPropertiesList({ pageNumber }),
    list: 'properties',
    held: ({ internationalReducer: list }) => [
      list.propertyListData,
      list.isPageFinished,
      list.propertyListFail || list.isPaginationError,
    ],
  },
  plans: {
    ask: param('MUHAKATAT_LIST_REQUEST', {}, 'params'),
    list: 'properties',
    held: ({ muhakatatTabReducer: list }) => [
      list.muhakatatListData,
      list.isPageFinished,
      list.muhakatatListFail,
    ],
  },
  units: {
    ask: param('UNIT_LIST_FILTER_REQUEST', { compoundId: 1 }),
    ...children('unitListReducer', 'unitListFilterData', 'unitListFilterOwner'),
  },
  'a few units': {
    ask: param('UNIT_LESS_LIST_FILTER_REQUEST', { compoundId: 1 }),
    ...children('unitListReducer', 'unitListFilterDataLess', 'unitListFilterOwnerLess'),
  },
  plots: {
    ask: param('PLOTS_LIST_FILTER_REQUEST', { compoundId: 1 }),
    ...children('muhakatatDetailReducer', 'plotsListFilterData', 'plotsListFilterOwner'),
  },
  'a few plots': {
    ask: param('PLOTS_LESS_LIST_FILTER_REQUEST', { compoundId: 1 }),
    ...children('muhakatatDetailReducer', 'plotsListFilterDataLess', 'plotsListFilterOwnerLess'),
  },
  'bookings of plots': {
    ask: param('MASTERPLAN_MYBOOKINGS_REQUEST', {}),
    first: 1,
    list: 'properties',
    held: ({ muhakatatDetailReducer: list }) => [
      list.myBookingdata,
      list.isPageFinished,
      list.mybookingFail || list.isPaginationError,
    ],
  },
  'bookings of units': {
    ask: param('MASTERPLAN_MYUNITBOOKINGS_REQUEST', {}),
    first: 1,
    list: 'properties',
    held: ({ muhakatatDetailReducer: list }) => [
      list.myUnitBookingdata,
      list.isPageUnitFinished,
      list.mybookingUnitFail || list.isUnitPaginationError,
    ],
  },
  requirements: {
    ask: pageNo => ({ type: 'GET_MY_REQUIREMENTS_REQUEST', payload: { data: { pageNo, pageSize: 10 } } }),
    first: 1,
    list: 'requirement',
    held: ({ postLiteReducer: list }) => [
      list.myRequirementsData,
      list.isPageFinished,
      list.myRequirementsFail,
    ],
  },
  'sub-users': {
    ask: param('SUB_USER_LIST_REQUEST', {}, 'params'),
    list: 'rows',
    held: ({ subUserReducer: list }) => [
      list.subUserListData,
      list.isPageFinished,
      list.subUserListFail || list.isPaginationError,
    ],
  },
  'sub-users to choose from': {
    ask: param('PP_SUBUSER_LIST_REQUEST', {}),
    list: 'rows',
    held: ({ myPostedPropertyDataReducer: list }) => [
      list.subUserList,
      list.isPageFinishedSubUser,
      list.subUserDataFail || list.isSubUserPaginationError,
    ],
  },
  'own listings': {
    ask: param('MY_PP_LIST_REQUEST', {}),
    list: 'properties',
    held: ({ myPostedPropertyDataReducer: list }) => [
      list.ppItem,
      list.isPageFinished,
      list.myPropertyDataFail || list.isPaginationError,
    ],
  },
  deals: {
    ask: page => ({ type: 'DEALS_MATCHED_REQUEST', payload: { data: { page, pageSize: 10 } } }),
    list: 'properties',
    held: ({ dealsReducer: list }) => [
      list.dealsMatchedData,
      list.isPageFinished,
      list.dealsMatchedFail || list.isPaginationError,
    ],
  },
  auctions: {
    ask: page => ({
      type: 'AUCTION_LIST_REQUEST',
      payload: { data: { params: { page, pageSize: 10 }, onRegister: false } },
    }),
    list: 'auctions',
    held: ({ auctionTabReducer: list }) => [
      list.auctionListData,
      list.isPageFinished,
      list.auctionListFail || list.isPaginationError,
    ],
  },
  'followed auctions': {
    ask: param('FOLLOWED_AUCTIONS_REQUEST', {}, 'requestParam'),
    list: 'auctionResponse',
    held: ({ auctionReducer: list }) => [
      list.allFollowedData,
      list.isFollowedPageFinished,
      list.allServerFavPropFail,
    ],
  },
  'assets of a group': {
    ask: param('GROUP_PROPERTIES_REQUEST', { groupId: 501 }),
    list: 'properties',
    held: ({ groupAuctionDetailReducer: list }) => [
      list.groupPropertiesData,
      list.isPageFinished,
      list.groupPropertieslFail || list.isPaginationError,
    ],
  },
  bids: {
    ask: param('AUCTION_HISTORY_LIST_REQUEST', { auctionId: 'a' }, 'paramsData'),
    first: 1,
    list: 'bids',
    held: ({ auctionDetailReducer: list }) => [
      list.auctionHistoryListData,
      list.isPageFinished,
      list.auctionHistoryFailed,
    ],
  },
  'rental contracts': {
    ask: param('AUCTION_RENTAL_CONTRACT_REQUEST', { auctionId: 2 }, 'paramsData'),
    list: 'rentalData',
    held: ({ rentalContracts: list }) => [
      list.auctionRentalData,
      list.isRentalFinished,
      list.auctionRentalFail,
    ],
  },
  'movements of the wallet': {
    ask: param('E_WALLET_TRANSACTION_HISTORY_REQUEST', {}, 'requestParam'),
    list: 'walletTransactionHistory',
    held: ({ eWalletCreationReducer: list }) => [
      list.eWalletHistoryData,
      list.isPageFinished,
      list.historyFail || list.nextPageFail,
    ],
  },
  invoices: {
    ask: page => fetchInvoiceList('all', page),
    list: 'invoices',
    held: ({ sadadInvoiceListReducer: list }) => [
      list.sadadInvoiceListData,
      list.isPageFinished,
      list.hasFailed || list.hasPageFailed,
    ],
  },
};

/** More than any page brings, so that only the missing list can end the paging. */
const COUNTS = { count: 100, plotcount: 100, unitcount: 100, totalCount: 100 };
const ROW = { id: 7, bidId: 7, auctionId: 7, invoiceNo: 7 };

test.each(Object.entries(PAGED))('%s without a list are none, or no more', async (_, paged) => {
  const { ask, first = 0, list, held } = paged;
  const { store, calls } = start();
  const answer = (page: number, rows: object[] | null) => {
    store.dispatch(ask(page) as AppAction);
    return calls.at(-1)!.answer({ ...COUNTS, [list]: rows });
  };
  const now = () => {
    const [rows, hasEnded, hasFailed] = held(store.getState());
    return { rows: rows?.length, hasEnded, hasFailed: Boolean(hasFailed) };
  };
  await answer(first, null);
  expect(now()).toEqual({ rows: 0, hasEnded: true, hasFailed: false });
  await answer(first, [ROW]);
  expect(now().rows).toBe(1);
  await answer(first + 1, null);
  expect(now()).toEqual({ rows: 1, hasEnded: true, hasFailed: false });
});

test.each<[string, ask: (about: number) => unknown]>([
  [
    'auctions',
    type => ({
      type: 'AUCTION_LIST_REQUEST',
      payload: { data: { params: { type, page: 0, pageSize: 10 }, onRegister: true } },
    }),
  ],
  ['followed auctions', subType => param('FOLLOWED_AUCTIONS_REQUEST', { subType }, 'requestParam')(0)],
  ['rental contracts', auctionId => param('AUCTION_RENTAL_CONTRACT_REQUEST', { auctionId }, 'paramsData')(0)],
])('%s stay on their page, also while they load anew, whatever another page lists', async (name, ask) => {
  const { list, held } = PAGED[name]!;
  const { store, calls } = start();
  const [page, other] = [store.of('page'), store.of('other')];
  page.hold();
  other.hold();
  page.dispatch(ask(1) as AppAction);
  await calls.at(-1)!.answer({ [list]: [ROW] });
  other.dispatch(ask(2) as AppAction);
  await calls.at(-1)!.answer({ [list]: [] });
  page.dispatch(ask(1) as AppAction);
  expect(held(page.getState())[0]).toHaveLength(1);
});

const search = (data: object) => ({ type: 'SEARCH_CITY_LIST_REQUEST', payload: { data } });
const similar = { type: 'SIMILER_PROPERTY_REQUEST', payload: { data: { similerPropertyData: {} } } };
const nearby = { type: 'NEAR_BY_PROPERTY_REQUEST', payload: { data: { nearByPropertyData: {} } } };

test.each<[string, { type: string; payload?: unknown }, object | null, 'ok' | 'failed']>([
  ['similar homes', similar, {}, 'ok'],
  ['homes nearby', nearby, {}, 'ok'],
  ['a rail of the home page', fetchProjectListData({}), {}, 'ok'],
  ['countries', fetchInternationalProperties({}), {}, 'ok'],
  ['districts nearby', search({ nearBySuggest: true }), {}, 'ok'],
  // Without these nothing can be chosen, shown or paid.
  ['cities', search({}), {}, 'failed'],
  [
    'pins of the map',
    { type: 'MAPBOX_DATA_REQUEST', payload: { data: { filterSelection: {} } } },
    {},
    'failed',
  ],
  [
    'trending projects',
    fetchTrendingProjectsHomeAction({ body: { page: 0, propertyFor: '' } }),
    {},
    'failed',
  ],
  ['reasons', fetchDeactivateReasons(), {}, 'failed'],
  ['ways to pay', fetchPaymentEntities({}), {}, 'failed'],
  // An answer without data tells nothing, but here it means nobody and nothing.
  ['results', PAGED.results!.ask(0) as AppAction, null, 'failed'],
  ['sub-users', PAGED['sub-users']!.ask(0) as AppAction, null, 'ok'],
  ['plans', PAGED.plans!.ask(0) as AppAction, null, 'ok'],
  ['cities with deals', actionDealsCityRequest(), null, 'ok'],
])('%s: %j answered with data %j: %s', async (_, action, data, end) => {
  const { store, calls } = start();
  store.dispatch(action as AppAction);
  await calls[0]!.answer(data);
  expect(answerTo(store.getState(), action.type as AppAction['type'])?.end).toBe(end);
});
