import {
  outlineOf,
  type PlotItem,
  type PlotOutlineFeature,
  type PlotOutlines,
  type ProjectRecord,
} from '#/domain/development/records';
import type { Amenities, Gallery } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { same } from '#/services/formats';
import { dataAction, plainAction } from '#/state/actions';
import { outcome, slice } from '#/state/slice';
import { fieldsOf } from './requests';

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
    SELECTED_PLOT_KML_DATA_ACTION: { data: Id | undefined };
    SET_CURRENT_MUKHATAT_SCREEN: { data: string };
    SAVE_MASTERPLAN_NAME: string;
    MUHAKATAT_GALLERY_REQUEST: PlanQuery;
    MUHAKATAT_GALLERY_SUCCESS: { muhakatatGalleryData: Body<Gallery> };
    MUHAKATAT_GALLERY_ERROR: Problem;
    MUHAKATAT_AMENITIES_REQUEST: PlanQuery;
    MUHAKATAT_AMENITIES_SUCCESS: { muhakatatAmenitiesData: Body<Amenities> };
    MUHAKATAT_AMENITIES_ERROR: Problem;
    MUHAKATAT_PLOT_DETAILS_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_DETAILS_SUCCESS: { muhakatatPlotDetailData: Body<PlotItem> };
    MUHAKATAT_PLOT_DETAILS_ERROR: Problem;
    MUHAKATAT_PLOT_AMENITIES_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_AMENITIES_SUCCESS: { PlotAmenitiesData: Body<Amenities> };
    MUHAKATAT_PLOT_AMENITIES_ERROR: Problem;
    MUHAKATAT_PLOT_GALLERY_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_GALLERY_SUCCESS: { plotGalleryData: Body<Gallery> };
    MUHAKATAT_PLOT_GALLERY_ERROR: Problem;
    MUHAKATAT_PLOT_CARD_DETAILS_REQUEST: PlotQuery;
    MUHAKATAT_PLOT_CARD_DETAILS_SUCCESS: { muhakatatPlotCardDetailData: Body<PlotItem> };
    MUHAKATAT_PLOT_CARD_DETAILS_ERROR: Problem;
  }
  interface AppState {
    muhakatatDetailReducer: PlanDetailState;
  }
}

/** The open plan and plot. A record stays until the next one arrives, so readers check its id (`usePlan`). */
export interface OpenPlanState {
  isFetching: boolean;
  /** The plan that was requested last. The outlines and the plan's flags are always this plan's. */
  requestedPlanId?: Id;
  muhakatatDetailData: Body<ProjectRecord> | null;
  muhakatatDetailSuccess?: boolean;
  /** Also raised after the success, when the outline file can't be read. */
  muhakatatDetailFail?: boolean;
  muhakatatDetailErrorData?: unknown;
  isGalleryFetching: boolean;
  muhakatatGalleryData?: Body<Gallery>;
  muhakatatAmenitiesData?: Body<Amenities>;
  /** Undefined while they load, null when the plan has none. */
  kmlDataPlots?: PlotOutlines | null;
  selectedPlotkmlData?: PlotOutlineFeature;
  /** `MDP_PAGE` or `PDP_PLOT`, whichever was shown last. */
  currentScreenMuhakatat?: string;
  /** For the success page of a reservation. */
  masterPlanName?: string;
  muhakatatPlotDetailData?: Body<PlotItem>;
  muhakatatPlotDetailSuccess?: boolean;
  muhakatatPlotDetailFail?: boolean;
  muhakatatPlotDetailErrorData?: unknown;
  PlotAmenitiesData?: Body<Amenities>;
  plotGalleryData?: Gallery;
  plotGalleryDetailSuccess?: boolean;
  plotGalleryDetailFail?: boolean;
  plotGalleryDetailErrorData?: unknown;
  isFetchingCard?: boolean;
  muhakatatPlotCardDetailData?: Body<PlotItem>;
  muhakatatPlotCardDetailSuccess?: boolean;
  muhakatatPlotCardDetailFail?: boolean;
  muhakatatPlotCardDetailErrorData?: unknown;
}

