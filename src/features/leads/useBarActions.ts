import { useStore } from 'react-redux';
import type { PlotOutlines } from '#/domain/development/records';
import { isShowInterestToBeShown } from '#/domain/listing/contact';
import { setSrpToMatchMakerData } from '#/domain/search/autofill';
import { getAutoFillData } from '#/features/banners/state/propertyBanners';
import { type OpenListing, selectEventData } from '#/features/listings/openListing';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type EventParams, params } from '#/services/names/params';
import type { AppStore } from '#/state/store';

/** What the contact bar's buttons do besides calling and chatting. */
export function useBarActions({ view, place }: OpenListing) {
  const store = useStore() as AppStore;
  const go = useDoor();
  /** The page's properties override `before`, and `after` overrides them. */
  const track = (name: string, before: EventParams, after?: EventParams) =>
    trackEventName(name, { ...before, ...selectEventData(store.getState()), ...after });
  const previous = { [params.PREVIOUS_SCREEN]: place.previous };
  const placement = { [params.PLACEMENT]: consts.CTA_VIEWS };
  const status = { property_status: view.info.tags?.[0]?.name ?? '' };
  const plot = { property_type: consts.MDP_P, ...status };

  return {
    requestSimilar() {
      store.dispatch(getAutoFillData({ autoFillDataResponse: setSrpToMatchMakerData(view.record) }));
      track(
        isShowInterestToBeShown(view.info.propertyFor)
          ? events.SHOW_INTEREST_CLICKED
          : events.ORDERPROPERTIES_CLICKED,
        { ...previous, [params.SECREEN_NAME]: place.screen },
      );
      go('requirementLikeListing', {});
    },
    showOnMap(kmlDataPlots?: PlotOutlines | null) {
      go('plotsMap', { kmlDataPlots, compoundId: view.id });
      track(events.Show_on_Map_MDP, previous);
    },
    trackReserve() {
      if (view.kind === 'unit') track(events.RESERVE_CLICK, previous, status);
      else track(events.RESERVE_CLICK, { ...previous, ...placement }, plot);
    },
    goToBookings() {
      track(events.MY_BOOKINGS_CLICK, placement, plot);
      go('bookings', {});
    },
  };
}
