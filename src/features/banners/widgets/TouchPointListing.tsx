import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, shimmer, W } from '#/components/skeletons/shapes';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { fetchPdpBannerData, selectTouchPoints } from '../state/touchPoints';
import { DynamicBanner } from './managed';

const TouchPointListingSkeleton = placeholder(shimmer([bar(W - 32, 150, 0, 16)], { paddingHorizontal: 16 }));

/** The cards that lead from a profile to other parts of the app, as wide as the screen. */
export function TouchPointListing({ parentScreen }: { parentScreen?: string }) {
  const banners = useApp(state => selectTouchPoints(state).pdpBannerData);
  const isFetching = useApp(state => selectTouchPoints(state).isPdpBannerFetching);
  useAsk(fetchPdpBannerData({ strapiSlug: 'PDP_BANNER' }));
  if (!banners) return isFetching ? <TouchPointListingSkeleton /> : null;
  if (!banners.isActive || !banners.banner?.some(({ isActive }) => isActive)) return null;
  return <DynamicBanner isDiscovery data={banners.banner} parentScreen={parentScreen} />;
}
