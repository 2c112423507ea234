import { useState } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { PickList } from '#/components/choices/PickList';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page } from '#/components/pages/Page';
import { type ChosenCity, handleCityData } from '#/domain/requirement/places';
import { useCities } from '#/features/posting/usePlaceLists';
import { addRecentCities, selectChosenPlaces } from '#/features/requirements/state/places';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { ListSearch } from './ListSearch';
import { usePlaces } from './usePlaces';

/** The requirement's city; choosing one leads on to its districts. */
export function CitySelection({ route }: ScreenProps<'CITYSELECTION_VIEW'>) {
  const { source, screenType } = route?.params ?? {};
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const cities = useCities('listing');
  const recent = useApp(state => selectChosenPlaces(state).recentCityData);
  const { chooseCity, districts } = usePlaces();
  const [text, setText] = useState('');

  const sections = handleCityData(cities.list, recent).map(({ title, cities }) => ({
    title: text ? null : strings(title),
    rows: cities.map(city => ({
      id: `${title} ${city.id}`,
      text: city.name ?? '',
      icon: title === 'postRequirement.recentlySearched' ? ICONOGRAPHY.CLOCK : ICONOGRAPHY.MAP_MARKER,
      city,
    })),
  }));
  const choose = ({ id, name }: ChosenCity) => {
    setText('');
    trackEventName(events.MM_CITY_SELECTED_EVENT, { city: id, screenType, source });
    // The tap may be a slip: chosen districts stay, with their city, until others take their place.
    if (!districts.length) chooseCity({ id, name });
    dispatch(addRecentCities({ id, name }));
    navigation.navigate(routes.SHARE_REQUIREMENT_MAP_VIEW, {
      selectedCityItem: { id, name },
      cityflow: true,
      source,
    });
  };

  return (
    <Page>
      <NewHeader title={strings('lite.postRequirement.selectCity')} handleBackNav />
      <ListSearch
        placeholder={strings('postProperty.basics.searchCity')}
        text={text}
        onText={setText}
        source={cities}
      >
        <PickList
          sections={text ? sections.slice(-1) : sections}
          find={text}
          none={strings('app.noDataFound')}
          onPick={({ city }) => choose(city)}
        />
      </ListSearch>
    </Page>
  );
}
