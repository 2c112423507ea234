import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** Replaces an auction that the server doesn't know, or that a reload in the browser has lost (`isLost`). */
export function AuctionError({ isLost }: { isLost?: boolean }) {
  const navigation = useAppNavigation();
  const openAll = () =>
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  return (
    <Page testID="auctionError">
      <NewHeader handleBackNav />
      <OutcomePage
        tone="empty"
        frame="body"
        picture={files.missing}
        title={strings(isLost ? 'auctionBid.lost' : 'zaruva.assetMissing')}
        lines={[isLost && strings('auctionBid.lostHint')]}
        buttons={[{ text: strings('zaruva.backToAllAuctions'), onPress: openAll }]}
      />
    </Page>
  );
}
