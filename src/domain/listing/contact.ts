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
  /** For a sold or rented listing: `strip` shows a strip in place of the buttons, `none` shows nothing. Unset: no change. */
  sold?: 'strip' | 'none';
  /** Buttons show even where the advertiser has no WhatsApp number. */
  always?: true;
  /** WhatsApp is offered only for listings inside the kingdom. */
  chatsAtHome?: true;
  /** The call button shows without a phone number too. */
  callsAlways?: true;
  /** Stands out among the buttons. */
  main?: 'call';
  /** Takes part in the A/B test that puts the call button first. */
  isOrderTried?: true;
  /** The button that replaces WhatsApp for listings that the marketplace manages itself. */
  managed?: 'viewing' | 'interest';
  /** Without a WhatsApp number it shows the waiting notice, never the way to a requirement. */
  waits?: true;
  /** Without a WhatsApp number it shows that notice and the way to a requirement, whatever the purpose. */
  waitsAndAsks?: true;
  /** Each button stands for its own number, abroad only the call's; there is no notice. */
  byNumber?: true;
};

/** The cards that offer a contact. */
const POLICIES = {
  result: { sold: 'strip' },
  similar: { callsAlways: true },
  classic: { sold: 'none', chatsAtHome: true },
  deal: { isOrderTried: true, main: 'call' },
  dealPlan: { always: true, isOrderTried: true, main: 'call' },
  map: { sold: 'none' },
  mapFeatured: {},
  mapManaged: { sold: 'none', always: true, chatsAtHome: true, callsAlways: true, managed: 'viewing' },
  gallery: {},
  home: { waitsAndAsks: true, main: 'call' },
  homePlan: { always: true, main: 'call' },
  plan: { managed: 'interest', waits: true },
  markedPlan: { byNumber: true },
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

/** What stands in place of the contact buttons until a listing is licensed. */
export const waitsForLicence = (): Offer => ({
  buttons: [],
  notice: strings('propertyList.waitZoziAdLN'),
});

/** The contact buttons, strip or notice that a card shows. */
export function cardOffer(view: ListingView, card: ContactCard): Offer {
  const { info, contact, sold } = view;
  const policy: Policy = POLICIES[card];
  if (policy.byNumber) return { buttons: numberButtons(view) };
  if (sold && policy.sold === 'strip') return { strip: soldText(view), buttons: [] };
  if (!contact.whatsApp && policy.waitsAndAsks) return { ...waitsForLicence(), buttons: ['interest'] };
  if (!contact.whatsApp && !policy.always)
    return !policy.waits && isShowInterestToBeShown(info.propertyFor)
      ? { buttons: ['interest'] }
      : waitsForLicence();
  if (sold && policy.sold) return { buttons: [] };

  const { managed } = policy;
  const buttons: ContactButton[] = [];
  if (!policy.chatsAtHome || isAtHome(view))
    buttons.push(managed && isSelfManaged(view) && isAtHome(view) ? managed : 'whatsApp');
  if (policy.callsAlways || contact.phone) buttons.push('call');
  const isGreenMain = policy.isOrderTried && remote.getDealsCtaV2ABTestingValue();
  if (isGreenMain) buttons.reverse();
  const main = isGreenMain ? 'whatsApp' : policy.main;
  return main ? { buttons, main } : { buttons };
}

function numberButtons(view: ListingView) {
  const { whatsApp, phone } = view.contact;
  const buttons: ContactButton[] = [];
  if (isAtHome(view) && isSelfManaged(view)) buttons.push('interest');
  else if (isAtHome(view) && whatsApp) buttons.push('whatsApp');
  if (phone) buttons.push('call');
  return buttons;
}
