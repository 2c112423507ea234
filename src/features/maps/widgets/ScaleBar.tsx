import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getScaleBarInfoFromZoomLevel } from '#/domain/places/mapScale';
import type { Region } from '#/platform/mapTypes';
import { useWindowWidth } from '#/platform/windowSize';

type ScaleBarProps = { zoom: number; latitude?: number; bottom?: number; start?: number };

/** A line that stands for a round distance: metric above, imperial below. `bottom` is the line's own. */
export function ScaleBar({ zoom, latitude = 48.81879736812265, bottom = 42, start = 10 }: ScaleBarProps) {
  const scale = getScaleBarInfoFromZoomLevel(zoom, latitude, useWindowWidth());
  return (
    <View aria-hidden testID="scaleBar" style={[styles.bar, { bottom: bottom - LABEL_HEIGHT, start }]}>
      <Text style={styles.label}>{scale.scaleBarTextInMeters}</Text>
      <View style={[styles.line, { width: scale.scaleBarSizeInMeters }]}>
        <View style={[styles.ticks, { bottom: 0, width: scale.scaleBarSizeInMeters }]} />
        <View style={[styles.ticks, { top: 0, width: scale.scaleBarSizeInFeet }]} />
      </View>
      <Text style={styles.label}>{scale.scaleBarTextInFeet}</Text>
    </View>
  );
}

type ScaleBarViewProps = {
  showCard?: boolean;
  currentZoomRegionData?: Pick<Region, 'center' | 'zoom'> | null;
  bottom?: number;
};

/** The search map's scale bar; it gives way to a listing's card. */
export function ScaleBarView({ showCard, currentZoomRegionData: region, bottom = 205 }: ScaleBarViewProps) {
  if (showCard || !region) return null;
  return <ScaleBar zoom={region.zoom} latitude={region.center[1]} bottom={bottom} start={20} />;
}

const LINE_SIZE = 1;
const LIMIT_SIZE = 5;
const LINE_COLOR = tone.ink;
const LABEL_HEIGHT = 14;

const styles = StyleSheet.create({
  bar: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'none' },
  label: {
    ...fontSize.fontSizeExtraSmall(),
    lineHeight: LABEL_HEIGHT,
    marginHorizontal: 3,
  },
  line: { height: LINE_SIZE, backgroundColor: LINE_COLOR },
  ticks: {
    position: 'absolute',
    start: 0,
    height: LIMIT_SIZE + LINE_SIZE,
    borderStartWidth: LINE_SIZE,
    borderEndWidth: LINE_SIZE,
    borderColor: LINE_COLOR,
  },
});
