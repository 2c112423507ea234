import { StyleSheet, View } from 'react-native';
import { useChosenInView } from '#/components/choices/useChosenInView';
import { SideScroll } from '#/components/lists/SideScroll';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { PlayMark, Preview } from '../Preview';

type ThumbnailsProps = {
  pictures: readonly { address?: string; isVideo: boolean }[];
  selected: number;
  onChoose: (index: number) => void;
};

const [SIZE, LARGER, GAP] = [52, 25, 10];

/** The strip over the foot of the full-screen viewer. */
export function Thumbnails({ pictures, selected, onChoose }: ThumbnailsProps) {
  const { scroller, onWidth } = useChosenInView(
    pictures.map((_, at) => at === selected),
    GAP,
  );
  return (
    <SideScroll ref={scroller} inset={16} style={styles.strip}>
      <View style={styles.row}>
        {pictures.map(({ address, isVideo }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pictures keep their places
          <View key={at} onLayout={({ nativeEvent }) => onWidth(at, nativeEvent.layout.width)}>
            <Preview
              address={address}
              isVideo={isVideo}
              aria-label={isVideo ? strings('app.video') : strings('bigGallery.photo', { number: at + 1 })}
              aria-selected={at === selected}
              onPress={() => onChoose(at)}
              style={[styles.thumbnail, at === selected && styles.selected]}
            >
              {isVideo && <PlayMark size={24} />}
            </Preview>
          </View>
        ))}
      </View>
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', start: 0, end: 0, bottom: device.insets.bottom + 16 },
  row: { height: SIZE + LARGER, flexDirection: 'row', alignItems: 'center', gap: GAP },
  thumbnail: { width: SIZE, height: SIZE, borderWidth: 2, borderRadius: 6, borderColor: tone.white },
  selected: { width: SIZE + LARGER, height: SIZE + LARGER, borderWidth: 4, borderRadius: 8 },
});
