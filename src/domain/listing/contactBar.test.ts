import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { setI18nConfig } from '#/services/texts';
import { chooseBar, mediaFooterButtons, type Visitor, waysOnPage } from './contactBar';
import { type ListingView, listingView } from './listing';
import type { Lister, ListingInfo } from './listingRecord';

beforeAll(() => setI18nConfig('en'));

type Facts = { contact?: Lister; info?: ListingInfo; isAbroad?: boolean };
const both = { phone: '501234567', whatsApp: '501234567' };
const TYPES: Record<string, number> = {
  project: consts.PROPERTY_COMPOUND_TYPE_ID,
  plan: consts.PROPERTY_MUHAKATAT_TYPE_ID,
};
const viewOf = (kind: ListingView['kind'], { contact = both, info = {}, isAbroad }: Facts) =>
  listingView(
    {
      id: 1,
      propIdentityTypeId: TYPES[kind] ?? consts.PROPERTY_TYPE_ID,
      propertyRegionId: isAbroad ? consts.INTERNATIONAL_REGION : consts.KSA_REGION,
      propertyInfo: info,
      projectInfo: info,
      propertyOwner: contact,
      contactDetails: contact,
    },
    kind === 'unit' || kind === 'plot' ? { kind, parent: 9 } : undefined,
  );

const sold = { statusTypeId: listingStatus.TAB_TYPE_SOLDID };
const managed = { managedById: consts.SELVAR_MANAGED_PROPERTY };
const phoneOnly = { phone: '501234567' };
const licensed = { ...phoneOnly, zoziAdvLicNo: '7200' };
const expired = { ...both, licenseExpired: true };
const reservable = { isReservable: true };

test.each<[ListingView['kind'], string, Facts, Visitor, string]>([
  ['property', 'with both numbers', {}, {}, 'buttons: whatsApp call'],
  ['property', 'abroad', { isAbroad: true }, {}, 'buttons: call'],
  ['property', 'that we manage', { info: managed }, {}, 'buttons: whatsApp call'],
  ['property', 'with a phone only', { contact: phoneOnly }, {}, 'pending: interest'],
  ['property', 'with a phone and a licence', { contact: licensed }, {}, 'buttons: call'],
  [
    'property',
    'sold, without WhatsApp',
    { contact: phoneOnly, info: sold },
    {},
    'closed: This property has been sold',
  ],
  ['property', 'sold', { info: sold }, {}, 'closed: This property has been sold'],
  [
    'property',
    'whose licence expired',
    { contact: expired },
    {},
    'closed: The advertising licence has expired',
  ],
  ['unit', 'to reserve', {}, reservable, 'buttons: whatsApp call reserve'],
  ['unit', 'for rent', { info: { propertyFor: 'rent' } }, reservable, 'buttons: whatsApp call'],
  ['unit', 'to reserve, without WhatsApp', { contact: phoneOnly }, reservable, 'pending: interest'],
  ['unit', 'sold', { info: sold }, reservable, 'closed: This unit has been sold'],
  ['plan', 'that we manage', { info: managed }, {}, 'buttons: interest call map'],
  ['plan', 'with a phone only', { contact: phoneOnly }, {}, 'buttons: call map'],
  ['plot', 'whose licence expired', { contact: expired }, {}, 'buttons: whatsApp call reserve'],
  ['plot', 'sold', { info: sold }, {}, 'closed: This plot has been sold'],
  ['plot', 'of the user', {}, { id: 7, reservedBy: 7 }, 'reserved: You have reserved this plot. bookings'],
  ['plot', 'reserved, for a guest', {}, { reservedBy: 7 }, 'reserved: This plot is already reserved.'],
])('the bar of a %s %s', (kind, _, facts, visitor, expected) => {
  const { bar, strip, buttons } = chooseBar(viewOf(kind, facts), visitor);
  expect(`${bar}: ${[strip, ...buttons].filter(Boolean).join(' ')}`).toBe(expected);
});

test.each<[ListingView['kind'], Facts, string[]]>([
  ['property', {}, ['whatsApp', 'call']],
  ['property', { info: managed }, ['viewing', 'call']],
  ['unit', {}, ['viewing', 'call']],
  ['project', { isAbroad: true }, ['call']],
  ['property', { contact: licensed }, ['call']],
  ['property', { contact: phoneOnly }, []],
  ['project', { info: sold }, []],
])('the buttons under the media of a %s with %j', (kind, facts, expected) => {
  expect(mediaFooterButtons(viewOf(kind, facts))).toEqual(expected);
});

test.each<[ListingView['kind'], Facts, string[]]>([
  ['property', {}, ['whatsApp', 'call']],
  ['property', { contact: licensed }, ['call']],
  ['property', { contact: phoneOnly }, []],
  ['property', { info: sold }, []],
  ['property', { contact: expired }, []],
  ['plan', { info: managed }, ['call']],
  ['plot', { info: { statusTypeId: consts.STATUS_AVAILABLE } }, ['whatsApp', 'call']],
  ['plot', { info: { statusTypeId: consts.RESERVED } }, []],
])('the photos of a %s with %j lead to its advertiser by %j', (kind, facts, expected) => {
  expect(waysOnPage(viewOf(kind, facts))).toEqual(expected);
});
