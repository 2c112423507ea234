import { promotionsOn } from '#/domain/content/banners';
import { DynamicBanner } from '#/features/banners/widgets/managed';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { getAuctionBannerData, selectAuctionSupport } from '../state/support';

type AuctionPromotionBannerProps = {
  /** The page that it stands on: a promotion may be meant for some pages only. */
  screenType: string;
  parentScreen?: string;
  isBare?: boolean;
};

/** What the content service promotes among the auctions. */
export function AuctionPromotionBanner({ screenType, parentScreen, isBare }: AuctionPromotionBannerProps) {
  const promotions = useApp(state => selectAuctionSupport(state).auctionBannerData);
  useAsk(getAuctionBannerData());
  return (
    <DynamicBanner
      isPromotion
      isBare={isBare}
      data={promotionsOn(screenType, promotions)}
      screenType={screenType}
      parentScreen={parentScreen}
    />
  );
}
