import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Photo } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { getThumbnailImage, getValidVideoId } from '#/domain/listing/media';

type PreviewProps = Pick<TouchProps, 'onPress' | 'aria-label' | 'aria-selected' | 'testID'> & {
  address?: string;
  /** A dark ground and no placeholder. */
  isVideo?: boolean;
  fit?: 'cover' | 'contain';
  /** The picture shows, or can't be had. */
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Centred over the picture. */
  children?: ReactNode;
};

/** An image or a video's thumbnail, with a placeholder behind it while it loads, and another where there is none. */
export function Preview({ address, isVideo, fit, onLoadEnd, style, children, ...touch }: PreviewProps) {
  const [gone, setGone] = useState<string>();
  const isGone = Boolean(address) && gone === address;
  return (
    <Touch {...touch} isLarge fade={0.9} style={[styles.frame, isVideo && styles.dark, style]}>
      {isVideo ? null : (
        <Photo
          source={isGone ? IMAGES.NO_IMAGE_SS : IMAGES.SKELETON_IMAGE}
          fit="contain"
          style={isGone ? styles.missing : styles.placeholder}
        />
      )}
      {address ? (
        <Photo
          source={{ uri: address }}
          fit={fit}
          // Also when it comes with the connection.
          onLoadEnd={() => {
            setGone(undefined);
            onLoadEnd?.();
          }}
          onFail={() => setGone(address)}
          isUrgent
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {children ? <View style={styles.over}>{children}</View> : null}
    </Touch>
  );
}

export const PlayMark = ({ size = 45 }: { size?: number }) => (
  <View style={[styles.play, { width: size, height: size, borderRadius: size / 2 }]}>
    <Glyph name="play" size={size * 0.4} color={tone.white} />
  </View>
);

/** The thumbnail of a video's link; none when the link names no video. */
export function thumbnailOf(link?: string) {
  const id = getValidVideoId(link);
  return id ? getThumbnailImage(id) : undefined;
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  frame: { ...CENTRED, overflow: 'hidden', backgroundColor: tone.mist },
  dark: { backgroundColor: tone.ink },
  placeholder: { width: '30%', height: '30%' },
  // As large as on a page without any photo.
  missing: { width: '53%', height: '53%' },
  over: { ...StyleSheet.absoluteFill, ...CENTRED },
  play: { ...CENTRED, borderWidth: 1.5, borderColor: tone.white, backgroundColor: faded(tone.ink, 0.65) },
});
