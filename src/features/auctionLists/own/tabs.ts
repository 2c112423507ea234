import { consts } from '#/services/names/consts';

/** The tabs of the user's own auctions. The route's parameter `tabIndex` is an index into this list. */
export const TABS = [
  { status: consts.LIVE, type: consts.LIVE_ID, place: consts.RGL_PAGE, name: consts.LIVE },
  { status: consts.UPCOMING, type: consts.UPCOMING_ID, place: consts.RGU_PAGE, name: consts.UPCOMING },
  { status: consts.PAST, type: consts.PAST_ID, place: consts.RGC_PAGE, name: consts.CLOSED },
  { status: consts.CANCEL, type: consts.CANCELLED_ID, place: '', name: '' },
] as const satisfies {
  status: string;
  /** The id with which the app asks the server for the user's registrations. */
  type: number;
  /** `place` and `name` are the page and the tab in the analytics event for a pressed card. */
  place: string;
  name: string;
}[];

export type OwnTab = (typeof TABS)[number];
