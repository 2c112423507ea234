import type { PlotItem, ProjectRecord } from '#/domain/development/records';
import type { Amenities, Gallery } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { dataAction, plainAction } from '#/state/actions';
import { outcome, slice } from '#/state/slice';
import { type Flags, fieldsOf } from './requests';

type ProjectQuery = { data: { propertyId: Id } };
export type UnitQuery = { data: { propertyId: Id; compoundId: Id } };

declare module '#/state/actions' {
  interface AppActions {
    /** For the project's own page: the record also goes into the shared detail slice. */
    REVAMP_COMPOUND_DETAIL_REQUEST: ProjectQuery;
    REVAMP_COMPOUND_DETAIL_SUCCESS: { revampCompoundDetailData: Body<ProjectRecord> };
    REVAMP_COMPOUND_DETAIL_ERROR: Problem;
    /** The project that loaded last, or null after a failure; the unit lists follow it. */
    STORE_COMPOUND_ID_ACTION: Body<ProjectRecord> | null;
    /** The same record for other pages, such as a unit's. */
    COMPOUND_DETAIL_REQUEST: ProjectQuery;
    COMPOUND_DETAIL_SUCCESS: { compoundDetailData: Body<ProjectRecord> };
    COMPOUND_DETAIL_ERROR: Problem;
    COMPOUND_GALLERY_REQUEST: ProjectQuery;
    COMPOUND_GALLERY_SUCCESS: { compoundGalleryData: Body<Gallery> };
    COMPOUND_GALLERY_ERROR: Problem;
    COMPOUND_AMENITIES_REQUEST: ProjectQuery;
    COMPOUND_AMENITIES_SUCCESS: { compoundAmenitiesData?: Amenities };
    COMPOUND_AMENITIES_ERROR: Problem;
    /** Also requests the unit's amenities. */
    REVAMP_UNIT_DETAIL_REQUEST: UnitQuery;
    REVAMP_UNIT_DETAIL_SUCCESS: { revampUnitDetailData: Body<PlotItem> };
    REVAMP_UNIT_DETAIL_ERROR: Problem;
    UNIT_AMENITIES_REQUEST: UnitQuery;
    UNIT_AMENITIES_SUCCESS: { unitAminitiesData?: Amenities };
    UNIT_AMENITIES_ERROR: Problem;
    UNIT_GALLERY_REQUEST: UnitQuery;
    UNIT_GALLERY_SUCCESS: { unitGalleryData: Body<Gallery> };
    UNIT_GALLERY_ERROR: Problem;
  }
  interface AppState {
    compoundDetailReducer: ProjectDetailState;
  }
}

/** A record stays until the next one arrives, so readers check its id (`useProject`). */
type ProjectDetailState = Flags<
  | 'revamapCompoundDetail'
  | 'compoundDetail'
  | 'revamapUnitDetail'
  | 'compoundGalleryDetail'
  | 'unitGalleryDetail'
> & {
  isFetching: boolean;
  isGalleryFetching: boolean;
  revamapCompoundDetailData: Body<ProjectRecord> | null;
  compoundDetailData: Body<ProjectRecord> | null;
  revamapUnitDetailData?: Body<PlotItem>;
  compoundGalleryData?: Gallery;
  unitGalleryData?: Gallery;
  compoundAmenitiesData?: Amenities;
  unitAminitiesData?: Amenities;
};

const galleryStarted = () => ({ isGalleryFetching: true });
const galleryEnded = () => ({ isGalleryFetching: false });

export const compoundDetailReducer = slice(
  {
    isFetching: false,
    isGalleryFetching: false,
    revamapCompoundDetailData: null,
    compoundDetailData: null,
  } as ProjectDetailState,
  {
    ...outcome('REVAMP_COMPOUND_DETAIL', {
      ...fieldsOf('revamapCompoundDetail'),
      from: 'revampCompoundDetailData',
    }),
    ...outcome('COMPOUND_DETAIL', fieldsOf('compoundDetail')),
    ...outcome('REVAMP_UNIT_DETAIL', { ...fieldsOf('revamapUnitDetail'), from: 'revampUnitDetailData' }),

    COMPOUND_GALLERY_REQUEST: galleryStarted,
    COMPOUND_GALLERY_SUCCESS: ({ compoundGalleryData }) => ({
      isGalleryFetching: false,
      compoundGalleryDetailSuccess: true,
      compoundGalleryDetailFail: false,
      compoundGalleryDetailErrorData: null,
      compoundGalleryData: compoundGalleryData.data,
    }),
    COMPOUND_GALLERY_ERROR: galleryEnded,
    UNIT_GALLERY_REQUEST: galleryStarted,
    UNIT_GALLERY_SUCCESS: ({ unitGalleryData }) => ({
      isGalleryFetching: false,
      unitGalleryDetailSuccess: true,
      unitGalleryDetailFail: false,
      unitGalleryDetailErrorData: null,
      unitGalleryData: unitGalleryData.data,
    }),
    UNIT_GALLERY_ERROR: galleryEnded,

    COMPOUND_AMENITIES_SUCCESS: ({ compoundAmenitiesData }) => ({ compoundAmenitiesData }),
    UNIT_AMENITIES_SUCCESS: ({ unitAminitiesData }) => ({ unitAminitiesData }),
  },
);

export const fetchRevampCompoundDetail = dataAction('REVAMP_COMPOUND_DETAIL_REQUEST');
export const fetchCompoundDetail = dataAction('COMPOUND_DETAIL_REQUEST');
export const fetchCompoundGalleryDetail = dataAction('COMPOUND_GALLERY_REQUEST');
export const fetchCompoundAmenitiesDetail = dataAction('COMPOUND_AMENITIES_REQUEST');
export const fetchRevampUnitDetail = dataAction('REVAMP_UNIT_DETAIL_REQUEST');
export const fetchUnitGalleryDetail = dataAction('UNIT_GALLERY_REQUEST');
export const storeCompoundId = plainAction('STORE_COMPOUND_ID_ACTION');
