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
import { type ListNames, readList } from '#/features/units/state/lists';
import { FULL_PLOTS, SHORT_PLOTS } from '#/features/units/state/plots';
import { FULL_UNITS, SHORT_UNITS } from '#/features/units/state/units';
import { fetchInvoiceList } from '#/features/wallet/state/invoices';
import type { AppAction, AppState } from '#/state/actions';
import { answerTo } from '#/state/answersSlice';
import { start } from '#/testing/store';

afterEach(() => jest.restoreAllMocks());

type Paged = {
  /** Asks for a page, of other rows than usual where the list has a choice. */
  ask: (page: number, isOther?: boolean) => unknown;
  /** The number of the first page, unless it is 0. */
  first?: number;
  /** The list's name in the answer's data. */
  list: string;
  /** Its rows in the store, whether they are all, whether a page has failed, and whether one is awaited. */
  held: (state: AppState) => [readonly unknown[] | null | undefined, unknown, unknown, unknown];
};

const param =
  (type: string, rest: object, other: object = {}, name = 'param') =>
  (page: number, isOther = false) => ({
    type,
    payload: { data: { [name]: { page, pageSize: 10, ...rest, ...(isOther && other) } } },
  });
const search = (isOther = false) => ({ filters: { propertyFor: isOther ? 'rent' : 'sale' } });
const children = (slice: 'unitListReducer' | 'muhakatatDetailReducer', names: ListNames) => ({
  list: 'properties',
  held(state: AppState): ReturnType<Paged['held']> {
    const { rows, hasEnded, hasFailed, busy } = readList(state[slice], names);
    return [rows, hasEnded, hasFailed, busy];
  },
});

