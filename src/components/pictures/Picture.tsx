import { type ComponentType, isValidElement, type ReactElement, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { withoutSize } from '#/domain/listing/media';
import { isRTL } from '#/platform/direction';
import { PhotoFrame } from '#/platform/PhotoFrame';
import type { PhotoFit, PhotoFrameProps, PhotoSource } from '#/platform/photoTypes';
import { useReconnect } from '#/platform/useReconnect';
import { getErrorImgURL } from '#/services/address';
import { getNetworkImageUserAgent } from '#/services/headers';
import { Glyph } from './Glyph';
import { useIsNear } from './Near';

/** The props of every drawing; each has its own default size and colours. */
export type DrawingProps = {
  width?: number;
  height?: number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** A drawing (element or component), an icon's name, a bundled image, or a photo's URL. */
export type PictureSource =
  ComponentType<DrawingProps> | ReactElement | string | number | PhotoSource | null | undefined;

/** In which direction the picture is mirrored. */
export type Mirror = 'never' | 'rtl' | 'ltr' | 'always';

export const mirrored = (mirror: Mirror = 'never') =>
  mirror === 'always' || mirror === (isRTL() ? 'rtl' : 'ltr') ? { transform: [{ scaleX: -1 }] } : undefined;

export type PictureProps = {
  source?: PictureSource;
  /** The URL to try when the photo fails to load; the file server by default, none when "". */
  fallback?: string;
  /** The bundled image shown when the fallback fails too. */
  missing?: number;
  /** Width and height; without it the style says them. */
  size?: number;
  tint?: ColorValue;
  mirror?: Mirror;
  fit?: PhotoFit;
  /** The side of its box at which a narrower photo stands; the middle by default. */
  side?: 'start' | 'end';
  /** The accessibility label; without it the picture is decorative. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  /** The photo shows, or has failed at its fallback URL too. */
  onLoadEnd?: () => void;
  /** Called when the photo has failed at its fallback URL too. */
  onFail?: () => void;
  onProgress?: PhotoFrameProps['onProgress'];
  /** A photo that is fetched before others. */
  isUrgent?: boolean;
  testID?: string;
};

/** A drawing at the size of its box. */
function made(
  Drawing: ComponentType<DrawingProps>,
  color?: ColorValue,
  size?: number,
  style?: StyleProp<ViewStyle>,
) {
  const box = StyleSheet.flatten<ViewStyle>(style) ?? {};
  const [width, height] = [box.width, box.height].map(side => (typeof side === 'number' ? side : undefined));
  return <Drawing width={size ?? width} height={size ?? height} color={color} />;
}

/** Without `accessible`, phones leave out the view, and its label with it. */
const named = (label?: string) =>
  label ? ({ accessible: true, role: 'img', 'aria-label': label } as const) : undefined;

const isAddress = (text: string) => /[:/]/.test(text);

/** Renders any `PictureSource`: a drawing, an icon, a bundled image or a photo. */
export function Picture({ source, size, tint, mirror, side, label, style, testID, ...photo }: PictureProps) {
  if (!source) return null;
  const turned = mirrored(mirror);
  if (typeof source === 'function' || isValidElement(source))
    return (
      <View
        testID={testID}
        {...named(label)}
        style={[size ? { width: size, height: size, ...CENTRED } : undefined, turned, style]}
      >
        {typeof source === 'function' ? made(source, tint, size, style) : source}
      </View>
    );
  if (typeof source === 'string' && !isAddress(source))
    return (
      <Glyph
        name={source}
        size={size}
        color={tint}
        testID={testID}
        aria-label={label}
        aria-hidden={!label}
        style={[turned, style as StyleProp<TextStyle>]}
      />
    );
  return (
    <Photo
      {...photo}
      edge={side && ((side === 'start') === isRTL() ? 'right' : 'left')}
      source={typeof source === 'string' ? { uri: source } : source}
      tint={tint}
      label={label}
      testID={testID}
      style={[size ? { width: size, height: size } : undefined, turned, style]}
    />
  );
}

type PhotoProps = Omit<PictureProps, 'source' | 'size' | 'mirror' | 'side'> & {
  edge?: PhotoFrameProps['edge'];
  source: number | PhotoSource;
};

/** A cache of photos found only at their fallback URL, so that remounted rows don't fail again first. */
const moved = new Set<string>();

/** Where each picture was last shown from, in whatever size: showing that again downloads nothing. */
const held = new Map<string, string>();

/** What stands in for a photo until it has come. */
const copyFor = (uri?: string) => ({ uri, address: uri && held.get(withoutSize(uri)) });

/**
 * A remote photo or a bundled image. A new URL resets the fallback state, and so does the returning connection for one
 * that failed everywhere. Until the photo has come, the size of it that the phone holds stands in.
 */
export function Photo({ source, fallback, missing, fit = 'cover', onLoadEnd, onFail, ...rest }: PhotoProps) {
  const isStill = useReducedMotion();
  const isNear = useIsNear();
  const [failed, setFailed] = useState<{ uri?: string; times: number; round: number }>({
    times: 0,
    round: 0,
  });
  const uri =
    typeof source === 'object' && source.uri && /^https?:/.test(source.uri) ? source.uri : undefined;
  // A recycled row may come back to a photo after the connection did: by then nothing would ask for it again.
  if (failed.uri && failed.uri !== uri) setFailed({ times: 0, round: failed.round });
  // It stays with its photo: Android would load the photo anew, and fade it in again, for every other copy.
  const [copy, setCopy] = useState(() => copyFor(isNear ? uri : undefined));
  if (isNear && copy.uri !== uri) setCopy(copyFor(uri));
  const times = uri === undefined ? 0 : failed.uri === uri ? failed.times : Number(moved.has(uri));
  const second = fallback ?? getErrorImgURL(uri);
  const hasSecond = Boolean(uri && second && second !== uri);
  const isSecond = hasSecond && times > 0;
  const isGone = failed.uri === uri && failed.times > (hasSecond ? 1 : 0);
  if (uri && !isNear) return <View testID={rest.testID} {...named(rest.label)} style={rest.style} />;
  const address = isSecond ? second : uri;
  return (
    <>
      {missing && times > (isSecond ? 1 : 0) ? (
        <PhotoFrame source={missing} fit="contain" label={rest.label} style={rest.style} />
      ) : (
        <PhotoFrame
          {...rest}
          // The same address is asked for again only by a new frame.
          key={failed.round}
          source={uri ? remote({ ...(source as PhotoSource), uri: address }) : source}
          early={copy.address && copy.address !== address ? remote({ uri: copy.address }) : undefined}
          of={uri}
          fit={fit}
          fade={isStill || !uri ? 0 : 150}
          onLoad={() => {
            if (uri && address) held.set(withoutSize(uri), address);
            if (isSecond && uri) moved.add(uri);
            onLoadEnd?.();
          }}
          onError={() => {
            setFailed({ uri, times: times + 1, round: failed.round });
            if (hasSecond && !isSecond) return;
            onLoadEnd?.();
            onFail?.();
          }}
        />
      )}
      {isGone ? <Reconnect then={() => setFailed({ times: 0, round: failed.round + 1 })} /> : null}
    </>
  );
}

/** Only photos that failed listen for the connection: a list has dozens. */
function Reconnect({ then }: { then: () => void }) {
  useReconnect(then);
  return null;
}

const remote = (source: PhotoSource): PhotoSource => ({
  ...source,
  headers: { ...source.headers, ...getNetworkImageUserAgent() },
});

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;
