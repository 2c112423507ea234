import { compoundReportListReducer, compoundReportSaga } from './state/projectReport';
import { reportListReducer, reportSaga } from './state/report';

/**
 * A detail page is `useOpenListing(kind, id, options)` and a `DetailPage` with a list of blocks, such as
 * `propertyBlocks.ts`. A block takes `{listing}`, requests its own data, and renders nothing when it has nothing to show.
 * The media and the `top` blocks are drawn at once from the tapped card's record, the others once `listing.ready`.
 *
 * What has been loaded stands in the detail slice, once for each page. Blocks read `listing` all the same, because that has
 * the card's facts until the response comes; the screens that a page opens read `useShownListing()`.
 */
export const detail = {
  slices: { reportListReducer, compoundReportListReducer },
  watchers: [reportSaga, compoundReportSaga],
};
