import { useStore } from 'react-redux';
import { selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import type { AppState } from '#/state/actions';

/** The auction from which the wallet was entered. */
type AuctionEntry = { status?: string; isRegistrationOpen?: boolean };

let selectAuctionEntry: (state: AppState) => AuctionEntry | undefined = () => undefined;

/** For the auctions' `feature.ts`. The selector gives nothing when the wallet was entered from the profile. */
export function supplyAuctionEntry(select: typeof selectAuctionEntry) {
  selectAuctionEntry = select;
}

export const isEnteredFromAuction = (state: AppState) => selectAuctionEntry(state) !== undefined;

export function walletSource(entry?: AuctionEntry) {
  if (!entry) return consts.PROFILE;
  if (entry.status === consts.LIVE) return consts.BID_PLACEMENT;
  return entry.status === consts.UPCOMING && entry.isRegistrationOpen ? consts.REGISTER_AUCTION : '';
}

const getWalletEventCommentParams = (isLoginDone: boolean | undefined, source: string) => ({
  source,
  login_status: isLoginDone ? consts.TRUE : consts.FALSE,
});

/** Tracks an event with the wallet's parameters. Without a `source`, it is where the wallet was entered from. */
export function useWalletEvent(source?: string) {
  const store = useStore<AppState>();
  return (event: string, facts?: object) => {
    const state = store.getState();
    const from = source ?? walletSource(selectAuctionEntry(state));
    trackEventName(event, getWalletEventCommentParams(selectSession(state).isLoginDone, from), facts);
  };
}
