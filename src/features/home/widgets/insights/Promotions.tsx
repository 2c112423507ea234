import { View } from 'react-native';
import { fetchTouchPointListingData, selectTouchPoints } from '#/features/banners/state/touchPoints';
import { BannerItem } from '#/features/banners/widgets/banners';
import { HomeMasterPlanBanner } from '#/features/listings/widgets/HomeMasterPlanBanner';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** What the marketplace promotes on this page, one card after the other. */
export function Promotions() {
  const cards = useApp(state => selectTouchPoints(state).touchPointList?.[consts.CARD_HOME]);
  useAsk(fetchTouchPointListingData());
  return (
    <HomeMasterPlanBanner
      cards={cards}
      draw={(item, index) => (
        <View style={{ paddingHorizontal: 4 }}>
          <BannerItem item={item} index={index} />
        </View>
      )}
    />
  );
}
