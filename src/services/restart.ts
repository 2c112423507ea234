import { restart } from '#/platform/direction';

const keepers = new Set<() => Promise<unknown>>();

/** What has to be stored before the app may start anew. */
export const beforeRestart = (keep: () => Promise<unknown>) => keepers.add(keep);

/** Starts the app anew once all is kept that must outlive it. */
export async function startAnew() {
  await Promise.allSettled([...keepers].map(keep => keep()));
  restart();
}
