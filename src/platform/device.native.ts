import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { brand, designName, modelId, modelName, osName, osVersion } from 'expo-device';
import { Dimensions, PixelRatio, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { columnOf } from './column';
import type { Device } from './deviceRecord';

const top = initialWindowMetrics?.insets.top ?? 0;

export const device: Device = {
  os: Platform.OS as 'ios' | 'android',
  brand: brand ?? '',
  model: modelName ?? '',
  // Only iOS has a model id, and only Android a design name.
  hardware: modelId ?? designName ?? '',
  // Android's `osName` is the fingerprint of the base build on many phones.
  system: Platform.OS === 'android' ? 'Android' : (osName ?? ''),
  systemVersion: osVersion ?? '',
  appVersion: nativeApplicationVersion ?? '1.0.0',
  build: nativeBuildVersion ?? '',
  size: columnOf({ window: Dimensions.get('window'), screen: Dimensions.get('screen') }),
  density: PixelRatio.get(),
  insets: { top, bottom: initialWindowMetrics?.insets.bottom ?? 0 },
  // Phones with an island have a taller status bar than those with a notch.
  notch: Platform.OS !== 'ios' || top <= 20 ? 'none' : top > 50 ? 'island' : 'notch',
  id: async () => (Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId()) ?? '',
};
