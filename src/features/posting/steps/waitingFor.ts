type Load = { hasFailed: boolean; retry: () => void } & ({ isRead: boolean } | { isReady: boolean });

/** A step that counts as read only once the other loads are done too; its retry repeats those that failed. */
export function waitingFor<Step extends Load & { isRead: boolean }>(step: Step, ...others: Load[]): Step {
  const loads = [step, ...others];
  const failed = loads.filter(({ hasFailed }) => hasFailed);
  return {
    ...step,
    isRead: loads.every(load => ('isRead' in load ? load.isRead : load.isReady)),
    hasFailed: failed.length > 0,
    retry() {
      for (const load of failed) load.retry();
    },
  };
}
