import { makePlace } from '#/domain/places/places';
import type { Autofill } from '#/domain/search/autofill';
import { searchOf } from '#/domain/search/search';
import { consts } from '#/services/names/consts';
import { bandFor } from './bands';
import { getFormDraftData, requirementBodyData } from './bodies';
import {
  type Choice,
  emptyForm,
  type FormState,
  ownPlaces,
  setFormData,
  switchOff,
  switchOn,
} from './choices';
import { createParams, pressEvents } from './events';
import { autoFillFn, autoFillFunc, getDefaultData } from './fill';
import { formProblems } from './problems';
import { advance, editing, type SubmissionEvent } from './submission';
import { type Answers, type FormValues, initialValues, withOwnCategories } from './values';

const entry = (id: number, slug: string, name = slug) => ({ id, slug, name });
const [apartment, villa, land] = [
  entry(401, 'apartment', 'Apartment'),
  entry(402, 'villa'),
  entry(406, 'land'),
];
const showroom = entry(415, 'showroom');
const lists = withOwnCategories({
  requirement_listing_type: [entry(419, 'req-buy', 'Buy'), entry(420, 'req-rent', 'Rent')],
  requirement_purchase_type: [entry(421, 'cash'), entry(422, 'mortgage')],
  property_main_type: [entry(31, 'commercial'), entry(32, 'Residential')],
  requirement_property_type_residential: [apartment, villa, land, entry(404, 'farm')],
  requirement_property_type_commercial: [showroom, entry(416, 'commercial-land')],
  requirement_commercial_sub_type: [],
  requirement_iam: [entry(431, 'property-seeker', 'Property Seeker'), entry(432, 'broker')],
});
const city = { id: 273, name: 'Riyadh' };
const [olaya, malqa] = [
  { id: 5, name: 'Olaya' },
  { id: 12, name: 'Malqa' },
];
const fillOf = (record: Partial<Autofill>) =>
  autoFillFn({ ...getDefaultData(true), cityId: '273', ...record }, lists, [city]);
const slugsOf = ({ propertyTypeId }: Pick<FormValues, 'propertyTypeId'>) =>
  propertyTypeId.map(({ slug }) => slug);
const tap = (state: FormState, ...choices: Choice[]) =>
  choices.reduce((next, choice) => setFormData(next, choice, lists), state);
const answers = (values: Partial<FormValues> = {}): Answers => ({
  city,
  districts: [olaya, malqa],
  offers: { mortgageEnabled: true, isRentBankEnabled: true },
  values: {
    ...initialValues,
    ...fillOf({}).values,
    fullName: 'Sara Ali',
    isTermsTrue: true,
    ...values,
  },
});
const RENT = { listingTypeId: '420', budgetSarMinMaxPrice: 'rent-2' };
const FINANCE = { emp_Mode: '2', monthly_income: '9000', age: '30' };

test.each([
  [1_000_000, 'buy-1'],
  [1_000_001, 'buy-2'],
  [900_000_000, 'buy-4'],
  [0, undefined],
  ['', undefined],
])('a maximum of %p falls into %p', (max, id) => expect(bandFor('419', max)?.id).toBe(id));

test.each<[Partial<Autofill>, string[], number[]]>([
  [{}, ['villa'], [4, 5]],
  [{ propertyCategory: 'commercial' }, ['commercial-land'], []],
  [
    { propertyCategory: 'commercial', propertyTypeData: ['showroom-1', 'land'] },
    ['showroom', 'commercial-land'],
    [],
  ],
  [
    { propertyTypeData: ['Apartment', 'farm-house'], bedroomsCount: ['10', '0', '77'] },
    ['apartment', 'farm'],
    [0, 10],
  ],
])('smart fill from %j', (record, types, bedrooms) => {
  const { values } = fillOf(record);
  expect([slugsOf(values), values.bedRoom]).toEqual([types, bedrooms]);
});

test('smart fill from a rental asks for a rental, in the bands of rents', () => {
  const { values } = fillOf({ propertyFor: 'rent', max_price: 55_000 });
  expect(values).toMatchObject(RENT);
  expect(slugsOf(values)).toEqual(['apartment']);
  expect(fillOf({ propertyFor: 'sale' }).values.listingTypeId).toBe('419');
});

