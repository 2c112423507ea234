import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isRTL } from './direction';

/** The layout direction as a prop: in the browser, start and end styles are mirrored only inside a view that has it. */
const DIRECTED = { dir: isRTL() ? 'rtl' : 'ltr' };

/** Wraps the app and each modal. */
export const RootView = ({ children }: { children: ReactNode }) => (
  <View {...DIRECTED} style={{ flex: 1 }}>
    {children}
  </View>
);
