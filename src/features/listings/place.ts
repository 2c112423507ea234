import { type ListingView, listingEvent, listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { getInternationalProperty } from '#/domain/listing/pageEvents';
import { oneDecimal } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type EventParams, params } from '#/services/names/params';
import { getLocale } from '#/services/texts';

/** Where a card or bar stands, as events, leads and the pages behind it tell it. */
export type CardOrigin = {
  /** The page, by its name in `consts`. */
  screen: string;
  previous?: string;
  /** What leads name in place of the page: a gallery counts for the page that opened it. */
  source?: string;
  /** What brought the person there, such as the notice that shows when the app starts. */
  from?: string;
};

const views = new WeakMap<ListingRecord, { view: ListingView; language: string }>();

/** The view of a listing in a list, made once however often its card is drawn. */
export function viewOf(record: ListingRecord): ListingView {
  const held = views.get(record);
  if (held?.language === getLocale()) return held.view;
  const view = listingView(record);
  views.set(record, { view, language: getLocale() });
  return view;
}

/** Whether a card told its return, and which. */
const roiOf = (roi?: number | null) =>
  Number(roi) > 0 ? `${consts.YES}_${oneDecimal(Number(roi))}` : consts.NO;

/** What the events of a card tell; positions count from 1. */
export const cardEvent = (view: ListingView, { screen }: CardOrigin, index = 0): EventParams => ({
  ...listingEvent(view, {
    [params.SCREEN_TYPE]: screen,
    [params.PREVIOUS_SCREEN]: screen,
    [params.CARD_POSITION]: index + 1,
  }),
  [params.ROI_TAG_DISPLAYED]: roiOf(view.record.roiPrediction),
  ...(view.kind === 'plan' && { Property_category: getInternationalProperty(screen), property_id: view.id }),
});
