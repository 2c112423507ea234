import { StyleSheet, View, type ViewStyle } from 'react-native';
import { MapView } from '#/components/map/MapView';
import { DetailSection, MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { calculateZoomLevel, middleOf } from '#/domain/development/plotShapes';
import { outlineOf } from '#/domain/development/records';
import { boundsOf } from '#/domain/places/geo';
import { useOutlines } from '#/features/developments/useParent';
import { type BlockProps, type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { MapBox, PreviewCover } from '#/features/maps/widgets/location/frames';
import { MdpSquareKMLSkeleton } from '#/features/projects/widgets/placeholders';
import { useDoor } from '#/features/session/useDoor';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { PlotKey, PlotPin, Plots, SelectedPlot } from './layers';

/** The outlines for the page of a plan or a plot, and the way to the plots map. */
function usePreview({ kind, view }: OpenListing, placement: string, expandStyle?: ViewStyle) {
  const go = useDoor();
  const trackDetail = useTrackDetail();
  const isPlot = kind === 'plot';
  const compoundId = (isPlot && view.parent) || view.id;
  const outlines = useOutlines(compoundId);
  const plot = isPlot ? outlineOf(outlines, view.id) : undefined;
  const navigateToMapScreen = () => {
    go('plotsMap', { kmlDataPlots: outlines, selectedPlotkmlData: plot, compoundId });
    trackDetail(events.MDP_map_clicked, { placement, screen_type: consts.MDP_P, compoundId });
  };
  const cover = (
    <PreviewCover onPress={navigateToMapScreen} onExpand={navigateToMapScreen} expandStyle={expandStyle} />
  );
  return { outlines, bounds: boundsOf(outlines), plot, cover };
}

/** A still picture of the whole plan, for the top of a page. */
export function MapboxKMLRect({ listing }: BlockProps) {
  const { outlines, bounds, cover } = usePreview(listing, events.KML_IMG_MAP, styles.expand);
  const height = useWindowWidth() * 0.65;
  return (
    <View testID="planPicture" style={[styles.picture, { height }]}>
      {outlines && bounds ? (
        <MapView
          // The camera is read once.
          key={String(bounds)}
          camera={{ center: middleOf(bounds), zoom: Math.min(calculateZoomLevel(bounds), 20) }}
          gestures={false}
          shapes={<Plots outlines={outlines} look="light" />}
        >
          {cover}
        </MapView>
      ) : (
        cover
      )}
    </View>
  );
}

/** The location block of a plan's or plot's page; on a plot's page it highlights that plot. */
export function MapboxKMLSquare({ listing }: BlockProps) {
  const { outlines, bounds, plot, cover } = usePreview(listing, events.KML_LOCATION_PAGE);
  if (outlines === undefined) return <MdpSquareKMLSkeleton kmlDataPlots={{}} />;
  if (!outlines || !bounds) return null;
  return (
    <DetailSection testID="planLocation" title={strings('MyRequirementDetails.location')} isFullWidth>
      <MapBox>
        <MapView
          key={String(bounds)}
          camera={{ bounds, padding: plot ? PIN_ROOM : 10 }}
          gestures={false}
          shapes={
            <>
              <Plots outlines={outlines} look="strong" />
              {plot ? <SelectedPlot plot={plot} /> : null}
            </>
          }
          markers={plot ? <PlotPin plot={plot} /> : null}
        >
          {cover}
        </MapView>
      </MapBox>
      <PlotKey outlines={outlines} look="strong" style={styles.key} />
    </DetailSection>
  );
}

/** Keeps the pin of a plot at the plan's edge inside the box. */
const PIN_ROOM = { top: 40, right: 20, bottom: 10, left: 20 };

const styles = StyleSheet.create({
  key: { marginTop: 12 },
  picture: { backgroundColor: tone.line },
  // The page's own buttons lie over the top corners.
  expand: { bottom: MEDIA_OVERLAP + 12, end: 12 },
});
