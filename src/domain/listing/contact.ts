import { isRTL } from '#/platform/direction';
import { remote } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { type ListingView, listingView } from './listing';
import type { Lister, ListingRecord } from './listingRecord';
import { getTextForSoldRent } from './statuses';

/** The marker for an advertiser with a WhatsApp number (or, with `wantsPhone`, a phone number); else undefined. */
export function hasPhoneAndWhatsappNumber(listing?: ListingRecord | null, wantsPhone = false) {
  const { phone, whatsApp } = listing ? listingView(listing).contact : {};
  if (wantsPhone) return phone ? consts.HAS_PHONE_NUM : undefined;
  return whatsApp ? consts.HAS_WHATSAPP_NUM : undefined;
}

/** The advertiser's display name: the company, else the person's name in the app's language. */
export function getCompanyName({ contact }: ListingView) {
  const { companyName, name = '', arFirstName, arFatherName, enFirstName, enFatherName } = contact;
  const [first, father] = isRTL() ? [arFirstName, arFatherName] : [enFirstName, enFatherName];
  return companyName || (first ? [first, father].filter(Boolean).join(' ') : name);
}

/** The name under which an advertiser manages a listing. */
export const getMananedByTextSuccessCard = ({ brand, brandName, managedBy }: Lister = {}) =>
  brand || brandName || managedBy || '';

type Policy = {
  /** Nothing stands in place of the buttons where nobody can be contacted any more; else a strip says why. */
  isSilent?: true;
  /** WhatsApp is offered only for listings inside the kingdom. */
  chatsAtHome?: true;
  /** Stands out among the buttons. */
  main?: 'call';
  /** Takes part in the A/B test that puts the call button first. */
  isOrderTried?: true;
  /** The button that replaces WhatsApp for listings that the marketplace manages itself. */
  managed?: 'viewing' | 'interest';
  /** While a licence is awaited it says so and shows the way to a requirement, whatever the purpose. */
  waitsAndAsks?: true;
};

/** The cards that offer a contact. */
const POLICIES = {
  result: {},
  classic: { isSilent: true, chatsAtHome: true },
  deal: { isOrderTried: true, main: 'call' },
  map: { isSilent: true },
  mapFeatured: { isSilent: true },
  mapManaged: { isSilent: true, chatsAtHome: true, managed: 'viewing' },
  home: { waitsAndAsks: true, main: 'call' },
  plan: { chatsAtHome: true, managed: 'interest' },
} satisfies Record<string, Policy>;
export type ContactCard = keyof typeof POLICIES;

export type ContactButton = 'whatsApp' | 'call' | 'interest' | 'viewing' | 'map' | 'reserve' | 'bookings';
export type Offer = {
  /** The "sold" or "rented" text that replaces all buttons. */
  strip?: string;
  buttons: ContactButton[];
  /** The one that stands out. */
  main?: ContactButton;
  /** Why the advertiser can't be reached yet. */
  notice?: string;
};

/** Whether a card invites the user to post a requirement because its advertiser can't be reached. */
export const isShowInterestToBeShown = (purpose: string = consts.PROPERTY_BUY) =>
  purpose === consts.PROPERTY_BUY && remote.getRemoteValueBoolean('SHOW_INTEREST_CTA_VISIBLE');

export const isAtHome = ({ record }: ListingView) =>
  same(record.propertyRegionId ?? consts.KSA_REGION, consts.KSA_REGION);

/** Whether the marketplace manages the listing itself. */
export const isSelfManaged = ({ info, record }: ListingView) =>
  same(info.managedById ?? record.managedById, consts.SELVAR_MANAGED_PROPERTY);

export const soldText = ({ kind, info }: ListingView) =>
  kind === 'plot'
    ? strings('propertyDetail.plotSold')
    : getTextForSoldRent(info.propertyFor, kind === 'unit' ? 'unit' : 'listing');

export const isLand = ({ kind }: ListingView) => kind === 'plan' || kind === 'plot';

/** Why nobody can be contacted about a listing any more: it is sold or rented, or its licence has expired. */
export function closedText(view: ListingView) {
  if (view.sold) return soldText(view);
  return view.record.propertyOwner?.licenseExpired && !isLand(view)
    ? strings('zozi.zoziAdExpired')
    : undefined;
}

/** Whether somebody holds a unit or plot, or has reserved it. */
export const isTaken = ({ parent, standing }: ListingView) =>
  Boolean(parent) && (standing === 'held' || standing === 'reserved');

/**
 * Which of its advertiser's numbers a listing offers. Until it is licensed the servers hold back the one for WhatsApp, but
 * not always the phone's. Plans, plots and what lies abroad don't wait for one.
 */
export function waysTo(view: ListingView) {
  const { whatsApp, phone, zoziAdvLicNo } = view.contact;
  const isLicensed = whatsApp || zoziAdvLicNo || isLand(view) || !isAtHome(view);
  return { chats: Boolean(whatsApp), calls: Boolean(phone && isLicensed) };
}

/** What stands in place of the contact buttons until a listing is licensed. */
export const waitsForLicence = (): Offer => ({
  buttons: [],
  notice: strings('propertyList.waitZoziAdLN'),
});

/** The contact buttons, strip or notice that a card shows. */
export function cardOffer(view: ListingView, card: ContactCard): Offer {
  const policy: Policy = POLICIES[card];
  const strip = closedText(view);
  if (strip) return policy.isSilent ? { buttons: [] } : { strip, buttons: [] };
  if (isTaken(view)) return { strip: strings('plotsMap.reserved'), buttons: [] };

  const isHere = isAtHome(view);
  const managed = isHere && isSelfManaged(view) && policy.managed;
  const { chats, calls } = waysTo(view);
  if (!managed && !chats && !calls) return withoutWays(view, policy);

  const buttons: ContactButton[] = [];
  if (managed) buttons.push(managed);
  else if (chats && (isHere || !policy.chatsAtHome)) buttons.push('whatsApp');
  if (calls) buttons.push('call');
  const isGreenMain = policy.isOrderTried && remote.getDealsCtaV2ABTestingValue();
  if (isGreenMain) buttons.reverse();
  const main = isGreenMain ? 'whatsApp' : policy.main;
  return main ? { buttons, main } : { buttons };
}

/** Nobody asks for a plan in a requirement. */
function withoutWays(view: ListingView, { waitsAndAsks }: Policy): Offer {
  if (isLand(view)) return waitsForLicence();
  if (waitsAndAsks) return { ...waitsForLicence(), buttons: ['interest'] };
  return isShowInterestToBeShown(view.info.propertyFor) ? { buttons: ['interest'] } : waitsForLicence();
}
