import { searchSlug } from '#/domain/search/filterTables';
import { consts } from '#/services/names/consts';
import type { Ask } from '../../server/route';

/** A kind of home in a city or in a part of it. */
interface Collection {
  cityId: number;
  zoneId?: number;
  /** The purpose; without one it is for sale. */
  categ?: string;
  kind: string;
  picture: string;
  /** Its title is still being written. */
  isUntitled?: true;
}

const { PROPERTY_BUY, PROPERTY_RENT } = consts;

const COLLECTIONS: Collection[] = [
  { cityId: 273, categ: PROPERTY_BUY, kind: 'villa', picture: 'villa-2-dusk' },
  { cityId: 273, zoneId: 5, categ: PROPERTY_RENT, kind: 'apartment', picture: 'apartment-5-day' },
  { cityId: 274, kind: 'apartment', picture: 'living-1-day' },
  { cityId: 277, categ: PROPERTY_BUY, kind: 'townhouse', picture: 'townhouse-2-morning' },
  { cityId: 274, categ: PROPERTY_RENT, kind: 'floor', picture: 'majlis-1-dusk', isUntitled: true },
];

/** Collections of the home page; a title ends with the city, as the app divides it there. */
export const collectionsFor = ({ state: { world }, origin, language, say }: Omit<Ask, 'body'>) =>
  COLLECTIONS.map(({ kind: slug, picture, isUntitled, ...search }, index) => {
    const city = world.cities.find(({ id }) => id === search.cityId);
    const kind = world.kinds.find(each => each.slug === slug);
    const isRental = search.categ === PROPERTY_RENT;
    const what = `${kind?.name[language]} ${isRental ? say('to rent', 'للإيجار') : say('for sale', 'للبيع')}`;
    return {
      id: index + 1,
      ...search,
      ...(!isUntitled && { title: `${what} ${say('in', 'في')} ${city?.name[language]}` }),
      propertyTypeData: searchSlug(slug),
      image: `${origin}/files/collections/${index + 21}/${picture}.jpg/width=600,height=834`,
    };
  });
