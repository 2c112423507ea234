import { consts } from '#/services/names/consts';

/** One's own auctions by status, in the order that a route's `tabIndex` counts. */
export const TABS = [
  { status: consts.LIVE, type: consts.LIVE_ID, place: consts.RGL_PAGE, name: consts.LIVE },
  { status: consts.UPCOMING, type: consts.UPCOMING_ID, place: consts.RGU_PAGE, name: consts.UPCOMING },
  { status: consts.PAST, type: consts.PAST_ID, place: consts.RGC_PAGE, name: consts.CLOSED },
  { status: consts.CANCEL, type: consts.CANCELLED_ID, place: '', name: '' },
] as const satisfies {
  /** Of its auctions. */
  status: string;
  /** The id by which the person's registrations are asked for. */
  type: number;
  /** How the event of a pressed card names the page and the tab. */
  place: string;
  name: string;
}[];

export type OwnTab = (typeof TABS)[number];
