/*
 * Puts a labelled box on the map for a city, zone or district. The item's type decides three
 * things together: whether anything is drawn, whether the label carries a count, and which box and
 * text styles apply. A press hands the whole item back to the caller, and without a handler the
 * marker gets no press action.
 */
import { StyleSheet, View } from 'react-native';
import { markerShadow } from '#/components/map/Callout';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import { isRTL } from '#/platform/direction';
import { MapMarker } from '#/platform/MapCanvas';

/** A place with the number of listings that match in it. */
export type CountItem = {
  type?: string;
  name_en?: string;
  name_ar?: string;
  count?: number;
  /** Latitude first. */
  centerCoordinates?: readonly (number | string)[];
  cityId?: Id;
  zoneId?: Id;
  districtId?: Id;
};

type Props<Item> = { item: Item; onClickMarker?: (item: Item) => void };

/** The name of a city, or the name and count of a zone or district, at the place's centre. */
export function CityDistrictZoneMarker<Item extends CountItem>({ item, onClickMarker }: Props<Item>) {
  const { type, count, centerCoordinates } = item;
  // The coordinates come latitude first while a map point is longitude first, so the axes are
  // named here instead of passing the array on.
  const point = toPoint({ lat: centerCoordinates?.[0], lon: centerCoordinates?.[1] });
  // Besides skipping unusable items, this narrows `type` to the three keys that `boxes` and
  // `labels` have, which the lookups below rely on.
  if (!point || (type !== 'city' && type !== 'zone' && type !== 'district')) return null;
  const name = (isRTL() ? item.name_ar : item.name_en) ?? '';
  // A zone named North with 12 listings reads "North (12)", and a city of that name just "North".
  // A count of 0 is still printed, since `??` replaces only null and undefined.
  const label = type === 'city' ? name : `${name} (${count ?? ''})`;
  return (
    <MapMarker
      point={point}
      label={label}
      anchor="center"
      zIndex={1}
      testID="countMarker"
      onPress={onClickMarker && (() => onClickMarker(item))}
    >
      <View style={[boxes.box, boxes[type]]}>
        <Text style={[labels.label, labels[type]]}>{label}</Text>
      </View>
    </MapMarker>
  );
}

/**
 * The keys `city`, `zone` and `district` must match the accepted types and those of `labels`. The
 * variant follows `box` in the style array, so it wins where both set a property.
 */
const boxes = StyleSheet.create({
  box: {
    ...markerShadow,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    backgroundColor: tone.white,
  },
  city: { borderRadius: 4, borderColor: tone.ink },
  zone: { borderRadius: 8, borderColor: tone.accent },
  district: { borderRadius: 20, borderColor: tone.accent },
});
const labels = StyleSheet.create({
  label: { ...fonts.fontFamilyMedium(), textAlign: 'center' },
  city: { ...fontSize.fontSizeRegular(), color: tone.ink },
  zone: { ...fontSize.fontSizeSmallRegular(), color: tone.accent },
  district: { ...fontSize.fontSizeSmall(), color: tone.accent },
});
