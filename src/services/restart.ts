import { restart } from '#/platform/direction';

type Keep = (comesBackTo?: string) => Promise<unknown>;
const keepers = new Set<Keep>();

/** Callbacks that save state before a restart. */
export const beforeRestart = (keep: Keep) => keepers.add(keep);

export type Restart = {
  /** The link of the page that the app comes back to, in place of the first one. */
  comesBackTo?: string;
};

/** Restarts the app once those callbacks have finished. */
export async function startAnew({ comesBackTo }: Restart = {}) {
  await Promise.allSettled([...keepers].map(keep => keep(comesBackTo)));
  restart(Boolean(comesBackTo));
}
