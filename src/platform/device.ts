import { held, keep } from './browserStorage';
import type { Device } from './deviceRecord';

const frame = globalThis.document?.body;

let known = held('deviceId');
function ownId() {
  if (!known) {
    known = globalThis.crypto.randomUUID();
    keep('deviceId', known);
  }
  return known;
}

/** The phone as a plain record, which tests replace field by field. */
export const device: Device = {
  os: 'web',
  brand: '',
  model: 'browser',
  hardware: 'browser',
  system: 'web',
  systemVersion: '',
  appVersion: process.env.EXPO_PUBLIC_VERSION ?? '1.0.0',
  build: process.env.EXPO_PUBLIC_BUILD ?? '1',
  size: { width: frame?.clientWidth || 390, height: frame?.clientHeight || 844 },
  density: globalThis.devicePixelRatio || 1,
  insets: { top: 0, bottom: 0 },
  notch: 'none',
  id: async () => ownId(),
};
