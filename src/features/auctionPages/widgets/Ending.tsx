import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { PictureSource } from '#/components/pictures/Picture';
import { isMine } from '#/domain/auction/bids';
import { endingOf, type Part } from '#/domain/auction/ending';
import type { BiddingId } from '#/domain/auction/records';
import {
  BIDS_SHOWN,
  fetchAuctionHistory,
  selectAuction,
  selectOpenAuction,
} from '#/features/auctions/state/open';
import { AuctionBidPlaceSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { selectSession, useUser } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

type Look = { picture: PictureSource; title: TextKey; text: TextKey };
const LOOKS: Record<ReturnType<typeof endingOf>, Look> = {
  cancelled: {
    picture: files.failed,
    title: 'auctionClosed.cancelled',
    text: 'auctionClosed.weApologize',
  },
  wonCentre: {
    picture: files.celebrated,
    title: 'zaruva.auctionClosed',
    text: 'auctionClosed.auctionWonZaruva',
  },
  won: {
    picture: files.celebrated,
    title: 'auctionClosed.congrats',
    text: 'auctionClosed.auctionWonPrivate',
  },
  outbid: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.userActive' },
  registered: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.userRegistered' },
  none: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.noActivity' },
};

type Props = { part: Part; onDone: () => void; onClose?: () => void };

/** How an auction has ended for the person. */
export function Ending({ part, onDone, onClose }: Props) {
  const { picture, title, text } = LOOKS[endingOf(part, useUser())];
  return (
    <OutcomePage
      tone="success"
      picture={picture}
      title={strings(title)}
      lines={[strings(text)]}
      buttons={[{ text: strings('auctionNotification.done'), onPress: onDone }]}
      onClose={onClose}
    />
  );
}

/** What the signed-in person had to do with the open auction. */
export function partIn(state: AppState): Part {
  const { status, isZaruvaAuction, isRegistered, isActiveBidder } = selectAuction(state) ?? {};
  const { isLoginDone, loginObject } = selectSession(state);
  const bids = selectOpenAuction(state).auctionHistoryData?.data.bids;
  return {
    isCancelled: status === consts.CANCEL,
    isZaruvaAuction,
    isRegistered,
    // The app knows only of what was bid on this visit.
    isActiveBidder: isActiveBidder || bids?.some(bid => isMine(bid, loginObject)),
    isLoginDone,
    bids,
  };
}

/** The same for whoever missed the end, on the screen for bids: the last ones may have come meanwhile. */
export function MissedEnding({ auctionId, onDone }: { auctionId: BiddingId; onDone: () => void }) {
  const part = useApp(partIn, shallowEqual);
  const [end, setEnd] = useState<'known' | 'failed'>();
  const bids = useAnswer(fetchAuctionHistory.type, {
    ok: () => setEnd('known'),
    // What is known stays.
    failed: () => setEnd(end => end ?? 'failed'),
  });
  const ask = () => bids.send({ data: { paramsData: { auctionId, page: 1, limit: BIDS_SHOWN } } });
  useOnFocus(ask);
  if (end === 'known') return <Ending part={part} onDone={onDone} />;
  if (!end || bids.busy) return <AuctionBidPlaceSkeleton />;
  return <OutcomePage tone="problem" title={strings('app.somethingWentWrong')} buttons={[again(ask)]} />;
}
