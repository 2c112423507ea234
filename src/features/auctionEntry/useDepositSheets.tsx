import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { Loader } from '#/components/notices/Loader';
import { isSignOut, showFailure } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { type AuctionItem, type AuctionRecord, ownItem, recordOf } from '#/domain/auction/records';
import { auctionWalletRegistrationLoginCheck } from '#/features/auctions/state/entry';
import { getAuctionWallletTransactionHistory } from '#/features/wallet/state/actions';
import { TransactionDetailsPopup } from '#/features/wallet/widgets/details/TransactionDetailsPopup';
import { useForeground } from '#/platform/life';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { DEFAULT_ERROR_STATUS, isUndecided } from '#/services/network';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { AunctionTransaction } from './widgets/AunctionTransaction';

/** What the sheet tells of an asset of the government centre's group. */
function assetOf({ sellerSlug, subStatusType, status, zaruvaAuctionInfo }: AuctionRecord) {
  if (sellerSlug !== consts.AU_ZARUVA) return undefined;
  const { auctionGroupId: number, propertySequence } = zaruvaAuctionInfo ?? {};
  return { number, propertySequence, subStatusType, isClosedAuction: status === consts.PAST };
}

type Source = 'wallet' | 'card';

/**
 * Shows where the person's deposit for an auction is; the page draws `sheets`, last. Where nobody knows what it was paid
 * with, one from the wallet has movements there, and any other one was held on a card.
 */
export function useDepositSheets() {
  const store = useStore() as AppStore;
  const [auction, setAuction] = useState<AuctionRecord>({});
  const wallet = useRef<SheetHandle>(null);
  const card = useRef<SheetHandle>(null);
  // The bank's details are not left open on a phone that was put away.
  useForeground(() => card.current?.close());
  const leave = () => store.dispatch(auctionWalletRegistrationLoginCheck(false));

  const source = useRef<Source>(undefined);
  const openCard = (problem?: unknown) =>
    source.current === 'wallet' ? showFailure(problem) : card.current?.open();
  const history = useAnswer(getAuctionWallletTransactionHistory.type, {
    ok({ data }) {
      if (data?.transactionHistory?.length) wallet.current?.open();
      else openCard(strings('auctionTransaction.failed'));
    },
    failed(problem, _, status = DEFAULT_ERROR_STATUS) {
      // Whoever has no wallet is refused; whoever has been signed out is not answered.
      if (isUndecided(status) || isSignOut(problem)) showFailure(problem);
      else openCard(problem);
    },
  });
  const { id, auctionId, endDate, transactionStatus } = auction;
  const group = assetOf(auction);

  function open(next: AuctionRecord, paidWith?: Source) {
    if (!next.id || !next.auctionId) return;
    setAuction(next);
    source.current = paidWith;
    if (paidWith === 'card') card.current?.open();
    else history.send({ data: { param: { auctionId: next.auctionId, id: next.id } } });
  }

  return {
    /** For an auction's own page, whose record doesn't tell what the deposit was paid with. */
    show(auction: AuctionRecord) {
      store.dispatch(auctionWalletRegistrationLoginCheck(true));
      open(auction);
    },
    showOf: (item: AuctionItem) => open(recordOf(ownItem(item)), item.paymentsourceType ? 'wallet' : 'card'),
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
