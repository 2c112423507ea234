import { type DetailRecord, withAmenities } from '#/domain/listing/detailRecord';
import type { Listing } from '../../world/records';
import { financingFields } from '../financing/financing';
import { mediaFields } from '../gallery/sections';
import { valuation } from '../insights/estimates';
import { asSent, cardOf, type Reader, STATUS_NAMES } from '../listings/cards';
import { amenitiesOf } from './amenities';
import type { Fields } from './fields';
import { licenceFields } from './licence';
import { locationFields } from './location';

const description: Fields = ({ description }, { language }) => ({
  propertyInfo: { description: description[language] },
});

const PURPOSES = { sale: ['For sale', 'للبيع'], rent: ['For rent', 'للإيجار'] } as const;

const tagsAndCharges: Fields = ({ verified, purpose, status, price, age, unit }, { say }) => {
  const [en, ar] = status === 'available' ? PURPOSES[purpose] : STATUS_NAMES[status];
  return {
    propertyInfo: {
      ...(!unit && {
        tags: [
          ...(verified ? [{ type: 'verified', name: say('Verified', 'موثّق') }] : []),
          { type: 'purpose', name: say(en, ar) },
          ...(age === 0 ? [{ type: 'new', name: say('Newly built', 'بناء جديد') }] : []),
        ],
      }),
      otherCharges: {
        brokerage: '2.5%',
        ...(purpose === 'rent' && { securityDesposit: Math.round(price / 2000) * 100, maintenance: 0 }),
      },
    },
  };
};

const FIELDS: Fields[] = [
  description,
  tagsAndCharges,
  licenceFields,
  locationFields,
  mediaFields,
  valuation,
  financingFields,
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
  return asSent(listing, withAmenities(record, amenitiesOf(listing, reader)));
}
