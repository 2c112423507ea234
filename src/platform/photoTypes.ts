import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export type PhotoFit = 'cover' | 'contain' | 'fill' | 'none';
/** Only phones send the headers: a browser sets its own user agent, and `img` takes no headers. */
export type PhotoSource = { uri?: string; headers?: Record<string, string> };

/** A remote photo or a picture file of the app, in a box whose size the style says. */
export type PhotoFrameProps = {
  source: number | PhotoSource;
  /** A copy that the phone holds already; it shows until the photo has come. */
  early?: PhotoSource;
  /** The recycling key: when it changes, the previous image is cleared at once. */
  of?: string;
  fit: PhotoFit;
  /** Where a picture stands that is narrower than its box; in the middle unless told otherwise. */
  edge?: 'left' | 'right';
  tint?: ColorValue;
  /** What a screen reader says; without it the picture is decoration. */
  label?: string;
  /** Loads with high priority. */
  isUrgent?: boolean;
  /** The fade-in time in milliseconds. */
  fade?: number;
  onLoad?: () => void;
  onError?: () => void;
  /** Not reported in browsers. */
  onProgress?: (bytes: { loaded: number; total: number }) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
