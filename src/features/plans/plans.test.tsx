import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { cardOffer } from '#/domain/listing/contact';
import { listingView } from '#/domain/listing/listing';
import { bannerPlanView, planFacts, planPrice } from '#/domain/listing/planCard';
import { chooseOnly, countSet } from '#/domain/search/filters';
import { muhakatatPropertyTypeData } from '#/domain/search/filterTables';
import { placeRecord, planQuery, planSelection, rangeEntry } from '#/domain/search/plans';
import { updateFilterSelectionMuhakatat, updatePlanSorting } from '#/features/search/state/plans';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { fetchMuhakatatList } from './state/list';
import { fetchMapPlots } from './state/mapPlots';
import { usePlanList } from './usePlanList';
import { MuhakataFilter } from './widgets/filters/MuhakataFilter';

beforeAll(() => setI18nConfig('en'));
afterEach(() => jest.restoreAllMocks());

const plans = (from: number, count = 5) => Array.from({ length: count }, (_, i) => ({ id: from + i }));

describe('the plan list', () => {
  async function show() {
    const { store, calls, inStore: Store } = start();
    const navigation = { isFocused: () => true, addListener: () => () => {} };
    const wrapper = ({ children }: PropsWithChildren) => (
      <Store>
        <NavigationContext value={navigation as never}>{children}</NavigationContext>
      </Store>
    );
    const { result } = await renderHook(() => usePlanList(), { wrapper });
    await calls[0]?.answer({ properties: plans(1), count: 7 });
    return { store, calls, result };
  }

  test('asks for a failed page again, keeps its count, shows a plan that comes twice once, and stops at the total', async () => {
    const { calls, result } = await show();
    await act(async () => result.current.more());
    await calls[1]?.fail();
    expect(result.current).toMatchObject({ failed: true, count: 7, rows: plans(1) });
    await act(async () => result.current.more());
    await calls[2]?.answer({ properties: plans(5, 3), count: 7 });
    await act(async () => result.current.more());
    expect(result.current.rows).toEqual(plans(1, 7));
    expect(calls.map(({ body }) => body.page)).toEqual([0, 1, 1]);
  });

  test('loads once for a new order, and again when another request has taken the slice', async () => {
    const { store, calls, result } = await show();
    await act(async () => store.dispatch(updatePlanSorting({ sortBy: { id: 'newest' } })));
    expect(calls.map(({ body }) => body.sort)).toEqual(['relevance', 'newest']);
    expect(store.getState().muhakatatInfoReducer.masterplanFilterChanged).toBe(false);

    await act(async () => store.dispatch(fetchMuhakatatList({ params: { page: 0, cityId: 9 } })));
    await calls[3]?.answer({ properties: plans(1, 2), count: 2 });
    await calls[2]?.answer({ properties: plans(20), count: 5 });
    expect(result.current.rows).toEqual(plans(1, 2));
    expect(store.getState().muhakatatTabReducer.allSaudiMasterPlanList).toBeUndefined();
  });

  test('gives the home page its plans, also when as many are held already', async () => {
    const { store, calls } = start();
    const ask = (params: object) =>
      act(async () => store.dispatch(fetchMuhakatatList({ params: { page: 0, ...params } })));
    await ask({ cityId: 273 });
    await calls[0]?.answer({ properties: plans(1, 3), count: 3 });
    await ask({ cityId: 0, isCallingFromHome: true });
    await calls[1]?.answer({ properties: plans(4, 3), count: 3 });
    expect(store.getState().muhakatatTabReducer.allSaudiMasterPlanList).toEqual(plans(4, 3));
  });
});

test('of the outlines of all plans, those that come last are held, also once a request has failed', async () => {
  const { store, calls } = start();
  for (let request = 0; request < 2; request++) store.dispatch(fetchMapPlots());
  await calls[1]?.answer(['second']);
  await calls[0]?.answer(['first']);
  store.dispatch(fetchMapPlots());
  await calls[2]?.fail();
  const held = { mapPlotsDetailData: { data: ['first'] }, isFetching: false, mapPlotsFail: true };
  expect(store.getState().mapPlotsDetailReducer).toMatchObject(held);
});

