export type Device = {
  os: 'ios' | 'android' | 'web';
  brand: string;
  model: string;
  /** The manufacturer's name for the hardware. */
  hardware: string;
  system: string;
  systemVersion: string;
  appVersion: string;
  build: string;
  /** The window, in points. While rendering, read it with `useWindowWidth` or `useWindowHeight`. */
  size: { width: number; height: number };
  /** Pixels in a point. */
  density: number;
  insets: { top: number; bottom: number };
  /** The kind of cut-out at the top of the screen. */
  notch: 'none' | 'notch' | 'island';
  /** This installation's own id. */
  id: () => Promise<string>;
};
