import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { Loader } from '#/components/notices/Loader';
import { showFailure } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { AuctionItem, AuctionRecord } from '#/domain/auction/records';
import { auctionWalletRegistrationLoginCheck } from '#/features/auctions/state/entry';
import { selectOpenAuction } from '#/features/auctions/state/open';
import { type AuctionHistory, getAuctionWallletTransactionHistory } from '#/features/wallet/state/actions';
import { TransactionDetailsPopup } from '#/features/wallet/widgets/details/TransactionDetailsPopup';
import { useForeground } from '#/platform/life';
import { getDateTimeFormat } from '#/services/dates';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { AunctionTransaction } from './widgets/AunctionTransaction';

/**
 * Shows where the person's deposit for an auction is; the page draws `sheets`, last. A deposit from the wallet has movements
 * there, any other one was held on a card.
 */
export function useDepositSheets() {
  const store = useStore() as AppStore;
  const [auction, setAuction] = useState<AuctionItem | AuctionRecord>({});
  const wallet = useRef<SheetHandle>(null);
  const card = useRef<SheetHandle>(null);
  // The bank's details are not left open on a phone that was put away.
  useForeground(() => card.current?.close());
  const leave = () => store.dispatch(auctionWalletRegistrationLoginCheck(false));

  const history = useAnswer(getAuctionWallletTransactionHistory.type, {
    ok: (body?: { data?: AuctionHistory }) =>
      (body?.data?.transactionHistory?.length ? wallet : card).current?.open(),
    failed: showFailure,
  });
  const { id, auctionId, endDate, subStatusType, sellerSlug, transactionStatus, status } = auction;

  return {
    show(next: AuctionItem | AuctionRecord) {
      if (!next.id || !next.auctionId) return;
      setAuction(next);
      const isOpen = same(next.id, selectOpenAuction(store.getState()).openAuction);
      if (isOpen) store.dispatch(auctionWalletRegistrationLoginCheck(true));
      history.send({ data: { param: { auctionId: next.auctionId, id: next.id } } });
    },
    sheets: (
      <>
        <AunctionTransaction ref={card} auctionId={auctionId} onHide={leave} />
        <TransactionDetailsPopup
          ref={wallet}
          onHide={leave}
          onAuctionHistoryClick
          auctionId={id}
          group={
            sellerSlug === consts.AU_ZARUVA
              ? { subStatusType, isClosedAuction: status === consts.PAST }
              : undefined
          }
          auctionBiddingValues={
            transactionStatus === consts.TRANSACTION_STATUS_CAPTURED
              ? { timing: getDateTimeFormat(endDate, { withTime: true }) }
              : undefined
          }
        />
        <Loader isLoading={history.busy} />
      </>
    ),
  };
}
