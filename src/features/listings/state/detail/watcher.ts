import { all, call, delay } from 'redux-saga/effects';
import type {
  AdditionalInfo,
  Amenities,
  DetailRecord,
  Gallery,
  PriceChart,
} from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import { address } from '#/services/address';
import {
  AUCTION_GROUP_DETAIL_URL,
  GROUP_AUCTIONS_GALLERY_URL,
  PROPERTY_ADDITIONAL_INFO_URL,
  PROPERTY_AMENITIES_URL,
  PROPERTY_DETAIL_CHART_URL,
  PROPERTY_DETAIL_GALLERY_URL,
  PROPERTY_DETAIL_URL,
} from '#/services/endpoints/detail';
import type { ActionOf } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import type { Body, DetailQuery } from './actions';

/** The amenities wait until the page has loaded what shows first. */
const AMENITIES_DELAY = 2000;
const VIEW = { view: 'DETAIL_PAGE_MOBILE' };

const at = (path: string, id: Id = '', query?: Record<string, unknown>) =>
  address(path, `/${encodeURIComponent(id)}`, query);
/** Where the record of a single listing is. */
export const listingAddress = (id: Id) => at(PROPERTY_DETAIL_URL, id, VIEW);
const typeOf = ({ auction }: DetailQuery) => ({ type: auction ? 'auction' : undefined });

function addressOf(query: DetailQuery, single: string, group: string, view = {}) {
  const { propertyId, auction, auctionId = '', isGroupAuction } = query;
  if (auction && isGroupAuction) return group + encodeURIComponent(auctionId);
  return at(single, auction ? auctionId : propertyId, { ...view, ...typeOf(query) });
}

type Asked = { payload: { data: DetailQuery } };

const getDetailData = (api: Api, { payload: { data } }: Asked) =>
  api.get<Body<DetailRecord>>(addressOf(data, PROPERTY_DETAIL_URL, AUCTION_GROUP_DETAIL_URL, VIEW));

const detail = request({
  perSubject: true,
  on: 'PROPERTY_DETAIL_REQUEST',
  send: getDetailData,
  success: propertyDetailData => ({ type: 'PROPERTY_DETAIL_SUCCESS', payload: { propertyDetailData } }),
});

const similarDetail = request({
  perSubject: true,
  on: 'DETAIL_SIMILAR_REQUEST',
  send: getDetailData,
  success: propertyDetailData => ({ type: 'DETAIL_SIMILAR_SUCESS', payload: { propertyDetailData } }),
});

const gallery = request({
  perSubject: true,
  on: 'PROPERTY_DETAIL_GALLERY_AUCTION_REQUEST',
  send: (api, { payload: { data } }) =>
    api.get<Body<Gallery>>(addressOf(data, PROPERTY_DETAIL_GALLERY_URL, GROUP_AUCTIONS_GALLERY_URL)),
  success: galleryData => [
    { type: 'PROPERTY_GALLERY_SUCCESS', payload: { galleryData } },
    { type: 'GALLERY_DETAIL_ACTION', payload: galleryData.data },
  ],
});
const galleryOf = (data: DetailQuery = {}) =>
  gallery({ type: 'PROPERTY_DETAIL_GALLERY_AUCTION_REQUEST', payload: { data } });

const amenities = request({
  perSubject: true,
  on: 'PROPERTY_AMENITIES_REQUEST',
  send: (api, { payload: { data } }) =>
    api.get<Body<Amenities>>(at(PROPERTY_AMENITIES_URL, data.propertyId), { signal: data.signal }),
  success: ({ data }) => ({ type: 'PROPERTY_AMENITIES_SUCCESS', payload: { propertyAmenityData: data } }),
});

export const propertyDetailSaga = watch({
  every: {
    *PROPERTY_DETAIL_REQUEST(action) {
      yield all([call(detail, action), call(galleryOf, action.payload.data)]);
    },
    *DETAIL_SIMILAR_REQUEST(action) {
      yield all([call(similarDetail, action), call(galleryOf, action.payload.data)]);
    },
    PROPERTY_DETAIL_GALLERY_AUCTION_REQUEST: gallery,
    GROUP_PROPERTY_GALLERY_REQUEST: ({ payload }) => galleryOf(payload?.data),
    PROPERTY_DETAIL_CHART_DATA_REQUEST: request({
      perSubject: true,
      on: 'PROPERTY_DETAIL_CHART_DATA_REQUEST',
      send: (api, { payload: { data } }) =>
        api.get<Body<PriceChart>>(at(PROPERTY_DETAIL_CHART_URL, data.propertyId)),
      success: propertyDetailChartData => ({
        type: 'PROPERTY_CHART_DETAIL_SUCCESS',
        payload: { propertyDetailChartData },
      }),
    }),
    PROPERTY_ADDITIONAL_INFO__REQUEST: request({
      perSubject: true,
      on: 'PROPERTY_ADDITIONAL_INFO__REQUEST',
      send: (api, { payload: { data } }) =>
        api.get<Body<AdditionalInfo>>(
          at(PROPERTY_ADDITIONAL_INFO_URL, data.propertyId, { ...VIEW, ...typeOf(data) }),
        ),
      list: 'additionalInfo',
      lacking: 'empty',
      success: propertyAdditionalData => ({
        type: 'PROPERTY_ADDITIONAL_INFO__SUCCESS',
        payload: { propertyAdditionalData },
      }),
    }),
    *PROPERTY_AMENITIES_REQUEST(action: ActionOf<'PROPERTY_AMENITIES_REQUEST'>) {
      yield delay(AMENITIES_DELAY);
      // Nobody waits for them on a page that was left meanwhile.
      if (!action.payload.data.signal?.aborted) yield call(amenities, action);
    },
  },
});
