import { isReservable } from '#/domain/reservation/reservation';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import {
  type ContactButton,
  isAtHome,
  isSelfManaged,
  type Offer,
  soldText,
  waitsForLicence,
} from './contact';
import type { ListingView } from './listing';
import type { Id } from './listingRecord';

/** The current user, and the reservation state of a unit or plot. */
export type Visitor = {
  id?: Id;
  reservedBy?: Id | null;
  /** The reservation is not paid yet. */
  isPreReserved?: boolean;
  /** The page takes reservations of this unit. */
  isReservable?: boolean;
};

/**
 * `pending`: the listing has no WhatsApp number until it is licensed. `reserved`: a plot that somebody holds.
 * `closed`: sold, rented, or its licence has expired. `buttons`: everything else.
 */
type Bar = 'pending' | 'reserved' | 'closed' | 'buttons';

const purposeOf = ({ info }: ListingView) => info.propertyFor ?? consts.PROPERTY_BUY;

const takesReservations = (view: ListingView, { isReservable }: Visitor) =>
  view.kind === 'plot'
    ? flags.MASTERPLAN_RESERVE_PLOT
    : view.kind === 'unit' &&
      isReservable &&
      flags.IS_RESERVED_UNIT &&
      purposeOf(view) === consts.PROPERTY_BUY;

/** The bar at the foot of a detail page, and what it holds. */
export function chooseBar(view: ListingView, visitor: Visitor = {}): Offer & { bar: Bar } {
  const { kind, contact } = view;
  const isLand = kind === 'plan' || kind === 'plot';
  if (!contact.whatsApp && !isLand) {
    const asks = purposeOf(view) === consts.PROPERTY_BUY;
    return { ...(asks ? { buttons: ['interest'] } : waitsForLicence()), bar: 'pending' };
  }
  const isReservable = takesReservations(view, visitor);
  const isHeld = kind === 'plot' && visitor.reservedBy;
  if (isHeld && isReservable) return { ...held(visitor), bar: 'reserved' };
  if (view.sold) return { strip: soldText(view), buttons: [], bar: isHeld ? 'reserved' : 'closed' };
  if (contact.licenseExpired && !isLand && !isReservable)
    return { strip: strings('zozi.zoziAdExpired'), buttons: [], bar: 'closed' };

  const buttons: ContactButton[] = [];
  if (contact.whatsApp && isAtHome(view))
    buttons.push(isSelfManaged(view) && (isLand || isReservable) ? 'interest' : 'whatsApp');
  if (contact.whatsApp && contact.phone) buttons.push('call');
  if (kind === 'plan') buttons.push('map');
  if (isReservable) buttons.push('reserve');
  return { buttons, bar: 'buttons' };
}

/** Whether the page's bar has a chat, so that nothing else there offers one in vain. */
export const offersChat = (view: ListingView) =>
  (!view.parent || view.standing === 'free') &&
  chooseBar(view, { isReservable: isReservable(view.record) }).buttons.includes('whatsApp');

/** A reserved plot: its holder gets a button to their bookings. */
const held = ({ id, reservedBy, isPreReserved }: Visitor): Offer =>
  same(id, reservedBy) && !isPreReserved
    ? { strip: strings('masterplanWallet.plotReserved'), buttons: ['bookings'] }
    : { strip: strings('masterplanWallet.alreadyReserved'), buttons: [] };

/** The buttons under a listing's grid of media. */
export function mediaFooterButtons(view: ListingView): ContactButton[] {
  const { whatsApp, phone } = view.contact;
  const buttons: ContactButton[] = [];
  if (isAtHome(view)) {
    const isProject = view.kind === 'project' || view.kind === 'unit';
    if (isProject || (isSelfManaged(view) && whatsApp)) buttons.push('viewing');
    else if (whatsApp) buttons.push('whatsApp');
  }
  if (phone) buttons.push('call');
  return buttons;
}

/** The number by which lead forms name a listing. */
export const leadReference = ({ id, kind, record }: ListingView) =>
  kind === 'project' ? id : ((kind === 'plan' ? record.refNo : record.listingReference) ?? id);
