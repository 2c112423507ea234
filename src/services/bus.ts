import { useEffect, useEffectEvent } from 'react';

/** The events of the app-wide bus, with their payloads. Features add their rows. */
export interface BusEvents {
  /** A request was refused because the session has ended; `token` is the one that it carried, "" for a guest's. */
  ACCESS_TOKEN_EXPIRE_ERROR: {
    data: object;
    status: number;
    message: string;
    token?: string;
    isFromLoginPage?: boolean;
  };
  /** Somebody waited for a response when the session ended. */
  SIGNED_OUT: object;
  /** They go to the sign-in now, to come back to what is open. */
  SIGN_IN_AGAIN: object;
  /** The back end is under maintenance. */
  MAINTENAINCE_ERROR: { data: unknown; status: number };
  /** The back end has sent a code that the app doesn't know: its field and value. */
  UNKNOWN_CODE: string;
  /** An answer lacks what its page can't do without, or has it under a name that the app doesn't know. */
  UNKNOWN_FIELD: string;
  /** A link was resolved and opens its screen. */
  APP_OPEN_VIA_DEEPLINK: object;
  /** The tab that shows was pressed: its list goes to its top. */
  TAB_AGAIN: undefined;
  /** The page of a link opens now; it may be the one that shows. */
  LINK_OPENS: undefined;
}

type Listener = (value: never) => void;
const listeners = new Map<keyof BusEvents, Set<Listener>>();

export function emit<N extends keyof BusEvents>(name: N, value: BusEvents[N]) {
  for (const listener of [...(listeners.get(name) ?? [])]) (listener as (value: BusEvents[N]) => void)(value);
}

/** Listens until the returned function is called. */
export function listen<N extends keyof BusEvents>(name: N, then: (value: BusEvents[N]) => void) {
  const all = listeners.get(name) ?? new Set();
  listeners.set(name, all.add(then as Listener));
  return () => {
    all.delete(then as Listener);
  };
}

/** Listens while the component is mounted, also on a page that another covers. */
export function useBus<N extends keyof BusEvents>(name: N, then: (value: BusEvents[N]) => void) {
  const latest = useEffectEvent(then);
  useEffect(() => listen(name, value => latest(value)), [name]);
}
