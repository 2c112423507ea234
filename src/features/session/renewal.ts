/**
 * How a renewal ended: with the tokens that it exchanged, without an answer, or without effect, as when it was refused
 * or its session had gone.
 */
export type Renewed = { before: string; after: string } | 'unanswered' | undefined;
type Renew = () => Promise<Renewed>;

let renew: Renew = async () => undefined;
let atStart: Promise<Renewed> | undefined;
let later: Promise<Renewed> | undefined;

/** The renewal at start-up. Requests don't wait for it, so the first ones leave with the stored token. */
export function startRenewal(exchange: Renew) {
  renew = exchange;
  later = undefined;
  atStart = renew();
  return atStart;
}

/**
 * What came of the renewal, for a request that was rejected. One that got no answer at start-up is repeated now that the
 * back end can be reached, once for all requests that wait for it.
 */
export async function renewed() {
  const outcome = await atStart;
  if (outcome !== 'unanswered') return outcome;
  later ??= renew().then(repeated => {
    if (repeated === 'unanswered') later = undefined;
    return repeated;
  });
  return later;
}

/** Waits for the renewal, and returns the token that it put in place of `rejected` while that one is in force. */
export async function successorOf(rejected: string, current: () => string | undefined) {
  const tokens = await renewed();
  if (typeof tokens !== 'object' || tokens.before !== rejected) return undefined;
  return tokens.after !== rejected && tokens.after === current() ? tokens.after : undefined;
}
