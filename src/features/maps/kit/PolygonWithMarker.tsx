/*
 * Turns one area into a map outline and a count marker, which appear independently: an area
 * without a usable outline can still show its count, and the reverse. The type decides most of the
 * look, since only a district can be chosen or take the caller's line colour. Presses on either
 * part go through `report`, which hands the whole item back with its index and type.
 */
import { StyleSheet, View } from 'react-native';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { polygonOf, toPoint } from '#/domain/places/geo';
import { isRTL } from '#/platform/direction';
import { MapMarker, MapShape } from '#/platform/MapCanvas';
import { consts } from '#/services/names/consts';
import { CircularMarker } from './CircularMarker';

/** A city, zone or district with its outline and its number of listings. */
export type Area = {
  polygons?: readonly unknown[];
  center?: object;
  count?: number;
  ar?: { name?: string };
  en?: { name?: string };
};

/**
 * The item keeps its own type through the generic, so a handler gets back the fields that it has
 * beyond `Area`.
 */
type OnPress<Item> = (geoItem: Item, itemIndex: number, type: string) => void;
type Props<Item> = {
  geoItem: Item;
  type: string;
  itemIndex: number;
  isActive?: boolean;
  onPolygonPress?: OnPress<Item>;
  onMarkerPress?: OnPress<Item>;
  /** For districts; other areas have a grey line. */
  strokeColor?: string;
  /**
   * Gives way to a stronger accent fill while a district is chosen.
   */
  fillColor?: string;
  strokeWidth?: number;
  /**
   * Concerns the outline alone; the count marker still answers presses when this is false.
   */
  tappable?: boolean;
  /** The map of a requirement's districts shows no counts. */
  isShareRequirement?: boolean;
};

/** One area's outline with its count at the centre. */
export function PolygonWithMarker<Item extends Area>({
  geoItem,
  type,
  itemIndex,
  isActive,
  onPolygonPress,
  onMarkerPress,
  strokeColor = tone.accent,
  fillColor = faded(tone.accent, 0.2),
  strokeWidth = 1,
  tappable = true,
  isShareRequirement,
}: Props<Item>) {
  // A missing count becomes 0 and so hides the marker, as no marker is drawn for an empty area.
  const { polygons, count = 0 } = geoItem;
  const isDistrict = type === consts.DISTRICT;
  // An active zone or city looks the same as an inactive one. An active district gets the fill of
  // 0.4 and loses its count marker.
  const isChosen = isActive && isDistrict;
  const outline = polygonOf(polygons);
  const center = toPoint(geoItem.center);
  // An area without a name in the current language gives an empty string: the label then holds
  // just the count, and a zone shows no text below its discs.
  const name = (isRTL() ? geoItem.ar : geoItem.en)?.name ?? '';
  // Gives undefined when there is no handler, so the shape or marker gets no press handler at all
  // instead of one that does nothing.
  const report = (onPress?: OnPress<Item>) => onPress && (() => onPress(geoItem, itemIndex, type));
  return (
    <>
      {outline ? (
        <MapShape
          data={outline}
          layers={[
            { type: 'fill', color: isChosen ? faded(tone.accent, 0.4) : fillColor },
            { type: 'line', color: isDistrict ? strokeColor : tone.faint, width: strokeWidth },
          ]}
          onPress={tappable ? report(onPolygonPress) : undefined}
        />
      ) : null}
      {center && count > 0 && !isShareRequirement && !isChosen ? (
        <MapMarker
          point={center}
          label={`${name} (${count})`}
          anchor="center"
          onPress={report(onMarkerPress)}
        >
          <View style={styles.marker}>
            <CircularMarker propertyCount={count} />
            {type === consts.ZONE && name ? <Text style={styles.name}>{name}</Text> : null}
          </View>
        </MapMarker>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  marker: { alignItems: 'center' },
  name: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmall(),
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
});
