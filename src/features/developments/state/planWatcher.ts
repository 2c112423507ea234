import { call, put } from 'redux-saga/effects';
import type { PlotItem, PlotOutlines, ProjectRecord } from '#/domain/development/records';
import type { Amenities, Gallery } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import { type Body, galleryDetailAction } from '#/features/listings/state/detail/actions';
import { MUHAKATAT_GALLERY_URL, MUHAKATAT_PLOT_URL } from '#/services/endpoints/projects';
import type { ActionOf, AppAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import type { PlotQuery } from './plan';
import { detailAddress, pathOf, show } from './requests';

const plotPath = ({ data }: PlotQuery, ...rest: string[]) =>
  pathOf(MUHAKATAT_PLOT_URL, data.muhakatatId, 'unit', data.propertyId, ...rest);

const getMuhakatatPlotDetailData = (api: Api, { payload }: { payload: PlotQuery }) =>
  api.get<Body<PlotItem>>(plotPath(payload));

/** The outline file lies on another host, which gets neither our headers nor the token. */
async function readOutlines(planId: Id, kmlUrl?: string): Promise<AppAction> {
  try {
    // A plan without outlines may have a file without any content.
    const file: Partial<PlotOutlines> | null = kmlUrl
      ? await (await fetch(kmlUrl, { headers: { 'Content-Type': 'application/json' } })).json()
      : null;
    return {
      type: 'STORE_KML_DATA_ACTION',
      payload: { planId, data: file?.features?.length ? (file as PlotOutlines) : null },
    };
  } catch {
    return { type: 'MUHAKATAT_DETAIL_ERROR' };
  }
}

function* loadOutlines({ payload }: ActionOf<'MUHAKATAT_DETAIL_SUCCESS'>): Generator {
  const { planId, muhakatatDetailData: plan } = payload;
  yield put((yield call(readOutlines, planId, plan.data?.kmlUrl)) as AppAction);
}

const own = { headers: 'plain', perSubject: true } as const;

export const muhakatatDetailSaga = watch({
  every: {
    MUHAKATAT_DETAIL_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_DETAIL_REQUEST',
      send: (api, { payload }) => api.get<Body<ProjectRecord>>(detailAddress(payload.data.propertyId)),
      success: (body, { payload: { data } }) => [
        { type: 'MUHAKATAT_DETAIL_SUCCESS', payload: { muhakatatDetailData: body, planId: data.propertyId } },
        ...(data.isPage ? [show.record(body)] : []),
      ],
      error: 'MUHAKATAT_DETAIL_ERROR',
    }),
    MUHAKATAT_DETAIL_SUCCESS: loadOutlines,
    MUHAKATAT_GALLERY_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_GALLERY_REQUEST',
      send: (api, { payload }) =>
        api.get<Body<Gallery>>(pathOf(MUHAKATAT_GALLERY_URL, payload.data.propertyId, 'gallery')),
      success: show.gallery,
    }),
    MUHAKATAT_AMENITIES_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_AMENITIES_REQUEST',
      send: (api, { payload }) =>
        api.get<Body<Amenities>>(pathOf(MUHAKATAT_GALLERY_URL, payload.data.propertyId, 'amenities')),
      success: show.amenities,
    }),
    MUHAKATAT_PLOT_DETAILS_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_PLOT_DETAILS_REQUEST',
      send: getMuhakatatPlotDetailData,
      success: show.record,
    }),
    MUHAKATAT_PLOT_AMENITIES_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_PLOT_AMENITIES_REQUEST',
      send: (api, { payload }) => api.get<Body<Amenities>>(plotPath(payload, 'amenities')),
      success: show.amenities,
    }),
    MUHAKATAT_PLOT_GALLERY_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_PLOT_GALLERY_REQUEST',
      send: (api, { payload }) => api.get<Body<Gallery>>(plotPath(payload, 'gallery')),
      success: body => [show.gallery(body), galleryDetailAction(body.data)],
    }),
  },
  latest: {
    MUHAKATAT_PLOT_CARD_DETAILS_REQUEST: request({
      ...own,
      on: 'MUHAKATAT_PLOT_CARD_DETAILS_REQUEST',
      send: getMuhakatatPlotDetailData,
      success: muhakatatPlotCardDetailData => ({
        type: 'MUHAKATAT_PLOT_CARD_DETAILS_SUCCESS',
        payload: { muhakatatPlotCardDetailData },
      }),
    }),
  },
});
