import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { showFailure } from '#/components/notices/outcomes';
import { returnSaudiRegionSelected } from '#/domain/places/places';
import { getRequirementStatus } from '#/features/banners/state/propertyBanners';
import { fetchTouchPointListingData } from '#/features/banners/state/touchPoints';
import { statusListingDashBoard } from '#/features/myListings/state/actions';
import { fetchProjectListData, fetchReturnPropHomeListData } from '#/features/results/state/homeLists';
import { selectSearch } from '#/features/search/selectors';
import { selectSession } from '#/features/session/selectors';
import { type ActionType, type AppState, useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { answerTo } from '#/state/answersSlice';
import { useOnFocus } from '#/state/useOnFocus';
import { type HomeSearch, lastSearch, railSearch } from './railSearch';
import { fetchCuratedCollectionData } from './state/collections';
import { insightes, popularSearch, selectHome } from './state/home';

/** Somebody who comes back sees rails of their own. */
const isReturning = (state: AppState) => Boolean(selectSession(state).isLoginDone || lastSearch(state));
const hasFailed = (state: AppState) => {
  const home = selectHome(state);
  return Boolean(
    home.popularSearchFail ||
      (isReturning(state)
        ? home.returnPropFail || home.returnProjFail
        : home.newPropFail || home.newProjFail),
  );
};

type Asked = { type: ActionType; payload: { data: { filterSelection: object } } };

/** The rails' requests; a list for another search is emptied first. */
function railRequests(state: AppState, isReturningUser: boolean, search: ReturnType<typeof railSearch>) {
  const isOther = ({ type, payload }: Asked) =>
    answerTo(state, type)?.about !== JSON.stringify(payload.data.filterSelection);
  const homes = { filters: search.homes, isReturningUser };
  const projects = { filters: search.projects, isReturningUser };
  return [
    fetchReturnPropHomeListData({ ...homes, isResetData: isOther(fetchReturnPropHomeListData(homes)) }),
    fetchProjectListData({ ...projects, isResetData: isOther(fetchProjectListData(projects)) }),
  ];
}

/**
 * Asks for what the home page shows: whenever it gains focus, when somebody signs in or out, and for another search of
 * its own or another last one.
 */
export function useHomeData(own: HomeSearch) {
  const store = useStore<AppState>();
  const dispatch = useAppDispatch();
  const person = useApp(state => selectSession(state).userId);
  // As text: a sync with the account may bring an equal one.
  const last = useApp(state => JSON.stringify(lastSearch(state)));
  const [isPulled, setIsPulled] = useState(false);
  const searches = useAnswer(popularSearch.type, {
    // What shows stays, so nothing else would tell whoever has pulled.
    failed(problem) {
      if (isPulled) showFailure(problem);
    },
  });
  // A pull ends with its answer: what loads at the next return shows no spinner.
  useEffect(() => {
    if (!searches.busy) setIsPulled(false);
  }, [searches.busy]);

  const loadPersonal = () => {
    const state = store.getState();
    searches.send({ data: { param: selectSearch(state).previousRecentSearchItems } });
    if (!selectSession(state).isLoginDone) return;
    dispatch(getRequirementStatus());
    dispatch(statusListingDashBoard());
  };
  const loadRails = () => {
    const state = store.getState();
    for (const action of railRequests(state, isReturning(state), railSearch(own, lastSearch(state))))
      dispatch(action);
  };
  const load = () => {
    loadPersonal();
    loadRails();
  };
  const whose = `${person} ${last}`;
  useOnFocus(loadPersonal, whose);
  useOnFocus(loadRails, whose + JSON.stringify(own));

  // Where nothing like the last search is offered, the rails show the whole country.
  const bareAnswer = useApp(state => {
    const { returnPropData, returnProjData } = selectHome(state);
    return [returnPropData, returnProjData].find(list => list && !list.properties?.length);
  });
  const showAll = useEffectEvent(() => {
    const state = store.getState();
    const anywhere = { ...own, places: returnSaudiRegionSelected() };
    for (const action of railRequests(state, false, railSearch(anywhere))) dispatch(action);
  });
  useEffect(() => {
    if (bareAnswer) showAll();
  }, [bareAnswer]);

  return {
    hasFailed: useApp(hasFailed),
    retry: load,
    isRefreshing: isPulled && searches.busy,
    refresh() {
      setIsPulled(true);
      load();
      for (const action of [insightes(), fetchCuratedCollectionData(), fetchTouchPointListingData()])
        dispatch(action);
    },
  };
}
