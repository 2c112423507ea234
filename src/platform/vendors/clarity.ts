import { initialize, LogLevel, pause, resume } from '@microsoft/react-native-clarity';
import type { Service } from './types';

/** Uploads over metered networks are switched on in Clarity's dashboard: the SDK throws on that option. */
export const clarity = (projectId: string): Service => ({
  start: () => initialize(projectId, { logLevel: __DEV__ ? LogLevel.Verbose : LogLevel.None }),
  hide: isHidden => (isHidden ? pause() : resume()),
});
