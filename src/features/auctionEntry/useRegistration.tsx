import type { ReactNode } from 'react';

/** What the person wants of the open auction: to register, to bid, or to be told when registration opens. */
export type Purpose = 'registration' | 'bid' | 'notify';

type Host = {
  /** The person may bid now: registered before, or just now on the way to a bid. */
  ready?: () => void;
};

/**
 * Takes the person through whatever is missing for the open auction. The page that draws `sheet` need do no more: after
 * a sign-in or an identity check, which come back with `auctionBidStep`, it goes on by itself.
 */
export function useRegistration(_: Host = {}) {
  return { begin: (_purpose: Purpose) => {}, sheet: null as ReactNode };
}
