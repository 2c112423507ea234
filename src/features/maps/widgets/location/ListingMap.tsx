import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { boundsOf, toPoint } from '#/domain/places/geo';
import type { Point } from '#/platform/mapTypes';
import { flags } from '#/services/flags';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { showInMapsApp } from '../../handOff';
import {
  locationFacts,
  type MapListing,
  withLocationRecord,
  ZOOM_LEVEL,
  ZOOM_LEVEL_APPROX,
} from '../../location';
import { getAllPOIsAction, selectPoiGroups } from '../../state/pointsOfInterest';
import { useMapEvents } from '../../useMapEvents';
import { MultiSelectionBoxNearBy } from '../nearby/chipRows';
import { PlaceMarkers, selectedPois } from '../nearby/PlaceMarkers';
import { DeedLocation } from './DeedLocation';
import { MapBox, PreviewCover } from './frames';
import { CustomCalloutSmallMap, HomeMarker, ListingMarker } from './markers';

type ListingMapProps = {
  propertyData: MapListing;
  /** An auction's map: always the exact position, with directions and points of interest. */
  exact?: boolean;
  /** On an auction's page. */
  isADP?: boolean;
  /** The listing comes from the advertising-licence register, which has the deed's location text. */
  isZoziProp?: boolean;
  zoziMojDesc?: string;
};

/** The location block of a detail page: a still map that opens the full-screen one. */
export function ListingMap({ propertyData, exact, isADP, isZoziProp, zoziMojDesc }: ListingMapProps) {
  const navigation = useAppNavigation();
  const { track, mainType } = useMapEvents();
  const data = withLocationRecord(propertyData);
  const point = toPoint(data.location);
  if (!point && !isZoziProp) return null;

  const open = (event: string) => {
    const route = exact ? routes.PROPERTY_DETAIL_PAGE_BIG_MAP : routes.PROPERTY_DETAIL_PAGE_BIG_MAP_APPROX;
    navigation.navigate(route, { data, isADP });
    track(event, exact ? mainType() : locationFacts(data));
  };
  const directions = (
    <RoundButton
      source={ICONOGRAPHY.DIRECTIONS}
      turns
      size={40}
      iconSize={20}
      color={tone.accent}
      label={strings('propertyInfo.gotoLocation')}
      onPress={() => showInMapsApp(data.location ?? {}, data.propertyInfo?.address)}
    />
  );
  const Preview = exact ? ExactPreview : ApproxPreview;
  return (
    <DetailSection
      title={strings(exact ? 'surrounding.locationAndNearby' : 'MyRequirementDetails.location')}
      action={exact && point ? directions : undefined}
      isFullWidth
    >
      {isZoziProp ? <DeedLocation text={zoziMojDesc} /> : null}
      {point ? (
        <Preview key={`${data.id} ${point}`} data={data} point={point}>
          <PreviewCover
            onPress={() => open(events.MAP_IMAGE_CLICKED)}
            onExpand={() => open(events.MAP_EXPAND_ICON_CLICKED)}
          />
        </Preview>
      ) : null}
    </DetailSection>
  );
}

type PreviewProps = { data: MapListing; point: Point; children: ReactNode };

const ApproxPreview = ({ data: { isApproxLocation }, point, children }: PreviewProps) => (
  <MapBox>
    <MapView
      camera={{ center: point, zoom: ZOOM_LEVEL_APPROX }}
      gestures={false}
      markers={
        <>
          <ListingMarker point={point} isApprox={isApproxLocation} />
          {isApproxLocation ? <CustomCalloutSmallMap point={point} /> : null}
        </>
      }
    >
      {children}
    </MapView>
  </MapBox>
);

const OVERVIEW_ZOOM = 11;
/** Pins stand above their points. */
const PIN_ROOM = { top: 64, right: 30, bottom: 30, left: 30 };

function ExactPreview({ data, point, children }: PreviewProps) {
  const dispatch = useAppDispatch();
  const map = useRef<MapHandle>(null);
  const groups = useApp(selectPoiGroups);
  const places = selectedPois(groups);

  const requestPlaces = useEffectEvent(() => dispatch(getAllPOIsAction(data.location ?? {})));
  useEffect(() => {
    if (flags.IS_AMENITIES_MAPBOX_ENABLED) requestPlaces();
  }, []);

  const framePlaces = useEffectEvent(() => {
    const bounds = places.length ? boundsOf([point, ...places.map(place => place.point)]) : undefined;
    if (bounds) map.current?.fit(bounds, { padding: PIN_ROOM, duration: 1000 });
    else map.current?.flyTo(point, { zoom: OVERVIEW_ZOOM, duration: 500 });
  });
  useEffect(() => {
    if (groups.length) framePlaces();
  }, [groups]);

  return (
    <>
      <MapBox>
        <MapView
          ref={map}
          camera={{ center: point, zoom: ZOOM_LEVEL, pitch: 50 }}
          gestures={false}
          markers={
            <>
              <PlaceMarkers places={places} />
              <HomeMarker point={point} />
            </>
          }
        >
          {children}
        </MapView>
      </MapBox>
      {flags.IS_AMENITIES_MAPBOX_ENABLED ? <MultiSelectionBoxNearBy showNearbyText /> : null}
    </>
  );
}
