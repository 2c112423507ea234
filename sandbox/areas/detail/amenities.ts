/*
 * Turns a listing's stored keys and numbers into labelled rows in the reader's language.
 * amenitiesOf splits the amenities into two lists and describes the streets; additionalOf builds a
 * fixed series of facts and drops those that the listing lacks. Both only read the listing.
 */
import type { AdditionalInfo, Amenities } from '#/domain/listing/detailRecord';
import type { Listing } from '../../world/records';
import { type Amenity, amenities, counted, facings, plural } from '../../world/words';
import type { Reader } from '../listings/cards';

/**
 * Amenities may be left out here: they then get the check-circle, as fireSystem does.
 */
const GLYPHS: { [Key in Amenity]?: string } = {
  pool: 'outdoor-pool',
  garden: 'garden',
  lift: 'elevator',
  annex: 'annex',
  basement: 'floors',
  maidRoom: 'bedroom',
  driverRoom: 'car',
  fittedKitchen: 'fitted-kitchen',
  smartHome: 'home-outline',
  centralCooling: 'central-ac-new',
  splitCooling: 'central-ac-new',
  privateEntrance: 'padlock',
  guard: 'shield-check',
  gym: 'gym',
  storage: 'wardrobe',
  fibre: 'globe',
  palms: 'garden',
  electricity: 'electricity',
  water: 'water',
  sewage: 'sewage',
  well: 'water',
};
/**
 * Keys named here move from the amenities to the fittings, so each one shows up in exactly one of
 * the two lists.
 */
const FITTINGS: string[] = ['centralCooling', 'splitCooling', 'fittedKitchen', 'smartHome', 'fireSystem'];

/**
 * Only two fields of a listing are needed, so projects and plans can pass an object made of just
 * these.
 */
export function amenitiesOf(
  listing: Pick<Listing, 'amenities' | 'streets'>,
  { language, say }: Reader,
): Amenities {
  // The cast is a promise that each key has an entry in the table of words; one without would
  // throw when its name is read.
  const keys = listing.amenities as Amenity[];
  const entry = (key: Amenity) => ({
    name: say(amenities[key][0], amenities[key][1]),
    iconClass: GLYPHS[key] ?? 'check-circle',
  });
  // Both lists keep the order of the listing. The capital letter applies to a leading a to z only,
  // so Arabic names stay as they are.
  return {
    amenities: keys.filter(key => !FITTINGS.includes(key)).map(entry),
    fittings: keys.filter(key => FITTINGS.includes(key)).map(entry),
    streetInfo: listing.streets.map(({ width, facing }) => ({
      iconClass: `street-${facing}`,
      streetWidth: width,
      unit: say('m', 'م'),
      facing: facings[facing][language].replace(/^[a-z]/, letter => letter.toUpperCase()),
    })),
  };
}

const FURNISHING = {
  furnished: ['Furnished', 'مؤثث'],
  partly: ['Partly furnished', 'مؤثث جزئيًا'],
  unfurnished: ['Unfurnished', 'غير مؤثث'],
} as const;

export function additionalOf(listing: Listing, { language, say }: Reader): AdditionalInfo {
  const { id, kind, age, furnishing, area, district, unit } = listing;
  const use = kind.category === 'commercial' ? say('Commercial', 'تجاري') : say('Residential', 'سكني');
  // undefined marks a missing fact. An age of 0 is known and reads “New”, whereas a floor of 0
  // becomes undefined and loses its row. The plan number is derived from the district, from 2000
  // to 2899: district 905 gives 2005. The plot number runs from 1 to 700: listing 1400 gives 1.
  const rows = [
    { key: 'propertyType', label: say('Type', 'نوع العقار'), value: kind.name[language] },
    { key: 'usage', label: say('Use', 'الاستخدام'), value: use },
    { key: 'area', label: say('Area', 'المساحة'), value: area, unit: say(' m²', ' م²') },
    { key: 'floor', label: say('Floor', 'الدور'), value: unit?.floor || undefined },
    {
      key: 'age',
      label: say('Age', 'عمر العقار'),
      value: age
        ? say(plural(age, 'year'), counted(age, ['سنة واحدة', 'سنتان', 'سنوات', 'سنة']))
        : age === 0
          ? say('New', 'جديد')
          : undefined,
    },
    {
      key: 'furnishing',
      label: say('Furnishing', 'التأثيث'),
      value: furnishing && say(FURNISHING[furnishing][0], FURNISHING[furnishing][1]),
    },
    { key: 'planNumber', label: say('Plan number', 'رقم المخطط'), value: String(2000 + (district.id % 900)) },
    { key: 'plotNumber', label: say('Plot number', 'رقم القطعة'), value: 1 + (id % 700) },
  ];
  // The test is for undefined and not for falsy values, so a numeric 0 would keep its row.
  return { additionalInfo: rows.filter(({ value }) => value !== undefined) };
}
