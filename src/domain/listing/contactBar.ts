import {
  type ContactButton,
  contactOffer,
  isAtHome,
  isSelfManaged,
  type Offer,
  type Visitor,
} from './contact';
import type { ListingView } from './listing';

/**
 * `pending`: the listing has no WhatsApp number until it is licensed. `reserved`: a plot that somebody holds.
 * `closed`: sold, rented, or its licence has expired. `buttons`: everything else.
 */
type Bar = 'pending' | 'reserved' | 'closed' | 'buttons';

/** The bar at the foot of a detail page, and what it holds. */
export function chooseBar(view: ListingView, visitor: Visitor = {}): Offer & { bar: Bar } {
  const offer = contactOffer(view, 'page', visitor);
  const isLand = view.kind === 'plan' || view.kind === 'plot';
  if (!isLand && !view.contact.whatsApp) return { ...offer, bar: 'pending' };
  if (!offer.strip) return { ...offer, bar: 'buttons' };
  return { ...offer, bar: view.kind === 'plot' && visitor.reservedBy ? 'reserved' : 'closed' };
}

/** The buttons under a listing's grid of media. */
export function mediaFooterButtons(view: ListingView): ContactButton[] {
  if (!isAtHome(view)) return ['call'];
  const isProject = view.kind === 'project' || view.kind === 'unit';
  return [isProject || (isSelfManaged(view) && view.contact.whatsApp) ? 'viewing' : 'whatsApp', 'call'];
}

/** The number by which lead forms name a listing. */
export const leadReference = ({ id, kind, record }: ListingView) =>
  kind === 'project' ? id : ((kind === 'plan' ? record.refNo : record.listingReference) ?? id);
