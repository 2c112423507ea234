import { useStore } from 'react-redux';
import { getPropertyMainType } from '#/domain/listing/pageEvents';
import { trackEventName } from '#/services/analytics';
import type { AppStore } from '#/state/store';

/** Analytics for the maps of a detail page, whose properties are read at the moment of the event. */
export function useMapEvents() {
  const store = useStore() as AppStore;
  const eventData = () => store.getState().eventsReducer.eventData;
  return {
    eventData,
    /** The page's properties, then `own`. */
    track: (name: string, ...own: (object | undefined)[]) => trackEventName(name, eventData(), ...own),
    mainType: () => ({ property_main_type: getPropertyMainType(String(eventData()?.screen_name)) }),
  };
}
