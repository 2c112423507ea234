import { restart } from '#/platform/direction';

type Keep = (comesBackTo?: string) => Promise<unknown>;
const keepers = new Set<Keep>();

/** Callbacks that save state before a restart. */
export const beforeRestart = (keep: Keep) => keepers.add(keep);

/** Restarts the app once those callbacks have finished. It comes back to the page of that link, if there is one. */
export async function startAnew(comesBackTo?: string) {
  await Promise.allSettled([...keepers].map(keep => keep(comesBackTo)));
  restart(Boolean(comesBackTo));
}
