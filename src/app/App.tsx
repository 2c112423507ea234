import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { Splash } from '#/components/pictures/Splash';
import { RootView } from '#/platform/RootView';
import { RootApp } from './RootApp';
import { configureStore } from './store';

const { store, persistor } = configureStore();

export function App() {
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} loading={<LongRead />}>
        <RootView>
          <RootApp />
        </RootView>
      </PersistGate>
    </Provider>
  );
}

/** Phones can keep the app waiting for its record; mostly it is there before a splash could begin to move. */
function LongRead() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), 500);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? <Splash /> : null;
}
