import { Platform } from 'react-native';
import sdk from 'react-native-appsflyer';
import type { Push, Service } from './types';

type Settings = { devKey: string; appId?: string; apnsToken?: Push['apnsToken'] };

export const appsFlyer = ({ devKey, appId, apnsToken }: Settings): Service => ({
  start: () =>
    sdk.initSdk({
      devKey,
      appId,
      isDebug: __DEV__,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    }),
  event: (name, properties = {}) => sdk.logEvent(name, properties),
  async pushToken(firebaseToken) {
    // iOS measures uninstalls through Apple and parses the token as hex, which Firebase's is not.
    const token = Platform.OS === 'ios' ? await apnsToken?.() : firebaseToken;
    if (token) await new Promise(resolve => sdk.updateServerUninstallToken(token, resolve));
  },
});
