import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import type { PhotoFrameProps } from './photoTypes';

export const PhotoFrame = ({
  of,
  fit,
  edge,
  tint,
  label,
  isUrgent,
  fade = 0,
  style,
  ...rest
}: PhotoFrameProps) => (
  <Image
    {...rest}
    recyclingKey={of}
    priority={isUrgent ? 'high' : 'normal'}
    contentFit={fit}
    contentPosition={edge}
    transition={fade}
    tintColor={tint as string | undefined}
    alt={label ?? ''}
    aria-hidden={!label}
    style={style as StyleProp<ImageStyle>}
  />
);

/** Prefetches photos; one that fails is requested again when it is displayed. */
export function fetchPhotos(addresses: string[], headers: Record<string, string>) {
  Image.prefetch(addresses, { cachePolicy: 'memory-disk', headers }).catch(() => undefined);
}
