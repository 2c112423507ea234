import { StackActions } from '@react-navigation/native';
import { AuctionClosedAr, AuctionClosedEn, Congrats } from '#/components/assets/drawings';
import { files } from '#/components/assets/files';
import { IMAGES } from '#/components/assets/images';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { endingOf, type Part } from '#/domain/auction/ending';
import { useUser } from '#/features/session/selectors';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { isRTL, strings, type TextKey } from '#/services/texts';

type Look = { picture: () => PictureSource; title: TextKey; text: TextKey };
const sign = (source: PictureSource) => <Picture source={source} style={{ width: 220, height: 54 }} />;
const closed = () => sign(isRTL() ? AuctionClosedAr : AuctionClosedEn);
const LOOKS: Record<ReturnType<typeof endingOf>, Look> = {
  cancelled: {
    picture: () => sign(isRTL() ? IMAGES.AUCTION_CANCELLED_AR : IMAGES.AUCTION_CANCELLED),
    title: 'auctionClosed.cancelled',
    text: 'auctionClosed.weApologize',
  },
  wonCentre: {
    picture: () => files.done,
    title: 'zaruva.auctionClosed',
    text: 'auctionClosed.auctionWonZaruva',
  },
  won: {
    picture: () => <Congrats width={96} height={96} />,
    title: 'auctionClosed.congrats',
    text: 'auctionClosed.auctionWonPrivate',
  },
  outbid: { picture: closed, title: 'zaruva.auctionClosed', text: 'auctionClosed.userActive' },
  registered: {
    picture: () => files.done,
    title: 'zaruva.auctionClosed',
    text: 'auctionClosed.userRegistered',
  },
  none: { picture: () => files.done, title: 'zaruva.auctionClosed', text: 'auctionClosed.noActivity' },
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
  const leave = () => navigation.dispatch(StackActions.pop(fromADP ? 1 : 2));
  useBackKey(leave);
  return (
    <OutcomePage
      tone="success"
      picture={picture()}
      title={strings(title)}
      lines={[strings(text)]}
      buttons={[{ text: strings('auctionNotification.done'), onPress: leave }]}
      onClose={leave}
    />
  );
}
