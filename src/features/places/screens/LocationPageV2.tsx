import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Field } from '#/components/fields/Field';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { getEventParam, type Place } from '#/domain/places/places';
import { searchTrackEvent } from '#/features/search/events';
import { useSearchCopy } from '#/features/search/state/copies';
import { selectSession } from '#/features/session/selectors';
import { same } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { cityOf, type Pick, pickOf, placesToSearch } from '../pick';
import { useRecentPlaces } from '../state/recent';
import { useShowResults } from '../useShowResults';
import { ClearAll } from '../widgets/ClearAll';
import { CityOffers, DistrictOffers } from '../widgets/offers';
import { ChosenPlaces } from '../widgets/PillGroup';

export type StartParams = {
  /** The page that the search was opened from. */
  parentScreen?: string;
  /** The category to search in; that of the last search when left out. */
  isCommercialSelected?: string;
  /** Set by the home page's search field and by the menu: the search begins anew, and closing it leads back there. */
  onSearchBarTap?: string;
};

/** Picks a city and districts of it, and shows what they offer. */
export function LocationPageV2({ parentScreen, isCommercialSelected, onSearchBarTap }: StartParams) {
  const navigation = useAppNavigation();
  const showResults = useShowResults(Boolean(onSearchBarTap));
  const results = useSearchCopy('results');
  const recent = useRecentPlaces();
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  const [pick, setPick] = useState<Pick>(() => pickOf(onSearchBarTap ? [] : results.places));
  const { city, districts } = pick;
  const propertyFor = results.purpose;
  const category = isCommercialSelected ?? results.category;

  // The same city once more keeps its districts.
  const handleCitySelect = (place: Place) =>
    setPick(held => (same(held.city?.cityId, place.cityId) ? held : { city: cityOf(place), districts: [] }));
  const setDistricts = (picked: readonly Place[]) => setPick(held => ({ ...held, districts: picked }));

  const handleCityPress = () =>
    navigation.navigate(routes.CITY_DISTRICT_SEARCH_SCREEN, {
      isDistrict: false,
      onCitySelect: handleCitySelect,
      districtSelected: setDistricts,
    });
  const handleDistrictPress = () =>
    navigation.navigate(routes.CITY_DISTRICT_SEARCH_SCREEN, {
      isDistrict: true,
      selectedCity: city,
      alreadySelectedDistrict: districts,
      onCitySelect: handleCitySelect,
      districtSelected: setDistricts,
    });

  const handleSelection = () => {
    const places = placesToSearch(pick);
    if (city) recent.remember(city, districts);
    // Homes and commercial properties have filters of their own.
    const isOther = onSearchBarTap || category !== results.category;
    results.apply({ places, ...(isOther && { category, selection: null }) });
    searchTrackEvent({
      ...getEventParam(places),
      isLoginDone,
      previous_screen: parentScreen,
      property_sub_category: category,
      service: propertyFor,
    });
    showResults();
  };

  return (
    <>
      <PageBody style={styles.content}>
        <Field
          label={strings('searchRevamp.cityField')}
          placeholder={strings('search.allCities')}
          value={city?.title}
          start={<Glyph name={ICONOGRAPHY.MAP_MARKER} size={20} color={tone.quiet} />}
          onPress={handleCityPress}
        />
        {city ? (
          <>
            <Field
              label={strings('searchRevamp.districtsField')}
              placeholder={strings(
                districts.length ? 'searchRevamp.addDistrict' : 'searchRevamp.allDistricts',
              )}
              start={<Glyph name={ICONOGRAPHY.MAP_MARKER} size={20} color={tone.quiet} />}
              onPress={handleDistrictPress}
            />
            <ChosenPlaces
              places={districts}
              onRemove={place => setDistricts(districts.filter(other => other !== place))}
            />
            <ClearAll onPress={() => setPick({ districts: [] })} />
            <DistrictOffers
              propertyFor={propertyFor}
              city={city}
              picked={districts}
              onChange={setDistricts}
            />
          </>
        ) : (
          <CityOffers propertyFor={propertyFor} onPick={handleCitySelect} />
        )}
      </PageBody>
      <PageFoot>
        <Press look="filled" text={strings('searchRevamp.viewProperties')} onPress={handleSelection} />
      </PageFoot>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
});
