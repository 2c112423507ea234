import { Asset } from 'expo-asset';
import type { CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PhotoFit, PhotoFrameProps } from './photoTypes';

/** A plain `img`, which needs no re-render while it loads: a scrolling list mounts ten a second. */
export function PhotoFrame({
  source,
  early,
  fit,
  edge,
  tint,
  label,
  isUrgent,
  fade = 0,
  onLoad,
  onError,
  style,
  testID,
}: PhotoFrameProps) {
  const address = typeof source === 'object' ? source.uri : Asset.fromModule(source).uri;
  return (
    <View testID={testID} aria-hidden={!label} style={[styles.box, style]}>
      {early ? (
        <img key={`early ${address}`} src={early.uri} alt="" style={{ ...WHOLE, objectFit: fit }} />
      ) : null}
      <img
        ref={showAtHand}
        key={address}
        src={address}
        alt={label ?? ''}
        draggable={false}
        decoding="async"
        fetchPriority={isUrgent ? 'high' : undefined}
        onLoad={({ currentTarget: picture }) => {
          // The early copy may have another size, so its edges could show behind the photo.
          if (early) (picture.previousElementSibling as HTMLElement).style.visibility = 'hidden';
          else if (fade && picture.style.visibility && isInView(picture))
            picture.animate({ opacity: [0, 1] }, fade);
          picture.style.visibility = '';
          onLoad?.();
        }}
        onError={() => onError?.()}
        style={{
          ...UNTIL_LOADED,
          objectFit: fit,
          objectPosition: edge,
          ...(tint && tinted(address, fit, String(tint))),
        }}
      />
    </View>
  );
}

/** Shows a picture at once if the browser has it already, as phones do. On a busy page, `onLoad` comes late. */
function showAtHand(picture: HTMLImageElement | null) {
  if (picture?.complete && picture.naturalWidth) picture.style.visibility = '';
}

function isInView(picture: Element) {
  const { top, bottom } = picture.getBoundingClientRect();
  return bottom > 0 && top < innerHeight;
}

const WHOLE = { position: 'absolute', width: '100%', height: '100%' } as const;
/** A picture shows whole or not at all. */
const UNTIL_LOADED = { ...WHOLE, visibility: 'hidden' } as const;
const MASKS = { cover: 'cover', contain: 'contain', fill: '100% 100%', none: 'auto' };

/** Tinting: the image masks a block of the colour, and its own pixels are moved out of view. */
const tinted = (address = '', fit: PhotoFit, colour: string): CSSProperties => ({
  background: colour,
  mask: `url(${JSON.stringify(address)}) center / ${MASKS[fit]} no-repeat`,
  objectPosition: '0 -200vh',
});

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });

/** Prefetches photos, until all have come or failed; one that fails is requested again when it is displayed. */
export const fetchPhotos = (addresses: string[], _headers: Record<string, string>): Promise<unknown> =>
  Promise.all(
    addresses.map(
      src =>
        new Promise(done => {
          Object.assign(new Image(), { fetchPriority: 'low', onload: done, onerror: done, src });
        }),
    ),
  );
