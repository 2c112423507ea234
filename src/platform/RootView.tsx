import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isRTL } from './direction';

/** The direction of this run. A browser mirrors what is written with start and end below a view that says it. */
const DIRECTED = { dir: isRTL() ? 'rtl' : 'ltr' };

/** Around the app, and around each window above it. */
export const RootView = ({ children }: { children: ReactNode }) => (
  <View {...DIRECTED} style={{ flex: 1 }}>
    {children}
  </View>
);
