import { useStore } from 'react-redux';
import { type BlockProps, useTrackDetail } from '#/features/listings/openListing';
import { fetchSimilerProperties, selectSimilarListings } from '#/features/listings/state/similar';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { isHeld } from '#/state/answersSlice';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { RailSection } from './RailSection';

/** The listings that the back end judges similar to the open property or project. */
export function SimilerPropertyCard({ listing: { view, kind, place } }: BlockProps) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const trackDetail = useTrackDetail();
  const listings = useApp(selectSimilarListings);
  const { busy, send } = useAnswer(fetchSimilerProperties.type);
  const found = busy ? undefined : (listings ?? undefined);
  useOnFocus(() => {
    if (isHeld(store.getState(), fetchSimilerProperties.type, view.id)) return;
    const query = { property_id: view.id, view: consts.LIST_VIEW_MOBILE };
    send({ data: { similerPropertyData: kind === 'project' ? { ...query, isProject: true } : query } });
  });

  const seeAll = () => {
    trackDetail(events.SIMILAR_SECTION_SEEALL_CLICKED, { [params.SCREEN_TYPE]: place.screen });
    navigation.push(routes.EXPAND_LIST_VIEW, {
      data: found?.properties ?? [],
      screenName: routes.EXPAND_LIST_VIEW,
    });
  };
  return (
    <RailSection
      testID="similarSection"
      title={strings(kind === 'project' ? 'compound.similarProjects' : 'detailCarousal.similerProperty')}
      found={found}
      isLoading={busy}
      parentScreen={place.screen}
      onSeeAll={seeAll}
    />
  );
}
