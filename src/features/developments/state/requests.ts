import type { Amenities, DetailRecord, Gallery } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import {
  amenitiesReceived,
  type Body,
  detailReceived,
  galleryReceived,
} from '#/features/listings/state/detail/actions';
import { address } from '#/services/address';
import { COMPOUND_DETAIL_URL } from '#/services/endpoints/listings';

export const VIEW = { view: 'DETAIL_PAGE_MOBILE' };

/** Ids come from links, so each step is encoded. */
export const pathOf = (base: string, ...steps: Id[]) => [base, ...steps.map(encodeURIComponent)].join('/');

/** Projects and plans share one endpoint. */
export const detailAddress = (projectId: Id) => address('', COMPOUND_DETAIL_URL, { projectId, ...VIEW });

export type Asked = { payload: { data: { propertyId: Id } } };

/** The actions that copy a response into the shared detail slice, where the detail page finds it. */
export const show = {
  record: (propertyDetailData: Body<DetailRecord>) => detailReceived({ propertyDetailData }),
  gallery: (galleryData: Body<Gallery>) => galleryReceived({ galleryData }),
  amenities: ({ data }: Body<Amenities>) => amenitiesReceived({ propertyAmenityData: data }),
};
