import { BackHandler } from 'react-native';

/** Android's back key: `then` returns whether it handled the press. Listens until the returned function is called. */
export function onBackKey(then: () => boolean) {
  const listening = BackHandler.addEventListener('hardwareBackPress', then);
  return () => listening.remove();
}

/** Phones have no browser history. */
export const followPages = (_pages: object) => () => {};
