import { problemsOf } from '#/domain/people/rules';
import { consts } from '#/services/names/consts';
import { descriptionRules } from './description';
import { detailsOf, withStreetCount } from './details';
import { featuresOf } from './features';
import { applies, postPropertyFormModel as model } from './fields';
import {
  isCompleted,
  isForSale,
  OTHER_COUNTRY_ID,
  typeOf,
  propertyTypesObj as types,
  UNKNOWN_TYPE,
} from './propertyTypes';
import {
  basicDetailsVallidation,
  propertyDetailsVallidation,
  propertyfeaturesVallidation,
  propertyMediaVallidation,
  propertyVerificationVallidation,
} from './rules';

const REQUIRED = 'postProperty.vallidation.general';
const FRACTION = 'validation.validNumber';
const LONG = 'validation.longNumber';
const invalid = (key: string) => `postProperty.invalid.${key}`;

test.each([
  ['', { cityId: 7, districtId: '' }, {}],
  ['7', { cityId: 7, districtId: '' }, { districtId: invalid('place') }],
  ['', { cityId: OTHER_COUNTRY_ID }, { cityId: invalid('place') }],
])('basics with the district rule "%s": %j', (rule, values, problems) => {
  expect(problemsOf(basicDetailsVallidation(rule), { listingTypeId: 419, ...values })).toEqual(problems);
});

test.each([
  [consts.NATION_ID, '', null, { idNumber: invalid('nationalId'), deedNumber: invalid('deed') }],
  [consts.IQAMA, '', '12345678901', { idNumber: invalid('iqama'), deedNumber: invalid('deedLength') }],
  [consts.CR_NUMBER, '', '1234567890123', { idNumber: invalid('cr'), deedNumber: invalid('deedLength') }],
  [consts.NATION_ID, '123456789', '012345678901', { idNumber: invalid('idLength') }],
])('title deed with ID type %s: "%s", "%s"', (idType, idNumber, deedNumber, problems) => {
  expect(problemsOf(propertyVerificationVallidation(idType), { idNumber, deedNumber })).toEqual(problems);
});

const street = { facingTypeId: 471, streetWidth: '20', position: 1 };
const details = {
  ...detailsOf({
    mainTypeId: 2,
    propertyTypeId: 402,
    possessionTypeId: 492,
    builtUpArea: 300,
    carpetArea: 400,
  }),
  electricityMeter: false,
  waterMeter: false,
  price: '900000',
  streetInfo: [street],
};

test.each([
  [types.VILLA_ID, {}, {}],
  [types.VILLA_ID, { possessionTypeId: consts.POS_COMPLETED_ID }, { buildYear: REQUIRED }],
  [
    types.VILLA_ID,
    { carpetArea: '0', builtUpArea: '050' },
    { carpetArea: invalid('area'), builtUpArea: invalid('area') },
  ],
  [
    types.VILLA_ID,
    { streetInfo: [], waterMeter: null },
    { streetInfo: invalid('choice'), waterMeter: invalid('choice') },
  ],
  [
    types.VILLA_ID,
    { streetInfo: withStreetCount([street], 2) },
    { 'streetInfo[1].streetWidth': REQUIRED, 'streetInfo[1].facingTypeId': REQUIRED },
  ],
  [
    types.VILLA_ID,
    { price: '950000.50', carpetArea: '312.5', streetInfo: [{ ...street, streetWidth: '20.5' }] },
    { price: FRACTION, carpetArea: FRACTION, 'streetInfo[0].streetWidth': FRACTION },
  ],
  [
    types.VILLA_ID,
    { price: '12345678901', streetInfo: [{ ...street, streetWidth: '2000' }] },
    { price: LONG, 'streetInfo[0].streetWidth': LONG },
  ],
  [types.WAREHOUSE_ID, { streetInfo: [{ ...street, facingTypeId: 0 }] }, {}],
  [types.OFFICE_SPACE_ID, { streetInfo: [{ ...street, streetWidth: '' }], carpetArea: '' }, {}],
])('details of type %s with %j', (type, changes, problems) => {
  const values = { ...details, ...changes };
  const hasBuildYear = values.possessionTypeId === consts.POS_COMPLETED_ID;
  expect(problemsOf(propertyDetailsVallidation(type, hasBuildYear), values)).toEqual(problems);
});

test.each([
  [types.APARTMENT_ID, { ApartmentTotalFloor: '4', PropertyFloor: '0' }, {}],
  [
    types.APARTMENT_ID,
    { ApartmentTotalFloor: '4', PropertyFloor: '5' },
    { PropertyFloor: invalid('floorAboveTotal') },
  ],
  [
    types.APARTMENT_ID,
    { PropertyFloor: '0' },
    { ApartmentTotalFloor: REQUIRED, PropertyFloor: invalid('floorAboveTotal') },
  ],
  [types.OFFICE_SPACE_ID, { PropertyFloor: '51' }, { PropertyFloor: invalid('floor') }],
  [types.RETAIL_ID, { PropertyFloor: '99' }, {}],
  [types.VILLA_ID, { ApartmentTotalFloor: '51' }, { ApartmentTotalFloor: invalid('floors') }],
  [types.VILLA_ID, { TotalCarParking: '0', noOfApartments: '' }, { TotalCarParking: invalid('count') }],
  [types.RESIDENTIAL_LAND_ID, { landDepth: '30' }, { landLength: REQUIRED }],
  [types.RESIDENTIAL_LAND_ID, { landDepth: '30000', landLength: '30' }, { landDepth: LONG }],
])('features of type %s with %j', (type, values, problems) => {
  expect(problemsOf(propertyfeaturesVallidation(type), { Bedroom: 0, Bathroom: 1, ...values })).toEqual(
    problems,
  );
});