const PAGED: Record<string, Paged> = {
  results: {
    ask: (pageNumber, isOther) => fetchPropertyListData({ pageNumber, ...search(isOther) }),
    list: 'properties',
    held: ({ propertyListReducer: list }) => [
      list.propertyListData,
      list.isPageFinished,
      list.propertyListFail || list.isPaginationError,
      list.isFetching || list.isPaginating,
    ],
  },
  'results nearby': {
    ask: (pageNumber, isOther) =>
      fetchPropertyListData({ pageNumber, paginateNearby: true, ...search(isOther) }),
    list: 'properties',
    held: ({ propertyListReducer: list }) => [
      list.propertyListDataNearby,
      list.isPageFinished,
      list.isPaginationError,
      list.isFetching || list.isPaginating,
    ],
  },
  projects: {
    ask: (pageNumber, isOther) => getProjectListData({ pageNumber, ...search(isOther) }),
    list: 'properties',
    held: ({ projectListReducer: list }) => [
      list.projectData,
      list.isProjectPageFinished,
      list.projectListFail || list.isPaginationError,
      list.isProjectFetching || list.isProjectPaginating,
    ],
  },
  'homes abroad': {
    ask: (pageNumber, isOther) => fetchInternationalPropertiesList({ pageNumber, ...search(isOther) }),
    list: 'properties',
    held: ({ internationalReducer: list }) => [
      list.propertyListData,
      list.isPageFinished,
      list.propertyListFail || list.isPaginationError,
      list.isListFetching || list.isPaginating,
    ],
  },
  plans: {
    ask: param('MUHAKATAT_LIST_REQUEST', {}, { cityId: 3 }, 'params'),
    list: 'properties',
    held: ({ muhakatatTabReducer: list }) => [
      list.muhakatatListData,
      list.isPageFinished,
      list.muhakatatListFail,
      list.isListFetching || list.isPaginating,
    ],
  },
  units: {
    ask: param('UNIT_LIST_FILTER_REQUEST', { compoundId: 1 }, { compoundId: 2 }),
    ...children('unitListReducer', FULL_UNITS),
  },
  'a few units': {
    ask: param('UNIT_LESS_LIST_FILTER_REQUEST', { compoundId: 1 }, { compoundId: 2 }),
    ...children('unitListReducer', SHORT_UNITS),
  },
  plots: {
    ask: param('PLOTS_LIST_FILTER_REQUEST', { compoundId: 1 }, { compoundId: 2 }),
    ...children('muhakatatDetailReducer', FULL_PLOTS),
  },
  'a few plots': {
    ask: param('PLOTS_LESS_LIST_FILTER_REQUEST', { compoundId: 1 }, { compoundId: 2 }),
    ...children('muhakatatDetailReducer', SHORT_PLOTS),
  },
  'bookings of plots': {
    ask: param('MASTERPLAN_MYBOOKINGS_REQUEST', {}),
    first: 1,
    list: 'properties',
    held: ({ muhakatatDetailReducer: list }) => [
      list.myBookingdata,
      list.isPageFinished,
      list.mybookingFail || list.isPaginationError,
      list.isListFetching || list.isPaginating,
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
      list.isUnitFetching || list.isUnitPaginating,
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
      list.isListFetching || list.isPaginating,
    ],
  },
  'sub-users': {
    ask: param('SUB_USER_LIST_REQUEST', {}, {}, 'params'),
    list: 'rows',
    held: ({ subUserReducer: list }) => [
      list.subUserListData,
      list.isPageFinished,
      list.subUserListFail || list.isPaginationError,
      list.isFetching || list.isPaginating,
    ],
  },
  'sub-users to choose from': {
    ask: param('PP_SUBUSER_LIST_REQUEST', {}),
    list: 'rows',
    held: ({ myPostedPropertyDataReducer: list }) => [
      list.subUserList,
      list.isPageFinishedSubUser,
      list.subUserDataFail || list.isSubUserPaginationError,
      list.isSubUserFetching || list.isPaginatingSubUser,
    ],
  },
  'own listings': {
    ask: param('MY_PP_LIST_REQUEST', {}, { statusTypeId: 505 }),
    list: 'properties',
    held: ({ myPostedPropertyDataReducer: list }) => [
      list.ppItem,
      list.isPageFinished,
      list.myPropertyDataFail || list.isPaginationError,
      list.isFetching || list.isPaginating,
    ],
  },
  deals: {
    ask: (page, isOther) => ({
      type: 'DEALS_MATCHED_REQUEST',
      payload: { data: { page, pageSize: 10, cityId: isOther ? 3 : 1 } },
    }),
    list: 'properties',
    held: ({ dealsReducer: list }) => [
      list.dealsMatchedData,
      list.isPageFinished,
      list.dealsMatchedFail || list.isPaginationError,
      list.dealsMatchedFetching || list.isPaginating,
    ],
  },
  auctions: {
    ask: (page, isOther) => ({
      type: 'AUCTION_LIST_REQUEST',
      payload: { data: { params: { page, pageSize: 10 }, onRegister: isOther } },
    }),
    list: 'auctions',
    held: ({ auctionTabReducer: list }) => [
      list.auctionListData,
      list.isPageFinished,
      list.auctionListFail || list.isPaginationError,
      list.isListFetching || list.isPaginating,
    ],
  },
  'followed auctions': {
    ask: param('FOLLOWED_AUCTIONS_REQUEST', { subType: 'past' }, { subType: 'live' }, 'requestParam'),
    list: 'auctionResponse',
    held: ({ auctionReducer: list }) => [
      list.allFollowedData,
      list.isFollowedPageFinished,
      list.allServerFavPropFail,
      list.isAllServerFavPropFetching,
    ],
  },
  'assets of a group': {
    ask: param('GROUP_PROPERTIES_REQUEST', { groupId: 501 }, { groupId: 502 }),
    list: 'properties',
    held: ({ groupAuctionDetailReducer: list }) => [
      list.groupPropertiesData,
      list.isPageFinished,
      list.groupPropertieslFail || list.isPaginationError,
      list.isGroupFetching || list.isPaginating,
    ],
  },
  bids: {
    ask: param('AUCTION_HISTORY_LIST_REQUEST', { auctionId: 'a' }, { auctionId: 'b' }, 'paramsData'),
    first: 1,
    list: 'bids',
    held: ({ auctionDetailReducer: list }) => [
      list.auctionHistoryListData,
      list.isPageFinished,
      list.auctionHistoryFailed,
      list.isDataFetching || list.isPaginating,
    ],
  },
  'rental contracts': {
    ask: param('AUCTION_RENTAL_CONTRACT_REQUEST', { auctionId: 2 }, { auctionId: 3 }, 'paramsData'),
    list: 'rentalData',
    held: ({ rentalContracts: list }) => [
      list.auctionRentalData,
      list.isRentalFinished,
      list.auctionRentalFail,
      list.isFetchingRental,
    ],
  },
  'movements of the wallet': {
    ask: param('E_WALLET_TRANSACTION_HISTORY_REQUEST', {}, { status: ['in'] }, 'requestParam'),
    list: 'walletTransactionHistory',
    held: ({ eWalletCreationReducer: list }) => [
      list.eWalletHistoryData,
      list.isPageFinished,
      list.historyFail || list.nextPageFail,
      list.istransactionsFetching || list.isPaginating,
    ],
  },
  invoices: {
    ask: (page, isOther) => fetchInvoiceList(isOther ? 'pending' : 'all', page),
    list: 'invoices',
    held: ({ sadadInvoiceListReducer: list }) => [
      list.sadadInvoiceListData,
      list.isPageFinished,
      list.hasFailed || list.hasPageFailed,
      list.isFetching || list.isPaginating,
    ],
  },
};

/** More than any page brings, so that only the missing list can end the paging. */
const COUNTS = { count: 100, plotcount: 100, unitcount: 100, totalCount: 100 };
const rowOf = (id: number) => ({ id, bidId: id, auctionId: id, invoiceNo: id });
const [ROW, OTHER_ROW] = [rowOf(7), rowOf(8)];

