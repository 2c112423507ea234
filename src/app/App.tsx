import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { SocketProvider } from '#/features/auctions/SocketProvider';
import { isRTL } from '#/platform/direction';
import { RootApp } from './RootApp';
import { configureStore } from './store';

const { store, persistor } = configureStore();

export function App() {
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <GestureHandlerRootView {...FOR_BROWSERS} style={styles.root}>
          <SafeAreaProvider>
            <SocketProvider>
              <RootApp />
            </SocketProvider>
          </SafeAreaProvider>
        </GestureHandlerRootView>
      </PersistGate>
    </Provider>
  );
}

// A browser mirrors what is written with start and end below an element that says its direction.
const FOR_BROWSERS = { dir: isRTL() ? 'rtl' : 'ltr' };
const styles = StyleSheet.create({ root: { flex: 1 } });
