/*
 * Tries out the map service on one page: a movable pin, a place search, markers for nearby mosques
 * and a route from the pin to a pressed marker. The pin is the shared state, as it is the start of
 * each route and is also given to the search field. Dragging it or choosing a searched place goes
 * through `movePin`, while the buttons fill `poi`, from which the markers are drawn. Pressing a
 * marker calls `driveTo`, and the route that comes back is drawn with its length.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Callout } from '#/components/map/Callout';
import { DiscPin } from '#/components/map/DiscPin';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { boundsOf } from '#/domain/places/geo';
import { MapMarker } from '#/platform/MapCanvas';
import type { Point } from '#/platform/mapTypes';
import { consts } from '#/services/names/consts';
import {
  getPointOfInterest,
  type MapFeature,
  mapServiceDirections,
} from '#/services/placeService/mapService';
import { strings } from '#/services/texts';
import { DEFAULT_POINT, ZOOM_LEVEL } from '../location';
import { useDrivingRoute } from '../useDrivingRoute';
import { MapHeader } from '../widgets/location/frames';
import { LAYERS } from '../widgets/location/markers';
import { RouteLine } from '../widgets/location/route';
import { PlaceMarkers, selectedPois } from '../widgets/nearby/PlaceMarkers';
import { SearchLocationInput } from '../widgets/search/SearchLocationInput';

/**
 * These names pick the button texts and serve as keys; they don't reach the request.
 */
const BUTTONS = ['shopping', 'restaurant', 'mosque', 'hospital'] as const;

/**
 * Gives the middle of the box around the line, which need not lie on the line itself. A line from
 * 46.6, 24.8 to 46.7, 24.9 gives 46.65, 24.85. Without bounds the default point fills both
 * corners, so the middle is that point.
 */
function centreOf(line: Point[]): Point {
  const [west, south, east, north] = boundsOf(line) ?? [...DEFAULT_POINT, ...DEFAULT_POINT];
  return [(west + east) / 2, (south + north) / 2];
}

/** A trial page for the map service's search and directions. Every button asks for the mosques near one point. */
export function MapboxGeocodingDirection() {
  // The map's `camera` is given a constant centre, so later moves have to go through this handle.
  const map = useRef<MapHandle>(null);
  const [pin, setPin] = useState(DEFAULT_POINT);
  // Empty until a button's request succeeds; each success replaces the whole list.
  const [poi, setPoi] = useState<MapFeature[]>([]);
  // The hook gets the pin on every render, so the next route starts from where the pin is now.
  const { route, driveTo } = useDrivingRoute(pin, mapServiceDirections, { keeps: 'route' });

  const movePin = (point: Point, duration: number) => {
    // The state moves the marker and the start of the route, and the flight below moves only the
    // camera. Both are needed to keep the pin in view.
    setPin(point);
    map.current?.flyTo(point, { zoom: ZOOM_LEVEL, duration });
  };
  // After a failure the markers stay as they are.
  const loadPlaces = () => getPointOfInterest(consts.DEFAULT_LOCATION, 'mosque').then(setPoi, () => {});

  // Made on every render but used only where `route` is set; without a route it would end in
  // "undefined". The number is in metres, not rounded or converted.
  const distance = `${strings('routeTrial.distance')}${route?.metres}`;
  return (
    <View style={styles.page}>
      <MapHeader />
      <MapView
        ref={map}
        camera={{ center: DEFAULT_POINT, zoom: ZOOM_LEVEL }}
        shapes={route ? <RouteLine line={route.line} width={8} /> : null}
        markers={
          <>
            <PlaceMarkers
              places={selectedPois([{ id: 0, kind: 'mosque', isSelected: true, poi }])}
              onPress={driveTo}
            />
            <MapMarker
              point={pin}
              label={strings('surrounding.routeStart')}
              zIndex={LAYERS.listing}
              onDragEnd={point => movePin(point, 1000)}
            >
              <DiscPin icon={ICONOGRAPHY.HOME} />
            </MapMarker>
            {route ? (
              <MapMarker point={centreOf(route.line)} label={distance} zIndex={LAYERS.callout}>
                <Callout text={distance} fill={tone.goldTint} border={tone.goldLine} />
              </MapMarker>
            ) : null}
          </>
        }
      >
        <SearchLocationInput currentPinCoordinate={pin} onPlace={({ point }) => movePin(point, 3000)} />
      </MapView>
      <PageFoot style={styles.buttons}>
        {BUTTONS.map(name => (
          <Press
            key={name}
            look="soft"
            text={strings(`routeTrial.${name}`)}
            onPress={loadPlaces}
            style={styles.button}
          />
        ))}
      </PageFoot>
    </View>
  );
}

/**
 * Two buttons of 45% and the gap fit in a row and a third doesn't, so the four stand in two rows.
 * `flexGrow` then shares out the remaining width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexBasis: '45%', flexGrow: 1, paddingHorizontal: 8 },
});
