/** One request, as `GET /sandbox/log` tells it. */
export interface Entry {
  time: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: unknown;
  body: unknown;
  /** Absent while the answer is on its way, and for good when the connection was cut. */
  readonly status?: number;
  /** What is wrong with its headers. */
  headersFault?: string;
}

const MOST = 5000;

export function note(log: Entry[], entry: Entry) {
  log.push(entry);
  if (log.length > MOST) log.shift();
}

/** The requests whose path or query contains a text, oldest first. */
export const requests = (log: Entry[], text = '') =>
  log.filter(({ path, query }) =>
    [path, ...Object.entries(query).map(pair => pair.join('='))].some(part => part.includes(text)),
  );
