import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import type { PhotoFrameProps } from './photoTypes';

/** The phone's own photos are many times larger than their frame: in full, ten of them would fill an iPhone's memory. */
const isOwn = (source: PhotoFrameProps['source']) =>
  typeof source === 'object' && Boolean(source.uri?.startsWith('file:'));

export const PhotoFrame = ({
  of,
  early,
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
    enforceEarlyResizing={isOwn(rest.source)}
    recyclingKey={of}
    priority={isUrgent ? 'high' : 'normal'}
    contentFit={fit}
    contentPosition={edge}
    placeholder={early}
    placeholderContentFit={fit}
    transition={fade}
    tintColor={tint as string | undefined}
    accessible={Boolean(label)}
    alt={label ?? ''}
    aria-hidden={!label}
    style={style as StyleProp<ImageStyle>}
  />
);

/** Prefetches photos, until all have come or one has failed; that is requested again when it is displayed. */
export const fetchPhotos = (addresses: string[], headers: Record<string, string>): Promise<unknown> =>
  Image.prefetch(addresses, { cachePolicy: 'memory-disk', headers }).catch(() => undefined);