/** Later features add the plot lists and the bookings to the same slice. */
export interface PlanDetailState extends OpenPlanState {}

const plan = outcome('MUHAKATAT_DETAIL', fieldsOf('muhakatatDetail'));
const plotGallery = outcome('MUHAKATAT_PLOT_GALLERY', {
  ok: 'plotGalleryDetailSuccess',
  fail: 'plotGalleryDetailFail',
  error: 'plotGalleryDetailErrorData',
});

export const muhakatatDetailReducer = slice(
  { isFetching: false, isGalleryFetching: false, muhakatatDetailData: null } as PlanDetailState,
  {
    ...plan,
    // A refresh keeps the outlines, or the map would blink on every return to the page.
    MUHAKATAT_DETAIL_REQUEST: ({ data }, { requestedPlanId }) => ({
      ...plan.MUHAKATAT_DETAIL_REQUEST({ data }),
      requestedPlanId: data.propertyId,
      ...(!same(requestedPlanId, data.propertyId) && {
        kmlDataPlots: undefined,
        selectedPlotkmlData: undefined,
      }),
    }),
    MUHAKATAT_DETAIL_SUCCESS: (payload, { requestedPlanId }) =>
      same(payload.planId, requestedPlanId) ? plan.MUHAKATAT_DETAIL_SUCCESS(payload) : undefined,
    STORE_KML_DATA_ACTION: ({ data }) => ({ kmlDataPlots: data }),
    SELECTED_PLOT_KML_DATA_ACTION: ({ data }, { kmlDataPlots }) => ({
      selectedPlotkmlData: outlineOf(kmlDataPlots, data),
    }),
    SET_CURRENT_MUKHATAT_SCREEN: ({ data }) => ({ currentScreenMuhakatat: data }),
    SAVE_MASTERPLAN_NAME: masterPlanName => ({ masterPlanName }),
    ...outcome('MUHAKATAT_GALLERY', { busy: 'isGalleryFetching', data: 'muhakatatGalleryData', keep: true }),
    MUHAKATAT_AMENITIES_SUCCESS: ({ muhakatatAmenitiesData }) => ({ muhakatatAmenitiesData }),

    ...outcome('MUHAKATAT_PLOT_DETAILS', fieldsOf('muhakatatPlotDetail')),
    MUHAKATAT_PLOT_AMENITIES_SUCCESS: ({ PlotAmenitiesData }) => ({ PlotAmenitiesData }),
    ...plotGallery,
    MUHAKATAT_PLOT_GALLERY_SUCCESS: ({ plotGalleryData }) => ({
      ...plotGallery.MUHAKATAT_PLOT_GALLERY_SUCCESS({ plotGalleryData }),
      plotGalleryData: plotGalleryData.data,
    }),
    ...outcome('MUHAKATAT_PLOT_CARD_DETAILS', {
      ...fieldsOf('muhakatatPlotCardDetail'),
      busy: 'isFetchingCard',
    }),
  },
);

export const fetchMuhakatatDetail = dataAction('MUHAKATAT_DETAIL_REQUEST');
export const fetchMuhakatatGalleryDetail = dataAction('MUHAKATAT_GALLERY_REQUEST');
export const fetchMuhakatatAmenitiesDetail = dataAction('MUHAKATAT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotDetail = dataAction('MUHAKATAT_PLOT_DETAILS_REQUEST');
export const fetchMuhakatatPlotAmenitiesDetail = dataAction('MUHAKATAT_PLOT_AMENITIES_REQUEST');
export const fetchMuhakatatPlotGalleryDetail = dataAction('MUHAKATAT_PLOT_GALLERY_REQUEST');
export const fetchMuhakatatPlotCardDetail = dataAction('MUHAKATAT_PLOT_CARD_DETAILS_REQUEST');
export const selectedPlotKMLDataAction = dataAction('SELECTED_PLOT_KML_DATA_ACTION');
export const setCurrentMukhatatScreen = dataAction('SET_CURRENT_MUKHATAT_SCREEN');
export const saveMasterPlanName = plainAction('SAVE_MASTERPLAN_NAME');
