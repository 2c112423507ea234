/** A page as the main stack keeps it. */
export type Page = {
  key: string;
  name: string;
  params?: object;
  state?: { routes: readonly Inner[] };
  /** The page with which the way to this one began, where a link or a message had opened that; none above the tabs. */
  trail?: string;
  /** The page that opened the record which this one is about. Both share that record's data in the store. */
  subject?: string;
};

/** A page within a smaller stack; it has no key before it first shows. */
type Inner = Pick<Page, 'state'> & { key?: string };

const holds = (page: Inner, key: string): boolean =>
  page.key === key || Boolean(page.state?.routes.some(inner => holds(inner, key)));

/** The index of the page that has this key, or holds the one that has; -1 for what lies beside all pages. */
export const placeOf = (pages: readonly Page[], key?: string) =>
  key === undefined ? -1 : pages.findIndex(page => holds(page, key));

/** How many pages there are for the one at this index: above them lies only what a link has opened since. */
export function reachOf(pages: readonly Page[], at: number) {
  const own = pages[at];
  const end = own ? pages.findIndex(({ trail }, index) => index > at && trail !== own.trail) : -1;
  return end < 0 ? pages.length : end;
}

/** Whether a link has led to the page in front over others than the tabs. They wait beneath, with what is typed there. */
export const coversOthers = (pages: readonly Page[]) =>
  pages.some(({ trail }, index) => index > 0 && trail !== pages.at(-1)?.trail);
