/*
 * Shows a listing on a map among the places of its selected categories and, where allowed, the
 * driving route to one of them. A destination arrives either from a tap on a place marker or from
 * a parent calling driveTo through the ref, and both end in useDrivingRoute. When a route is
 * found, the camera is fitted to it, and the line and its callout are drawn from the hook's
 * result. The selection in buttonList filters the markers and also decides whether the route is
 * visible.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Keyboard } from 'react-native';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { boundsOf } from '#/domain/places/geo';
import { device } from '#/platform/device';
import type { Point } from '#/platform/mapTypes';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import type { Place, Route } from '#/services/placeService/client';
import { placeServiceDirections } from '#/services/placeService/placeSearch';
import { strings } from '#/services/texts';
import { SURROUNDINGS_ZOOM } from '../../location';
import { placeKinds } from '../../placeKinds';
import type { SurroundingsEntry } from '../../state/surroundings';
import { type Destination, useDrivingRoute } from '../../useDrivingRoute';
import { useMapEvents } from '../../useMapEvents';
import { DestinationMarker, HomeMarker } from '../location/markers';
import { DistanceMarker, RouteLine } from '../location/route';
import { type MarkedPlace, PlaceMarkers, selectedSurroundings } from './PlaceMarkers';

/**
 * What a parent can call through `ref`, for places that are not among the map's own markers.
 */
export type SurroundMapHandle = { driveTo: (place: Place) => void };

type SurroundMapProps = {
  ref?: Ref<SurroundMapHandle>;
  /** The listing's position; another listing needs another `key`. */
  point: Point;
  buttonList: readonly SurroundingsEntry[];
  /** The map can be moved, and a tap on a place draws the route there. */
  pathFeatureEnabled?: boolean;
  markerClicked?: () => void;
  /** Called from the button of the listing's pin. */
  onNavigate?: () => void;
  children?: ReactNode;
};

function routePadding() {
  // The space kept free around a fitted route, as shares of the screen: 400 by 800 gives 160
  // above, 80 below and 88 on each side.
  const { width, height } = device.size;
  return { top: height * 0.2, right: width * 0.22, bottom: height * 0.1, left: width * 0.22 };
}

/** A listing among the nearby places of the selected categories. */
export function SurroundMap({
  ref,
  point,
  buttonList,
  pathFeatureEnabled = false,
  markerClicked,
  onNavigate,
  children,
}: SurroundMapProps) {
  const map = useRef<MapHandle>(null);
  const { eventData } = useMapEvents();

  const frameRoute = ({ line }: Route) => {
    const bounds = boundsOf(line);
    // Without bounds for the line, or before the map is mounted, the camera stays where it is.
    if (bounds) map.current?.fit(bounds, { padding: routePadding() });
  };
  const { route, destination, driveTo } = useDrivingRoute(point, placeServiceDirections, {
    onRoute: frameRoute,
    keeps: 'destination',
  });
  useImperativeHandle(ref, () => ({
    driveTo(place) {
      // Brings the camera back to the listing first, so the map is not left elsewhere while the
      // route loads; frameRoute then fits the route once it arrives.
      map.current?.flyTo(point, { zoom: SURROUNDINGS_ZOOM });
      // Calls the hook's `driveTo`, not this method, because a method's own name is not in scope
      // inside its body.
      driveTo(place);
    },
  }));

  // Handed to the markers only when `pathFeatureEnabled` is set, so on a still map a tap neither
  // tracks nor routes.
  const choosePlace = (place: MarkedPlace) => {
    const own = { [params.AMENITY_NAME]: strings(placeKinds[place.kind].title) };
    trackEventName(events.AMENITY_MARKER_EVENT, own, eventData());
    markerClicked?.();
    driveTo(place);
  };

  // A route to a nearby place shows only while its category is on.
  const isOff = ({ kind }: Destination) => buttonList.some(entry => entry.kind === kind && !entry.isSelected);
  // Hides the route without clearing it, so switching the category on again brings it back. A
  // destination without a kind matches no entry and is therefore never hidden; it gets its own
  // DestinationMarker, since no category marker stands for it.
  const shown = route && !isOff(route.to) ? route : undefined;
  return (
    <MapView
      ref={map}
      camera={{ center: point, zoom: SURROUNDINGS_ZOOM }}
      gestures={pathFeatureEnabled}
      onPress={Keyboard.dismiss}
      shapes={shown ? <RouteLine line={shown.line} width={7} /> : null}
      markers={
        <>
          <PlaceMarkers
            places={selectedSurroundings(buttonList)}
            onPress={pathFeatureEnabled ? choosePlace : undefined}
          />
          {destination && !destination.kind ? <DestinationMarker {...destination} /> : null}
          <HomeMarker point={point} onNavigate={onNavigate} />
          {shown ? <DistanceMarker route={shown} /> : null}
        </>
      }
    >
      {children}
    </MapView>
  );
}