test('the purposes of a quick filter count, whichever the selection holds', () => {
  const selectedFilter = [rangeEntry(consts.PROPERTY_PRICE, [0, 500_000])];
  const propertyStatus = chooseOnly(muhakatatPropertyTypeData, [consts.RESIDENTIAL]);
  expect(planQuery({ selectedFilter }).type).toBeUndefined();
  expect(planQuery({ selectedFilter, propertyStatus })).toMatchObject({
    type: [consts.RESIDENTIAL],
    priceRange: [{ min: 0, max: 500_000 }],
  });
  const takenBack = {
    selectedFilter: [{ name: consts.PROPPERTY_TYPE, data: propertyStatus }],
    propertyStatus: chooseOnly(muhakatatPropertyTypeData),
  };
  expect(countSet(planSelection(takenBack))).toBe(0);
});

test('a purpose that is chosen over the list leaves the price and the size of the filter page', async () => {
  const { store, inStore } = start();
  const ranges = [
    rangeEntry(consts.PROPERTY_PRICE, [0, 500_000]),
    rangeEntry(consts.PROPERTY_SIZE, [300, 600]),
  ];
  store.dispatch(updateFilterSelectionMuhakatat(ranges));
  render(<MuhakataFilter />, { wrapper: inStore });
  await act(async () => fireEvent.press(screen.getByText('Purpose')));
  await act(async () => fireEvent.press(screen.getByText('Residential')));
  expect(planQuery(store.getState().muhakatatInfoReducer)).toMatchObject({
    type: [consts.RESIDENTIAL],
    priceRange: [{ min: 0, max: 500_000 }],
    propertySizeRange: [{ min: 300, max: 600 }],
  });
});

test('a place is stored in both languages, and only a zone reports another region', () => {
  const zone = { id: 5, name: 'شمال' };
  const city = { cityId: 1, title: 'الرياض', zones: [zone] };
  const english = [{ cityId: '1', title: 'Riyadh', zones: [{ id: 5, name: 'North' }] }];
  expect(placeRecord({ city, zone }, english, { cityId: 2 })).toMatchObject({
    cityName: 'Riyadh',
    cityNameAr: 'الرياض',
    zoneName: 'North',
    zoneNameAr: 'شمال',
    zoneId: 5,
    kmlFor: consts.DISTRICT,
    isRegionChanged: true,
  });
  expect(placeRecord({ city }, [], { cityId: 2 })).toMatchObject({
    cityName: '',
    hasZone: true,
    zoneId: null,
    kmlFor: consts.ZONE,
    isRegionChanged: false,
  });
});

describe('a plan card', () => {
  const plan = (own: object) =>
    listingView({ id: 1, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID, ...own });
  const [phone, whatsApp] = ['501234567', '507654321'];
  const ours = { managedById: consts.SELVAR_MANAGED_PROPERTY, propertyRegionId: consts.KSA_REGION };

  test.each([
    [{ contactDetails: { phone, whatsApp } }, ['whatsApp', 'call']],
    [{ ...ours, contactDetails: { phone, whatsApp } }, ['interest', 'call']],
    [
      { ...ours, propertyRegionId: consts.INTERNATIONAL_REGION, contactDetails: { phone, whatsApp } },
      ['call'],
    ],
    [{ contactDetails: { phone } }, ['call']],
    [{ ...ours, contactDetails: { phone }, projectInfo: { statusTypeId: 513 } }, []],
  ])('%j offers %j', (own, buttons) => {
    expect(cardOffer(plan(own), 'plan').buttons).toEqual(buttons);
  });

  test('has no price without a sale price, tells that nothing is free, and has no fourth fact in place of a hidden one', () => {
    const attributes = ['available', 'plotSizeRange', 'streets', 'parks'].map((key, value) => ({
      key,
      name: key,
      value,
    }));
    const view = plan({ attributes, projectInfo: { conversionPriceMin: 9, conversionUnit: 'SAR' } });
    expect(planPrice(view)).toEqual({ amount: 'N/A', unit: 'SAR' });
    expect(planFacts(view).map(({ text }) => text)).toEqual(['0 available', '2 streets']);
  });

  test('of the banner has its price and its page from the few fields that it is sent', () => {
    const projectInfo = { salePriceMin: 300_000, salePriceMax: 1_200_000, conversionUnit: 'SAR' };
    expect(bannerPlanView({ id: 1, projectInfo })).toMatchObject({
      page: routes.MUHAKATAT_DETAIL_PAGE,
      prices: [{ amount: expect.stringMatching(/300K\W+1\.20M/), unit: 'SAR' }],
    });
  });
});
