import { useStore } from 'react-redux';
import { trackEventName } from '#/services/analytics';
import type { EventParams } from '#/services/names/params';
import { selectScreenData } from '#/services/screenTrail';
import type { AppState } from '#/state/actions';

/** Sends an analytics event of the business-app offer, with the screens that are recorded at that moment. */
export function usePromptEvent() {
  const store = useStore<AppState>();
  return (event: string, more: EventParams) => {
    const { Current_Screen, Previous_screen } = selectScreenData(store.getState());
    trackEventName(event, { Previous_screen: Current_Screen, Screen_name: Previous_screen }, more);
  };
}
