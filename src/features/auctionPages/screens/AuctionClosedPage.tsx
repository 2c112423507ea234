import { StackActions } from '@react-navigation/native';
import { files } from '#/components/assets/files';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { PictureSource } from '#/components/pictures/Picture';
import { endingOf, type Part } from '#/domain/auction/ending';
import { useUser } from '#/features/session/selectors';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings, type TextKey } from '#/services/texts';

type Look = { picture: PictureSource; title: TextKey; text: TextKey };
const LOOKS: Record<ReturnType<typeof endingOf>, Look> = {
  cancelled: {
    picture: files.failed,
    title: 'auctionClosed.cancelled',
    text: 'auctionClosed.weApologize',
  },
  wonCentre: {
    picture: files.celebrated,
    title: 'zaruva.auctionClosed',
    text: 'auctionClosed.auctionWonZaruva',
  },
  won: {
    picture: files.celebrated,
    title: 'auctionClosed.congrats',
    text: 'auctionClosed.auctionWonPrivate',
  },
  outbid: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.userActive' },
  registered: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.userRegistered' },
  none: { picture: files.late, title: 'zaruva.auctionClosed', text: 'auctionClosed.noActivity' },
};

export type ClosedParams = Part & {
  /** Opened over the auction's page; otherwise over the page for bids, which is left along with it. */
  fromADP?: boolean;
};

/** Tells a person how the auction that they were watching has ended for them. */
export function AuctionClosedPage({ route }: ScreenProps<'AUCTION_CLOSED_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const { fromADP = true, ...part } = route?.params ?? {};
  const { picture, title, text } = LOOKS[endingOf(part, useUser())];
  const leave = () => {
    if (navigation.canGoBack()) navigation.dispatch(StackActions.pop(fromADP ? 1 : 2));
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  };
  useBackKey(leave);
  return (
    <OutcomePage
      tone="success"
      picture={picture}
      title={strings(title)}
      lines={[strings(text)]}
      buttons={[{ text: strings('auctionNotification.done'), onPress: leave }]}
      onClose={leave}
    />
  );
}
