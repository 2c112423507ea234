import { SafeAreaProvider } from 'react-native-safe-area-context';
import '#/platform/keys';
import { App } from './App';

export const Start = () => (
  <SafeAreaProvider>
    <App />
  </SafeAreaProvider>
);
