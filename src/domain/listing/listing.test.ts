import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { hasPhoneAndWhatsappNumber } from './contact';
import { getEventsInfoFromAPI, listingView, shareLink } from './listing';
import type { ListingRecord } from './listingRecord';
import {
  compoundDetailEvents,
  detailPageEvents,
  getHeading,
  mapBoxPropertyCardEvent,
  RevampUnitDetailEvents,
} from './pageEvents';
import {
  compactRange,
  extractRentalValues,
  returnMapMarkerPriceText,
  returnPriceView,
  startingPrices,
} from './prices';

const speak = (language: 'ar' | 'en') => {
  setI18nConfig(language);
  restart();
};
beforeEach(() => speak('en'));

const WEB = 'http://localhost:8080/web';
const villa: ListingRecord = {
  id: 12,
  propIdentityTypeId: 95,
  packageData: { subsPkg: 'featured-listing' },
  propertyFiles: { images: ['a.jpg'] },
  attributes: [{ key: 'noOfBedrooms', value: [3, 4] }],
  propertyInfo: { propertyFor: 'sale', slug: 'villa-12', city: 'Riyadh', districId: 7, title: 'Villa' },
  propertyOwner: { phone: '501234567' },
};
const project: ListingRecord = {
  id: 55,
  propIdentityTypeId: '96',
  packageData: { subsPkg: 'featured-project' },
  propertyFiles: { images: [{ name: 'https://pictures/b.jpg' }] },
  projectInfo: { propertyFor: 'sale', slug: 'park' },
  contactDetails: { whatsApp: '501234567' },
};

test.each([
  ['a property', listingView(villa), `${WEB}/en/property/sale/villa-12`],
  ['a project', listingView(project), `${WEB}/en/project/sale/park`],
  [
    'a project without a purpose',
    listingView({ ...project, projectInfo: { slug: 'park' } }),
    `${WEB}/en/project/sale/park`,
  ],
  ['a unit', listingView(villa, { kind: 'unit', parent: 55 }), `${WEB}/en/project/sale/55/villa-12`],
  [
    'a plan',
    listingView({ id: 9, propIdentityTypeId: 97 }),
    'http://localhost:8080/link/masterplan?masterplanId=9',
  ],
  [
    'a plot',
    listingView(villa, { kind: 'plot', parent: 9 }),
    'http://localhost:8080/link/masterplan?masterplanId=9&plotId=12',
  ],
])('the link of %s', (_, view, link) => {
  expect(shareLink(view)).toBe(link);
});

test('events tell a listing in the same words from every page', () => {
  expect(getEventsInfoFromAPI(villa)).toMatchObject({
    property_Id: 12,
    property_category: 'KSA',
    property_type: 'property',
    district_id: 7,
    selected_country: 'Saudi Arabia',
    verification_status: null,
    is_featured: true,
    is_premium: false,
    ZOZI_msg_display: true,
    bedroom: '3,4',
    bathroom: '',
    PDP_URL: `${WEB}/en/property/sale/villa-12`,
    img_URL: 'http://localhost:8080/delivery/properties/12/images/a.jpg/width=800,quality=60,format=auto',
    img_status: true,
  });
  expect(getEventsInfoFromAPI(project)).toMatchObject({
    is_featured: true,
    img_URL: 'https://pictures/b.jpg',
    ZOZI_msg_display: false,
  });
  expect(getEventsInfoFromAPI()).toMatchObject({ property_Id: null, img_status: false });
  expect(getEventsInfoFromAPI()).not.toHaveProperty('img_URL');
});

test('pages add their own fields and the picture of their gallery', () => {
  const gallery = { images: { data: [{ content: 'first.jpg' }] } };
  expect(detailPageEvents(villa, undefined, gallery)).toMatchObject({
    screen_type: 'PDP_PAGE',
    title: 'Villa',
    address: '',
    img_URL: expect.stringContaining('/properties/12/images/first.jpg/'),
  });
  expect(detailPageEvents(villa, undefined, gallery, 'MDP_P')).toMatchObject({
    img_URL: '',
    img_status: true,
  });
  expect(compoundDetailEvents(project)).toMatchObject({
    isCompound: true,
    salePriceMin: 0,
    img_status: false,
  });
  const unit = RevampUnitDetailEvents(villa, undefined, 55, gallery);
  expect(unit).toMatchObject({ unitCompoundID: 12, property_id: 55, screen_name: 'OnUnitDetailPage' });
  expect(unit).not.toHaveProperty('property_Id');
  // A pin's event counts only `featured-listing` as featured, not `featured-project`.
  expect([villa, project].map(item => mapBoxPropertyCardEvent(item).is_featured)).toEqual([true, false]);
});

