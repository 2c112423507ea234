/*
 * Draws one listing on a full-screen map and the driving route from it to a searched place or
 * point of interest. The two exported pages differ only in `exact`, which decides the title, the
 * markers, the points of interest and the facts sent with events. The camera starts further out
 * and flies in once the map is ready. A chosen destination goes to `useDrivingRoute`, whose result
 * comes back through `frame` or as a failure that may show a message. Closing the search clears
 * the route and frames the listing again.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { Toast } from '#/components/notices/Toast';
import { useTick } from '#/components/pages/clocks';
import { tone } from '#/components/theme/colors';
import { boundsOf, toPoint } from '#/domain/places/geo';
import { device } from '#/platform/device';
import type { Point } from '#/platform/mapTypes';
import { flags } from '#/services/flags';
import { events } from '#/services/names/events';
import type { Route } from '#/services/placeService/client';
import { coordsFixedNumeric, mapServiceDirections } from '#/services/placeService/mapService';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { navigateToNativeMap } from '../handOff';
import { locationFacts, type MapListing, ZOOM_LEVEL, ZOOM_LEVEL_APPROX } from '../location';
import { selectPoiGroups } from '../state/pointsOfInterest';
import { type Destination, useDrivingRoute } from '../useDrivingRoute';
import { useMapEvents } from '../useMapEvents';
import { MapButton, MapHeader } from '../widgets/location/frames';
import { DestinationMarker, HomeMarker, ListingMarker } from '../widgets/location/markers';
import { CustomCallOutView, RouteLine, RouteStart } from '../widgets/location/route';
import { MultiSelectionBoxNearBy } from '../widgets/nearby/chipRows';
import { PlaceMarkers, selectedPois } from '../widgets/nearby/PlaceMarkers';
import { SearchBarWithCurrentLoc } from '../widgets/search/SearchBarWithCurrentLoc';

export type BigMapParams = {
  /**
   * Without a listing, or without a readable position, the map rests on `FALLBACK`.
   */
  data?: MapListing;
  /** Opened from an auction's page. */
  isADP?: boolean;
};
type Props = { route?: { params?: BigMapParams } };

/** The map of an auction's property: its exact position, with points of interest and a way to the maps app. */
export const PropertyDetailPageBigMap = ({ route }: Props) => <BigMap {...route?.params} exact />;
/** The map of a listing whose position may be approximate. */
export const PropertyDetailPageBigMapApprox = ({ route }: Props) => <BigMap {...route?.params} />;

/**
 * Longitude first, as in every `Point`.
 */
const FALLBACK: Point = [46.67, 24.71];
/**
 * The space kept free between a fitted route and the edges of the map.
 */
const ROUTE_PADDING = { top: 125, right: 50, bottom: 125, left: 50 };
/**
 * The status of a directions response that gets its own message about distance; other statuses get
 * the general one.
 */
const TOO_FAR = 422;
const MESSAGE_MS = 3000;
/**
 * Used both for the flight and for the wait before the round area appears. The two must stay
 * equal, or the area would show at the wrong zoom.
 */
const OPENING_MS = 1500;
/** The opening flight starts this many zoom levels further out. */
const OPENING_LEVELS = 2;

