import type { PlotItem, PlotOutlines, ProjectRecord } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { same } from '#/services/formats';
import { dataAction } from '#/state/actions';
import { outcome, slice } from '#/state/slice';

type PlanQuery = { data: { propertyId: Id } };
/** `propertyId` is the plot, `muhakatatId` its plan. */
export type PlotQuery = { data: { propertyId: Id; muhakatatId: Id } };

declare module '#/state/actions' {
  interface AppActions {
    /** Also loads the outlines. Only with `isPage`, from the plan's own page, does it fill the shared detail slice. */
    MUHAKATAT_DETAIL_REQUEST: { data: { propertyId: Id; isPage?: boolean } };
    MUHAKATAT_DETAIL_SUCCESS: { muhakatatDetailData: Body<ProjectRecord>; planId: Id };
    MUHAKATAT_DETAIL_ERROR: Problem;
    STORE_KML_DATA_ACTION: { data: PlotOutlines | null };
    SET_CURRENT_MUKHATAT_SCREEN: { data: string };
    MUHAKATAT_GALLERY_REQUEST: PlanQuery;
    MUHAKATAT_AMENITIES_REQUEST: PlanQuery;
    MUHAKATAT_PLOT_DETAILS_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_AMENITIES_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_GALLERY_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_CARD_DETAILS_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_CARD_DETAILS_SUCCESS: { muhakatatPlotCardDetailData: Body<PlotItem> };
  }
  interface AppState {
    muhakatatDetailReducer: PlanDetailState;
  }
}

/** The open plan and plot. A record stays until the next one arrives, so readers check its id (`usePlan`). */
export interface OpenPlanState {
  /** The plan that was requested last. The outlines and the plan's flags are always this plan's. */
  requestedPlanId?: Id;
  muhakatatDetailData: Body<ProjectRecord> | null;
  /** Also raised after the success, when the outline file can't be read. */
  muhakatatDetailFail?: boolean;
  /** Undefined while they load, null when the plan has none. */
  kmlDataPlots?: PlotOutlines | null;
  /** `MDP_PAGE` or `PDP_PLOT`: the page from which the plots map opens. */
  currentScreenMuhakatat?: string;
  muhakatatPlotCardDetailData?: Body<PlotItem>;
}

/** Later features add the plot lists and the bookings to the same slice. */
export interface PlanDetailState extends OpenPlanState {}

const plan = outcome('MUHAKATAT_DETAIL', {
  fail: 'muhakatatDetailFail',
  data: 'muhakatatDetailData',
  keep: true,
});

export const muhakatatDetailReducer = slice(
  { muhakatatDetailData: null } as PlanDetailState,
  {
    ...plan,
    // A refresh keeps the outlines, or the map would blink on every return to the page.
    MUHAKATAT_DETAIL_REQUEST: ({ data }, { requestedPlanId }) => ({
      ...plan.MUHAKATAT_DETAIL_REQUEST({ data }),
      requestedPlanId: data.propertyId,
      ...(!same(requestedPlanId, data.propertyId) && { kmlDataPlots: undefined }),
    }),
    MUHAKATAT_DETAIL_SUCCESS: (payload, { requestedPlanId }) =>
      same(payload.planId, requestedPlanId) ? plan.MUHAKATAT_DETAIL_SUCCESS(payload) : undefined,
    STORE_KML_DATA_ACTION: ({ data }) => ({ kmlDataPlots: data }),
    SET_CURRENT_MUKHATAT_SCREEN: ({ data }) => ({ currentScreenMuhakatat: data }),
    MUHAKATAT_PLOT_CARD_DETAILS_SUCCESS: payload => payload,
  },
  { perSubject: ['currentScreenMuhakatat', 'muhakatatPlotCardDetailData'] },
);

export const fetchMuhakatatDetail = dataAction('MUHAKATAT_DETAIL_REQUEST');
export const fetchMuhakatatGalleryDetail = dataAction('MUHAKATAT_GALLERY_REQUEST');
export const fetchMuhakatatAmenitiesDetail = dataAction('MUHAKATAT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotDetail = dataAction('MUHAKATAT_PLOT_DETAILS_REQUEST');
export const fetchMuhakatatPlotAmenitiesDetail = dataAction('MUHAKATAT_PLOT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotGalleryDetail = dataAction('MUHAKATAT_PLOT_GALLERY_REQUEST');
export const fetchMuhakatatPlotCardDetail = dataAction('MUHAKATAT_PLOT_CARD_DETAILS_REQUEST');
export const setCurrentMukhatatScreen = dataAction('SET_CURRENT_MUKHATAT_SCREEN');
