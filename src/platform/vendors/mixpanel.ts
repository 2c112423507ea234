import { Mixpanel } from 'mixpanel-react-native';
import type { Service } from './types';

export function mixpanel(token: string): Service {
  let ready: Promise<Mixpanel> | undefined;
  /** Starts the client on first use. iOS drops calls that come before `init`, so all of them wait for it. */
  function client() {
    if (!ready) {
      const created = new Mixpanel(token, true);
      ready = created.init().then(() => created);
    }
    return ready;
  }

  /** The profile that was sent last: it comes with every event and seldom changes. */
  let profile = '';
  return {
    start: client,
    event: (name, properties) => client().then(sdk => sdk.track(name, properties)),
    person(id, properties = {}) {
      const next = JSON.stringify([id, properties]);
      if (!id || next === profile) return;
      profile = next;
      return client().then(sdk => Promise.all([sdk.identify(id), sdk.getPeople().set(properties)]));
    },
    signOut() {
      profile = '';
      return client().then(sdk => sdk.reset());
    },
  };
}