test('a heading is known in the language that shows it', () => {
  expect([getHeading('Projects'), getHeading('المشاريع')]).toEqual(['project', 'Trending_properties']);
});

test('an advertiser who can only be called has no chat', () => {
  const offers = (listing?: ListingRecord) =>
    [true, false].map(phone => hasPhoneAndWhatsappNumber(listing, phone));
  expect(offers(villa)).toEqual(['HAS_PHONE_NUM', undefined]);
  expect(offers(project)).toEqual([undefined, 'HAS_WHATSAPP_NUM']);
  expect(offers()).toEqual([undefined, undefined]);
});

test.each([
  ['a price', { conversionPrice: 1_500_000 }, '1.50M', '1.50M'],
  ['a range', { conversionPriceMin: 500_000, conversionPriceMax: 1_250_000 }, '500K - 1.3M', '500K - 1.25M'],
  ['one end alone', { conversionPriceMin: 500_000 }, '500K', '500K'],
  ['equal ends', { conversionPriceMin: 500_000, conversionPriceMax: 500_000 }, '500K', '500K'],
  [
    'a premium project',
    { conversionPriceMin: 1_250_000, conversionPriceMax: 2_000_000, subsPkg: 'premium-project' },
    '1.3M - 2M',
    'From 1.3M',
  ],
  [
    'a premium project’s highest price alone',
    { conversionPriceMax: 2_000_000, subsPkg: 'premium-project' },
    '2M',
    '2M',
  ],
])('%s on a card and on a pin', (_, prices, card, pin) => {
  expect(returnPriceView(prices, 'sale')).toBe(card);
  expect(returnPriceView(prices, 'rent')).toBe(`${card}/ year`);
  expect(returnMapMarkerPriceText(prices)).toBe(pin);
});

test('a pin in Arabic names the currency of a premium project', () => {
  speak('ar');
  const pin = { conversionPrice: 500_000, subsPkg: 'premium-project' };
  expect(returnMapMarkerPriceText(pin)).toBe('من 500K ر.س');
  expect(returnMapMarkerPriceText({ ...pin, subsPkg: '' })).toBe('500 ألف');
});

test('the prices of a project are written out in Arabic, but among results', () => {
  speak('ar');
  const info = { conversionPriceMin: 490_000, conversionPriceMax: 1_700_000 };
  const written = [...listingView({ id: 1, projectInfo: info }).prices, ...compactRange(info)];
  expect(written.map(({ amount }) => amount.replaceAll('\u200f', ''))).toEqual([
    '490 ألف - 1.70 مليون',
    '490K - 1.70M',
  ]);
});

test('the lowest price of a project says for how long, where it is a rent', () => {
  const units = ['rent', 'sale'].map(
    propertyFor => startingPrices({ conversionPriceMin: 77_500, propertyFor })[0]?.unit,
  );
  expect(units).toEqual(['SAR / year', 'SAR']);
});

test.each([
  ['the usual one first', { yearly: { amount: 60 }, monthly: { amount: 6, default_freq: true } }, [6, 60]],
  ['else the yearly one', { yearly: { amount: 60 }, monthly: { amount: 6 } }, [60, 6]],
  ['else the one that there is', { monthly: { amount: 6 } }, [6, undefined]],
  ['else what is expected', {}, [70]],
])('rents: %s', (_, rentFreq, amounts) => {
  const flat = { id: 1, propIdentityTypeId: 95, propertyInfo: { expectedRent: 70, rentFreq } };
  expect(extractRentalValues(flat).map(({ price }) => price)).toEqual(amounts);
  expect(extractRentalValues({ ...flat, propIdentityTypeId: 96 })).toEqual([]);
});

test.each([
  [{ expectedRent: 70, currencyType: 'USD' }, 'USD / year'],
  [{ expectedRent: 70 }, 'SAR / year'],
  [{ rentFreq: { yearly: { amount: 70 } } }, 'SAR / year'],
  [{ rentFreq: { yearly: { amount: 70, enCurrencyType: 'USD' } } }, 'USD / year'],
])('a rent names its currency: %j', (rent, unit) => {
  const { prices } = listingView({ id: 1, propertyInfo: { propertyFor: 'rent', ...rent } });
  expect(prices).toEqual([{ amount: '70', unit }]);
});
