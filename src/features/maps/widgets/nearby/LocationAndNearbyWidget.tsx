/*
 * Shows a listing's position on a small map with chips that switch categories of nearby places on
 * and off. The outer widget checks that there is a readable position and at least one category,
 * then mounts the inner view under a key built from listing and position. The inner view creates
 * one surroundings store per mount and reads its entries through useSurroundings. Those entries
 * feed both map and chips, a chip's tap goes to the store's toggle, and a press on the map opens
 * the full-screen version with the same data.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { markerShadow } from '#/components/map/Callout';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import type { Point } from '#/platform/mapTypes';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { ButtonList, createSurroundings, type SurroundingsEntry } from '../../state/surroundings';
import { useMapEvents } from '../../useMapEvents';
import { useSurroundings } from '../../useSurroundings';
import { MapBox, PreviewCover } from '../location/frames';
import { MultiSelectionBox } from './chipRows';
import { SurroundMap } from './SurroundMap';

type Props = {
  data: ListingRecord;
  /** The categories to start with, such as those that an auction's slice has kept. */
  buttonList?: readonly SurroundingsEntry[];
  parentScreen?: string;
  isCompound?: boolean;
  isAuction?: boolean;
  auctionDetails?: object;
};

/** A block of a detail page: the listing on a still map, with nearby places by category. */
export function LocationAndNearbyWidget({ buttonList = ButtonList, ...props }: Props) {
  const point = toPoint(props.data.location);
  // The checks sit outside the inner view so that its hooks run only with a valid point, and no
  // store is created for a block that stays hidden.
  if (!point || !buttonList.length) return null;
  return (
    <SurroundingSmallView
      key={`${props.data.id} ${point}`}
      {...props}
      title={strings('surrounding.locationAndNearby')}
      buttonList={buttonList}
      point={point}
    />
  );
}

type SmallViewProps = Props & { point: Point; title?: string };

/** Another listing needs another `key`. */
function SurroundingSmallView({ data, point, title, buttonList, ...page }: SmallViewProps) {
  const navigation = useAppNavigation();
  const { track } = useMapEvents();
  // The initialiser runs once per mount, so a later change of `data`, `point` or `buttonList` does
  // not rebuild the store. The key given by the parent covers a new listing or position, but not a
  // new list of categories alone. A point holds longitude at index 0 and latitude at index 1.
  const [surroundings] = useState(() =>
    createSurroundings(data.id, { lon: point[0], lat: point[1] }, buttonList),
  );
  const entries = useSurroundings(surroundings, page.isAuction);
  // Compounds keep their city under another property than single listings. When that property is
  // missing, the city is undefined and its badge is left out.
  const city = (page.isCompound ? data.projectInfo : data.propertyInfo)?.city;

  // Passes on both the current entries and the store itself, so the large map can start from the
  // chosen categories and work with their state.
  const openInLargeView = () => {
    track(events.STATIC_MAP_IMAGE_CLICKED_EVENT);
    navigation.navigate(routes.SURROUND_AREA_MAP, {
      ...page,
      _apiData: data,
      _buttonList: entries,
      surroundings,
      isPDPRevamped: true,
    });
  };

  // A fallback for an empty title; LocationAndNearbyWidget passes its own.
  const defaultTitle = page.isCompound ? 'compound.neighbourhoodAmenities' : 'surrounding.surroundArea';
  return (
    <DetailSection title={title || strings(defaultTitle)} isFullWidth>
      <MapBox>
        <SurroundMap point={point} buttonList={entries}>
          <PreviewCover onPress={openInLargeView} onExpand={openInLargeView}>
            {city ? (
              <View style={styles.city}>
                <Text style={styles.cityText}>{city}</Text>
              </View>
            ) : null}
          </PreviewCover>
        </SurroundMap>
      </MapBox>
      <MultiSelectionBox buttonList={entries} onToggle={surroundings.toggle} />
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  city: {
    ...markerShadow,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: tone.white,
  },
  cityText: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular() },
});
