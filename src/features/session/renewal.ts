import { afterAwake } from '#/platform/awake';

/**
 * How a renewal ended: with tokens of its `own`, with some that were `taken` over from another tab, or with none, as when it
 * was refused. A session that has gone meanwhile counts as taken.
 */
export type Renewed = 'own' | 'taken' | 'unanswered' | undefined;
/** Unless `isDue`, it only takes over the tokens that another tab has got. */
type Renew = (isDue: boolean) => Promise<Renewed>;

let renew: Renew = async () => undefined;
let isDue = false;
let last: { before: string; after: string } | undefined;
let running: Promise<Renewed> | undefined;

export function renewWith(exchange: Renew) {
  renew = exchange;
  isDue = false;
  last = undefined;
  running = undefined;
}

/**
 * The app has started or come back, and the access token may have ended meanwhile: the next rejected request renews the
 * session, once, where it would have ended it.
 */
export function allowRenewal() {
  isDue = true;
}

/** Another access token is in force now, whoever got it. */
export function noteSuccessor(before: string, after: string) {
  last = { before, after };
}

/** Renews the session, once for all who ask meanwhile. What got no answer stays due. */
export function renewed() {
  running ??= renew(isDue)
    .then(outcome => {
      // What another tab has got may have ended since.
      if (!outcome || outcome === 'own') isDue = false;
      return outcome;
    })
    .finally(() => {
      running = undefined;
    });
  return running;
}

/** For how long a rejected request waits. A slower renewal goes on, for whoever asks next. */
const PATIENCE = 10_000;

/**
 * Waits for the renewal, and returns the token that it put in place of `rejected` while that one is in force. It throws while
 * nobody knows whether the session goes on, as then the rejection is no verdict about what was asked either.
 */
export async function successorOf(rejected: string, current: () => string | undefined) {
  if (running || rejected === current()) {
    const outcome = await new Promise<Renewed>((done, fail) => {
      const release = afterAwake(PATIENCE, () => done('unanswered'));
      renewed().finally(release).then(done, fail);
    });
    if (outcome === 'unanswered') throw new Error('The renewal of the session has no answer');
  }
  return last?.before === rejected && last.after !== rejected && last.after === current()
    ? last.after
    : undefined;
}
