import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmbeddedPage } from '#/components/pages/EmbeddedPage';
import { Kept } from '#/components/pages/Kept';
import { TapShield } from '#/components/pages/TapShield';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { selectProjects } from '#/features/search/selectors';
import { updateProjectStatus } from '#/features/search/state/context';
import { readCopy } from '#/features/search/state/copies';
import { showSRPMapView } from '#/features/search/state/projects';
import { selectPrefersMap } from '#/features/search/state/view';
import { selectSession } from '#/features/session/selectors';
import { tagUxScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useResultsContent } from '../useResultsContent';
import { useWayBack } from '../useWayBack';
import { NewPropertyListPage } from './NewPropertyListPage';

/** The page may list projects only, or follow from home, the deals, a link, or a requirement that was just handed in. */
type ResultsParams =
  | {
      isProjectOnlySRP?: boolean;
      matchmakerSuccess?: Id;
      fromHome?: boolean;
      fromDeals?: boolean;
      toSRPFromDeeplink?: boolean;
    }
  | undefined;

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.SRP_PAGE_ROUTE]: ResultsParams;
  }
}

/** The search tab: what the person looks for, as a list or on the map. */
export function SearchRevamp({ route }: ScreenProps<'SRP_PAGE_ROUTE'>) {
  const { isProjectOnlySRP = false, matchmakerSuccess } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const isFirstRun = useApp(state => selectSession(state).isOnBoardingScreenRender);
  // Commercial listings have no map.
  const isMap = useApp(
    state => selectProjects(state).isSRPMapView && readCopy(state, 'results').category !== consts.COMMERCIAL,
  );
  const prefersMap = useApp(selectPrefersMap);
  useLayoutEffect(() => {
    if (prefersMap) dispatch(showSRPMapView(true));
  }, [prefersMap, dispatch]);
  const toggleListMap = ({ projectList }: { projectList: boolean }) => dispatch(showSRPMapView(!projectList));
  const showList = () => toggleListMap({ projectList: true });
  useWayBack(route?.params ?? {}, isMap && !prefersMap ? showList : undefined);
  useResultsContent();

  return (
    <View style={styles.page}>
      {isFirstRun ? null : (
        // Whoever comes back from the map finds the list where they left it.
        <Kept isShown={!isMap}>
          <NewPropertyListPage
            isProjectOnlySRP={isProjectOnlySRP}
            matchmakerSuccess={matchmakerSuccess}
            toggleListMap={toggleListMap}
          />
        </Kept>
      )}
      {isMap && !isFirstRun ? (
        <EmbeddedPage
          name={routes.SEARCH_MAPVIEW_ROUTE}
          wayBack={{ text: strings('search.listViewBtn'), onPress: showList }}
        />
      ) : null}
      <TapShield key={isMap ? 'map' : 'list'} />
      <Visit isProjectOnlySRP={isProjectOnlySRP} />
    </View>
  );
}

/** What each visit begins with. It stands apart, or the whole page would be drawn again whenever another covers it. */
function Visit({ isProjectOnlySRP }: { isProjectOnlySRP: boolean }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    dispatch(updateProjectStatus({ projectStatus: isProjectOnlySRP ? consts.PROJECT_STATUS : false }));
    if (isFocused) tagUxScreenName(consts.SRP_LIST);
  }, [isFocused, isProjectOnlySRP, dispatch]);
  return null;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: tone.page } });