test.each([
  [undefined, { listingTypeId: '420', budgetSarMinMaxPrice: 'rent-2' }, ['apartment'], [2]],
  [consts.COMMERCIAL, { listingTypeId: '420', budgetSarMinMaxPrice: '' }, ['showroom'], []],
])(
  'a form that no listing led to takes the last search, in the category %p',
  (category, values, types, rooms) => {
    const last = searchOf({
      propertyFor: 'rent',
      places: [makePlace('district', { districtId: 5, cityId: 273, name: 'Olaya' })],
      propertyTypeData: ['apartment'],
      bedroomsCount: [2],
      priceRange: [{ min: 0, max: 55_000 }],
    });
    const fill = autoFillFn(getDefaultData(false, last, category), lists, [city]);
    expect(fill).toMatchObject({ values, city, districts: [{ id: 5 }] });
    expect([slugsOf(fill.values), fill.values.bedRoom]).toEqual([types, rooms]);
  },
);

test.each<[string, Partial<FormValues>]>([
  ['in full', { propertyTypeId: [apartment], bedRoom: [0, 10], buyTypeId: '421' }],
  ['without bedrooms', { propertyTypeId: [apartment], bedRoom: [] }],
  [
    'with a category alone',
    { listingTypeId: '', propertyTypeId: [], bedRoom: [], buyTypeId: '', budgetSarMinMaxPrice: '' },
  ],
])('a draft that was saved %s comes back so', (_, values) => {
  const saved = answers({ ...RENT, ...values });
  const body = getFormDraftData(saved);
  const draft = {
    purpose: body.listingType,
    purchaseType: body.purchaseType,
    lookingFor: body.mainType,
    propertyType: String(body.purposeType),
    bedrooms: String(body.bedrooms),
    max: body.maxPrice,
    city: body.cityId,
    districtIds: body.districtId,
    iam: 'property seeker',
  };
  expect(saved).toMatchObject(autoFillFunc(draft, lists, [city], [olaya, { id: 7, name: 'Rawdah' }, malqa]));
});

describe('choices', () => {
  const filled = switchOn(emptyForm, fillOf({ distData: [olaya] }));

  test('another purpose empties a form that was filled by hand', () => {
    const { values } = tap(
      { ...emptyForm, values: answers({ isPreApproved: true }).values },
      { field: 'listingTypeId', id: '420' },
    );
    expect(values).toMatchObject({
      propertyCategoryId: '',
      propertyTypeId: [],
      buyTypeId: '',
      isPreApproved: false,
    });
  });

  test.each([
    ['2', 'apartment'],
    ['1', 'showroom'],
  ])('under smart fill, renting in category %s gives its default, %s', (id, slug) => {
    const { values } = tap(
      filled,
      { field: 'propertyCategoryId', id },
      { field: 'listingTypeId', id: '420' },
    );
    expect([values.propertyCategoryId, ...slugsOf(values)]).toEqual([id, slug]);
  });

  test('a tap on a chosen answer clears nothing, and keeps it when smart fill goes', () => {
    const own = tap(filled, { field: 'propertyTypeId', type: apartment });
    const state = { ...own, values: { ...own.values, isPreApproved: true } };
    const again = (['listingTypeId', 'buyTypeId'] as const).map(field => ({ field, id: own.values[field] }));
    const confirmed = tap(state, ...again);
    expect(confirmed.values).toEqual(state.values);
    const { listingTypeId, buyTypeId } = own.values;
    expect(switchOff(confirmed).values).toMatchObject({
      listingTypeId,
      buyTypeId,
      propertyTypeId: [apartment],
    });
  });

  test('bedrooms and the mall go with the last type that has them', () => {
    const start = {
      ...emptyForm,
      values: answers({ propertyTypeId: [villa, showroom], insideMallOnly: true }).values,
    };
    const types = [land, villa, showroom].map(type => ({ field: 'propertyTypeId', type }) as const);
    expect(tap(start, ...types).values).toMatchObject({
      propertyTypeId: [land],
      bedRoom: [],
      insideMallOnly: false,
    });
  });

  test('switching smart fill off keeps what was added, and not what was taken out', () => {
    const changed = tap(
      filled,
      { field: 'propertyTypeId', type: apartment },
      { field: 'propertyTypeId', type: villa },
      { field: 'bedRoom', count: 4 },
      { field: 'bedRoom', count: 2 },
    );
    expect(switchOff(changed).values).toEqual({
      ...initialValues,
      propertyCategoryId: '2',
      propertyTypeId: [apartment],
      bedRoom: [2],
    });
    const fill = fillOf({ distData: [olaya] });
    expect(ownPlaces({ city, districts: [olaya] }, fill)).toEqual({ districts: [] });
    expect(ownPlaces({ city, districts: [malqa, olaya] }, fill)).toEqual({ city, districts: [malqa] });
    const context = { ...answers(changed.values), clicked: fill, origin: {} };
    expect(createParams(context, requirementBodyData(context), false)).toMatchObject({
      auto_filled_num: 8,
      overwrite_num: 2,
    });
  });
});