function BigMap({ data, isADP, exact }: BigMapParams & { exact?: boolean }) {
  const map = useRef<MapHandle>(null);
  const { track, mainType } = useMapEvents();
  const groups = useApp(selectPoiGroups);
  const [message, setMessage] = useState<string>();
  // Takes the message away after its time; without a message the interval is null and there is
  // nothing to wait for.
  useTick(message ? MESSAGE_MS : null, () => setMessage(undefined));
  // Goes from loading to flying when the map is ready. Only an approximate listing goes on to
  // done, as only its timer is set.
  const [opening, setOpening] = useState<'loading' | 'flying' | 'done'>('loading');
  // Only the round area waits for the end of the flight: it has a fixed size, which is right at the final zoom.
  const isApprox = !exact && Boolean(data?.isApproxLocation);
  const showsListing = !isApprox || opening === 'done';
  useTick(isApprox && opening === 'flying' ? OPENING_MS : null, () => setOpening('done'));

  // `toPoint` may give nothing, hence the fallback. The cast is needed because `map` turns the
  // pair into a plain array of numbers.
  const point = (toPoint(data?.location) ?? FALLBACK).map(coordsFixedNumeric) as Point;
  const zoom = isApprox ? ZOOM_LEVEL_APPROX : ZOOM_LEVEL;
  // The categories come from the store after a load, so the chips and their markers are absent
  // until at least one category has places.
  const hasPlaces = exact && flags.IS_AMENITIES_MAPBOX_ENABLED && groups.length > 0;
  // A function, so that the facts are gathered when an event is sent and not on each render.
  const facts = () => (exact ? mainType() : locationFacts(data));

  /** Frames the route, or the listing without one. */
  const frame = (shown?: Route) => {
    // No bounds means no line to fit, so the camera goes to the listing instead.
    const bounds = boundsOf(shown?.line);
    if (bounds) map.current?.fit(bounds, { padding: ROUTE_PADDING, duration: 1000 });
    else map.current?.flyTo(point, { zoom, duration: 500 });
  };
  // `frame` is handed the new route as an argument, since the `route` of this render is still the
  // earlier one.
  const { route, destination, isLoading, driveTo, clear } = useDrivingRoute(point, mapServiceDirections, {
    onRoute: frame,
    onFailed: status => {
      // A failure without a status brought no response, and it passes without a message.
      if (!status) return;
      setMessage(strings(status === TOO_FAR ? 'surrounding.distanceExceeded' : 'app.somethingWentWrong'));
    },
  });

  // An exact listing flies from zoom 13 to 15, an approximate one from 11 to 13.
  const flyIn = () => {
    setOpening('flying');
    map.current?.flyTo(point, { zoom, duration: OPENING_MS });
  };

  // The old message goes first, so that it can't be read as being about the new destination. A
  // searched place has no `kind` and sends no amenity event.
  const onSelectPoiFunc = async (to: Destination) => {
    setMessage(undefined);
    await driveTo(to);
    if (to.kind) track(events.AMENITY_OPTIONS, facts(), { amenity_name: to.kind });
  };
  const onPressCloseCall = () => {
    // After `clear`, `route` still holds the old value in this render, so `frame` is called
    // without it to reach the listing.
    clear();
    frame();
  };
  const moveToHome = () => {
    // Here the current route is passed, so with a route on the map the button shows all of it and
    // not just the listing.
    frame(route);
    track(events.MAP_RECENTER_CLICKED, facts());
  };

  // The chip bar lies below the map and keeps the button off the screen's edge. Without it the
  // inset is added: an inset of 34 puts the button at 58 instead of 24, and the message 52 above
  // that.
  const bottom = (hasPlaces ? 0 : device.insets.bottom) + 24;
  return (
    <View style={styles.page}>
      <MapHeader
        title={
          exact
            ? undefined
            : strings(isApprox ? 'surrounding.approximateLocation' : 'MyRequirementDetails.location')
        }
      />
      <MapView
        ref={map}
        camera={{ center: point, zoom: zoom - OPENING_LEVELS }}
        minZoom={2}
        maxZoom={isApprox ? ZOOM_LEVEL_APPROX : 20}
        rotates
        onReady={flyIn}
        onPress={Keyboard.dismiss}
        onGesture={Keyboard.dismiss}
        shapes={route ? <RouteLine line={route.line} width={5} /> : null}
        markers={
          <>
            {hasPlaces ? <PlaceMarkers places={selectedPois(groups)} onPress={onSelectPoiFunc} /> : null}
            {exact ? (
              <HomeMarker
                point={point}
                startsOpen
                onNavigate={() => navigateToNativeMap({ lon: point[0], lat: point[1] })}
              />
            ) : null}
            {!exact && showsListing ? <ListingMarker point={point} isApprox={isApprox} /> : null}
            {route && isApprox ? <RouteStart point={point} /> : null}
            {route ? <CustomCallOutView route={route} area={isApprox ? point : undefined} /> : null}
            {destination && !destination.kind ? <DestinationMarker {...destination} /> : null}
          </>
        }
      >
        <MapButton
          icon={ICONOGRAPHY.LOCATE}
          label={strings('surrounding.recentre')}
          onPress={moveToHome}
          style={{ end: 16, bottom }}
        />
        {isLoading ? (
          <ActivityIndicator
            size="large"
            color={tone.accent}
            aria-label={strings('app.loading')}
            style={styles.spinner}
          />
        ) : null}
        {flags.MAP_NEARBY_INPUT_ENABLED ? (
          <SearchBarWithCurrentLoc
            placeholder={isADP ? strings('searchInputMB.searchLocation') : undefined}
            onDestination={onSelectPoiFunc}
            onPressCloseCall={onPressCloseCall}
          />
        ) : null}
        <Toast message={message} containerStyle={{ bottom: bottom + 52 }} />
      </MapView>
      {hasPlaces ? (
        <MultiSelectionBoxNearBy
          isBar
          onPressPoiBtnCB={({ kind }) => kind === destination?.kind && clear()}
        />
      ) : null}
    </View>
  );
}

/**
 * The spinner covers the whole map, so it must let touches through to the map and the search
 * field.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
