import { useStore } from 'react-redux';
import { listingParams } from '#/domain/content/doors';
import type { ListingView } from '#/domain/listing/listing';
import { hasSecondRent } from '#/domain/listing/rail';
import { decideNavigationType } from '#/domain/listing/similarMove';
import { setSrpToMatchMakerData } from '#/domain/search/autofill';
import { getAutoFillData, isPreviousScreenHome } from '#/features/banners/state/propertyBanners';
import { useDoor } from '#/features/session/useDoor';
import { besideDrawing } from '#/platform/idle';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';
import type { Destination } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import type { AppStore } from '#/state/store';
import { type CardOrigin, cardEvent } from './place';
import { preloadPropertyImagesForDetailPage } from './preload';
import { isNewTap } from './useContact';

/** The page that opens is given time to show before similar homes are asked for. */
const PAUSE = 700;

/** What a card of the results starts besides opening its listing. */
type Kind = {
  /** A requirement like the listing begins with its introduction. */
  isInList?: boolean;
  /** The page leads on to the neighbours in the results. */
  hasNeighbours?: boolean;
  /** Similar homes wait under the card when the person comes back. */
  hasSimilar?: boolean;
  /** On a detail page the card opens the route of similar listings, so that the stack stays short. */
  isInRail?: boolean;
  /** More parameters for the card's events. */
  told?: EventParams;
  /** Milliseconds between the tap and the page. */
  opensAfter?: number;
  /** What events call the rail of the home page that the card stands in. */
  section?: string;
  /** The screen that the requirement form names as its source, where that is not the card's own. */
  interestFrom?: string;
  /** What the form calls its entry, where that is not the results. */
  entryPoint?: string;
  /** Called before the listing opens. */
  onOpen?: () => void;
};

/** Opens the listing of a card, or the way to a requirement like it. */
export function useCard(view: ListingView, place: CardOrigin, index = 0, kind: Kind = {}) {
  const { isInList, hasNeighbours, hasSimilar, isInRail, told, section, interestFrom, entryPoint } = kind;
  const store = useStore() as AppStore;
  const go = useDoor();
  const navigation = useAppNavigation();

  const askSimilar = () =>
    store.dispatch({
      type: 'SIMILER_PROPERTY_SRP_REQUEST',
      payload: {
        data: {
          similerPropertyData: {
            property_id: view.id,
            view: consts.LIST_VIEW_MOBILE,
            isProject: view.kind === 'project',
          },
          index,
        },
      },
    });

  function openFromRail() {
    const { record } = view;
    const opened = { view, from: place.screen, media: preloadPropertyImagesForDetailPage(view) };
    trackEventName(events.PDP_CARD_CICK_EVENT, cardEvent(view, place, index), {
      [params.IS_MONTHLY_FREQ]: hasSecondRent(record),
    });
    const stack = navigation.getState().routes.map(({ name }) => name);
    const move = decideNavigationType(stack, record.propIdentityTypeId);
    if (!move) return go('listing', opened);
    const mark = record.is_similar_nearby === params.YES_NEARBY ? { isNearbyProperty: true } : move.mark;
    const page = { route: move.route, params: { params: { ...listingParams(opened), ...mark } } };
    // `navigate` would return to a similar listing's page further down the stack.
    goTo(move.how === 'replace' ? navigation.replace : navigation.push, page as Destination);
  }

  function tellOpened() {
    const event = cardEvent(view, place, index);
    if (!section) return trackEventName(events.PDP_CARD_CICK_EVENT, event, told);
    const { record } = view;
    const common = { ...event, [params.IS_MONTHLY_FREQ]: hasSecondRent(record) };
    const opened = view.kind === 'plan' ? events.MDP_card_opened : events.PDP_CARD_CICK_EVENT;
    trackEventName(opened, { ...common, [params.SECTION_NAME]: section });
    trackEventName(events.LISTING_PROP_SECTION_CLICKED, { ...common, [params.LISTING_TYPE]: section });
  }

  return {
    open() {
      if (!isNewTap('open', view.id)) return;
      kind.onOpen?.();
      if (isInRail) return openFromRail();
      const media = preloadPropertyImagesForDetailPage(view);
      const show = () =>
        go('listing', { view, from: place.screen, media, ...(hasNeighbours && { isEnableNextPrev: true }) });
      if (kind.opensAfter) setTimeout(show, kind.opensAfter);
      else show();
      if (hasSimilar) setTimeout(askSimilar, PAUSE);
      besideDrawing(tellOpened);
    },
    showInterest() {
      store.dispatch(getAutoFillData({ autoFillDataResponse: setSrpToMatchMakerData(view.record) }));
      store.dispatch(isPreviousScreenHome(false));
      if (isInRail) go('interest', { from: consts.PDP, entryPoint: consts.PDP, isForm: true });
      else go('interest', { from: interestFrom ?? place.screen, isForm: !isInList, entryPoint });
      trackEventName(events.SHOW_INTEREST_CLICKED, isInRail ? {} : cardEvent(view, place, index), told);
    },
  };
}
