import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { RichText } from '#/components/words/RichText';
import { Text } from '#/components/words/Text';
import { AddressRow } from '#/features/detail/widgets/facts/AddressRow';
import { markupOf } from '#/features/detail/widgets/facts/descriptions';
import { useMapLink } from '#/features/detail/widgets/location';
import { useOutlines } from '#/features/developments/useParent';
import { type BlockProps, type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { useDoor } from '#/features/session/useDoor';
import { MultiDetails } from '#/features/units/widgets/blocks/facts';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { PropertyLabel } from './PropertyLabel';

/** One highlighted line, such as "On a corner of two streets". */
const ExtraDetailWidget = ({ description }: { description: string }) =>
  description ? (
    <View style={styles.highlight}>
      <Glyph name="check-circle" size={20} color={tone.green} />
      <RichText markup={description} style={styles.highlightText} textStyle={styles.green} />
    </View>
  ) : null;

/** What a tap on the address of each kind opens. A plan's plots map is there once its outlines are. */
function useAddressLink(listing: OpenListing) {
  const { view, kind } = listing;
  const go = useDoor();
  const trackDetail = useTrackDetail();
  const kmlDataPlots = useOutlines(kind === 'plan' ? view.id : undefined);
  const openMap = useMapLink(listing, events.MAP_VIEW_EVENT);
  const openPlots = () => {
    go('plotsMap', { kmlDataPlots, compoundId: view.id });
    trackDetail(events.MDP_map_clicked, {
      placement: events.KML_IMG_MAP,
      screen_type: consts.MDP_P,
      compoundId: view.id,
    });
  };
  if (kind === 'plan') return kmlDataPlots ? openPlots : undefined;
  return kind === 'project' || kind === 'unit' ? openMap : undefined;
}

/** What stands below the price and the title. */
export function Summary({ listing }: BlockProps) {
  const { view } = listing;
  const openMap = useAddressLink(listing);
  return (
    <View style={styles.block}>
      <PropertyLabel listing={listing} />
      <View style={styles.lines}>
        {view.isWhole && view.contact.name ? (
          <Text style={styles.quiet}>{`${strings('compound.by')} ${view.contact.name}`}</Text>
        ) : null}
        <AddressRow
          listing={listing}
          link={strings('accountHome.mapView')}
          glyph={ICONOGRAPHY.MAP_MARKER}
          onPress={openMap}
        />
      </View>
      <MultiDetails attributes={view.facts} />
      {view.isWhole ? null : <ExtraDetailWidget description={markupOf(view.info)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, paddingHorizontal: 16, paddingBottom: 20 },
  lines: { gap: 4 },
  quiet: { color: tone.quiet },
  highlight: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  highlightText: { flex: 1 },
  green: { lineHeight: 24, color: tone.green },
});
