import { StyleSheet, View } from 'react-native';
import { Tabs } from '#/components/headers/Tabs';
import { SideScroll } from '#/components/lists/SideScroll';
import { DetailSection } from '#/components/pages/DetailSection';
import { faded, tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getRoutes, IMAGE, type MediaTab, VIDEO } from '#/domain/listing/gallery';
import { pictureAddress } from '#/domain/listing/galleryFiles';
import type { MediaEntry } from '#/domain/listing/media';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings, type TextKey } from '#/services/texts';
import { type MediaProps, mediaOf, useGalleryEvent, useOpenGallery } from '../../useGallery';
import { PlayMark, Preview, thumbnailOf } from '../Preview';

const LABELS: Record<string, TextKey | undefined> = {
  [consts.THREE_SIXTY_URL]: 'propertyDetail.explore360View',
  [consts.BROCHURE]: 'propertyDetail.viewBrochure',
  [consts.FLOORPLAN]: 'propertyDetail.viewFloorPlane',
};

/** A section with one tab for each kind of media, and a preview that opens the gallery. */
export function ImgsAndMediaWidget(props: MediaProps) {
  const track = useGalleryEvent();
  const openGallery = useOpenGallery(props);
  const media = mediaOf(props);
  const tabs = getRoutes(media.gallery);
  if (!tabs.length) return null;

  const moveToNewGallery = (key: string, item?: MediaEntry) => {
    track(events.PDP_GALLERY_IMG_CLICKED_EVENT, { tab_name: key });
    openGallery(key, item);
  };
  const changed = (id: string) => {
    const { title, type } = tabs.find(({ keys }) => keys === id) ?? {};
    track(
      events.GALLERY_TAB_CLICKED_EVENT,
      { [params.TAB_NAME]: title, [params.TAB_TYPE]: type },
      { [params.PREVIOUS_SCREEN]: props.listing.place.previous },
    );
  };

  const preview = ({ keys, type, items, thumbnail }: MediaTab) => {
    if (type === IMAGE)
      return (
        <SideScroll inset={16}>
          <View style={styles.strip}>
            {items.map((item, at) => (
              <Preview
                key={item.content}
                address={pictureAddress(media, item, 800)}
                aria-label={strings('bigGallery.photo', { number: at + 1 })}
                onPress={() => moveToNewGallery(keys, item)}
                style={[styles.picture, styles.image]}
              />
            ))}
          </View>
        </SideScroll>
      );
    const isVideo = type === VIDEO;
    const label = strings(LABELS[type] ?? 'app.video');
    return (
      <Preview
        address={isVideo ? thumbnailOf(items[0]?.content) : thumbnail}
        isVideo={isVideo}
        aria-label={label}
        onPress={() => moveToNewGallery(keys)}
        style={[styles.picture, styles.wide]}
      >
        {isVideo ? (
          <PlayMark size={50} />
        ) : (
          <View style={styles.label}>
            <Text style={styles.labelText}>{label}</Text>
          </View>
        )}
      </Preview>
    );
  };

  return (
    <DetailSection title={strings('propertyDetail.ImagesAndMedia')} isFullWidth>
      <Tabs
        key={tabs.map(({ keys }) => keys).join()}
        tabs={tabs.map(tab => ({ id: tab.keys, title: tab.title, draw: () => preview(tab) }))}
        onChange={changed}
      />
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 8 },
  picture: { height: 153, marginTop: 16, borderRadius: 12 },
  image: { width: 250 },
  wide: { marginHorizontal: 16 },
  label: {
    position: 'absolute',
    bottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 18,
    backgroundColor: faded(tone.ink, 0.8),
  },
  labelText: { ...fonts.fontFamilyMedium(), color: tone.white },
});
