import { read, write } from '#/platform/storage';
import { vendors } from '#/platform/vendors';
import { REMOTE_VALUES_URL } from './endpoints/outside';
import { API_RESPONSE_SUCCESS, makeNetworkCall } from './network';

const STORAGE_KEY = 'remoteValues';

type Values = Record<string, unknown>;
let active: Values = {};
let fetchedAt = 0;
let restoring: Promise<void> | undefined;
let fetching: Promise<void> | undefined;

/** Brings back the values that the last run activated. */
function restore() {
  restoring ??= (async () => {
    try {
      active = { ...JSON.parse((await read(STORAGE_KEY)) ?? '{}') };
    } catch {
      // The next successful fetch replaces an unreadable record.
    }
  })();
  return restoring;
}

/** Without Firebase the values are one JSON record on a server. */
async function fetchFromServer() {
  const { status, data } = await makeNetworkCall<Values | null>({
    baseUrl: REMOTE_VALUES_URL,
    url: '',
    method: 'GET',
    isExternalAPICall: true,
  });
  if (status !== API_RESPONSE_SUCCESS || !data || data.status === false)
    throw new Error(`Remote values were refused with status ${status}`);
  return data;
}

async function fetchAndActivate() {
  await restore();
  active = { ...(await (vendors.fetchRemoteConfig ?? fetchFromServer)()) };
  fetchedAt = Date.now();
  await write(STORAGE_KEY, JSON.stringify(active));
}

/**
 * Fetches and activates the remote values, unless the active ones are younger than `maxAge` milliseconds.
 * When it rejects, the values activated last stay in force. Concurrent calls share one request.
 */
export async function fetchRemote(maxAge = 0) {
  if (maxAge && Date.now() - fetchedAt < maxAge) return;
  fetching ??= fetchAndActivate().finally(() => {
    fetching = undefined;
  });
  await fetching;
}

/** The active value as text; records and booleans come as JSON. */
export function remoteValue(key: string): string | undefined {
  const value = Object.hasOwn(active, key) ? (active[key] ?? undefined) : undefined;
  return value === undefined || typeof value === 'string' ? value : JSON.stringify(value);
}
