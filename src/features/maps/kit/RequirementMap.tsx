/*
 * Shows a map that can't be moved, with a button over it that opens the page for choosing
 * districts. `areaOf` turns the chosen city and zone into the description which that page
 * receives, and its result also decides whether the button is enabled. The `location` prop only
 * moves the map; it has no part in what is passed on. The number of districts chosen so far
 * changes just the button's text.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { type MapHandle, MapView } from '#/components/map/MapView';
import type { Id } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import type { LocationInfo } from '#/domain/places/geography';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { LatLon } from '#/services/placeService/client';
import { strings } from '#/services/texts';
import { DEFAULT_POINT, SURROUNDINGS_ZOOM } from '../location';

type Choice = {
  /**
   * The city's id and name sit at different depths: the name is read from the nested
   * `selectedItem`.
   */
  selectedCityItem?: { id?: Id; selectedItem?: { name?: string } };
  selectedZoneItem?: { id?: Id; name?: string; center?: LatLon };
  /** The whole city is meant, even with a zone chosen. */
  isCitySelected?: boolean;
};

/** The area whose districts the next page offers; undefined while neither a zone nor a whole city is chosen. */
function areaOf({
  selectedCityItem: city,
  selectedZoneItem: zone,
  isCitySelected,
}: Choice): LocationInfo | undefined {
  // Only undefined counts as no zone, so a zone with the id 0 is accepted. A whole city passes
  // even without a zone.
  if (!isCitySelected && zone?.id === undefined) return undefined;
  const { lat, lon } = consts.DEFAULT_LOCATION;
  // The last spread settles whether city or zone applies. With zone 5 chosen, the result carries
  // its id, name and centre; if the whole city is also selected, the zone is dropped for a null
  // id, an empty name and the default location as centre.
  return {
    cityId: city?.id,
    cityName: city?.selectedItem?.name,
    districtId: null,
    hasZone: true,
    kmlFor: consts.DISTRICT,
    kmlUpdateRequied: true,
    ...(isCitySelected
      ? { center: { lat, lon }, zoneId: null, zoneName: '' }
      : { center: zone?.center, zoneId: zone?.id, zoneName: zone?.name }),
  };
}

/**
 * The choice and the map's own props arrive together; the component separates them again with a
 * rest pattern.
 */
type RequirementMapProps = Choice & {
  location?: LatLon;
  /** The districts chosen so far. */
  dis?: readonly unknown[];
};

/** The still map of the requirement form, whose button leads to the choice of districts. It fills its parent. */
export function RequirementMap({
  location,
  dis = [],
  isCitySelected = false,
  ...chosen
}: RequirementMapProps) {
  const navigation = useAppNavigation();
  const map = useRef<MapHandle>(null);
  // `toPoint` puts the longitude first, the order that the map's camera expects.
  const [longitude, latitude] = toPoint(location) ?? DEFAULT_POINT;
  // Depends on the two numbers and not on the `location` object, so an equal position in a new
  // object doesn't start a flight.
  useEffect(() => map.current?.flyTo([longitude, latitude]), [longitude, latitude]);

  // The flag was taken out of `chosen` to give it a default, so it has to be put back here.
  const locationInfo = areaOf({ ...chosen, isCitySelected });
  // The button is disabled while `locationInfo` is undefined, so the page is opened with an area
  // to work on.
  const open = () =>
    navigation.navigate(routes.SHARE_REQUIREMENT_MAP_VIEW, {
      selectedCityItem: chosen.selectedCityItem,
      locationInfo,
    });
  return (
    <MapView
      ref={map}
      camera={{ center: [longitude, latitude], zoom: SURROUNDINGS_ZOOM }}
      gestures={false}
      style={styles.map}
    >
      <View style={styles.cover}>
        <Press
          look={locationInfo ? 'outlined' : 'plain'}
          icon={ICONOGRAPHY.MAP_MARKER}
          iconSize={16}
          text={strings(dis.length ? 'postRequirement.manageDistrict' : 'postRequirement.chooseDistrictMap')}
          disabled={!locationInfo}
          onPress={open}
        />
      </View>
    </MapView>
  );
}

/**
 * The cover lies over the whole map and centres the button on it; its padding keeps a long text
 * off the edges.
 */
const styles = StyleSheet.create({
  map: { borderRadius: 12 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
