import type { PlotItem, PlotOutlines, ProjectRecord } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { dataAction } from '#/state/actions';
import { outcome, slice } from '#/state/slice';
import { type Kept, keep, keptOf } from './kept';

type PlanQuery = { data: { propertyId: Id } };
/** `propertyId` is the plot, `muhakatatId` its plan. */
export type PlotQuery = { data: { propertyId: Id; muhakatatId: Id } };

declare module '#/state/actions' {
  interface AppActions {
    /** Also loads the outlines. Only with `isPage`, from the plan's own page, does it fill the shared detail slice. */
    MUHAKATAT_DETAIL_REQUEST: { data: { propertyId: Id; isPage?: boolean } };
    MUHAKATAT_DETAIL_SUCCESS: { muhakatatDetailData: Body<ProjectRecord>; planId: Id };
    MUHAKATAT_DETAIL_ERROR: Problem;
    STORE_KML_DATA_ACTION: { data: PlotOutlines | null; planId: Id };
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

type HeldPlan = {
  record?: ProjectRecord;
  /** Undefined while they load, null when the plan has none. */
  outlines?: PlotOutlines | null;
};

export interface OpenPlanState {
  /** The plans that were read last. */
  plans: Kept<HeldPlan>;
  /** Also raised after the success, when the outline file can't be read. */
  muhakatatDetailFail?: boolean;
  /** `MDP_PAGE` or `PDP_PLOT`: the page from which the plots map opens. */
  currentScreenMuhakatat?: string;
  muhakatatPlotCardDetailData?: Body<PlotItem>;
}

/** Later features add the plot lists and the bookings to the same slice. */
export interface PlanDetailState extends OpenPlanState {}

const write = ({ plans }: PlanDetailState, id: Id, fields: HeldPlan) => ({
  plans: keep(plans, id, { ...keptOf(plans, id), ...fields }),
});
const plan = outcome('MUHAKATAT_DETAIL', { fail: 'muhakatatDetailFail' });

export const muhakatatDetailReducer = slice(
  { plans: [] as OpenPlanState['plans'] } as PlanDetailState,
  {
    ...plan,
    // The outlines stay until the new ones have come, or the map would blink on every return to the page.
    MUHAKATAT_DETAIL_SUCCESS: ({ planId, muhakatatDetailData: { data: record } }, state) =>
      write(state, planId, { record }),
    STORE_KML_DATA_ACTION: ({ planId, data: outlines }, state) => write(state, planId, { outlines }),
    SET_CURRENT_MUKHATAT_SCREEN: ({ data }) => ({ currentScreenMuhakatat: data }),
    MUHAKATAT_PLOT_CARD_DETAILS_SUCCESS: payload => payload,
  },
  { perSubject: ['muhakatatDetailFail', 'currentScreenMuhakatat', 'muhakatatPlotCardDetailData'] },
);

export const fetchMuhakatatDetail = dataAction('MUHAKATAT_DETAIL_REQUEST');
export const fetchMuhakatatGalleryDetail = dataAction('MUHAKATAT_GALLERY_REQUEST');
export const fetchMuhakatatAmenitiesDetail = dataAction('MUHAKATAT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotDetail = dataAction('MUHAKATAT_PLOT_DETAILS_REQUEST');
export const fetchMuhakatatPlotAmenitiesDetail = dataAction('MUHAKATAT_PLOT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotGalleryDetail = dataAction('MUHAKATAT_PLOT_GALLERY_REQUEST');
export const fetchMuhakatatPlotCardDetail = dataAction('MUHAKATAT_PLOT_CARD_DETAILS_REQUEST');
export const setCurrentMukhatatScreen = dataAction('SET_CURRENT_MUKHATAT_SCREEN');
