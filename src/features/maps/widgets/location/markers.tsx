import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MarkerBlueMB, MarkerRoundMB, RedMarkerMb } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Callout } from '#/components/map/Callout';
import { DiscPin } from '#/components/map/DiscPin';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { MapMarker } from '#/platform/MapCanvas';
import type { Point } from '#/platform/mapTypes';
import type { Place } from '#/services/placeService/client';
import { strings } from '#/services/texts';

/** Places lie at 0, below the listing; callouts lie over both. */
export const LAYERS = { listing: 1, callout: 2 };
/** Lifts a callout over the round area of an approximate position. */
export const ABOVE_AREA = { paddingBottom: 62 };

/** The listing as a pin, or as a round area when its position is approximate. */
export const ListingMarker = ({ point, isApprox }: { point: Point; isApprox?: boolean }) => (
  <MapMarker
    point={point}
    label={strings(isApprox ? 'surrounding.approximateArea' : 'surrounding.listingPin')}
    anchor={isApprox ? 'center' : 'bottom'}
    zIndex={LAYERS.listing}
  >
    {isApprox ? <MarkerRoundMB /> : <MarkerBlueMB />}
  </MapMarker>
);

/** Says that the round area below it is all that is known. */
export const CustomCalloutSmallMap = ({ point }: { point: Point }) => (
  <MapMarker point={point} label={strings('surrounding.showingApproxLoc')} zIndex={LAYERS.callout}>
    <View style={ABOVE_AREA}>
      <Callout text={strings('surrounding.showingApproxLoc')} style={styles.roomy} />
    </View>
  </MapMarker>
);

export const DestinationMarker = ({ point, name }: Place) => (
  <MapMarker point={point} label={name || strings('surrounding.destination')} zIndex={LAYERS.listing}>
    <RedMarkerMb />
  </MapMarker>
);

type HomeMarkerProps = {
  point: Point;
  /** With it, a tap on the pin shows or hides a button that leads to the phone's navigation. */
  onNavigate?: () => void;
  startsOpen?: boolean;
};

/** The listing among nearby places. */
export function HomeMarker({ point, onNavigate, startsOpen = false }: HomeMarkerProps) {
  const [isOpen, setIsOpen] = useState(startsOpen);
  const navigate = strings('propertyInfo.gotoLocation');
  return (
    <>
      <MapMarker
        point={point}
        label={strings('surrounding.listingPin')}
        zIndex={LAYERS.listing}
        onPress={onNavigate && (() => setIsOpen(!isOpen))}
      >
        <DiscPin icon={ICONOGRAPHY.HOME} size={48} />
      </MapMarker>
      {isOpen && onNavigate ? (
        // It hangs below the point: above, its box would cover the pin and take its taps.
        <MapMarker point={point} anchor="top" label={navigate} zIndex={LAYERS.callout} onPress={onNavigate}>
          <View style={styles.navigate}>
            <Picture source={ICONOGRAPHY.MAP_MARKER_FILLED} size={16} tint={tone.white} />
            <Text style={styles.navigateText}>{navigate}</Text>
            <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={12} tint={tone.white} />
          </View>
        </MapMarker>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  roomy: { paddingHorizontal: 12, paddingVertical: 6 },
  navigate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    marginTop: 6,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: tone.accent,
  },
  navigateText: { ...fonts.fontFamilySemiBold(), color: tone.white },
});
