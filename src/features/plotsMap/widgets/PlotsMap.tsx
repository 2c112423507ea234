import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PressProps } from '#/components/buttons/Press';
import { markerShadow } from '#/components/map/Callout';
import { MapView } from '#/components/map/MapView';
import { useBackKey } from '#/components/pages/back';
import { Contained } from '#/components/pages/Contained';
import { tone } from '#/components/theme/colors';
import type { PlotOutlines } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { device } from '#/platform/device';
import type { Bounds } from '#/platform/mapTypes';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { usePlotSelection } from '../usePlotSelection';
import { PlotKey, PlotPin, Plots, SelectedPlot, SideLengths } from './layers';
import { PopupBottom } from './PopupBottom';

type PlotsMapProps = {
  planId: Id;
  outlines: PlotOutlines;
  bounds: Bounds;
  /** The plot to select once the map has loaded. */
  openingId?: Id;
  wayBack: PressProps;
};

/** A plan's plots; the selected one shows its side lengths and its card. */
export function PlotsMap({ planId, outlines, bounds, openingId, wayBack }: PlotsMapProps) {
  const { map, plot, item, isLoading, onPressPolygon, openOn, close } = usePlotSelection(planId, outlines);
  // The plot that the map was opened on has nothing before it.
  useBackKey(plot && !same(plot.id, openingId) ? close : undefined);
  return (
    <>
      <MapView
        ref={map}
        camera={{ bounds, padding: 10 }}
        onReady={() => openingId !== undefined && openOn(openingId)}
        onPress={close}
        wayBack={wayBack}
        shapes={
          <>
            <Plots outlines={outlines} look="even" onPress={onPressPolygon} />
            {plot ? <SelectedPlot plot={plot} /> : null}
          </>
        }
        markers={
          plot ? (
            <>
              <PlotPin plot={plot} />
              <SideLengths plot={plot} />
            </>
          ) : null
        }
      >
        <View style={styles.bottom}>
          {item ? (
            <Contained of={item}>
              <PopupBottom key={item.id} item={item} planId={planId} />
            </Contained>
          ) : isLoading ? (
            <ActivityIndicator
              aria-label={strings('app.loading')}
              color={tone.accent}
              style={styles.spinner}
            />
          ) : null}
        </View>
      </MapView>
      <PlotKey outlines={outlines} look="even" style={styles.key} />
    </>
  );
}

const styles = StyleSheet.create({
  bottom: {
    position: 'absolute',
    bottom: 20,
    start: 10,
    end: 10,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  key: { paddingTop: 10, paddingBottom: device.insets.bottom + 10 },
  spinner: { ...markerShadow, width: 36, height: 36, borderRadius: 18, backgroundColor: tone.white },
});
