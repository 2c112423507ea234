import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LIVE_AUCTION_TAG, LIVE_AUCTION_TAG_ARABIC, LOTTIE } from '#/components/assets/motion';
import { isRTL } from '#/platform/direction';
import { useLaunched } from '#/platform/launch';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { getAuctionCount, selectAuctionSupport } from '../state/support';

type TagProps = {
  /** A dot in place of the word, which could not be read on an icon. */
  isDot?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Tells that auctions are live, or else that some are to come. */
export function AuctionCountTag({ isDot, style }: TagProps) {
  const live = useApp(state => selectAuctionSupport(state).auctionCountLive);
  const upcoming = useApp(state => selectAuctionSupport(state).auctionCountUpcoming);
  useAsk(useLaunched() && getAuctionCount());
  if (!live && (live === undefined || !upcoming)) return null;

  // Read only here: the bar of the tabs shows long before the number comes.
  const LiveTag = isRTL() ? LIVE_AUCTION_TAG_ARABIC : LIVE_AUCTION_TAG;
  const { LIVE_ANIMATION: LiveMark, UPCOMING_ANIMATION: UpcomingMark } = LOTTIE;
  return (
    <View
      // Phones would leave out the view, and with it what it adds to the name of the button around it.
      collapsable={false}
      role="img"
      aria-label={strings(live ? 'auctionStatus.liveAuction' : 'auctionStatus.upcomingAuction')}
      style={style}
    >
      {live ? isDot ? <LiveMark width={20} /> : <LiveTag height={20} /> : <UpcomingMark />}
    </View>
  );
}
