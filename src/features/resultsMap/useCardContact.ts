import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { type ListingView, listingEvent } from '#/domain/listing/listing';
import { mapBoxPropertyCardEvent } from '#/domain/listing/pageEvents';
import { updateSuccessScreenPropertyItem } from '#/features/leads/state/callBack';
import { checkNumber, isNewTap, markContacted, useContact } from '#/features/listings/useContact';
import { useMark } from '#/features/saved/useMark';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { makeCall, phoneOf } from '#/services/phone';
import type { AppStore } from '#/state/store';

export const MAP_PLACE = { screen: consts.SRP_MAP_PAGE, previous: consts.SRP_MAP_PAGE };

const CARD_EVENTS = {
  project: {
    call: events.COMPOUND_CALL_CARD_EVENT,
    callSaved: events.COMPOUND_CALL_SAVED_CARD_EVENT,
    whatsApp: events.COMPOUND_WHATSAPP_CARD_EVENT,
    viewing: events.COMPOUND_SCHEDULE_OPEN_EVENT,
  },
  property: {
    call: events.CALL_PROP_CARD_EVENT,
    callSaved: events.CALL_SAVED_PROP_CARD_EVENT,
    whatsApp: events.WHATSAPP_CLICK_PROP_CARD_EVENT,
    viewing: events.SCHEDULE_OPEN_PROP_CARD_EVENT,
  },
};

const isOldFlow = () => remote.getRemoteValueBoolean('LeadGenerationOldFlow');

/**
 * The contact buttons of a map card, and the refs of their sheets. In the old lead flow WhatsApp asks for a name and
 * a number first, and with `dialsGuests` a call needs no sign-in.
 */
export function useCardContact(view: ListingView, dialsGuests: boolean) {
  const store = useStore() as AppStore;
  const chatSheet = useRef<SheetHandle>(null);
  const viewingSheet = useRef<SheetHandle>(null);
  const isSaved = useMark('saved', view.id);
  const own = CARD_EVENTS[view.kind === 'project' ? 'project' : 'property'];
  const eventData = { ...mapBoxPropertyCardEvent(view.record), ...listingEvent(view) };

  const isSignedIn = () => Boolean(selectSession(store.getState()).isLoginDone);
  const track = (...names: (string | false)[]) => {
    for (const name of names) if (name) trackEventName(name, eventData);
  };
  const trackCall = () =>
    track(events.CALL_US_EVENT, isSignedIn() && events.CALL_REDIRECT, isSaved ? own.callSaved : own.call);
  const trackChat = () => {
    track(events.WHATSAPP_CLICK_EVENT, events.WHATSAPP_OPEN_EVENT, own.whatsApp);
    if (isSignedIn()) trackEventName(events.WHATSAPP_REDIRECT);
  };
  const { call } = useContact(view, MAP_PLACE, undefined, { track: trackCall });
  const { whatsApp } = useContact(view, MAP_PLACE, undefined, { track: trackChat });

  const onPress = {
    call() {
      store.dispatch(updateSuccessScreenPropertyItem(view.record));
      if (!dialsGuests || !isOldFlow()) return call();
      if (!isNewTap('call', view.id) || !checkNumber(view, 'call')) return;
      makeCall(phoneOf(view.contact.phone, view.contact.phoneNumberCountryCode)?.dialled ?? '');
      markContacted(store, view);
      trackCall();
    },
    whatsApp() {
      if (!isOldFlow()) return whatsApp();
      chatSheet.current?.open();
      trackChat();
    },
    viewing() {
      viewingSheet.current?.open();
      track(events.SCHEDULE_TOUR_OPENED_EVENT, own.viewing);
    },
  };
  return { onPress, chatSheet, viewingSheet, eventData };
}
