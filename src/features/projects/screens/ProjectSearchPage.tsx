import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackKey } from '#/components/pages/back';
import { Kept } from '#/components/pages/Kept';
import { TapShield } from '#/components/pages/TapShield';
import { useWayHome } from '#/components/pages/useWayHome';
import { tone } from '#/components/theme/colors';
import { ProjectMasterplanLocationModal } from '#/features/places/widgets/cities/ProjectMasterplanLocationModal';
import { Muhakatat } from '#/features/plans/screens/Muhakatat';
import { useResultsContent } from '#/features/results/useResultsContent';
import { SearchMap } from '#/features/resultsMap/widgets/SearchMap';
import { selectPlaceSearch, selectProjects } from '#/features/search/selectors';
import { updateProjectStatus } from '#/features/search/state/context';
import { showMapView } from '#/features/search/state/projects';
import { selectSession } from '#/features/session/selectors';
import { tagUxScreenName } from '#/services/analytics';
import { useBus } from '#/services/bus';
import { consts } from '#/services/names/consts';
import type { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { useApp, useAppDispatch } from '#/state/actions';
import { PMHeader } from '../widgets/PMHeader';
import { ProjectListPage } from './ProjectListPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    /** The tab lists projects only, whether callers say so or not. */
    [routes.PROJECT_PAGE_ROUTE]: { isProjectOnlySRP?: boolean; fromHome?: boolean } | undefined;
  }
}

/** The projects tab: projects as a list or a map, or master plans. */
export function ProjectSearchPage({ route }: ScreenProps<typeof routes.PROJECT_PAGE_ROUTE>) {
  useWayHome(route?.params?.fromHome);
  const dispatch = useAppDispatch();
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender);
  const isPlans = useApp(state => Boolean(selectPlaceSearch(state).isMasterPlanTabData));
  const isFocused = useIsFocused();
  useResultsContent();
  useEffect(() => {
    // Only while focused: the search tab shares this status, and its map would show projects.
    if (!isFocused) return;
    dispatch(updateProjectStatus({ projectStatus: consts.PROJECT_STATUS }));
    tagUxScreenName(consts.SRP_LIST);
  }, [isFocused, dispatch]);
  const showsPlans = isPlans && !isFirstRun;
  return (
    <>
      <Kept isShown={showsPlans}>
        <Muhakatat header={hasPills => <PMHeader isPlans hasPills={hasPills} />} />
      </Kept>
      <Kept isShown={!showsPlans}>
        <View style={styles.page}>
          <PMHeader isPlans={isPlans} />
          {isFirstRun ? null : <Projects isShown={!showsPlans} />}
        </View>
      </Kept>
    </>
  );
}

/** The list or the map, with one city picker for both. */
function Projects({ isShown }: { isShown: boolean }) {
  const dispatch = useAppDispatch();
  const isMap = useApp(state => selectProjects(state).isMapView);
  const showList = () => dispatch(showMapView(false));
  // Before the tab's own way back, which was there first.
  useBackKey(isMap ? showList : undefined);
  const [isPicking, setIsPicking] = useState(false);
  useBus('MAIN_TRAY_FILTER_OPEN', tray => tray === 2 && setIsPicking(true));
  return (
    <>
      {/* Whoever comes back from the map finds the list where they left it. */}
      <Kept isShown={!isMap}>
        <ProjectListPage onShowMap={() => dispatch(showMapView(true))} />
      </Kept>
      {/* The map isn't kept: it opens where it was, and iPhones would build it anew all the same. */}
      {isMap && isShown ? <SearchMap isProjectOnlySRP onShowList={showList} /> : null}
      <TapShield key={isMap ? 'map' : 'list'} />
      <ProjectMasterplanLocationModal
        screenName={isMap ? consts.SRP_MAP_PAGE : consts.SRP_LIST_PAGE}
        openSearchByIdModal={isPicking}
        setOpenSearchByIdModal={setIsPicking}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.page } });
