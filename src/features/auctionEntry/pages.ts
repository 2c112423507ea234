import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { AuctionParticipate } from './screens/AuctionParticipate';
import { ConfirmPayment } from './screens/ConfirmPayment';

export const auctionEntryPages = screenTable({
  [routes.AUCTION_PARTICIPATE]: () => AuctionParticipate,
  [routes.CONFIRM_PAYMENT]: () => ConfirmPayment,
});
