import {
  getDynamicBanners,
  getMatchmakerBannerData,
  getRequirementStatus,
} from '#/features/banners/state/propertyBanners';
import { useInvitationBanner } from '#/features/banners/useInvitationBanner';
import { getTotalCities } from '#/features/search/state/cities';
import { selectSession } from '#/features/session/selectors';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { useLaunched } from '#/platform/launch';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** Asks for what the results need besides the homes: the centres of cities, the banners, and whom those are for. */
export function useResultsContent() {
  const isSignedIn = useApp(state =>
    Boolean(selectSession(state).isLoginDone && selectSession(state).authToken),
  );
  // The homes come first, then what stands between them.
  const isDue = useLaunched();

  // The centres of cities are the same for both purposes.
  useAsk(getTotalCities({ param: { propertyFor: consts.PROPERTY_BUY } }));
  useAsk(isDue && getMatchmakerBannerData());
  useAsk(isDue && getDynamicBanners({ strapiSlug: consts.SRP }));
  useInvitationBanner(isDue);
  useAsk(isDue && isSignedIn && getRequirementStatus());
  useAsk(isDue && isSignedIn && getMoreInfoRequirements());
}
