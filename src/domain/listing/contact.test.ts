import { restart } from '#/platform/direction';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { type ContactCard, cardOffer, getCompanyName } from './contact';
import { chooseBar, type Visitor } from './contactBar';
import { listingView } from './listing';
import type { ListingRecord } from './listingRecord';

const asked = jest.spyOn(remote, 'getRemoteValueBoolean');
beforeEach(() => {
  setI18nConfig('en');
  restart();
  asked.mockReturnValue(true);
});

const both = { phone: '501234567', whatsApp: '501234567' };
const phone = { phone: '501234567' };
const licensed = { ...phone, zoziAdvLicNo: '7200' };
const whatsApp = { whatsApp: '501234567' };
const home = (propertyOwner: object, propertyFor = 'sale', more?: object): ListingRecord => ({
  id: 1,
  propIdentityTypeId: 95,
  propertyInfo: { propertyFor, ...more },
  propertyOwner,
});
const project = { id: 2, propIdentityTypeId: 96, projectInfo: {}, contactDetails: both, propertyOwner: {} };
const sold = home(both, 'sale', { statusTypeId: 513 });
const rented = home(phone, 'rent', { statusTypeId: 514 });
const abroad = { ...home(both), propertyRegionId: 2 };

const GONE = ['This property has been sold'];
const WAIT = ['Waiting for the advertising licence'];

test.each<[string, ContactCard, ListingRecord, string[]]>([
  ['sold', 'result', sold, GONE],
  ['rented and not to be written to', 'result', rented, ['This property has been rented']],
  ['both numbers', 'result', home(both), ['whatsApp', 'call']],
  ['a project with its numbers', 'result', project, ['whatsApp', 'call']],
  ['WhatsApp only', 'result', home(whatsApp), ['whatsApp']],
  ['a phone only, for sale', 'result', home(phone), ['interest']],
  ['a phone only, for rent', 'result', home(phone, 'rent'), WAIT],
  ['a phone and a licence', 'result', home(licensed, 'rent'), ['call']],
  [
    'a phone abroad, where there are no licences',
    'result',
    { ...home(phone), propertyRegionId: 2 },
    ['call'],
  ],
  [
    'an expired licence',
    'result',
    home({ ...both, licenseExpired: true }),
    ['The advertising licence has expired'],
  ],
  [
    'a project whose licence has expired',
    'result',
    { ...project, propertyOwner: { licenseExpired: true } },
    ['The advertising licence has expired'],
  ],
  ['sold', 'classic', sold, []],
  ['abroad', 'classic', abroad, ['call']],
  ['abroad', 'result', abroad, ['whatsApp', 'call']],
  ['a phone only, for rent', 'home', home(phone, 'rent'), [...WAIT, 'interest']],
  ['sold', 'home', sold, GONE],
  ['sold', 'deal', sold, GONE],
  ['sold', 'mapFeatured', sold, []],
  ['managed by us', 'plan', home(licensed, 'sale', { managedById: 1 }), ['interest', 'call']],
  ['abroad and managed by us', 'plan', { ...abroad, managedById: 1 }, ['call']],
  ['managed by us', 'mapManaged', home({}, 'sale', { managedById: 1 }), ['viewing']],
])('%s: what a %s offers', (_, place, listing, expected) => {
  const { strip, notice, buttons } = cardOffer(listingView(listing), place);
  expect([strip, notice, ...buttons].filter(Boolean)).toEqual(expected);
});

test.each([
  [consts.STATUS_AVAILABLE, ['whatsApp', 'call']],
  [consts.PRE_RESERVED, []],
  [consts.RESERVED, []],
])('a unit whose status is %s offers %j', (statusTypeId, buttons) => {
  const unit = listingView(home(both, 'sale', { statusTypeId }), { kind: 'unit', parent: 9 });
  expect(cardOffer(unit, 'result').buttons).toEqual(buttons);
});

test.each([
  [true, ['call', 'whatsApp'], 'whatsApp'],
  [false, ['whatsApp', 'call'], 'call'],
])('with the green button first tried: %s, a deal offers %j and stresses %s', (isOn, buttons, main) => {
  jest.spyOn(remote, 'getDealsCtaV2ABTestingValue').mockReturnValue(isOn);
  expect(cardOffer(listingView(home(both)), 'deal')).toEqual({ buttons, main });
});

test('a card asks for interest only while the remote configuration says so', () => {
  asked.mockReturnValue(false);
  expect(cardOffer(listingView(home(phone)), 'result').notice).toBe(WAIT[0]);
  expect(chooseBar(listingView(home(phone))).buttons).toEqual(['interest']);
});

test.each<[string, Visitor, object]>([
  ['nobody', {}, { buttons: ['whatsApp', 'call', 'reserve'] }],
  ['somebody else', { id: 7, reservedBy: 8 }, { buttons: [] }],
  ['the visitor', { id: 7, reservedBy: '7' }, { buttons: ['bookings'] }],
  ['the visitor, who has not paid', { id: 7, reservedBy: 7, isPreReserved: true }, { buttons: [] }],
])('a plot that %s has reserved', (_, visitor, offer) => {
  expect(chooseBar(listingView(home(both), { kind: 'plot', parent: 9 }), visitor)).toMatchObject(offer);
});

test.each([
  [{ companyName: 'Rukn', name: 'Sara' }, 'Rukn'],
  [{ enFirstName: 'Sara', enFatherName: 'Ali', arFirstName: 'سارة', name: 'x' }, 'Sara Ali'],
  [{ enFirstName: 'Sara', name: 'x' }, 'Sara'],
  [{ arFirstName: 'سارة', name: 'S. Ali' }, 'S. Ali'],
  [{}, ''],
])('the advertiser %j is called %j', (lister, name) => {
  expect(getCompanyName(listingView(home(lister)))).toBe(name);
});
