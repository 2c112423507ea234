import { SafeAreaProvider } from 'react-native-safe-area-context';
import { App } from './App';

export const Start = () => (
  <SafeAreaProvider>
    <App />
  </SafeAreaProvider>
);
