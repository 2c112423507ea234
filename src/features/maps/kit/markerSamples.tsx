/*
 * Builds sample maps and rows of markers from fixed data, so that the map components can be seen
 * in their different states. `SearchMap` is the interactive one: its state holds the region, the
 * selected pin and the chosen district, and the map's callbacks feed them. The other samples hold
 * no state of their own and spell out each look through props. All of them end up in the exported
 * `samples` list.
 */
import type { FeatureCollection } from 'geojson';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Callout } from '#/components/map/Callout';
import { DiscPin } from '#/components/map/DiscPin';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { DISTRICTS, HOME, type Sample, say } from '#/components/samples';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { boundsOf } from '#/domain/places/geo';
import type { Point, Region } from '#/platform/mapTypes';
import { priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { BottomToastMessageView } from '../widgets/BottomToastMessageView';
import { CityDistrictZoneMarker } from '../widgets/markers/CityDistrictZoneMarker';
import { CustomMarkerView } from '../widgets/markers/CustomMarkerView';
import { DistrictPropertyMarkers } from '../widgets/markers/DistrictPropertyMarkers';
import type { PinProperties } from '../widgets/markers/pinLook';
import { NonZoneDistrictKml, type OutlineProperties, SelectedDistrictKml } from '../widgets/outlines';
import { ScaleBarView } from '../widgets/ScaleBar';
import { CustomMarker } from './CustomMarker';
import { PolygonWithMarker } from './PolygonWithMarker';
import { ScrollableBottomSheet } from './ScrollableBottomSheet';

/**
 * Spread into two of the pins to mark them as compounds.
 */
const PROJECT = { propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID };
/**
 * The literals are checked one by one with `satisfies`, then widened to `PinProperties` so that
 * the later code can read fields which some of them lack. The positions form three columns, each
 * pin a little south of the one before: index 4 lands at 46.615 + 0.035 = 46.65 east and 24.8 -
 * 0.032 = 24.768 north.
 */
const PINS = (
  [
    { price: `${priceConverter(950_000)}` },
    { price: `${priceConverter(2_300_000)}`, isVerified: true },
    { showPropertyType: say('فيلا', 'Villa') },
    { price: `${priceConverter(780_000)}`, ...PROJECT },
    { price: `${priceConverter(4_300_000)}`, subsPkg: consts.PREMIUM_LISTING, isVerified: true },
    { price: `${priceConverter(1_200_000)}`, subsPkg: consts.PREMIUM_LISTING_COMPOUND, ...PROJECT },
  ] satisfies PinProperties[]
).map((pin: PinProperties, index) => ({
  geometry: { coordinates: [46.615 + (index % 3) * 0.035, 24.8 - index * 0.008] },
  properties: { ...pin, id: `sample-${index}`, showMarker: true },
}));

/**
 * The south-west corner is repeated at the end because a GeoJSON ring has to be closed.
 */
const square = (west: number, south: number): Point[] => [
  [west, south],
  [west + 0.04, south],
  [west + 0.04, south + 0.025],
  [west, south + 0.025],
  [west, south],
];

/**
 * Two outlines side by side, 0.04 degrees wide with a gap of 0.01. The array index serves as the
 * district's id, and `choose` relies on that. The `type` property is all that differs between a
 * chosen district and the other; the geometry stays the same.
 */
const districts = (chosen?: Id): FeatureCollection => ({
  type: 'FeatureCollection',
  features: [46.605, 46.655].map((west, id) => ({
    type: 'Feature',
    properties: { type: id === chosen ? 'districtSelected' : 'district', district_id: id },
    geometry: { type: 'Polygon', coordinates: [square(west, 24.72)] },
  })),
});

/**
 * A pin and a district are selected separately: a press on the map itself clears the pin and
 * leaves the district chosen.
 */
function SearchMap() {
  const map = useRef<MapHandle>(null);
  // Undefined until the map is ready; the message gets a zoom of 0 until then.
  const [region, setRegion] = useState<Region>();
  const [selected, setSelected] = useState<Id>();
  const [district, setDistrict] = useState<Id>();
  // Rebuilt on each render from the chosen id, so both outline layers always see the same choice.
  const outlines = districts(district);
  // The id doubles as an index into the features; `Number` is there because an `Id` need not be a
  // number by type. The features are still those of the previous choice, which does no harm, as
  // only their geometry is read. Without bounds the district is marked and the camera stays put.
  const choose = ({ district_id }: OutlineProperties) => {
    setDistrict(district_id);
    const bounds = boundsOf(outlines.features[Number(district_id)]);
    if (bounds) map.current?.fit(bounds);
  };
  // Mind the order of coordinates: `centerCoordinates` has the latitude first, whereas the pins
  // have the longitude first. The three area markers lie along 24.825, north of the pins, and the
  // districts end at 24.745, south of them, so nothing is hidden by overlap between the groups.
  return (
    <MapView
      ref={map}
      camera={{ center: [46.65, 24.765], zoom: 11 }}
      style={styles.map}
      onReady={setRegion}
      onMoved={setRegion}
      onPress={() => setSelected(undefined)}
      shapes={
        <>
          <NonZoneDistrictKml citiesKML={outlines} onPress={choose} />
          <SelectedDistrictKml citiesKML={outlines} />
        </>
      }
      markers={
        <>
          {(['city', 'zone', 'district'] as const).map((type, index) => (
            <CityDistrictZoneMarker
              key={type}
              item={{
                type,
                name_en: ['Riyadh', 'North', 'Al Malqa'][index],
                name_ar: ['الرياض', 'الشمال', 'الملقا'][index],
                count: 120,
                centerCoordinates: [24.825, 46.61 + index * 0.038],
              }}
            />
          ))}
          {PINS.map((pin, index) => (
            <DistrictPropertyMarkers
              key={pin.properties.id}
              value={pin}
              index={index}
              selectedMarker={selected}
              onPressSelectedPropertyMarker={({ properties }) => setSelected(properties.id)}
            />
          ))}
        </>
      }
    >
      <ScaleBarView currentZoomRegionData={region} bottom={72} />
      <BottomToastMessageView
        zoomLevel={region?.zoom ?? 0}
        propertyCount={PINS.length}
        totalCount={120}
        style={styles.message}
      />
    </MapView>
  );
}

/**
 * One zone and one district next to each other, to compare their line colours and the discs for
 * 1204 and 42. Each centre is the middle of its square: 46.605 + 0.02 = 46.625 and 24.72 + 0.0125
 * = 24.7325. Only the zone shows its name under the count.
 */
const AreaMap = () => (
  <MapView
    camera={{ bounds: [46.6, 24.69, 46.7, 24.75] }}
    gestures={false}
    style={styles.lowMap}
    shapes={[consts.ZONE, consts.DISTRICT].map((type, index) => (
      <PolygonWithMarker
        key={type}
        type={type}
        itemIndex={index}
        geoItem={{
          polygons: square(46.605 + index * 0.05, 24.72),
          center: { lat: 24.7325, lon: 46.625 + index * 0.05 },
          count: index ? 42 : 1204,
          en: { name: 'North' },
          ar: { name: 'الشمال' },
        }}
      />
    ))}
  >
    <ScrollableBottomSheet snapPoints={[90, 240]} propertyList={[{ title: HOME }, { title: HOME }]} />
  </MapView>
);

/**
 * Shows each pin twice, first selected and then visited: six pins in two states make twelve
 * markers. The state's name is part of the key, as in `sample-0isSelected`, because the pin's id
 * alone would occur twice. A pin without a price is labelled by its property type.
 */
const PinStates = () => (
  <View style={styles.row}>
    {[{ isSelected: true }, { isVisited: true }].flatMap(state =>
      PINS.map(({ properties: pin }) => (
        <CustomMarkerView
          key={pin.id + Object.keys(state)}
          pin={pin}
          label={pin.showPropertyType || String(pin.price)}
          {...state}
        />
      )),
    )}
  </View>
);

/**
 * Worked out once, when the module loads, and shared by the bubbles below.
 */
const currencyType = say('ر.س', 'SAR');
/**
 * The bubbles share out the options of `CustomMarker`: a white border with the seen mark, a
 * verified rental with the heart, a compound with the contacted mark, and a sold listing whose
 * strip is bordered because `selected` has an id. One mark is set on a bubble at most, so none
 * hides another.
 */
const Bubbles = () => (
  <View style={styles.row}>
    <CustomMarker price={950_000} currencyType={currencyType} isNormal isSeen />
    <CustomMarker
      price={85_000}
      currencyType={currencyType}
      propertyFor={consts.PROPERTY_RENT}
      isVerified
      isFav
    />
    <CustomMarker price={1_250_000} currencyType={currencyType} isCompound isContacted />
    <CustomMarker price={2_000_000} currencyType={currencyType} isSoldOrRented selected={{ id: 1 }} />
    <Callout text={DISTRICTS[0]} />
    <DiscPin icon={ICONOGRAPHY.HOME} />
    <DiscPin icon={ICONOGRAPHY.MOSQUE} color={tone.green} size={28} hasPointer={false} />
  </View>
);

/**
 * The names tell which components an element shows; `MapView` stands for the whole search map with
 * its pins, outlines, scale bar and message.
 */
export const samples: Sample[] = [
  { name: 'MapView', element: <SearchMap />, isWide: true },
  { name: 'CustomMarkerView: selected, visited', element: <PinStates /> },
  { name: 'CustomMarker, Callout, DiscPin', element: <Bubbles /> },
  { name: 'PolygonWithMarker, ScrollableBottomSheet', element: <AreaMap />, isWide: true },
];

/**
 * The maps need a set height here, since nothing around them in these samples gives one.
 */
const styles = StyleSheet.create({
  map: { height: 520 },
  lowMap: { height: 320 },
  message: { position: 'absolute', start: 0, end: 0, bottom: 12 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: tone.mist,
  },
});
