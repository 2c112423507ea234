import { startTransition, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { useBackKey } from '#/components/pages/back';
import { Page, PageFoot } from '#/components/pages/Page';
import { chooseDistrict, type Place, type Places, readPlaces, searchedAs } from '#/domain/places/places';
import { propertyCategory } from '#/domain/search/filterTables';
import { selectPlaceSearch } from '#/features/search/selectors';
import type { Suggestion } from '#/features/search/state/cityLists';
import { useSearchCopy } from '#/features/search/state/copies';
import { getAllCitiesKML, resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { selectSession } from '#/features/session/selectors';
import { setPropertySearchCriteria } from '#/features/session/state/appConfig';
import { onBoardingScreenRender } from '#/features/session/state/user';
import { tagUxScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePlaceEvents } from '../usePlaceEvents';
import { type LocationPageParams, useSearchIn } from '../useSearchIn';
import { MyCurrentLocation } from '../widgets/MyCurrentLocation';
import { ChosenPlaces } from '../widgets/PillGroup';
import { PlaceInput, type PlaceInputHandle } from '../widgets/PlaceInput';
import { RecentSearch } from '../widgets/RecentSearch';
import { type Kind, SearchHeader } from '../widgets/SearchHeader';
import { SearchList } from '../widgets/SearchList';

declare module '#/services/names/routes' {
  interface RouteParams {
    SEARCH_REVAMP_ROUTE: LocationPageParams | undefined;
  }
}

type Tags = { popularDistrict?: boolean; nearbyDistrict?: boolean };

/** Where to search: the whole country, a city, or up to five districts of one. */
export function LocationPage({ route: { params = {} } = {} }: ScreenProps<'SEARCH_REVAMP_ROUTE'>) {
  // A reload in the browser forgets who asked: the results do, as a rule.
  const { parentScreen = consts.SRP_LIST_PAGE, onSearchBarTap } = params;
  const isFromHome = parentScreen === consts.HOME_SCREEN_PAGE;
  const isForResults = parentScreen === consts.SRP_LIST_PAGE || parentScreen === consts.SRP_MAP_PAGE;
  const isForHome = onSearchBarTap === consts.PP_LOCATIONPAGE_SCREEN;

  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const input = useRef<PlaceInputHandle>(null);
  const [chosen, setChosen] = useState<Places>([]);
  const [text, setText] = useState('');
  const [tags, setTags] = useState<Tags>({});
  const results = useSearchCopy('results');
  /** Another search begins here, unless the places are for the results that stand below. */
  const [begun, setBegun] = useState<Kind>({
    purpose: consts.PROPERTY_BUY,
    category: propertyCategory[0].id,
  });
  const { purpose, category } = isForResults ? results : begun;
  const isSearching = useApp(state => selectPlaceSearch(state).isListFetching);
  const isWelcome = useApp(state => selectSession(state).isOnBoardingScreenRender);
  const { isFirstRun, showResults, remember, ...search } = useSearchIn(params);
  const searchIn = (places: Places) => search.searchIn(places, isForResults ? undefined : begun);
  const report = usePlaceEvents({ keyword: () => input.current?.text() ?? '', chosen });

  const back = () => {
    dispatch(resetMapBoxPropertiesAction());
    navigation.goBack();
    report.left();
  };
  useBackKey(back);
  // Also where a swipe has closed the page.
  useEffect(
    () => () => {
      dispatch(setPropertySearchCriteria(false));
    },
    [dispatch],
  );
  useEffect(() => {
    tagUxScreenName('Search screen');
    dispatch(resetMapBoxPropertiesAction(false));
  }, [dispatch]);

  const cityID = results.places[0]?.cityId;
  useEffect(() => {
    if (cityID) dispatch(getAllCitiesKML({ cityID }));
  }, [cityID, dispatch]);

  const choose = (next: Places) => {
    setChosen(next);
    input.current?.clear();
  };
  const onAddLocation = (place: Place) => {
    Keyboard.dismiss();
    if (isFromHome) {
      report.searched(place, isForHome);
      return searchIn([searchedAs(place)]);
    }
    const next = chooseDistrict(chosen, searchedAs(place));
    if (next === chosen) return;
    setTags({
      popularDistrict: tags.popularDistrict || Boolean(readPlaces(chosen).cityId),
      nearbyDistrict: tags.nearbyDistrict || next.length > 1,
    });
    choose(next);
  };
  const onRemoveItem = (place: Place) => {
    Keyboard.dismiss();
    report.removed(place.title);
    choose(chosen.filter(({ title }) => title !== place.title));
  };
  const onDetailPage = (listing: Suggestion) => {
    report.listingOpened(listing);
    const { id = '', propertyFor } = listing;
    // A home leads on to all pages, also to the tabs, which the first run would cover.
    if (isFirstRun) dispatch(onBoardingScreenRender(false));
    navigation.push(routes.PROPERTY_DETAIL_PAGE_ROUTE, {
      params: { id, parentScreen: consts.SRP_PAGE, propertyFor, isCompound: false },
    });
  };

  const viewProperties = () => {
    report.confirmed({ ...tags, on_boarding_screen: isFirstRun });
    remember(chosen);
    searchIn(chosen);
  };

  const isFresh = !chosen.length && !text;
  const hasRecent = !isForHome && !isWelcome && category === propertyCategory[0].id;
  return (
    <Page>
      <SearchHeader
        kind={{ purpose, category }}
        onChange={isForResults ? undefined : setBegun}
        onPress={back}
      />
      <PlaceInput
        ref={input}
        hint={strings(readPlaces(chosen).cityId ? 'searchRevamp.addDistrict' : 'searchRevamp.hintSearch')}
        busy={isSearching}
        onSearch={next => startTransition(() => setText(next))}
        style={[styles.input, isForResults && styles.below]}
      />
      <View style={styles.list}>
        <SearchList
          chosen={chosen}
          text={text}
          onAddLocation={onAddLocation}
          onDetailPage={onDetailPage}
          propertyFor={purpose}
          head={
            <>
              <ChosenPlaces places={chosen} onRemove={onRemoveItem} style={styles.chosen} />
              {isFresh ? (
                <MyCurrentLocation parentScreen={parentScreen} onFound={place => searchIn([place])} />
              ) : null}
              {isFresh && hasRecent ? <RecentSearch propertyFor={purpose} onReplayed={showResults} /> : null}
            </>
          }
        />
      </View>
      {parentScreen === consts.SRP_LIST_PAGE && chosen.length ? (
        <PageFoot>
          <Press look="filled" text={strings('searchRevamp.viewProperties')} onPress={viewProperties} />
        </PageFoot>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  input: { paddingHorizontal: 16, paddingBottom: 8 },
  below: { paddingTop: 8 },
  list: { flex: 1 },
  chosen: { paddingVertical: 8 },
});
