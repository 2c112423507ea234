import { INTERNATIONAL_PROPERTIES_URL } from '#/services/endpoints/abroad';
import { consts } from '#/services/names/consts';
import { ok, route } from '../../server/route';
import { countByPlace, search } from '../listings/listings';

/** Homes in other countries; their lists are those of all listings. */
export const abroad = [
  route<{ propertyFor?: string }>('POST', INTERNATIONAL_PROPERTIES_URL, ask => {
    const { state, body, language } = ask;
    const found = search(state.world, { ...body, regionId: consts.INTERNATIONAL_REGION });
    const count = countByPlace(found);
    return ok({
      countries: state.world.countries
        .filter(country => count(country) > 0)
        .map(country => ({
          id: country.id,
          title: country.name[language],
          countryName: country.name,
        })),
    });
  }),
];
