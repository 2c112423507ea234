import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectMatchMaker } from './selectors';
import { getMatchmakerPropertyAllBannerData } from './state/propertyBanners';

/** The pictures and texts that many pages share; asked for while none are held, once for all who show them. */
export function usePropertyBanners(isDue = true) {
  const banners = useApp(state => selectMatchMaker(state).matchmakerPropertyBannerData);
  useAsk(isDue && !banners && getMatchmakerPropertyAllBannerData());
  return banners;
}
