import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { PickRow } from '#/components/choices/PickList';
import { locationTypes, type Place } from '#/domain/places/places';
import { strings } from '#/services/texts';

export type PlaceLine<P extends Listed = Place> = PickRow & { place: P };
type Listed = Partial<Place> & { distanceString?: string };

const KINDS: { [kind: string]: 'searchRevamp.city' | 'searchRevamp.district' | undefined } = {
  [locationTypes.CITY]: 'searchRevamp.city',
  [locationTypes.DISTRICT]: 'searchRevamp.district',
};
/** "City" or "District"; other places need no word. */
export const kindLabel = (kind = '') => {
  const key = KINDS[kind];
  return key && strings(key);
};

/** A place as a row of a `PickList`, which gives it back as `place`. */
export const placeLine = <P extends Listed>(place: P): PlaceLine<P> => {
  const { locationType = '', title = '', countryId, cityId, districtId, distanceString } = place;
  return {
    id: [locationType, districtId ?? cityId ?? countryId ?? title].join(' '),
    text: title,
    more: distanceString,
    end: kindLabel(locationType),
    icon: ICONOGRAPHY.MAP_MARKER,
    place,
  };
};
