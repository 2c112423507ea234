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
import { isRTL } from '#/platform/direction';
import { PhotoFrame } from '#/platform/PhotoFrame';
import type { PhotoFit, PhotoFrameProps, PhotoSource } from '#/platform/photoTypes';
import { getErrorImgURL } from '#/services/address';
import { getNetworkImageUserAgent } from '#/services/headers';
import { Glyph } from './Glyph';

/** What a caller may say of any drawing; each has a size and colours of its own. */
export type DrawingProps = {
  width?: number;
  height?: number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** A drawing, made or still to be made, a glyph's name, a picture of the app, or the address of a photo. */
export type PictureSource =
  ComponentType<DrawingProps> | ReactElement | string | number | PhotoSource | null | undefined;

/** When a picture is drawn turned round. */
export type Mirror = 'never' | 'rtl' | 'ltr' | 'always';

export const mirrored = (mirror: Mirror = 'never') =>
  mirror === 'always' || mirror === (isRTL() ? 'rtl' : 'ltr') ? { transform: [{ scaleX: -1 }] } : undefined;

export type PictureProps = {
  source?: PictureSource;
  /** Where a photo is found that could not be had; the file server when left out, nowhere when "". */
  fallback?: string;
  /** A picture of the app that stands for a photo which is nowhere to be found. */
  missing?: number;
  /** Width and height; without it the style says them. */
  size?: number;
  tint?: ColorValue;
  mirror?: Mirror;
  fit?: PhotoFit;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  onLoadEnd?: () => void;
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

const isAddress = (text: string) => /[:/]/.test(text);

/** Whatever can be shown as a picture. */
export function Picture({ source, size, tint, mirror, label, style, testID, ...photo }: PictureProps) {
  if (!source) return null;
  const turned = mirrored(mirror);
  if (typeof source === 'function' || isValidElement(source))
    return (
      <View
        testID={testID}
        role={label ? 'img' : undefined}
        aria-label={label}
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
      source={typeof source === 'string' ? { uri: source } : source}
      tint={tint}
      label={label}
      testID={testID}
      style={[size ? { width: size, height: size } : undefined, turned, style]}
    />
  );
}

type PhotoProps = Omit<PictureProps, 'source' | 'size' | 'mirror'> & {
  source: number | PhotoSource;
};

/** Photos that only their second address has: in a list they come and go, and would be missed each time. */
const moved = new Set<string>();

/** A remote photo or a picture file of the app. A changed address is followed, and starts with its own fallback. */
export function Photo({ source, fallback, missing, fit = 'cover', onLoadEnd, ...rest }: PhotoProps) {
  const isStill = useReducedMotion();
  const [failed, setFailed] = useState<{ uri?: string; times: number }>({ times: 0 });
  const uri =
    typeof source === 'object' && source.uri && /^https?:/.test(source.uri) ? source.uri : undefined;
  const times = uri === undefined ? 0 : failed.uri === uri ? failed.times : Number(moved.has(uri));
  const second = times > 0 ? (fallback ?? getErrorImgURL(uri)) : undefined;
  const isSecond = second && second !== uri;
  if (missing && times > (isSecond ? 1 : 0))
    return <PhotoFrame source={missing} fit="contain" label={rest.label} style={rest.style} />;
  return (
    <PhotoFrame
      {...rest}
      source={isSecond ? remote({ uri: second }) : uri ? remote(source as PhotoSource) : source}
      of={uri}
      fit={fit}
      fade={isStill || !uri ? 0 : 150}
      onLoad={() => {
        if (isSecond && uri) moved.add(uri);
        onLoadEnd?.();
      }}
      onError={() => {
        setFailed({ uri, times: times + 1 });
        onLoadEnd?.();
      }}
    />
  );
}

const remote = (source: PhotoSource): PhotoSource => ({
  ...source,
  headers: { ...source.headers, ...getNetworkImageUserAgent() },
});

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;
