import type { DetailRecord } from '#/domain/listing/detailRecord';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { detailAddress } from '#/features/developments/state/requests';
import type { Body } from '#/features/listings/state/detail/actions';
import { listingAddress } from '#/features/listings/state/detail/watcher';
import { resolveLink } from '#/features/search/state/deeplink';
import type { Seller } from '#/features/session/state/appConfig';
import { createApi } from '#/services/api';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Linked, PARENTS } from './readLink';

export type Found = { id: Id; record: ListingRecord };

/**
 * The listing of a link, for a unit or plot its project or plan; `last` is the one that was contacted last, which need
 * not be loaded again. The records of open pages stay untouched: one of them may show another listing.
 */
export async function findListing(
  { id, type, page, address }: Linked,
  last: Seller | null,
): Promise<Found | undefined> {
  const parent = PARENTS[page];
  if (!parent && last?.detailsData && same(last.id, id)) return { id, record: last.detailsData };
  const resolved = parent && (await resolveLink(createApi('none'), address));
  const shown = parent ? (resolved?.data?.data?.parameters?.[parent.id] as Id | undefined) : id;
  if (!shown) return undefined;
  const isProperty = (parent?.type ?? type) === consts.PROPERTY_SRP;
  const path = isProperty ? listingAddress(shown) : detailAddress(shown);
  const { data } = await createApi('plain').get<Body<DetailRecord>>(path);
  return data?.data?.id ? { id: shown, record: data.data } : undefined;
}
