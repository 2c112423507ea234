/**
 * The app's recent log: request addresses, statuses, links and event names, never headers, bodies or tokens.
 * A crash service, if the build has one, gets the same lines without the queries of addresses.
 */
const lines: string[] = [];
const sinks = new Set<(line: string) => void>();

/** Masks the token in an address, also where this address stands in the query of another one. */
export const withoutToken = (text: string) => text.replace(/(auth_?token=).*?(?=&|#|%26|%23|$)/gi, '$1***');

export function log(text: string) {
  const line = withoutToken(text);
  lines.push(line);
  if (lines.length > 200) lines.shift();
  for (const sink of sinks) sink(line);
}

export const recentLog = (): readonly string[] => lines;
export const onLog = (sink: (line: string) => void) => sinks.add(sink);

/** Notes a caught error for developers. */
export function customLogger(label: string, value?: unknown) {
  if (typeof __DEV__ !== 'undefined' && __DEV__)
    console.debug(label, value instanceof Error ? value.message : (value ?? ''));
}
