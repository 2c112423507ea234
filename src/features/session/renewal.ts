/** The tokens that a renewal exchanged; undefined when it failed. */
export type Exchange = { before: string; after: string } | undefined;

/** The renewal at start-up. Requests don't wait for it, so the first ones leave with the stored token. */
export const renewal: { outcome?: Promise<Exchange> } = {};

/** Waits for the renewal, and returns the token that it put in place of `rejected` while that one is in force. */
export async function successorOf(rejected: string, current: () => string | undefined) {
  const exchange = await renewal.outcome;
  return exchange?.before === rejected && exchange.after !== rejected && exchange.after === current()
    ? exchange.after
    : undefined;
}
