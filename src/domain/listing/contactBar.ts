import { isReservable } from '#/domain/reservation/reservation';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import {
  type ContactButton,
  closedText,
  isAtHome,
  isLand,
  isSelfManaged,
  isTaken,
  type Offer,
  waitsForLicence,
  waysTo,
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
 * `pending`: the listing has no numbers until it is licensed. `reserved`: a plot that somebody holds.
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
  const { kind } = view;
  const isReservable = takesReservations(view, visitor);
  const isHeld = kind === 'plot' && visitor.reservedBy;
  if (isHeld && isReservable) return { ...held(visitor), bar: 'reserved' };
  const strip = closedText(view);
  if (strip && (view.sold || !isReservable))
    return { strip, buttons: [], bar: isHeld ? 'reserved' : 'closed' };
  const { chats, calls } = waysTo(view);
  if (!chats && !calls && !isLand(view)) {
    const asks = purposeOf(view) === consts.PROPERTY_BUY;
    return { ...(asks ? { buttons: ['interest'] } : waitsForLicence()), bar: 'pending' };
  }

  const buttons: ContactButton[] = [];
  if (chats && isAtHome(view))
    buttons.push(isSelfManaged(view) && (isLand(view) || isReservable) ? 'interest' : 'whatsApp');
  if (calls) buttons.push('call');
  if (kind === 'plan') buttons.push('map');
  if (isReservable) buttons.push('reserve');
  return { buttons, bar: 'buttons' };
}

/** The bar that a listing's page has, as what belongs to the page asks for it: nothing there offers a contact in vain. */
function barOnPage(view: ListingView): Offer & { bar: Bar } {
  if (isTaken(view)) return { buttons: [], bar: 'reserved' };
  return chooseBar(view, { isReservable: isReservable(view.record) });
}

/** The direct ways to the advertiser, beside the photos and wherever else the page invites to them. */
export const waysOnPage = (view: ListingView) =>
  barOnPage(view).buttons.filter(button => button === 'whatsApp' || button === 'call');

/** A reserved plot: its holder gets a button to their bookings. */
const held = ({ id, reservedBy, isPreReserved }: Visitor): Offer =>
  same(id, reservedBy) && !isPreReserved
    ? { strip: strings('masterplanWallet.plotReserved'), buttons: ['bookings'] }
    : { strip: strings('masterplanWallet.alreadyReserved'), buttons: [] };

/** The buttons under a listing's grid of media. */
export function mediaFooterButtons(view: ListingView): ContactButton[] {
  if (barOnPage(view).bar !== 'buttons') return [];
  const { chats, calls } = waysTo(view);
  const buttons: ContactButton[] = [];
  if (isAtHome(view)) {
    const isProject = view.kind === 'project' || view.kind === 'unit';
    if (isProject || (isSelfManaged(view) && chats)) buttons.push('viewing');
    else if (chats) buttons.push('whatsApp');
  }
  if (calls) buttons.push('call');
  return buttons;
}

/** The number by which lead forms name a listing. */
export const leadReference = ({ id, kind, record }: ListingView) =>
  kind === 'project' ? id : ((kind === 'plan' ? record.refNo : record.listingReference) ?? id);
