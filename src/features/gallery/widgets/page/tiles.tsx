import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { galleryTiles, IMAGE, type MediaTab, mediaTiles } from '#/domain/listing/gallery';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type MediaProps, mediaOf, useGalleryEvent, useOpenGallery } from '../../useGallery';

/** A tile's click event, and those of a group auction's page and of the auction centre's. */
const CLICKS: Record<string, { page: string; group?: string; centre?: string } | undefined> = {
  [consts.THREE_SIXTY_URL]: { page: events.EXPLORE_360_EVENT },
  [consts.FLOORPLAN]: { page: events.FLOORPLAN_CLICK_EVENT },
  [consts.BROCHURE]: {
    page: events.BROCHURE_CLICK_EVENT,
    group: events.BROCHURE_CLICK_GDP,
    centre: events.BROCHURE_CLICK_ADP,
  },
  [IMAGE]: {
    page: events.GALLERY_CLICKED_ONPAGE,
    group: events.GALLERY_CLICK_GDP,
    centre: events.GALLERY_CLICK_ADP,
  },
};
const PLACEMENT = { placement: consts.ON_PAGE, screen_name: consts.PDP_PAGE };

function Tiles({ tiles, onPress }: { tiles: MediaTab[]; onPress: (tile: MediaTab) => void }) {
  if (!tiles.length) return null;
  const isStacked = tiles.length > 2;
  return (
    <DetailSection testID="mediaTiles" style={styles.row}>
      {tiles.map(tile => (
        <Touch
          key={tile.keys}
          isLarge
          onPress={() => onPress(tile)}
          style={isStacked ? styles.stacked : [styles.beside, tiles.length === 1 && styles.alone]}
        >
          <View style={styles.disc}>
            <Glyph name={tile.iconClass} size={22} color={tone.accent} />
          </View>
          <Text style={[styles.title, isStacked && styles.centred]}>{tile.title}</Text>
        </Touch>
      ))}
    </DetailSection>
  );
}

/** Tiles that open the listing's brochure, floor plan and 360° view. */
export function ItemWidget(props: MediaProps) {
  const track = useGalleryEvent();
  const openGallery = useOpenGallery(props);
  const open = ({ type, keys }: MediaTab) => {
    const { page, group, centre } = CLICKS[type] ?? {};
    const { isGroupAuction, isZaRuva, groupAuctionId, auctionId, status } = props.auction ?? {};
    if (page) track(page, PLACEMENT);
    if (group && isGroupAuction)
      trackEventName(group, { screen_type: events.ZARUVA_GDP, group_auction_id: groupAuctionId });
    if (centre && isZaRuva) {
      const property_id = isGroupAuction ? groupAuctionId : auctionId;
      trackEventName(centre, { screen_type: events.ZARUVA_ADP, property_id, Auction_status: status });
    }
    openGallery(keys);
  };
  return <Tiles tiles={mediaTiles(mediaOf(props))} onPress={open} />;
}

/** Tiles that open the listing's brochure and images. */
export function ItemWidgetGallery(props: MediaProps) {
  const track = useGalleryEvent();
  const openGallery = useOpenGallery(props);
  const open = ({ type, keys }: MediaTab) => {
    track(events.GALLERY_CLICKED_ONPAGE);
    if (type === consts.BROCHURE) track(events.BROCHURE_CLICK_EVENT, PLACEMENT);
    openGallery(keys);
  };
  return <Tiles tiles={galleryTiles(mediaOf(props))} onPress={open} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0 },
  beside: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 12, paddingEnd: 8 },
  alone: { width: '100%' },
  stacked: { width: '33.3%', alignItems: 'center', gap: 8 },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: tone.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flexShrink: 1, ...fonts.fontFamilyMedium(), color: tone.accent },
  centred: { textAlign: 'center' },
});
