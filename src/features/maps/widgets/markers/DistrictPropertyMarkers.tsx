import type { Id } from '#/domain/listing/listingRecord';
import { toPoint } from '#/domain/places/geo';
import { useMark } from '#/features/saved/useMark';
import { MapMarker } from '#/platform/MapCanvas';
import { same } from '#/services/formats';
import { CustomMarkerView } from './CustomMarkerView';
import { type PinProperties, pinLabel } from './pinLook';

/** A listing as a GeoJSON point. */
export type Pin = { geometry?: { coordinates?: readonly unknown[] }; properties?: PinProperties | null };

type Props<Value> = {
  value?: Value | null;
  /** The pin's position in its collection: later pins lie over earlier ones. */
  index: number;
  selectedMarker?: Id | null;
  /** Taps do nothing while the map is fetching. */
  isFetchingMB?: boolean;
  /** Buy or rent. */
  propertyStatus?: string;
  onPressSelectedPropertyMarker: (value: Value) => void;
};

/** Above the count markers. */
const LOWEST_PIN = 2;

/** One listing's price marker at its place, greyed once the user has saved, contacted or seen the listing. */
export function DistrictPropertyMarkers<Value extends Pin>({
  value,
  index,
  selectedMarker,
  isFetchingMB,
  propertyStatus,
  onPressSelectedPropertyMarker,
}: Props<Value>) {
  const pin = value?.properties;
  const isFav = useMark('saved', pin?.id);
  const isContacted = useMark('contacted', pin?.id);
  const isSeen = useMark('seen', pin?.id);
  const point = toPoint(value?.geometry?.coordinates);
  if (!value || !pin?.showMarker || !point) return null;

  const label = pinLabel(pin, propertyStatus);
  const isSelected = same(selectedMarker, pin.id);
  return (
    <MapMarker
      point={point}
      label={label}
      zIndex={LOWEST_PIN + index}
      isSelected={isSelected}
      testID="priceMarker"
      onPress={() => isFetchingMB || onPressSelectedPropertyMarker(value)}
    >
      <CustomMarkerView
        pin={pin}
        label={label}
        isSelected={isSelected}
        isVisited={isFav || isContacted || isSeen}
      />
    </MapMarker>
  );
}
