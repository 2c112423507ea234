import { useState } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColumnView } from '#/platform/ColumnView';
import { columnOf } from '#/platform/column';
import { device } from '#/platform/device';

/** The app once its window is there: a push message starts Android without one, and bars and size are unknown then. */
export const Start = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Measured />
  </SafeAreaProvider>
);

function Measured() {
  const { top, bottom } = useSafeAreaInsets();
  const [{ App }] = useState(() => {
    const size = columnOf({ window: Dimensions.get('window'), screen: Dimensions.get('screen') });
    Object.assign(device, { insets: { top, bottom }, size });
    // Styles take these measures while they load, so nothing that has styles may load before.
    return require('./App') as typeof import('./App');
  });
  return (
    <ColumnView>
      <App />
    </ColumnView>
  );
}
