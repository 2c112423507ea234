import { StackActions } from '@react-navigation/native';
import { useBackKey } from '#/components/pages/back';
import type { Part } from '#/domain/auction/ending';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { Ending } from '../widgets/Ending';

export type ClosedParams = Part & {
  /** Opened over the auction's page; otherwise over the page for bids, which is left along with it. */
  fromADP?: boolean;
};

/** Tells a person how the auction that they were watching has ended for them. */
export function AuctionClosedPage({ route }: ScreenProps<'AUCTION_CLOSED_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const { fromADP = true, ...part } = route?.params ?? {};
  const leave = () => {
    if (navigation.canGoBack()) navigation.dispatch(StackActions.pop(fromADP ? 1 : 2));
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  };
  useBackKey(leave);
  return <Ending part={part} onDone={leave} onClose={leave} />;
}
