import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { RootView } from '#/platform/RootView';
import { RootApp } from './RootApp';
import { configureStore } from './store';

const { store, persistor } = configureStore();

export function App() {
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <RootView>
          <RootApp />
        </RootView>
      </PersistGate>
    </Provider>
  );
}
