/** A page as the main stack keeps it. */
export type Page = {
  key: string;
  name: string;
  params?: object;
  /** The page with which the way to this one began, where a link or a message had opened that; none above the tabs. */
  trail?: string;
  /** The page that opened the record which this one is about. Both share that record's data in the store. */
  subject?: string;
};

/** Which page of the main stack holds a page of the tabs or of a smaller stack. */
const holders = new Map<string, string>();

/** The main stack doesn't list the pages of a smaller one before that has moved, so each says by itself where it lies. */
export function hold(key: string, holder: string) {
  holders.set(key, holder);
  return () => void holders.delete(key);
}

/** The index of the page that has this key, or holds the one that has; -1 for what lies beside all pages. */
export const placeOf = (pages: readonly Page[], key?: string) =>
  key === undefined ? -1 : pages.findIndex(page => page.key === key || page.key === holders.get(key));

/** How many pages there are for the one at this index: above them lies only what a link has opened since. */
export function reachOf(pages: readonly Page[], at: number) {
  const own = pages[at];
  const end = own ? pages.findIndex(({ trail }, index) => index > at && trail !== own.trail) : -1;
  return end < 0 ? pages.length : end;
}

/** Whether a link has led to the page in front over others than the tabs. They wait beneath, with what is typed there. */
export const coversOthers = (pages: readonly Page[]) =>
  pages.some(({ trail }, index) => index > 0 && trail !== pages.at(-1)?.trail);
