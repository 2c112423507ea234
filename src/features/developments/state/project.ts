import type { ProjectRecord } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { dataAction, plainAction } from '#/state/actions';
import { slice } from '#/state/slice';
import { type Kept, keep } from './kept';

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
    COMPOUND_GALLERY_REQUEST: ProjectQuery;
    COMPOUND_AMENITIES_REQUEST: ProjectQuery;
    /** Also requests the unit's amenities. */
    REVAMP_UNIT_DETAIL_REQUEST: UnitQuery;
    UNIT_AMENITIES_REQUEST: UnitQuery;
    UNIT_GALLERY_REQUEST: UnitQuery;
  }
  interface AppState {
    compoundDetailReducer: ProjectDetailState;
  }
}

type ProjectDetailState = { projects: Kept<ProjectRecord> };

const held = ({ data }: Body<ProjectRecord>, { projects }: ProjectDetailState) =>
  data && { projects: keep(projects, data.id, data) };

export const compoundDetailReducer = slice({ projects: [] } as ProjectDetailState, {
  REVAMP_COMPOUND_DETAIL_SUCCESS: ({ revampCompoundDetailData }, state) =>
    held(revampCompoundDetailData, state),
  COMPOUND_DETAIL_SUCCESS: ({ compoundDetailData }, state) => held(compoundDetailData, state),
});

export const fetchRevampCompoundDetail = dataAction('REVAMP_COMPOUND_DETAIL_REQUEST');
export const fetchCompoundDetail = dataAction('COMPOUND_DETAIL_REQUEST');
export const fetchCompoundGalleryDetail = dataAction('COMPOUND_GALLERY_REQUEST');
export const fetchCompoundAmenitiesDetail = dataAction('COMPOUND_AMENITIES_REQUEST');
export const fetchRevampUnitDetail = dataAction('REVAMP_UNIT_DETAIL_REQUEST');
export const fetchUnitGalleryDetail = dataAction('UNIT_GALLERY_REQUEST');
export const storeCompoundId = plainAction('STORE_COMPOUND_ID_ACTION');
