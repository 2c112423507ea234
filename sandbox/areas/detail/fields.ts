import type { DetailRecord } from '#/domain/listing/detailRecord';
import type { Listing } from '../../world/records';
import type { Reader } from '../listings/cards';

/** Fields that a detail response has beyond the card's; `propertyInfo` and `propertyOwner` merge with the card's. */
export type Fields = (listing: Listing, reader: Reader) => Partial<DetailRecord>;
