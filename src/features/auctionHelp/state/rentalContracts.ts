/*
 * Loads the rental contracts of an auction page by page and keeps them in the store. A request
 * action carries the auction, page and page size; the saga sends it, and its success action brings
 * the answer together with the page that was asked for. The paged reducer takes rows and total
 * from that. Request, success and error share the prefix given to pagedCases, so the names must
 * change together.
 */
import type { AuctionNumber } from '#/domain/auction/records';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { address } from '#/services/address';
import { RENTAL_CONTRACT_API } from '#/services/endpoints/auctions';
import { type AppState, dataAction } from '#/state/actions';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** One lease of the home that an auction sells. */
export type RentalContract = {
  /**
   * Every field is optional, so whoever shows a contract has to cope with gaps.
   */
  titleDeed?: string;
  contractType?: string;
  unitNumber?: string;
  contractStatus?: string;
  /**
   * May come as text, such as '24000.5', so it has to be parsed before it is formatted.
   */
  annualContractValue?: number | string;
  annualContractPeriod?: string;
  startDate?: string;
  endDate?: string;
  nextRentDueDate?: string;
  contractPeriod?: string;
  /** In years. */
  contractDuration?: number;
  lastRentalPaymentDate?: string;
};

/**
 * The count is read as the total of the whole list, not of the page at hand.
 */
export type RentalAnswer = Body<{ rentalData?: RentalContract[]; count?: number }>;
type Query = { data: { paramsData: { auctionId: AuctionNumber; page: number; pageSize: number } } };

/**
 * Merges these entries into the shared interfaces, which types the action, its answer and the
 * slice. It does nothing at run time.
 */
declare module '#/state/actions' {
  interface AppActions {
    AUCTION_RENTAL_CONTRACT_REQUEST: Query;
    AUCTION_RENTAL_CONTRACT_SUCCESS: { auctionRentalData: RentalAnswer; page: number };
    AUCTION_RENTAL_CONTRACT_ERROR: Problem;
  }
  interface AppAnswers {
    AUCTION_RENTAL_CONTRACT_REQUEST: RentalAnswer;
  }
  interface AppState {
    rentalContracts: RentalState;
  }
}

/**
 * The state type is inferred from this object. Without the cast the empty list would be typed as
 * never[] and could hold no contract.
 */
const initial = {
  auctionRentalData: [] as readonly RentalContract[],
  isFetchingRental: false,
  auctionRentalFail: false,
  isRentalFinished: false,
  /** The page requested last. */
  rentalPage: 0,
};
type RentalState = typeof initial;

export const fetchAuctionRentalDetail = dataAction('AUCTION_RENTAL_CONTRACT_REQUEST');
/**
 * Relies on the slice being mounted under the name `rentalContracts`, as does the saga.
 */
export const selectRentalContracts = (state: AppState) => state.rentalContracts;

/**
 * The left-hand names are those pagedCases works with, the right-hand ones the fields of this
 * slice. An answer without data gives undefined rows and total.
 */
export const rentalContracts = slice(
  initial,
  pagedCases(
    'AUCTION_RENTAL_CONTRACT',
    {
      rows: 'auctionRentalData',
      busy: 'isFetchingRental',
      fail: 'auctionRentalFail',
      ended: 'isRentalFinished',
      page: 'rentalPage',
    },
    ({ auctionRentalData: { data }, page }: { auctionRentalData: RentalAnswer; page: number }) => ({
      rows: data?.rentalData,
      total: data?.count,
      page,
    }),
    { ends: 'total', asked: ({ data }: Query) => data.paramsData.page },
  ),
  { personal: ['auctionRentalData'], perSubject: true },
);

export const rentalContractsSaga = watch({
  every: {
    AUCTION_RENTAL_CONTRACT_REQUEST: request({
      on: 'AUCTION_RENTAL_CONTRACT_REQUEST',
      perSubject: true,
      about: ({ payload }) => payload.data.paramsData.auctionId,
      send(api, { payload: { data } }, { rentalContracts: { auctionRentalData } }) {
        // The rows already held are passed along with the asked page, so the query sent may differ
        // from the one in the action.
        const query = withAllShown(data.paramsData, auctionRentalData);
        return api.get<RentalAnswer>(address('', RENTAL_CONTRACT_API, query), { noCache: true });
      },
      list: 'rentalData',
      // The page is copied from the request, because the reducer needs it beside the answer.
      success: (auctionRentalData, { payload }) => ({
        type: 'AUCTION_RENTAL_CONTRACT_SUCCESS',
        payload: { auctionRentalData, page: payload.data.paramsData.page },
      }),
      error: 'AUCTION_RENTAL_CONTRACT_ERROR',
    }),
  },
});
