import { all, call, put } from 'redux-saga/effects';
import type { PlotItem, ProjectRecord } from '#/domain/development/records';
import type { Amenities, Gallery } from '#/domain/listing/detailRecord';
import { type Body, galleryDetailAction } from '#/features/listings/state/detail/actions';
import { address } from '#/services/address';
import { COMPOUND_GALLERY_URL, COMPOUND_UNIT_DETAIL_DATA_URL } from '#/services/endpoints/projects';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { storeCompoundId, type UnitQuery } from './project';
import { type Asked, detailAddress, pathOf, show, VIEW } from './requests';

const getCompoundDetailData = (api: Api, { payload }: Asked) =>
  api.get<Body<ProjectRecord>>(detailAddress(payload.data.propertyId));

const unitPath = ({ data }: UnitQuery, ...rest: string[]) =>
  pathOf(COMPOUND_UNIT_DETAIL_DATA_URL, data.compoundId, 'unit', data.propertyId, ...rest);

const unit = request({
  on: 'REVAMP_UNIT_DETAIL_REQUEST',
  perSubject: true,
  send: (api, { payload }) => api.get<Body<PlotItem>>(address('', unitPath(payload), VIEW)),
  success: show.record,
});

const unitAmenities = request({
  on: 'UNIT_AMENITIES_REQUEST',
  perSubject: true,
  send: (api, { payload }) => api.get<Body<Amenities>>(unitPath(payload, 'amenities')),
  success: show.amenities,
});

export const compoundDetailSaga = watch({
  every: {
    REVAMP_COMPOUND_DETAIL_REQUEST: request({
      on: 'REVAMP_COMPOUND_DETAIL_REQUEST',
      perSubject: true,
      send: getCompoundDetailData,
      success: body => [
        { type: 'REVAMP_COMPOUND_DETAIL_SUCCESS', payload: { revampCompoundDetailData: body } },
        show.record(body),
        storeCompoundId(body),
      ],
      error: 'REVAMP_COMPOUND_DETAIL_ERROR',
    }),
    *REVAMP_COMPOUND_DETAIL_ERROR() {
      yield put(storeCompoundId(null));
    },
    COMPOUND_DETAIL_REQUEST: request({
      on: 'COMPOUND_DETAIL_REQUEST',
      send: getCompoundDetailData,
      success: compoundDetailData => ({ type: 'COMPOUND_DETAIL_SUCCESS', payload: { compoundDetailData } }),
    }),
    COMPOUND_GALLERY_REQUEST: request({
      on: 'COMPOUND_GALLERY_REQUEST',
      perSubject: true,
      send: (api, { payload }) =>
        api.get<Body<Gallery>>(pathOf(COMPOUND_GALLERY_URL, payload.data.propertyId, 'gallery')),
      success: body => [show.gallery(body), galleryDetailAction(body)],
    }),
    COMPOUND_AMENITIES_REQUEST: request({
      on: 'COMPOUND_AMENITIES_REQUEST',
      perSubject: true,
      send: (api, { payload }) =>
        api.get<Body<Amenities>>(pathOf(COMPOUND_GALLERY_URL, payload.data.propertyId, 'amenities')),
      success: show.amenities,
    }),
    *REVAMP_UNIT_DETAIL_REQUEST(action) {
      const amenities = { type: 'UNIT_AMENITIES_REQUEST', payload: action.payload } as const;
      yield all([call(unit, action), call(unitAmenities, amenities)]);
    },
    UNIT_GALLERY_REQUEST: request({
      on: 'UNIT_GALLERY_REQUEST',
      perSubject: true,
      send: (api, { payload }) => api.get<Body<Gallery>>(unitPath(payload, 'gallery')),
      success: body => [show.gallery(body), galleryDetailAction(body)],
    }),
  },
});
