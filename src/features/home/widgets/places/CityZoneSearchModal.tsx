/*
 * Lets somebody choose a city, one of its zones or a listing, and starts the search or opens the
 * listing's page. The modal holds which city is opened, while CityPicker hands down the typed
 * text. Choices turns the cities and the listings found into sections of rows, and each tap goes
 * through pick, which reports it and then decides between the listing, the zones of a city, a
 * search and a banner. A chosen place is written to the search state before the results are
 * opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickList, type PickRow } from '#/components/choices/PickList';
import { showBanner } from '#/components/notices/Banner';
import {
  type City,
  getLocationInfoObject,
  locationTypes,
  makePlace,
  type PlaceRow,
  placeRows,
} from '#/domain/places/places';
import { withoutFilter } from '#/domain/search/filterPills';
import { placeRecord } from '#/domain/search/plans';
import { useFoundPlaces } from '#/features/places/placeLists';
import { Awaited } from '#/features/places/widgets/Awaited';
import { CityPicker } from '#/features/places/widgets/cities/CityPicker';
import { usePlanCities } from '#/features/plans/widgets/place/usePlanCities';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { selectSearch } from '#/features/search/selectors';
import type { Suggestion } from '#/features/search/state/cityLists';
import { updateLocation } from '#/features/search/state/context';
import { useSearchCopy } from '#/features/search/state/copies';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params, setFbEventName } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

/**
 * The rows of placeRows that stand for a place; its headings have no city and are left out by the
 * type.
 */
type Chosen = Extract<PlaceRow, { city: City }>;
/**
 * A row carries either a place or a listing, and pick tells by this what was tapped.
 */
type Row = PickRow & { place?: Chosen; listing?: Suggestion };

const FROM = { [params.PREVIOUS_SCREEN]: consts.HOME_SCREEN_PAGE };

/**
 * The id joins the kind, the city and the zone, so that a city listed under two kinds, or two
 * zones of one city, still get different keys. A count of 0 is put into words instead of a number.
 */
const rowOf = (place: Chosen): Row => ({
  id: `${place.kind} ${place.city.cityId} ${place.zone?.id ?? ''}`,
  text: place.title,
  end: place.count > 0 ? String(place.count) : strings('search.noPropertyAvailable'),
  place,
});

/**
 * Turns the flat list of headings and places into sections: a heading opens a new one, and the
 * places after it go into the last. The first section has no title and takes the places that come
 * before any heading, so there is always one to push to.
 */
function sectionsOf(cities: readonly City[], opened: City | undefined, text: string) {
  const sections: { title?: string; rows: Row[]; isFound: true }[] = [{ rows: [], isFound: true }];
  for (const place of placeRows(cities, opened, text)) {
    if ('city' in place) sections.at(-1)?.rows.push(rowOf(place));
    else sections.push({ title: place.title, rows: [], isFound: true });
  }
  return sections;
}

/** The search of the older flow: a city, a zone of it, or a listing by its number. */
export const CityZoneSearchModal = ({ onClose }: { onClose: () => void }) => {
  // Undefined while cities are listed; a city here switches the list to its zones. As it is also
  // the key of CityPicker, opening or leaving a city mounts the picker anew, and no state from the
  // step before is carried over.
  const [opened, setOpened] = useState<City>();
  return (
    <CityPicker
      key={opened?.cityId}
      hint={opened ? strings('search.selectZone') : strings('searchRevamp.newHintSearch')}
      onClose={onClose}
      onBack={opened && (() => setOpened(undefined))}
    >
      {text => <Choices text={text} opened={opened} onClose={onClose} onOpen={setOpened} />}
    </CityPicker>
  );
};

type ChoicesProps = { text: string; opened?: City; onOpen: (city: City) => void; onClose: () => void };

