import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export type PhotoFit = 'cover' | 'contain' | 'fill' | 'none';
/** Only phones send the headers: a browser names itself, and would have to fetch by a slower way. */
export type PhotoSource = { uri?: string; headers?: Record<string, string> };

/** A remote photo or a picture file of the app, in a box whose size the style says. */
export type PhotoFrameProps = {
  source: number | PhotoSource;
  /** What it shows: with another one, the last picture goes at once. */
  of?: string;
  fit: PhotoFit;
  tint?: ColorValue;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
  /** It is fetched before others. */
  isUrgent?: boolean;
  /** Milliseconds in which it appears. */
  fade?: number;
  onLoad?: () => void;
  onError?: () => void;
  /** Browsers don't tell. */
  onProgress?: (bytes: { loaded: number; total: number }) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
