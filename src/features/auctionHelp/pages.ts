import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { WalletContactPage, ZaruvaContactPage } from './screens/contacts';
import { AuctionFaqPage, AuctionOurPage, AuctionTnCPage } from './screens/information';
import { RentalContractPage } from './screens/RentalContractPage';

export const auctionHelpPages = screenTable({
  [routes.AUCTION_FAQ_PAGE_ROUTE]: () => AuctionFaqPage,
  [routes.AUCTION_OUR_PAGE_ROUTE]: () => AuctionOurPage,
  [routes.AUCTION_TNC_PAGE_ROUTE]: () => AuctionTnCPage,
  [routes.ZARUVA_CONTACT_PAGE_ROUTE]: () => ZaruvaContactPage,
  [routes.WALLET_CONTACT_PAGE_ROUTE]: () => WalletContactPage,
  [routes.RENTAL_CONTRACT_PAGE]: () => RentalContractPage,
});
