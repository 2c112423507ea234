import type { User } from '#/domain/people/people';
import { entryOf, type Selection } from '#/domain/search/filters';
import { platformName } from '#/services/headers';
import { consts } from '#/services/names/consts';

type Visitor = {
  /** Absent for a guest. */
  user?: Pick<User, 'fullName' | 'phoneNumber' | 'token'> | null;
  places?: readonly { countryId?: unknown; cityId?: unknown }[];
  selection?: Selection;
  parentScreen?: string;
};

/** What a partner's page is told about the visitor and their search, in this order and without empty values. */
export function partnerQuery({ user, places = [], selection, parentScreen = consts.HOME }: Visitor) {
  const [place] = places;
  const types = entryOf(selection, consts.PROPPERTY_TYPE)?.data.filter(({ selected }) => selected);
  const query = {
    source: 'appWebView',
    number: user?.phoneNumber,
    name: user?.fullName,
    countryId: place ? place.countryId : consts.COUNTRY_ID,
    cityId: place?.cityId,
    propertyTypeData: types?.map(({ id }) => id).join(','),
    device: platformName(),
    previousPage: parentScreen.toLowerCase(),
    authToken: user?.token,
  };
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value));
}
