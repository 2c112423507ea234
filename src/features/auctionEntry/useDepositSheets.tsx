import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { Loader } from '#/components/notices/Loader';
import { showFailure } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { AuctionRecord } from '#/domain/auction/records';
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

/** What the sheet tells of an asset of the government centre's group. */
function assetOf({ sellerSlug, subStatusType, status, zaruvaAuctionInfo }: AuctionRecord) {
  if (sellerSlug !== consts.AU_ZARUVA) return undefined;
  const { auctionGroupId: number, propertySequence } = zaruvaAuctionInfo ?? {};
  return { number, propertySequence, subStatusType, isClosedAuction: status === consts.PAST };
}

/**
 * Shows where the person's deposit for an auction is; the page draws `sheets`, last. A deposit from the wallet has movements
 * there, any other one was held on a card.
 */
export function useDepositSheets() {
  const store = useStore() as AppStore;
  const [auction, setAuction] = useState<AuctionRecord>({});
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
  const { id, auctionId, endDate, transactionStatus } = auction;
  const group = assetOf(auction);

  return {
    show(next: AuctionRecord) {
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
          auctionId={group?.number ?? id}
          group={group}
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
