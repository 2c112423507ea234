import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { SideScroll } from '#/components/lists/SideScroll';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { attachmentPicture } from '#/domain/listing/galleryFiles';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { Preview } from '../Preview';
import { DocumentScene } from './DocumentScene';
import type { SceneProps } from './GalleryScene';
import { TabImageSlides } from './TabImageSlides';

/** An auction's attachments: the chosen document or image, above a strip of all. */
export function TabAttachments({ tab, ...scene }: SceneProps) {
  const [chosen, choose] = useState<string>();
  const item = tab.items.find(({ content }) => content === chosen) ?? tab.items[0];
  if (!item) return null;
  const Scene = item.type === consts.PDF ? DocumentScene : TabImageSlides;
  return (
    <>
      <Scene key={item.content} {...scene} tab={{ ...tab, items: [item] }} />
      <SideScroll inset={16} style={styles.strip}>
        <View style={styles.row}>
          {tab.items.map((each, at) => (
            <Preview
              key={each.content}
              address={each.type === consts.PDF ? undefined : attachmentPicture(each)}
              aria-label={strings('bigGallery.attachment', { number: at + 1 })}
              aria-selected={each === item}
              onPress={() => choose(each.content)}
              style={[styles.tile, each === item && styles.chosen]}
            >
              {each.type === consts.PDF && (
                <View style={styles.document}>
                  <Glyph name={ICONOGRAPHY.PDF_FILE} size={30} color={tone.accent} />
                </View>
              )}
            </Preview>
          ))}
        </View>
      </SideScroll>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 16, start: 0, end: 72 },
  row: { flexDirection: 'row', gap: 10 },
  tile: { width: 64, height: 64, borderRadius: 10 },
  chosen: { borderWidth: 2, borderColor: tone.accentSoft },
  document: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
  },
});
