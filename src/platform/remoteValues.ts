/** Where the remote values are kept as one JSON record; the local back end has them in development. */
const address = () =>
  process.env.EXPO_PUBLIC_REMOTE_VALUES ||
  `${process.env.EXPO_PUBLIC_BACK_END || globalThis.location?.origin || 'http://localhost:8080'}/gateway/v1/remote-config`;

const TIMEOUT = 10_000;

let values: Record<string, unknown> = {};
let fetched = 0;

/** Fetches the remote values unless those held are younger than `youngest` milliseconds; fails when the service does. */
export async function fetchRemote(youngest = 0) {
  if (youngest && Date.now() - fetched < youngest) return;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIMEOUT);
  try {
    const response = await fetch(address(), { signal: limit.signal });
    if (!response.ok) throw new Error(`remote values: ${response.status}`);
    values = { ...(await response.json()) };
    fetched = Date.now();
  } finally {
    clearTimeout(timer);
  }
}

/** The value in force as text; records and switches come as JSON. */
export function remoteValue(key: string): string | undefined {
  const value = Object.hasOwn(values, key) ? values[key] : undefined;
  return value === undefined || typeof value === 'string' ? value : JSON.stringify(value);
}