test.each<[string, Partial<FormValues>, object]>([
  [
    'cash',
    { buyTypeId: '421', ...FINANCE },
    { purchaseType: 'req-cash', reqBanks: '', monthlySalary: '', age: '' },
  ],
  [
    'a mortgage',
    { isPreApproved: true, ...FINANCE },
    { purchaseType: 'req-mortgage', reqBanks: 'orvane-bank', employmentMode: 'Military', age: '30' },
  ],
  [
    'rent finance',
    { ...RENT, rentZozoEnable: true, ...FINANCE },
    { purchaseType: '', reqBanks: 'zozo-bank', employmentMode: 'Private Sector', age: '', maxPrice: 60_000 },
  ],
  ['a type without bedrooms', { propertyTypeId: [land] }, { purposeType: ['land'], bedrooms: '' }],
])('the body for %s', (_, values, body) => expect(requirementBodyData(answers(values))).toMatchObject(body));

test.each<[string, Partial<FormValues>, string[]]>([
  ['a complete form', {}, []],
  ['a band of the other purpose', { listingTypeId: '420' }, ['budgetSarMinMaxPrice']],
  ['a hidden salary', { monthly_income: '0500' }, []],
  [
    'a shown salary',
    { ...RENT, ...FINANCE, rentZozoEnable: true, monthly_income: '0500' },
    ['monthly_income'],
  ],
  ['an empty pre-approval', { isPreApproved: true }, ['age', 'emp_Mode', 'monthly_income']],
  ['no terms and a bad name', { isTermsTrue: false, fullName: 'Abdul 1' }, ['fullName', 'isTermsTrue']],
])('the problems of %s', (_, values, fields) =>
  expect(Object.keys(formProblems(answers(values), false)).sort()).toEqual(fields),
);

test('the account’s own name is not checked, but districts are', () => {
  const form = { ...answers({ fullName: 'Abdul-Rahman' }), districts: [] };
  expect(formProblems(form, true)).toEqual({ districtId: 'postAuctionLite.districtRequired' });
});

const GUEST = { isSignedIn: false };
const REVIEW = { isReviewing: true };
test.each<[string, Partial<FormValues>, { isSignedIn?: boolean; isReviewing?: boolean }, string]>([
  ['a guest’s form', {}, GUEST, 'SYR_SaveandContinue_Clicked'],
  ['a guest’s form without terms', { isTermsTrue: false }, GUEST, 'SYR_SaveandContinue_Clicked'],
  ['a guest’s form without bedrooms', { bedRoom: [] }, GUEST, 'SYR_Form_Error'],
  ['a form without terms', { isTermsTrue: false }, {}, 'SYR_Form_submit_click'],
  ['a form without bedrooms', { bedRoom: [] }, {}, 'SYR_Form_Error SYR_Form_submit_click'],
  ['a form without an income', { ...FINANCE, isPreApproved: true, monthly_income: '' }, {}, 'SYR_Form_Error'],
  ['a review', {}, REVIEW, 'MM_ReviewSubmit_Clicked'],
  [
    'a guest’s review without terms',
    { isTermsTrue: false },
    { ...GUEST, ...REVIEW },
    'MM_ReviewContinue_Clicked',
  ],
  ['a review without a name', { fullName: '' }, REVIEW, ''],
])('a press on %s is told to analytics', (_, values, { isSignedIn = true, isReviewing = false }, names) =>
  expect(pressEvents(formProblems(answers(values), false), isReviewing, isSignedIn).join(' ')).toBe(names),
);

const submit = (active?: number): SubmissionEvent => ({ type: 'submit', isSignedIn: true, active });
test.each<[string, SubmissionEvent[], string]>([
  [
    'a guest signs in, is counted and posts',
    [
      { type: 'submit', isSignedIn: false },
      submit(),
      { type: 'counted', active: 0 },
      { type: 'posted' },
      { type: 'checked' },
    ],
    'signIn count post check succeed',
  ],
  [
    'further presses do nothing',
    [submit(0), submit(0), { type: 'posted' }, submit(0), { type: 'checked' }, submit(0)],
    'post check succeed',
  ],
  [
    'after a failed count the person decides, as an active requirement may end',
    [submit(), { type: 'counted' }, { type: 'consent' }],
    'count askConsent post',
  ],
  ['a dismissed consent is asked again', [submit(1), submit(1)], 'askConsent askConsent'],
  [
    'consent is given once, and a refusal frees the form',
    [submit(1), { type: 'consent' }, { type: 'consent' }, { type: 'refused' }, submit(1)],
    'askConsent post tellFailure post',
  ],
])('%s', (_, events, effects) => {
  let state = editing;
  const seen = events.flatMap(event => {
    const [next, effect] = advance(state, event);
    state = next;
    return effect ?? [];
  });
  expect(seen.join(' ')).toBe(effects);
});
