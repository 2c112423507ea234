/*
 * Builds samples of the location widgets around one fixed position and one made-up listing.
 * `Pickers` is the part with state: the map in the form and the expandable one read the same point
 * from `usePickedPoint` and write back to it, so a choice made in either shows in both. The
 * remaining samples pass fixed props, varied to show an exact and an approximate position.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { DISTRICTS, LONG, type Sample, say } from '#/components/samples';
import { strings } from '#/services/texts';
import { DEFAULT_POINT } from '../location';
import { usePickedPoint } from '../usePickedPoint';
import { ListingMap } from '../widgets/location/ListingMap';
import { LocationAndNearbyWidget } from '../widgets/nearby/LocationAndNearbyWidget';
import { ExpandMapLocation } from '../widgets/picker/ExpandMapLocation';
import { InputTextImage } from './InputTextImage';
import { MapLocation } from './MapLocation';
import { RequirementMap } from './RequirementMap';

const location = { lat: 24.806, lon: 46.598 };
/**
 * The least that the listing widgets are given here: an id, a position, a city and an address.
 */
const home = { id: 1, location, propertyInfo: { city: say('الرياض', 'Riyadh'), address: DISTRICTS[0] } };

/** Both pickers over one point, as a form would hold it. */
function Pickers() {
  const [isExpanded, setIsExpanded] = useState(false);
  // `follow` is given a bare point after a drag, while `hold` takes a point together with the name
  // that the expanded picker confirmed.
  const { point, name, hold, follow } = usePickedPoint({
    point: [location.lon, location.lat],
    name: DISTRICTS[0],
  });
  // The point can be undefined, and both pickers need numbers.
  const [lon, lat] = point ?? DEFAULT_POINT;
  // Three shapes of one position meet here: the hook has longitude first in an array,
  // `MapLocation` uses `lat` and `lon`, and `ExpandMapLocation` uses `lat` and `lng`. Swapping
  // them in a conversion would still type-check in the arrays. The circle is tied to the fixed
  // `location`, so it stays in place while the pin moves.
  return (
    <View style={styles.form}>
      <MapLocation
        location={{ lat, lon }}
        cityName={name}
        centerPoint={location}
        radius={400}
        pinSetLocation={to => follow([to.lon, to.lat])}
      />
      <Press look="soft" text={strings('surrounding.pickTitle')} onPress={() => setIsExpanded(true)} />
      <InputTextImage />
      <ExpandMapLocation
        visible={isExpanded}
        location={{ lat, lng: lon }}
        addressText={name}
        onPress={() => setIsExpanded(false)}
        confirmLocation={(to, text) => hold({ point: [to.lng, to.lat], name: text })}
      />
    </View>
  );
}

/**
 * `low` gives `RequirementMap` its height, as that map fills its parent.
 */
const styles = StyleSheet.create({ form: { gap: 12 }, low: { height: 180 } });

/**
 * The approximate listing is a copy of `home` with one more flag, so `home` itself stays exact for
 * the other samples.
 */
export const samples: Sample[] = [
  { name: 'LocationAndNearbyWidget', isWide: true, element: <LocationAndNearbyWidget data={home} /> },
  { name: 'MapLocation, ExpandMapLocation, InputTextImage', element: <Pickers /> },
  { name: 'ListingMap: exact', isWide: true, element: <ListingMap propertyData={home} exact isADP /> },
  {
    name: 'ListingMap: approximate, with the deed’s text',
    isWide: true,
    element: <ListingMap propertyData={{ ...home, isApproxLocation: true }} isZoziProp zoziMojDesc={LONG} />,
  },
  {
    name: 'RequirementMap',
    element: (
      <View style={styles.low}>
        <RequirementMap location={location} isCitySelected />
      </View>
    ),
  },
];