function Choices({ text, opened, onOpen, onClose }: ChoicesProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const openSearch = useOpenSearch();
  const { selection, purpose } = useSearchCopy('results');
  const before = useApp(state => selectSearch(state).locationInfo);
  const { cities, translated, hasFailed, retry } = usePlanCities();
  // Listings are looked up by the typed text only while no city is opened; inside a city the text
  // just narrows its zones.
  const { found = [] } = useFoundPlaces({ text: opened ? '' : text, propertyFor: purpose });
  const listings = found.filter(({ listingReference }) => listingReference);

  /** Another city takes all filters back, another zone only the neighbourhoods. */
  const choose = ({ kind, city, zone }: Chosen) => {
    // Both this record and the comparison below need the location from before the tap. The value
    // comes from the render, so the dispatch that follows doesn't change it here.
    const record = placeRecord({ city, zone }, translated, before);
    const isOtherCity = !same(city.cityId, before?.cityId);
    dispatch(updateLocation(record));
    if (kind !== 'zones')
      trackEventName(
        zone
          ? setFbEventName(events.ZONE_LOCATION_DROPDOWN_EVENT, zone.name)
          : setFbEventName(events.CITY_LOCATION_DROPDOWN_EVENT, city.title),
        { ...getLocationInfoObject({ cityName: city.title, zoneName: zone?.name }), ...FROM },
      );
    onClose();
    openSearch({
      purpose,
      places: [
        makePlace(locationTypes.CITY, {
          name: zone?.name ?? city.title,
          city: city.title,
          cityId: city.cityId,
          zoneId: zone?.id,
        }),
      ],
      selection: isOtherCity ? null : withoutFilter(selection ?? [], consts.NEIGHBORHOODS),
    });
  };
  const openListing = ({ id = '', propertyFor }: Suggestion) => {
    onClose();
    navigation.push(routes.PROPERTY_DETAIL_PAGE_ROUTE, {
      params: { id, parentScreen: consts.SRP_PAGE, propertyFor, isCompound: false },
    });
  };
  // The order of the cases matters. A city with zones is opened even if its count is 0, as the
  // zones come before the check of the count. A city with neither zones nor homes ends at the
  // banner, while a row of the kind "zones" is searched whatever its count.
  const pick = ({ text: title, place, listing }: Row) => {
    const told = {
      ...FROM,
      search_keyword: text,
      search_result_keyword: listing?.listingReference ?? title,
      screen_name: listing ? consts.SRP_PAGE : consts.HOME_SCREEN_PAGE,
      search_result_displayed: listing ? 1 : place?.count,
      is_numeric: Boolean(listing),
    };
    trackEventName(events.PP_SEARCH_EVENT, told);
    // A click on a result is told only when something was typed; a place picked from the untouched
    // list sends the first event alone.
    if (place && text) trackEventName(events.SEARCH_RESULT_CLICKED_EVENT, told);
    if (listing) openListing(listing);
    else if (place?.kind === 'city' && place.city.zones?.length) onOpen(place.city);
    else if (place && (place.count > 0 || place.kind === 'zones')) choose(place);
    else showBanner({ title: strings('search.noPropertyAvailable'), autoHide: true });
  };

  // A failure counts only while there are no cities at all: with some in hand the list stays, and
  // a failed refresh doesn't replace it.
  return (
    <View style={[styles.list, !cities && styles.waiting]}>
      <Awaited list={{ found: cities, hasFailed: Boolean(hasFailed && !cities), retry }}>
        {all => (
          <PickList<Row>
            key={opened?.cityId}
            find={text}
            sections={[
              ...sectionsOf(all, opened, text),
              {
                isFound: true,
                rows: listings.map(listing => ({
                  id: `listing ${listing.id}`,
                  text: `${strings('postProperty.item.id')}: ${listing.listingReference}`,
                  more: listing.title,
                  listing,
                })),
              },
            ]}
            onPick={pick}
          />
        )}
      </Awaited>
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, waiting: { padding: 16 } });
