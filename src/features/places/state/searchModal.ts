import { trackScreenName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { setFbEventName } from '#/services/names/params';

/** The selector of cities and zones opens without a place. */
const FRESH_OPEN_SEARCH_MODAL = 2;

type Opening = {
  isVisibleByDefault?: boolean;
  /** The route's parameters: a link that opened the page brings its place along. */
  params?: { isDeepLinking?: boolean };
  setOpenSearchByIdModal?: (mode: typeof FRESH_OPEN_SEARCH_MODAL) => void;
  open: () => void;
  setIsVisible?: (isVisible: boolean) => void;
};

/** Opens the selector with the page where it is wanted at once. */
export function updateSetIsLocFilterVisible(opening: Opening) {
  const { isVisibleByDefault, params, setOpenSearchByIdModal, open, setIsVisible } = opening;
  if (!isVisibleByDefault || params?.isDeepLinking) return setIsVisible?.(false);
  setOpenSearchByIdModal?.(FRESH_OPEN_SEARCH_MODAL);
  open();
}

/** Tells which list of the open selector is seen. */
export function trackScreenEvent(seen: 'zones' | 'cities' | undefined, purpose: string) {
  if (!seen) return;
  const screen =
    seen === 'zones' ? events.LOCATION_DROPDOWN_ZONE_SCREEN : events.LOCATION_DROPDOWN_CITY_SCREEN;
  trackScreenName(setFbEventName(screen, purpose));
}
