import type { AuctionNumber } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { type Answered, getAuctionSpecificData } from '#/features/auctions/state/open';
import { AUCTION_WITHDRAWAL_URL } from '#/services/endpoints/auctions';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

/** With `data` it is a refusal, because the person holds the highest bid; a false `status` alone is one without a reason. */
export type Withdrawal = Answered<object>;

declare module '#/state/actions' {
  interface AppActions {
    AUCTION_WITHDRAWAL_REQUEST: { data: { param: { auctionId: AuctionNumber; propertySequence?: Id } } };
  }
  interface AppAnswers {
    AUCTION_WITHDRAWAL_REQUEST: Withdrawal;
  }
}

export const fetchAuctionWithdrawal = dataAction('AUCTION_WITHDRAWAL_REQUEST');

export const withdrawalSaga = watch({
  every: {
    AUCTION_WITHDRAWAL_REQUEST: request({
      on: 'AUCTION_WITHDRAWAL_REQUEST',
      personal: true,
      perSubject: true,
      send: (api, { payload }) => api.put<Withdrawal>(AUCTION_WITHDRAWAL_URL, payload.data.param),
      success: (_, { payload }) => getAuctionSpecificData({ auctionId: payload.data.param.auctionId }),
    }),
  },
});