/** A store, and one of its lists with its first page. */
async function open({ ask, first = 0, list, held }: Paged) {
  const { store, calls } = start();
  const send = (page: number, isOther?: boolean) => {
    store.dispatch(ask(page, isOther) as AppAction);
    return calls.at(-1)!;
  };
  const answer = (page: number, rows: object[] | null) => send(page).answer({ ...COUNTS, [list]: rows });
  const now = () => {
    const [rows, hasEnded, hasFailed, isBusy] = held(store.getState());
    return { rows: rows?.length, hasEnded, hasFailed: Boolean(hasFailed), isBusy: Boolean(isBusy) };
  };
  return { first, send, answer, now };
}

test.each(Object.entries(PAGED))('%s without a list are none, or no more', async (_, paged) => {
  const { first, answer, now } = await open(paged);
  await answer(first, null);
  expect(now()).toMatchObject({ rows: 0, hasEnded: true, hasFailed: false });
  await answer(first, [ROW]);
  expect(now().rows).toBe(1);
  await answer(first + 1, null);
  expect(now()).toMatchObject({ rows: 1, hasEnded: true, hasFailed: false });
});

test.each<[string, ask: (about: number) => unknown]>([
  [
    'auctions',
    type => ({
      type: 'AUCTION_LIST_REQUEST',
      payload: { data: { params: { type, page: 0, pageSize: 10 }, onRegister: true } },
    }),
  ],
  ['followed auctions', subType => param('FOLLOWED_AUCTIONS_REQUEST', { subType }, {}, 'requestParam')(0)],
  [
    'rental contracts',
    auctionId => param('AUCTION_RENTAL_CONTRACT_REQUEST', { auctionId }, {}, 'paramsData')(0),
  ],
  ['homes abroad', countryId => fetchInternationalPropertiesList({ filters: { countryId } })],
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

test.each(Object.entries(PAGED))('%s: whichever page fails, none is awaited any more', async (_, paged) => {
  const { first, send, answer, now } = await open(paged);
  await answer(first, [ROW]);
  await send(first + 1).fail();
  expect(now()).toMatchObject({ hasFailed: true, isBusy: false });
  const late = send(first + 1);
  await send(first, true).fail();
  const failed = now();
  expect(failed).toMatchObject({ hasFailed: true, isBusy: false });
  await late.answer({ ...COUNTS, [paged.list]: [OTHER_ROW] });
  expect(now()).toEqual(failed);
});

test.each(Object.entries(PAGED))(
  '%s: a late page leaves no gap in a list that has started again',
  async (_, paged) => {
    const { first, send, answer, now } = await open(paged);
    await answer(first, [ROW]);
    const late = send(first + 2);
    await answer(first, [ROW]);
    await late.answer({ ...COUNTS, [paged.list]: [OTHER_ROW] });
    expect(now().rows).toBe(1);
  },
);

test.each(Object.entries(PAGED))(
  '%s: what a refresh has overtaken neither fails nor comes twice',
  async (_, paged) => {
    const { first, send, answer, now } = await open(paged);
    await answer(first, [ROW]);
    const [failing, late] = [send(first + 1), send(first + 1)];
    await answer(first, [ROW]);
    await failing.fail();
    expect(now()).toMatchObject({ rows: 1, hasFailed: false, isBusy: false });
    const next = send(first + 1);
    for (const each of [late, next]) await each.answer({ ...COUNTS, [paged.list]: [OTHER_ROW] });
    expect(now()).toMatchObject({ rows: 2, isBusy: false });
  },
);

test.each(Object.entries(PAGED))(
  '%s: a page that fails once the list loads anew ends nothing',
  async (_, paged) => {
    const { first, send, answer, now } = await open(paged);
    await answer(first, [ROW]);
    const [hanging, refresh] = [send(first + 2), send(first)];
    await hanging.fail();
    expect(now()).toMatchObject({ hasFailed: false, isBusy: true });
    await refresh.answer({ ...COUNTS, [paged.list]: [ROW] });
    expect(now()).toMatchObject({ rows: 1, hasFailed: false, isBusy: false });
  },
);

const places = (data: object) => ({ type: 'SEARCH_CITY_LIST_REQUEST', payload: { data } });
const similar = { type: 'SIMILER_PROPERTY_REQUEST', payload: { data: { similerPropertyData: {} } } };
const nearby = { type: 'NEAR_BY_PROPERTY_REQUEST', payload: { data: { nearByPropertyData: {} } } };

test.each<[string, { type: string; payload?: unknown }, object | null, 'ok' | 'failed']>([
  ['similar homes', similar, {}, 'ok'],
  ['homes nearby', nearby, {}, 'ok'],
  ['a rail of the home page', fetchProjectListData({}), {}, 'ok'],
  ['countries', fetchInternationalProperties({}), {}, 'ok'],
  ['districts nearby', places({ nearBySuggest: true }), {}, 'ok'],
  // Without these nothing can be chosen, shown or paid.
  ['cities', places({}), {}, 'failed'],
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
