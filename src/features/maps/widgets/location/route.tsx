/*
 * Draws a driving route on a map: a line, a dot at its start and a callout with the destination's
 * name, distance and driving time. DistanceMarker and CustomCallOutView each take a ShownRoute,
 * choose a spot for the callout and turn metres and seconds into text in their own way. Both hand
 * the result to RouteCallout, which does the layout. DistanceMarker takes the point at half the
 * line's length rounded down, and falls back to the destination's own point when the line is
 * empty.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { Callout } from '#/components/map/Callout';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { MapMarker, MapShape } from '#/platform/MapCanvas';
import type { Point } from '#/platform/mapTypes';
import { strings } from '#/services/texts';
import { readableName, secondsToHms } from '../../location';
import type { ShownRoute } from '../../useDrivingRoute';
import { ABOVE_AREA, LAYERS } from './markers';

/**
 * The white layer is 3 wider than the accent layer and is listed before it, so it shows as a rim:
 * a width of 7 gives 10 of white under 7 of accent, or 1.5 on each side.
 */
export const RouteLine = ({ line, width }: { line: Point[]; width: number }) => (
  <MapShape
    id="routeLine"
    data={{ type: 'LineString', coordinates: line }}
    layers={[
      { type: 'line', color: tone.white, width: width + 3 },
      { id: 'lines', type: 'line', color: tone.accent, width },
    ]}
  />
);

/** Where a route starts within the round area of an approximate listing. */
export const RouteStart = ({ point }: { point: Point }) => (
  <MapMarker point={point} anchor="center" label={strings('surrounding.routeStart')} zIndex={LAYERS.callout}>
    <View style={styles.start} />
  </MapMarker>
);

/**
 * The keys also define which figures RouteCallout accepts, so a new figure needs an entry here
 * before a caller can pass it.
 */
const ICONS = { distance: ICONOGRAPHY.MAP_MARKER, time: IMAGES.CAR };

type RouteCalloutProps = {
  point: Point;
  name?: string;
  /** In the order in which they are shown; an empty one is left out. */
  figures: { [Figure in keyof typeof ICONS]?: string };
  /**
   * Shifts the callout by ABOVE_AREA, for when it stands at an area's centre instead of on the
   * line.
   */
  isAboveArea?: boolean;
};

/** The destination's name with the route's length and driving time. */
function RouteCallout({ point, name, figures, isAboveArea }: RouteCalloutProps) {
  // Object.entries keeps the order in which the caller wrote the keys, which is why one callout
  // shows time first and the other distance first. Filtering before the map keeps index 0 for the
  // first figure really shown, so that one gets no divider.
  const shown = (Object.entries(figures) as [keyof typeof ICONS, string][]).filter(([, text]) => text);
  // The marker's spoken form of what the callout shows; a missing name is dropped, so the label
  // does not begin with a comma.
  const label = [name, ...shown.map(([, text]) => text)].filter(Boolean).join(', ');
  return (
    <MapMarker point={point} label={label} zIndex={LAYERS.callout} testID="routeCallout">
      <View style={isAboveArea && ABOVE_AREA}>
        <Callout style={styles.box}>
          {name ? (
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          ) : null}
          <View style={styles.figures}>
            {shown.map(([figure, text], index) => (
              <View key={figure} style={[styles.figure, index > 0 && styles.divided]}>
                <Picture source={ICONS[figure]} size={14} tint={tone.quiet} />
                <Text style={styles.figureText}>{text}</Text>
              </View>
            ))}
          </View>
        </Callout>
      </View>
    </MapMarker>
  );
}

/**
 * Keeps two decimals even for round values: 1234 gives "1.23" and 5000 gives "5.00".
 */
const kilometres = (metres: number) => (metres / 1000).toFixed(2);

/** The callout of the surroundings map. */
export const DistanceMarker = ({ route: { line, metres, seconds, to } }: { route: ShownRoute }) => (
  <RouteCallout
    point={line[Math.floor(line.length / 2)] ?? to.point}
    name={to.name}
    figures={{
      time: `${(seconds / 60).toFixed(2)} ${strings('surrounding.minute')}`,
      distance: `${kilometres(metres)} ${strings('surrounding.km')}`,
    }}
  />
);

/** Metres: a shorter route lies within the round area that it starts in. */
const WITHIN_AREA = 500;

/** The callout of a listing's full-screen map. `area` is the centre of an approximate listing's round area. */
export function CustomCallOutView({ route, area }: { route: ShownRoute; area?: Point }) {
  const { line, metres, seconds, to } = route;
  // A route of 499 metres with an `area` puts the callout at the area's centre; from 500 metres
  // on, or without an area, it goes on the line. Rounding up picks index 3 of 5 points. A line of
  // one point has nothing at index 1, so the destination's point is used.
  const overArea = metres < WITHIN_AREA ? area : undefined;
  return (
    <RouteCallout
      point={overArea ?? line[Math.ceil(line.length / 2)] ?? to.point}
      isAboveArea={Boolean(overArea)}
      name={readableName(to.name)}
      figures={{
        distance: `${kilometres(metres)} ${strings('propertyDetail.km')}`,
        time: secondsToHms(seconds),
      }}
    />
  );
}

/**
 * The start dot is a circle because its radius of 6 is half its side of 12.
 */
const styles = StyleSheet.create({
  start: {
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: tone.accent,
    backgroundColor: tone.white,
  },
  box: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 12 },
  name: { ...fonts.fontFamilySemiBold(), maxWidth: 200, marginBottom: 2, alignSelf: 'center' },
  figures: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  divided: { paddingStart: 8, borderStartWidth: 1, borderColor: tone.line },
  figureText: { ...fontSize.fontSizeSmallRegular(), color: tone.slate },
});