test.each(Object.entries(types))('%s requires no field that its steps hide', (_, type) => {
  const members = Object.values(model).flatMap(member => ('label' in member ? [member] : []));
  const { propertyLandDepth, propertyLandLength } = model.propertyBordersAndLength;
  const hidden = [...members, propertyLandDepth, propertyLandLength].filter(member => !applies(member, type));
  const missing = {
    ...problemsOf(propertyDetailsVallidation(type, false), detailsOf()),
    ...problemsOf(propertyfeaturesVallidation(type), featuresOf({}, type)),
  };
  expect(hidden.map(({ name }) => name).filter(name => name in missing)).toEqual([]);
});

test.each([
  ['an id that was only assumed, under its own slug', 9004, 'farm', types.FARM_HOUSE_ID],
  ['its assumed id, under another slug', types.FARM_HOUSE_ID, 'warehouse', types.WAREHOUSE_ID],
  ['its assumed id, under a new slug', types.FARM_HOUSE_ID, 'hotel', UNKNOWN_TYPE],
  ['its assumed id, without a slug', types.FARM_HOUSE_ID, undefined, types.FARM_HOUSE_ID],
  ['an id that was told, under a new slug', types.VILLA_ID, 'villas-2', types.VILLA_ID],
  ['a slug that both lists have', 9005, 'Land', types.COMMERCIAL_LAND_ID],
])('a type with %s', (_, id, slug, type) => {
  expect(typeOf(String(id), { residential: [], commercial: [{ id, slug }] })).toBe(type);
});

test('a type that is new shows every field and can be posted without those that only some types have', () => {
  const members = Object.values(model).filter(member => 'label' in member);
  expect(members.filter(member => !applies(member, UNKNOWN_TYPE))).toEqual([]);
  expect(problemsOf(propertyfeaturesVallidation(UNKNOWN_TYPE), featuresOf({}, UNKNOWN_TYPE))).toEqual({});
  expect(
    problemsOf(propertyDetailsVallidation(UNKNOWN_TYPE, false), {
      ...detailsOf({ mainTypeId: 1, propertyTypeId: 9004 }),
      electricityMeter: false,
      waterMeter: false,
      price: '900000',
    }),
  ).toEqual({});
});

test.each([
  ['by its slug', [{ id: 9, slug: 'completed' }], 9, true],
  ['by its name', [{ id: 9, name: 'جاهز للسكن' }], 9, true],
  ['under construction', [{ id: 9, slug: 'completed' }], 8, false],
  ['by the code alone', [{ id: 9 }], consts.POS_COMPLETED_ID, true],
])('a finished building is known %s', (_, possessions, id, expected) => {
  expect(isCompleted(id, possessions)).toBe(expected);
});

test.each([
  [
    'by its slug',
    [
      { id: 8, slug: 'rent' },
      { id: 9, slug: 'for-sale' },
    ],
    9,
    true,
  ],
  ['by its name', [{ id: 9, name: 'للبيع' }], 9, true],
  ['for rent', [{ id: 9, slug: 'sale' }], consts.PP_SALE_ID, false],
  ['by the code alone', [], consts.PP_SALE_ID, true],
])('a sale is known %s', (_, purposes, id, expected) => {
  expect(isForSale(id, purposes)).toBe(expected);
});

test('features that were saved for another type are dropped', () => {
  expect(
    featuresOf({ Bedroom: 3, ApartmentTotalFloor: 60, landDepth: 30 }, types.RESIDENTIAL_LAND_ID),
  ).toMatchObject({
    Bedroom: '',
    ApartmentTotalFloor: '',
    landDepth: '30',
  });
});

test.each([
  ['', true],
  ['HTTPS://YOUTU.BE/abcDEF12345', true],
  ['https://example.org/film', false],
])('video link "%s"', (videoURL, isValid) => {
  expect(propertyMediaVallidation.isValidSync({ videoURL })).toBe(isValid);
});

test.each([
  [true, false, { title: 'x'.repeat(50), description: 'x'.repeat(400) }, []],
  [true, false, { title: 'x'.repeat(51), description: ' ' }, ['description', 'title']],
  [false, true, { title: '', description: 'x'.repeat(401) }, ['isAuthorized']],
])('description, commercial: %s, broker: %s', (isCommercial, isBroker, texts, wrong) => {
  const problems = problemsOf(descriptionRules({ isCommercial, isBroker }), {
    ...texts,
    isAuthorized: false,
  });
  expect(Object.keys(problems).sort()).toEqual(wrong);
});
