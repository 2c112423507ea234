/*
 * Decides at the start whether trending projects are due, fetches them and shows them in a sheet.
 * TrendingProjects reads the stored count of launches and dispatches the fetch; once the store
 * holds projects that were not shown yet, it mounts TrendingProjectPopup. This opens its sheet as
 * soon as the home page has the focus, and its closing dispatches the reset of the projects'
 * state.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { CommonCarousel } from '#/components/lists/CommonCarousel';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { SinglePropertyCardFeaturedPlus } from '#/features/listings/widgets/lying/SinglePropertyCardFeaturedPlus';
import {
  fetchTrendingProjectsHomeAction,
  resetTrendingProjectPropertyReducer,
  selectTrendingProjects,
} from '#/features/projects/state/trending';
import { selectSearch } from '#/features/search/selectors';
import { setLoginNudgeSession } from '#/features/search/state/context';
import { read, write } from '#/platform/storage';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { popupLaunch } from './launches';

const COUNT = 'noOfTimesAppOpened';
const ABOUT = { popup_type: consts.PROJECT };

/** Greets with the trending projects at some launches, once in a run of the app. */
export function TrendingProjects() {
  const { dispatch, getState } = useStore<AppState>();
  const isDue = useApp(state => {
    const { trendingProjectListData, isModalAlreadyShownTP } = selectTrendingProjects(state);
    return Boolean(trendingProjectListData?.length && !isModalAlreadyShownTP);
  });
  useEffect(() => {
    // Reading the storage takes time, and the component may be gone by then; the cleanup turns
    // this off so that a late answer starts no fetch.
    let isHere = true;
    read(COUNT)
      .catch(() => null)
      .then(stored => {
        // A count that can't be read arrives as null, which popupLaunch treats as a first launch.
        const launch = popupLaunch(stored);
        // Read from the store at this moment, not from the render, since it may have changed while
        // the storage was read.
        const wasShown = selectTrendingProjects(getState()).isModalAlreadyShownTP;
        if (!isHere || !launch || wasShown || !flags.IS_TRENDING_PROJECTS_MODAL_ENABLED) return;
        dispatch(fetchTrendingProjectsHomeAction({ body: { page: 0, propertyFor: consts.PROPERTY_BUY } }));
        // The invitation to sign in that was closed comes back, once for each of these launches.
        if (selectSearch(getState()).loginNudgeSession !== launch) dispatch(setLoginNudgeSession(launch));
      });
    return () => {
      isHere = false;
    };
  }, [dispatch, getState]);
  return isDue ? <TrendingProjectPopup /> : null;
}

/**
 * Mounted only when there are projects, so the sheet is there by the time the first effect asks to
 * open it.
 */
function TrendingProjectPopup() {
  const dispatch = useAppDispatch();
  const width = useWindowWidth();
  const sheet = useRef<SheetHandle>(null);
  const projects = useApp(state => selectTrendingProjects(state).trendingProjectListData);
  const isFocused = useIsFocused();
  // Set before anything is awaited, so that coming back to the home page doesn't open the sheet a
  // second time. A ref does, as nothing drawn depends on it.
  const hasBegun = useRef(false);
  const begin = useEffectEvent(async () => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    sheet.current?.open();
    // From now on the app counts its launches.
    if (!(await read(COUNT).catch(() => null))) await write(COUNT, '0');
  });
  // Whoever has gone on before the projects came gets them on the return, not over another page.
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused]);
  // The first card is in view from the start and counts as no swipe. Cards are told from 1 on:
  // index 1 is sent as 2.
  const seen = (index: number) => {
    if (index) trackEventName(events.CARD_SWIPED_POPUP_FEATURE, ABOUT, { card_swiped: index + 1 });
  };
  const end = () => {
    trackEventName(events.APP_LAUNCH_POPUP_CLOSED, ABOUT);
    dispatch(resetTrendingProjectPropertyReducer());
  };
  return (
    <Sheet
      ref={sheet}
      title={strings('homeRevamp.trendingProject')}
      closesOnDrag={false}
      onShow={() => trackEventName(events.APP_LAUNCH_POPUP_DISPLAY, ABOUT)}
      onHide={end}
    >
      <CommonCarousel
        carouselData={projects}
        carouselRenderItem={({ item, index }) => (
          <SinglePropertyCardFeaturedPlus
            item={item}
            isHomeScreen
            currentCardVisible={index + 1}
            screenType={events.HOME_SCREEN}
          />
        )}
        customItemWidth={0.92 * width}
        inactiveSlideOpacity={1}
        inactiveSlideScale={0.95}
        isPaginationShow={false}
        showInstaDots
        currentIndex={seen}
      />
    </Sheet>
  );
}
