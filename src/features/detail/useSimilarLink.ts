import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { showSimilarPropertyDeeplinkAction } from '#/features/listings/state/detail/actions';
import { selectIsSimilarLink } from '#/features/listings/state/detail/selectors';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { AppStore } from '#/state/store';
import type { Opened } from './useOpenListing';

/** Opens the list of similar listings when a link asked for it. Every link to the page brings new `params`. */
export function useSimilarLink({ listing, failed }: Opened, params?: object) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const [isAsked, setIsAsked] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each link
  useEffect(() => {
    if (!selectIsSimilarLink(store.getState())) return;
    // Cleared at once: if this page fails or is left early, the next listing must not open its list.
    store.dispatch(showSimilarPropertyDeeplinkAction({}));
    setIsAsked(true);
  }, [params]);

  const settle = useEffectEvent(() => {
    setIsAsked(false);
    if (!listing?.ready) return;
    navigation.navigate(routes.EXPAND_LIST_VIEW_VIA_DEEPLINK, {
      propertyId: listing.view.id,
      viaDeepLink: true,
      screenName: routes.EXPAND_LIST_VIEW_VIA_DEEPLINK,
    });
  });
  const isSettled = Boolean(listing?.ready || failed);
  useEffect(() => {
    if (isAsked && isSettled) settle();
  }, [isAsked, isSettled]);
}
