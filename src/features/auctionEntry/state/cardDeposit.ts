import type { CardDepositDetail } from '#/domain/auction/deposit';
import type { BiddingId } from '#/domain/auction/records';
import type { Answered } from '#/features/auctions/state/open';
import { AUCTION_TRANS_DETAIL_URL } from '#/services/endpoints/auctions';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

declare module '#/state/actions' {
  interface AppActions {
    /** The deposit that was paid by card for an auction. The sheet that asked keeps it; nothing is stored. */
    AUCTION_TRANS_DETAIL_REQUEST: { data: { id: BiddingId } };
  }
  interface AppAnswers {
    AUCTION_TRANS_DETAIL_REQUEST: Answered<CardDepositDetail>;
  }
}

export const fetchTransactionDetail = dataAction('AUCTION_TRANS_DETAIL_REQUEST');

export const auctionTransDetailSaga = watch({
  every: {
    AUCTION_TRANS_DETAIL_REQUEST: request({
      on: 'AUCTION_TRANS_DETAIL_REQUEST',
      personal: true,
      accept: 'unrefused',
      send: (api, { payload }) =>
        api.get<Answered<CardDepositDetail>>(AUCTION_TRANS_DETAIL_URL + encodeURIComponent(payload.data.id)),
    }),
  },
});
