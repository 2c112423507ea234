import { restart } from '#/platform/direction';

const keepers = new Set<() => Promise<unknown>>();

/** Callbacks that save state before a restart. */
export const beforeRestart = (keep: () => Promise<unknown>) => keepers.add(keep);

/** Restarts the app once those callbacks have finished. */
export async function startAnew() {
  await Promise.allSettled([...keepers].map(keep => keep()));
  restart();
}
