import { type DealsSource, getRecentData, modifyApiRequest } from './deals';
import { getPriceBuyRent } from './filters';

const home = (propertyInfo: object): DealsSource => ({ id: 1, propIdentityTypeId: 95, propertyInfo });
const project = (projectInfo: object, more?: object): DealsSource => ({
  id: 2,
  propIdentityTypeId: 96,
  projectInfo,
  ...more,
});
const place = { propertyFor: 'sale', cityId: 4 };

test.each<[string, DealsSource, object | undefined]>([
  [
    'a home',
    home({ ...place, propertyMainType: 'Commercial', propertySubTypeSlug: 'Showroom', conversionPrice: 9 }),
    { ...place, type: 'commercial', propertyTypeData: ['showroom'], priceRange: [{ min: 9, max: 9 }] },
  ],
  [
    'a home without a price',
    home({ ...place, conversionPrice: 0 }),
    { ...place, type: 'residential', propertyTypeData: [] },
  ],
  [
    'a project',
    project(
      { ...place, conversionPriceMin: 5, conversionPriceMax: 7 },
      { propertyTypes: [{ name: 'Villa' }, {}, { name: 'Floor' }] },
    ),
    {
      ...place,
      type: 'residential',
      propertyTypeData: ['villa', 'floor'],
      priceRange: [{ min: 5, max: 7 }],
    },
  ],
  ['a home in an unknown city', home({ propertyFor: 'sale' }), undefined],
])('deals like %s', (_, record, search) => {
  expect(getRecentData(record)).toEqual(search);
});

const whole = (purpose: string) => {
  const [min, max] = getPriceBuyRent(purpose);
  return { min, max };
};
test.each([
  ['sale', whole('sale'), false],
  ['rent', whole('rent'), false],
  ['rent', { ...whole('rent'), min: 20_000 }, true],
  ['auction', { min: 1, max: 2 }, false],
])('for %s the prices %j are a wish: %s', (propertyFor, range, isSent) => {
  const search = { propertyFor, cityId: 4, priceRange: [range], page: 0 };
  expect(Object.hasOwn(modifyApiRequest(search), 'priceRange')).toBe(isSent);
});
