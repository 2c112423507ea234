import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MapHandle, MapView } from '#/components/map/MapView';
import { Loader } from '#/components/notices/Loader';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { boundsOf, toPoint } from '#/domain/places/geo';
import { type ChosenDistrict, sameDistrict } from '#/domain/requirement/places';
import { selectDistrictOutlines } from '#/features/resultsMap/state/mapbox';
import { mapBoxPolygonActions } from '#/features/search/state/map';
import { isRTL } from '#/platform/direction';
import { MapMarker, MapShape } from '#/platform/MapCanvas';
import type { ShapeLayer } from '#/platform/mapLayers';
import type { Bounds, Point, Region } from '#/platform/mapTypes';
import type { Id } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';

type Outline = { id?: Id; name_en?: string; name_ar?: string; centerCoordinates?: unknown };

const START: Point = [46.6254765922189, 24.942461593578678];
const LIMITS: Bounds = [32.05, 9.77, 60.54, 41.5];
/** Names show above this zoom. */
const NAMES_ZOOM = 11.8;
const ALL: ShapeLayer[] = [
  { id: 'polygonFill', type: 'fill', color: tone.accent, opacity: 0.14 },
  { id: 'polygonFillLine', type: 'line', color: tone.accentSoft, width: 1 },
];
const CHOSEN: ShapeLayer[] = [
  { id: 'polygonFillSelected', type: 'fill', color: tone.green, opacity: 0.45 },
  { id: 'polygonFillLineSelected', type: 'line', color: tone.green, width: 2 },
];

const nameOf = ({ name_ar, name_en }: Outline) => (isRTL() ? name_ar : name_en) ?? '';
const isWithin = ([west, south, east, north]: Bounds, [x, y]: Point) =>
  x >= west && x <= east && y >= south && y <= north;

/** The outlines of this city's districts; undefined while they load, and after a failure. */
function useDistrictOutlines(cityId: Id, zoneId?: Id | null) {
  const [isOwn, setIsOwn] = useState(false);
  const { send, busy } = useAnswer(mapBoxPolygonActions.type, { ok: () => setIsOwn(true) });
  const load = useEffectEvent(() => {
    const area = { regionId: consts.KSA_REGION, cityId, zoneId: zoneId || '-', kmlFor: consts.DISTRICT };
    send({ data: { body: { ...area, view: consts.MAP_VIEW_MOBILE_SMALL, isLoadCrmKml: true } } });
  });
  useEffect(() => load(), []);
  return { busy, outlines: useApp(state => (isOwn && selectDistrictOutlines(state)) || undefined) };
}

type Props = {
  cityId: Id;
  zoneId?: Id | null;
  centre?: Point;
  chosen: readonly ChosenDistrict[];
  onToggle: (district: ChosenDistrict) => void;
};

/** A city's districts on the map: a tap on an outline or its name toggles the district. */
export function MapboxSYR({ cityId, zoneId, centre, chosen, onToggle }: Props) {
  const map = useRef<MapHandle>(null);
  const { outlines, busy } = useDistrictOutlines(cityId, zoneId);
  const [region, setRegion] = useState<Region>();
  const [hasSeenNames, setHasSeenNames] = useState(false);
  // With a known centre the map opens there, close enough for the names to show.
  const hasCentre = Boolean(centre);
  useEffect(() => {
    const bounds = !hasCentre && boundsOf(outlines);
    if (bounds) map.current?.fit(bounds, { padding: { top: 72, bottom: 8, left: 8, right: 8 } });
  }, [outlines, hasCentre]);

  const features = outlines?.features ?? [];
  const isChosen = ({ id, name_en, name_ar }: Outline) =>
    chosen.some(each => sameDistrict(each, id, name_en, name_ar));
  const toggle = (outline: Outline) => {
    const name = nameOf(outline);
    if (outline.id != null) onToggle({ id: outline.id, name, slug: name, mapSelection: true });
  };
  const follow = (now: Region) => {
    setRegion(now);
    if (now.zoom > NAMES_ZOOM) setHasSeenNames(true);
  };
  const zoom = region?.zoom ?? 0;

  return (
    <View testID={testIds.MAPBOXSYR} style={styles.frame}>
      <MapView
        ref={map}
        camera={{ center: centre ?? START, zoom: 12 }}
        maxBounds={LIMITS}
        onReady={follow}
        onMoved={follow}
        shapes={
          outlines ? (
            <>
              <MapShape id="polygon" data={outlines} layers={ALL} onPress={toggle} />
              <MapShape
                id="chosenPolygon"
                data={{
                  ...outlines,
                  features: features.filter(({ properties }) => isChosen(properties ?? {})),
                }}
                layers={CHOSEN}
              />
            </>
          ) : null
        }
        markers={features.map(({ properties }) => {
          const outline: Outline = properties ?? {};
          const point = toPoint(outline.centerCoordinates);
          if (!point || !region || zoom <= NAMES_ZOOM || !isWithin(region.bounds, point)) return null;
          return (
            <MapMarker
              key={outline.id}
              testID={testIds.TAP_HANDLE}
              point={point}
              anchor="center"
              label={nameOf(outline)}
              isSelected={isChosen(outline)}
              onPress={() => toggle(outline)}
            >
              <View style={styles.label}>
                <Text style={styles.name}>{nameOf(outline)}</Text>
              </View>
            </MapMarker>
          );
        })}
      >
        {features.length && hasSeenNames && zoom < NAMES_ZOOM ? (
          <Text style={styles.prompt}>{strings('lite.postRequirement.zoomInText')}</Text>
        ) : null}
      </MapView>
      <Loader isLoading={busy} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  label: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8, backgroundColor: tone.white },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), color: tone.accent },
  prompt: {
    ...fontSize.fontSizeSmallRegular(),
    position: 'absolute',
    bottom: 28,
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: 'hidden',
    pointerEvents: 'none',
    color: tone.ink,
    backgroundColor: faded(tone.white, 0.92),
  },
});
