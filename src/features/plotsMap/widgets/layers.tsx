import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Callout, markerShadow } from '#/components/map/Callout';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { middleOf, type PlotStatus, plotShapes, plotSides } from '#/domain/development/plotShapes';
import type { PlotOutlineFeature, PlotOutlines } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { boundsOf } from '#/domain/places/geo';
import { selectSession } from '#/features/session/selectors';
import { MapMarker, MapShape } from '#/platform/MapCanvas';
import type { ShapeLayer } from '#/platform/mapLayers';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

type Fill = [color: string, opacity: number];
const light = (color: string): Fill => [color, 0.5];
const strong = (color: string): Fill => [color, 1];

function fillOf(fills: Record<PlotStatus, Fill>) {
  const byStatus = <T,>(pick: (fill: Fill) => T) => ({
    property: 'status',
    values: Object.fromEntries(Object.entries(fills).map(([status, fill]) => [status, pick(fill)])),
  });
  return {
    type: 'fill',
    color: byStatus(([color]) => color),
    opacity: byStatus(([, opacity]) => opacity),
  } as const;
}

const FILLS = {
  free: light(tone.green),
  reserved: strong(tone.amber),
  mine: strong(tone.accent),
  foreign: strong(tone.edge),
  gone: strong(tone.red),
};

const LOOKS = {
  light: { ...FILLS, gone: light(tone.red) },
  strong: FILLS,
  /** On the map to choose from nothing stands out but the selected plot. */
  even: { ...FILLS, reserved: light(tone.amber), mine: light(tone.accent), gone: light(tone.red) },
};
type Look = keyof typeof LOOKS;

const allPlots = (look: Look): ShapeLayer[] => [{ ...fillOf(LOOKS[look]), border: tone.white }];
const plotLayerStyles = {
  light: allPlots('light'),
  strong: allPlots('strong'),
  even: allPlots('even'),
  selected: [
    fillOf({ ...FILLS, free: strong(tone.green), foreign: FILLS.gone }),
    { type: 'line', color: tone.white, width: 3.5 },
  ],
} satisfies Record<string, ShapeLayer[]>;

const useUserId = () => useApp(state => selectSession(state).userId);

type PlotsProps = { outlines: PlotOutlines; look: Look; onPress?: (id: Id) => void };

/** All plots of a plan, coloured by status. */
export function Plots({ outlines, look, onPress }: PlotsProps) {
  const userId = useUserId();
  return (
    <MapShape
      id="plots"
      data={plotShapes(outlines.features, userId)}
      layers={plotLayerStyles[look]}
      onPress={onPress && (({ id }) => onPress(id as Id))}
    />
  );
}

const STATUSES = ['free', 'mine', 'reserved', 'foreign', 'gone'] as const satisfies PlotStatus[];

type PlotKeyProps = Omit<PlotsProps, 'onPress'> & { style?: StyleProp<ViewStyle> };

/** What the colours on the map mean, as far as they occur there. */
export function PlotKey({ outlines, look, style }: PlotKeyProps) {
  const userId = useUserId();
  const shown = new Set(plotShapes(outlines.features, userId).features.map(plot => plot.properties.status));
  return (
    <View testID="plotKey" style={[styles.key, style]}>
      {STATUSES.filter(status => shown.has(status)).map(status => {
        const [backgroundColor, opacity] = LOOKS[look][status];
        return (
          <View key={status} style={styles.entry}>
            <View style={[styles.swatch, { backgroundColor, opacity }]} />
            <Text style={styles.meaning}>{strings(`plotsMap.${status}`)}</Text>
          </View>
        );
      })}
    </View>
  );
}

type PlotProps = { plot: PlotOutlineFeature };

/** The highlight of the selected plot; mount it after `Plots`. */
export function SelectedPlot({ plot }: PlotProps) {
  const userId = useUserId();
  return <MapShape id="selectedPlot" data={plotShapes([plot], userId)} layers={plotLayerStyles.selected} />;
}

/** The pin on the selected plot, with its number. */
export function PlotPin({ plot }: PlotProps) {
  const bounds = boundsOf(plot);
  const number = String(plot.properties?.planNo ?? '');
  return bounds ? (
    <MapMarker
      point={middleOf(bounds)}
      label={`${strings('muhaktatDetails.plotNo')} ${number}`}
      zIndex={1}
      testID="plotPin"
    >
      <Callout text={number || '•'} fill={tone.ink} ink={tone.white} />
    </MapMarker>
  ) : null;
}

export const SideLengths = ({ plot }: PlotProps) =>
  plotSides(plot).map(({ middle, length }) => (
    <MapMarker key={String(middle)} point={middle} anchor="center" label={length} testID="sideLength">
      <Text style={styles.length}>{length}</Text>
    </MapMarker>
  ));

const styles = StyleSheet.create({
  key: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4, paddingHorizontal: 16 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 12, height: 12, borderRadius: 3 },
  meaning: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  length: {
    ...markerShadow,
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmall(),
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 6,
    color: tone.ink,
    backgroundColor: tone.white,
  },
});
