import { useWayHome } from '#/components/pages/useWayHome';
import { flags } from '#/services/flags';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { AuctionListPage } from './AuctionListPage';
import { AuctionPageOld } from './AuctionPageOld';

declare module '#/services/names/routes' {
  interface RouteParams {
    /** The status that a link asks for, or the slug of its tab. */
    [routes.AUCTION_LIST_PAGE_ROUTE]: { tabType?: string; fromHome?: boolean } | undefined;
  }
}

/** The auctions tab. */
export function AuctionPage({ route }: ScreenProps<typeof routes.AUCTION_LIST_PAGE_ROUTE>) {
  const { tabType, fromHome } = route?.params ?? {};
  useWayHome(fromHome);
  return flags.IS_AUCTION_ENABLE ? <AuctionListPage tabType={tabType} /> : <AuctionPageOld />;
}
