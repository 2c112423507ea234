import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useWindowWidth } from './windowSize';

type ColumnViewProps = Pick<ViewProps, 'onAccessibilityEscape'> & {
  /** Shows what lies below, instead of a ground. */
  isClear?: boolean;
  children: ReactNode;
};

/** For phones' builds: keeps the app, and each modal, in its column. Browsers have `public/index.html` for that. */
export function ColumnView({ isClear, children, ...rest }: ColumnViewProps) {
  const maxWidth = useWindowWidth();
  return (
    <View {...rest} style={[styles.window, !isClear && styles.sides]}>
      <View style={[styles.column, !isClear && styles.ground, { maxWidth }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center' },
  sides: { backgroundColor: '#E6E7F0' },
  column: { flex: 1, width: '100%' },
  ground: { backgroundColor: '#FFF' },
});
