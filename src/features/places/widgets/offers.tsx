import { Notice } from '#/components/notices/Notice';
import { chooseDistrict, locationTypes, MAX_DISTRICT, type Place, type Places } from '#/domain/places/places';
import { strings } from '#/services/texts';
import { isOfKind } from '../pick';
import { useNextDistricts, useTopLocations } from '../placeLists';
import { Awaited } from './Awaited';
import { PillGroup } from './PillGroup';
import { RecentSearches } from './RecentSearches';

// Places to pick with one tap.

type OffersProps = { propertyFor: string; onPick: (place: Place) => void };

/** The cities searched lately, and the popular ones. */
export function CityOffers({ propertyFor, onPick }: OffersProps) {
  const cities = useTopLocations(propertyFor);
  return (
    <>
      <RecentSearches onPress={onPick} />
      <Awaited list={cities}>
        {found => (
          <PillGroup
            title={strings('searchRevamp.top_Locations')}
            places={found.filter(isOfKind(locationTypes.CITY))}
            onPress={onPick}
          />
        )}
      </Awaited>
    </>
  );
}

type DistrictOffersProps = {
  propertyFor: string;
  city: Place;
  picked: Places;
  onChange: (picked: Places) => void;
};

/** What to pick next in a city: districts searched lately and popular ones, then those near the picked ones. */
export function DistrictOffers({ propertyFor, city, picked, onChange }: DistrictOffersProps) {
  const { cityId, title: cityName } = city;
  const isFull = picked.length >= MAX_DISTRICT;
  const districts = useNextDistricts({
    cityId: isFull ? null : cityId,
    chosen: picked.map(({ districtId }) => districtId),
    propertyFor,
  });
  if (isFull) return <Notice text={strings('searchRevamp.maxDistrictSelected')} />;
  const add = (place: Place) => onChange(chooseDistrict(picked, place));
  return (
    <>
      {picked.length ? null : <RecentSearches key={cityId} cityId={cityId} onPress={add} />}
      <Awaited list={districts}>
        {found => (
          <PillGroup
            title={
              picked.length
                ? strings('searchRevamp.nearbydis')
                : `${strings('searchRevamp.popularDistrictsin')} ${cityName}`
            }
            places={found.filter(isOfKind(locationTypes.DISTRICT))}
            onPress={add}
          />
        )}
      </Awaited>
    </>
  );
}
