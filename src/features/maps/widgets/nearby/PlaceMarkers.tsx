/*
 * Turns the selected categories into a flat list of places and draws a disc marker for each.
 * selectedPois and selectedSurroundings adapt two differently shaped sources to one reader,
 * selectedPlaces, so that PlaceMarkers handles a single type.
 */
import { DiscPin } from '#/components/map/DiscPin';
import { toPoint } from '#/domain/places/geo';
import { MapMarker } from '#/platform/MapCanvas';
import type { Place } from '#/services/placeService/client';
import { strings } from '#/services/texts';
import { type Category, type PlaceKind, placeKinds } from '../../placeKinds';
import type { PoiGroup } from '../../state/pointsOfInterest';
import type { SurroundingsEntry } from '../../state/surroundings';

export type MarkedPlace = Place & { kind: PlaceKind; key: string };

/** The places of the categories that are on; those without a readable position are left out. */
const selectedPlaces = <Entry extends Category>(
  entries: readonly Entry[],
  read: (entry: Entry) => [position: unknown, name?: string][],
) =>
  entries
    .filter(({ isSelected }) => isSelected)
    .flatMap(entry =>
      read(entry).flatMap(([position, name], index): MarkedPlace[] => {
        // An unreadable position yields an empty array, which flatMap drops. The index is counted
        // before that, so the second place of entry 3 has the key "3 1" even when the first is
        // left out.
        const point = toPoint(position);
        return point ? [{ point, name, kind: entry.kind, key: `${entry.id} ${index}` }] : [];
      }),
    );

/**
 * The reader returns position first and name second, the order that selectedPlaces unpacks.
 */
export const selectedPois = (groups: readonly PoiGroup[]) =>
  selectedPlaces(groups, ({ poi }) => poi.map(({ center, text }) => [center, text]));

export const selectedSurroundings = (entries: readonly SurroundingsEntry[]) =>
  selectedPlaces(entries, ({ data }) => data.map(({ coordinate, placeName }) => [coordinate, placeName]));

type PlaceMarkersProps = { places: readonly MarkedPlace[]; onPress?: (place: MarkedPlace) => void };

/**
 * A place without a name is labelled with its category's title. Without `onPress` the markers get
 * no press handler at all.
 */
export const PlaceMarkers = ({ places, onPress }: PlaceMarkersProps) =>
  places.map(place => {
    const { icon, color, title } = placeKinds[place.kind];
    return (
      <MapMarker
        key={place.key}
        point={place.point}
        label={place.name || strings(title)}
        testID={`place-${place.kind}`}
        onPress={onPress && (() => onPress(place))}
      >
        <DiscPin icon={icon} color={color} />
      </MapMarker>
    );
  });
