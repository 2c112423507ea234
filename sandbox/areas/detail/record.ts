import { type DetailRecord, withAmenities } from '#/domain/listing/detailRecord';
import type { Listing } from '../../world/records';
import { cardOf, type Reader } from '../listings/cards';
import { amenitiesOf } from './amenities';

/** Fields that a detail response has beyond the card's; `propertyInfo` and `propertyOwner` merge with the card's. */
export type Fields = (listing: Listing, reader: Reader) => Partial<DetailRecord>;

const description: Fields = ({ description }, { language }) => ({
  propertyInfo: { description: description[language] },
});

const FIELDS: Fields[] = [
  // Facts and licence
  description,

  // Price insights

  // Contact

  // Financing
];

/** The whole record of a listing, which agrees with its card. */
export function detailOf(listing: Listing, reader: Reader) {
  let record: DetailRecord = cardOf(listing, reader);
  for (const fields of FIELDS) {
    const more = fields(listing, reader);
    record = {
      ...record,
      ...more,
      propertyInfo: { ...record.propertyInfo, ...more.propertyInfo },
      propertyOwner: { ...record.propertyOwner, ...more.propertyOwner },
    };
  }
  return withAmenities(record, amenitiesOf(listing, reader));
}
