/**
 * The app's recent log: request addresses, statuses, links and event names, never headers, bodies or tokens.
 * A crash service reads the same lines when a build has one.
 */
const lines: string[] = [];
const sinks = new Set<(line: string) => void>();

export function log(line: string) {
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
