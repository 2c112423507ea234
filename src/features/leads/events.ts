import { type ListingView, listingEvent } from '#/domain/listing/listing';
import type { CardOrigin } from '#/features/listings/place';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';

/** The listing that a lead form is about, and where the form was opened. */
export type LeadSource = {
  view: ListingView;
  place: CardOrigin;
  /** The card's index in its list. */
  index?: number;
  isNearby?: boolean;
};

/** One event name for a project, one for a unit and one for any other listing. */
type Names = readonly [project: string, unit: string, other: string];
const nameFor = ({ kind }: ListingView, [project, unit, other]: Names) =>
  kind === 'project' ? project : kind === 'unit' ? unit : other;

const CALLS: Record<string, Names> = {
  [consts.INTERNATIONAL_PAGE]: [
    events.COMPOUND_CALL_INTERNATIONAL_CARD_EVENT,
    events.CALL_INTERNATIONAL_PROP_DETAILS_EVENT,
    events.CALL_INTERNATIONAL_PROP_DETAILS_EVENT,
  ],
  [consts.FAVORITE_PAGE]: [
    events.COMPOUND_CALL_SAVED_CARD_EVENT,
    events.CALL_UNIT_SAVED_EVENT,
    events.CALL_SAVED_PROPERTIES_EVENT,
  ],
};
const OTHER_CALLS: Names = [
  events.COMPOUND_CALL_CARD_EVENT,
  events.CALL_UNIT_CARD,
  events.CALL_PROP_DETAILS_EVENT,
];

/** The events of a call button; `isRedirected` adds the one for opening the dialler. */
export function addCallEvent({ view, place }: LeadSource, record: EventParams, isRedirected = false) {
  trackEventName(events.CALL_US_EVENT, record);
  if (isRedirected) trackEventName(events.CALL_REDIRECT, record);
  trackEventName(nameFor(view, CALLS[place.screen] ?? OTHER_CALLS), record);
}

const CHATS: Names = [
  events.COMPOUND_WHATSAPP_CARD_EVENT,
  events.WHATSAPP_CLICK_UNIT_EVENT,
  events.WHATSAPP_CLICK_EVENT,
];

/** The events of the button that opens the WhatsApp sheet. */
export function addWhatsAppEvent({ view, place }: LeadSource, eventData?: EventParams) {
  trackEventName(nameFor(view, CHATS), { [params.PREVIOUS_SCREEN]: place.previous, ...eventData });
  trackEventName(events.WHATSAPP_CLICKED_EVENT, eventData);
}

const formEvent = ({ view, place, index }: LeadSource, own?: EventParams) =>
  listingEvent(view, {
    [params.SCREEN_TYPE]: place.screen,
    [params.CARD_POSITION]: index === undefined ? undefined : index + 1,
    ...own,
  });

const WHATSAPP_STEPS = {
  submit: {
    nearby: events.WHATSAPP_USERDETAIL_SUBMITTED_NEARBY_PROP,
    card: events.WHATSAPP_USERDETAIL_SUBMIT_CARD_EVENT,
    project: events.COMPOUND_WHATSAPP_SUBMIT_EVENT,
    unit: events.WHATSAPP_SUBMITTED_UNIT_EVENT,
    other: events.WHATSAPP_DETAILS_SUBMIT,
  },
  redirect: {
    nearby: events.WHATSAPP_REDIRECTED_NEARBY_PROP,
    card: events.WHATSAPP_REDIRECTED_CARD_EVENT,
    project: events.COMPOUND_WHATSAPP_REDIRECTED_EVENT,
    unit: events.WHATSAPP_REDIRECTED_UNIT_EVENT,
    other: events.WHATSAPP_REDIRECT,
  },
};

/** The event of one step of the WhatsApp sheet. */
export function trackWhatsAppStep(
  step: keyof typeof WHATSAPP_STEPS,
  source: LeadSource,
  eventData?: EventParams,
) {
  const { view, place, isNearby } = source;
  const names = WHATSAPP_STEPS[step];
  const record = formEvent(source, step === 'submit' ? { [params.PREVIOUS_SCREEN]: place.previous } : {});
  if (place.screen === consts.SRP_LIST_PAGE) {
    if (isNearby) trackEventName(names.nearby);
    else trackEventName(names.card, record);
  } else if (view.kind === 'project' || view.kind === 'unit') trackEventName(names[view.kind], record);
  else trackEventName(names.other, eventData);
}

const VIEWINGS_BY_SCREEN: Record<string, string> = {
  [consts.MUHAKATAT_LIST]: events.SHOW_INTEREST_SUBMIT,
  [consts.MDP_PAGE]: events.SHOW_INTEREST_SUBMIT,
  [consts.DETAIL_PAGE]: events.SCHEDULE_SUBMIT_PROP_DETAILS_EVENT,
  [consts.PDP_PAGE]: events.SCHEDULE_SUBMIT_PROP_DETAILS_EVENT,
  [consts.SEARCH_PAGE]: events.SCHEDULE_SUBMIT_SRP_LIST_EVENT,
  [consts.MAP_VIEW_MOBILE]: events.SCHEDULE_SUBMIT_PROP_CARD_EVENT,
};

/** The events of a submitted viewing request. On a property's page one of them is sent twice. */
export function addSubmitClickedEvent(source: LeadSource, reference: unknown, eventData?: EventParams) {
  const { view, place, isNearby } = source;
  const record = formEvent(source, { property_ref_no: reference, [params.PREVIOUS_SCREEN]: place.previous });
  if (isNearby) return trackEventName(events.SCHEDULE_SUBMIT_NEARBY_PROP, record);
  trackEventName(events.SCHEDULE_TOUR_SUBMITTED_EVENT, eventData);
  const ofScreen = VIEWINGS_BY_SCREEN[place.screen];
  if (ofScreen) trackEventName(ofScreen, record);
  const other =
    place.screen === consts.FAVORITE_PAGE
      ? events.SCHEDULE_SUBMIT_SAVED_PROPERTIES_EVENT
      : events.SCHEDULE_SUBMIT_PROP_DETAILS_EVENT;
  trackEventName(
    nameFor(view, [events.COMPOUND_SCHEDULE_SUBMIT_EVENT, events.SCHEDULE_SUBMIT_UNIT_EVENT, other]),
    record,
  );
}

/** The properties of every event of the after-lead screen. */
export const afterLeadEvent = (isRCB: boolean) => ({
  [params.SCREEN_TYPE]: events.RCB_SUCCESS_SCREEN,
  last_action: isRCB ? events.RCB : consts.CALL,
});

/** The events of a call from the after-lead screen; `isRecommended` for the seller of a similar listing. */
export function RCBcallEventHandler(view: ListingView, isRCB: boolean, isRecommended = false) {
  const base = afterLeadEvent(isRCB);
  trackEventName(events.CALL_US_EVENT, listingEvent(view, { ...base, recommended_prop: isRecommended }));
  trackEventName(events.CALL_REDIRECT, listingEvent(view, base));
}

/** The event of revealing the numbers of `count` sellers. */
export const trackShowContact = (
  view: ListingView,
  isRCB: boolean,
  placement: 'bottom' | 'PDP_card',
  count = 1,
) =>
  trackEventName(
    events.SHOW_CONTACT_CLICKED,
    listingEvent(view, { ...afterLeadEvent(isRCB), cta_type: count > 1 ? 'multi' : 'single', placement }),
  );
