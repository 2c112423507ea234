import { countries } from '../../world/geography';
import { understood } from './sentences';

const cities = countries.flatMap(country => country.cities);

test.each([
  ['villa for sale in Riyadh', ['sale', 'villa', 'Riyadh']],
  ['فيلا للبيع في الرياض', ['sale', 'villa', 'Riyadh']],
  [
    '3 bedroom apartment for rent in Al Malqa under 80k',
    ['rent', 'apartment', 'Riyadh', 'Al Malqa', '3 beds', '0-80000'],
  ],
  [
    'شقة ثلاث غرف للإيجار في حي الملقا بأقل من ٨٠ ألف',
    ['rent', 'apartment', 'Riyadh', 'Al Malqa', '3 beds', '0-80000'],
  ],
  [
    'فلل بالنرجس والياسمين من مليون ونصف إلى 3 ملايين',
    ['villa', 'Riyadh', 'Al Yasmin', 'Al Narjis', '1500000-3000000'],
  ],
  ['Villas in Jeddah, 4-5 bedrooms, over 2.5 million', ['villa', 'Jeddah', '4 beds', '5 beds', '2500000-']],
  ['ارض 600 متر مربع في المدينة المنورة', ['residential-land', 'Madinah', '540-660 sqm']],
  ['office in Al Olaya between 50,000 and 90,000', ['office-space', 'Riyadh', 'Al Olaya', '50000-90000']],
  ['studio', ['apartment', '0 beds']],
  ['hello there', undefined],
  ['five', undefined],
])('"%s"', (sentence, expected) => {
  const told = understood({ cities }, sentence);
  const price = told?.filters.priceRange?.[0];
  const size = told?.filters.propertySizeRange?.[0];
  const summary = told && [
    ...[told.filters.propertyFor ?? [], told.filters.propertyTypeData, told.city?.name.en ?? []].flat(),
    ...told.districts.map(({ name }) => name.en),
    ...told.filters.bedroomsCount.map(count => `${count} beds`),
    ...(size ? [`${size.min}-${size.max} sqm`] : []),
    ...(price ? [`${price.min}-${price.max ?? ''}`] : []),
  ];
  expect(summary).toEqual(expected);
});
