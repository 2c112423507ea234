import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { PageFoot } from '#/components/pages/Page';
import { chooseDistrict, type Place, type Places } from '#/domain/places/places';
import { useSearchCopy } from '#/features/search/state/copies';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { cityOf } from '../pick';
import { ClearAll } from '../widgets/ClearAll';
import { MyCurrentLocation } from '../widgets/MyCurrentLocation';
import { CityOffers, DistrictOffers } from '../widgets/offers';
import { ChosenPlaces } from '../widgets/PillGroup';
import type { PlaceInputHandle } from '../widgets/PlaceInput';
import { PlaceSearchPage } from '../widgets/PlaceSearchPage';

type SearchParams = {
  /** Looks for districts of `selectedCity`, in place of a city. */
  isDistrict?: boolean;
  selectedCity?: Place;
  alreadySelectedDistrict?: Places;
  // They take what was picked. A reload in the browser loses them; then the results take it.
  onCitySelect?: (place: Place) => void;
  districtSelected?: (districts: Places) => void;
};
declare module '#/services/names/routes' {
  interface RouteParams {
    CITY_DISTRICT_SEARCH_SCREEN: SearchParams | undefined;
  }
}

type ModeProps = {
  propertyFor: string;
  /** Leaves with a city, with districts, or with the place of the phone, which is both. */
  leave: (picked: { city?: Place; districts?: Places }) => void;
};

/** Finds a city, or districts of one. */
export function CityDistrictSearchScreen({ route }: ScreenProps<'CITY_DISTRICT_SEARCH_SCREEN'>) {
  const { isDistrict, selectedCity, alreadySelectedDistrict = [], ...takers } = route?.params ?? {};
  const navigation = useAppNavigation();
  const { purpose, apply } = useSearchCopy('results');
  const {
    onCitySelect = place => apply({ places: [cityOf(place)] }),
    districtSelected = places => apply({ places }),
  } = takers;
  const leave: ModeProps['leave'] = ({ city, districts }) => {
    if (city) onCitySelect(city);
    if (districts) districtSelected(districts);
    navigation.goBack();
  };
  return isDistrict && selectedCity ? (
    <DistrictSearch city={selectedCity} held={alreadySelectedDistrict} propertyFor={purpose} leave={leave} />
  ) : (
    <CitySearch propertyFor={purpose} leave={leave} />
  );
}

function CitySearch({ propertyFor, leave }: ModeProps) {
  const pick = (city: Place) => leave({ city });
  return (
    <PlaceSearchPage
      hint={strings('searchRevamp.searchCity')}
      propertyFor={propertyFor}
      none={strings('searchRevamp.noMatchingCity')}
      onPick={pick}
    >
      <MyCurrentLocation onFound={place => leave({ city: place, districts: [place] })} />
      <CityOffers propertyFor={propertyFor} onPick={pick} />
    </PlaceSearchPage>
  );
}

type DistrictSearchProps = ModeProps & { city: Place; held: Places };

function DistrictSearch({ city, held, propertyFor, leave }: DistrictSearchProps) {
  const input = useRef<PlaceInputHandle>(null);
  const [picked, setPicked] = useState(held);
  return (
    <PlaceSearchPage
      ref={input}
      hint={`${strings('searchRevamp.searchDistricts')} ${city.title}`}
      propertyFor={propertyFor}
      cityId={city.cityId}
      none={`${strings('searchRevamp.NoMatchingDistrict')} ${city.title}`}
      picked={picked}
      onPick={place => {
        setPicked(chooseDistrict(picked, place));
        input.current?.clear();
      }}
      foot={
        <PageFoot>
          <Press look="filled" text={strings('filter.apply')} onPress={() => leave({ districts: picked })} />
        </PageFoot>
      }
    >
      {picked.length ? (
        <View>
          <ChosenPlaces
            places={picked}
            onRemove={place => setPicked(picked.filter(other => other !== place))}
          />
          <ClearAll onPress={() => setPicked([])} />
        </View>
      ) : (
        <MyCurrentLocation onFound={place => leave({ city: place, districts: [place] })} />
      )}
      <DistrictOffers propertyFor={propertyFor} city={city} picked={picked} onChange={setPicked} />
    </PlaceSearchPage>
  );
}
