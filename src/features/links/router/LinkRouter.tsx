import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { isRefusal, showFailure, showProblem } from '#/components/notices/outcomes';
import type { Door } from '#/domain/content/doors';
import { type Needed, type Opening, openingOf } from '#/domain/links/links';
import type { LinkedSearch } from '#/domain/links/search';
import type { Id } from '#/domain/listing/listingRecord';
import { stepForm } from '#/domain/posting/entry';
import { isMaterPlanTab } from '#/features/banners/state/propertyBanners';
import { setVerified } from '#/features/filters/state/count';
import { showSimilarPropertyDeeplinkAction } from '#/features/listings/state/detail/actions';
import { updateProjectSortingBy } from '#/features/places/state/recent';
import { fetchPPSteps } from '#/features/posting/state/listing';
import { getAbandonedFormData } from '#/features/requirements/state/posts';
import { getReqDataForSuccess } from '#/features/requirements/state/retargeting';
import type { Linked } from '#/features/requirements/state/shared';
import { selectPlaceSearch } from '#/features/search/selectors';
import { updateInterntionalSortingBy, updateSortingBy } from '#/features/search/state/context';
import { searchActions } from '#/features/search/state/copyTable';
import { clearDeepLinkURLData, type ResolvedLink } from '#/features/search/state/deeplink';
import { selectSession } from '#/features/session/selectors';
import { signInFromLink, useSignIn } from '#/features/session/signIn';
import { updateAuctionLocation } from '#/features/session/state/user';
import { factsOf } from '#/features/session/useDoor';
import { emit } from '#/services/bus';
import { same } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { goTo, type RootNavigation, useRootNavigation } from '#/services/navigation';
import { EXPIRED } from '#/services/network';
import { strings } from '#/services/texts';
import type { AppAction, AppState } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';

/** Opens what a link names, once. Each link has a follower of its own, so that no late answer opens an older one. */
export function LinkRouter({ link }: { link: ResolvedLink }) {
  const [followed, setFollowed] = useState({ link, count: 0 });
  if (followed.link !== link) setFollowed({ link, count: followed.count + 1 });
  return <LinkFollower key={followed.count} link={followed.link} />;
}

function LinkFollower({ link: { deepLinkData, deepLinkUrlData } }: { link: ResolvedLink }) {
  const store = useStore() as AppStore;
  const navigation = useRootNavigation();
  const whenSignedIn = useSignIn();

  const find = () => {
    const state = store.getState();
    const { isLoginDone, authToken } = selectSession(state);
    const person = { ...factsOf(state), isSignedIn: isLoginDone, token: authToken };
    return openingOf(deepLinkData.data, deepLinkUrlData, person);
  };
  /** A guest signs in first where the page asks for it; it may be another page then. */
  const open = () => {
    const pages = find()?.pages ?? [];
    const guest = pages[0]?.guest;
    if (guest && !selectSession(store.getState()).isLoginDone) {
      emit('LINK_OPENS', undefined);
      whenSignedIn(open, guest);
    } else for (const page of pages) openPage(navigation, page);
  };

  const miss = (reason?: unknown) => {
    const { orElse } = find() ?? {};
    if (orElse) openPage(navigation, orElse);
    else showFailure(reason);
  };
  const then = {
    ok({ data, message }: Linked<object>) {
      if (!data?.requirement?.length) return miss(message);
      signInFromLink(store, data.auto_login);
      open();
    },
    // Without a connection nobody knows whether it is gone.
    failed: (reason: unknown, _: AppAction, status?: number) =>
      status === 404 ? miss(reason) : showFailure(reason),
  };
  const requirement = useAnswer(getReqDataForSuccess.type, then);
  const form = useAnswer(getAbandonedFormData.type, then);
  const resume = (draftId?: Id) => openPage(navigation, stepForm(draftId));
  const listing = useAnswer(fetchPPSteps.type, {
    ok: ({ data }) => resume(data?.id),
    // Without an answer, or a session, there may be a draft, which the way into posting offers once it is read.
    failed: (reason: unknown, _: AppAction, status?: number) =>
      isRefusal(reason, status) && status !== EXPIRED
        ? resume()
        : openPage(navigation, { route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE }),
  });
  const ask = (needed: Needed) => {
    if (needed.kind === 'listing') return listing.send({ data: { propertyId: '' } });
    const { id, source } = needed;
    const isLogined = selectSession(store.getState()).isLoginDone;
    if (needed.kind === 'form')
      form.send({ data: { bodyData: { draftId: id, loggedInUser: isLogined, source } } });
    else requirement.send({ data: { bodyData: { requirementId: id, isLogined, source } } });
  };

  const follow = useEffectEvent(() => {
    const opening = find();
    if (!opening) return;
    if (opening.isGone) return showProblem(strings('postProperty.vallidation.propertyNotFound'));
    for (const action of actionsOf(opening, store.getState())) store.dispatch(action);
    if (opening.needs) ask(opening.needs);
    else open();
  });
  useEffect(() => {
    // A link can hold anything; what fails here must not take the links after it along.
    try {
      follow();
    } catch (error) {
      store.report(error);
    }
  }, [store]);
  return null;
}

/** Opens a page over what shows, unless it is the one that shows. */
function openPage(navigation: RootNavigation, page: Door) {
  emit('LINK_OPENS', undefined);
  goTo(navigation.navigate, page);
}

/** What the pages of a link read from the store. */
function actionsOf({ pages, search, auctionCity, isSimilar }: Opening, state: AppState) {
  const actions: AppAction[] = [];
  // The way into posting carries out the link by itself, once its guest has signed in.
  if (pages[0]?.route !== routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE) actions.push(clearDeepLinkURLData());
  if (search) actions.push(...searchBy(search));
  if (auctionCity) actions.push(updateAuctionLocation(cityOf(state, auctionCity.cityId)));
  if (isSimilar) actions.push(showSimilarPropertyDeeplinkAction({ isSimilar }));
  return actions;
}

function searchBy({ copy, search, sortBy, isVerified }: LinkedSearch): AppAction[] {
  const actions = searchActions(copy, search);
  if (copy === 'abroad') return actions.concat(updateInterntionalSortingBy({ sortInternationalBy: sortBy }));
  const verified = setVerified(copy, isVerified);
  if (copy === 'results') return actions.concat(updateSortingBy({ sortBy }), verified);
  // The tab remembers its side, which may be the master plans.
  return actions.concat(updateProjectSortingBy({ sortBy }), verified, isMaterPlanTab(false));
}

/** A city with its names, as far as its list has been read; without an id the whole country. */
function cityOf(state: AppState, cityId?: Id) {
  if (cityId === undefined) return {};
  const { allCitiesEnglishList = [], allCitiesArabicList = [] } = selectPlaceSearch(state);
  const nameIn = (cities: typeof allCitiesEnglishList) =>
    cities.find(city => same(city.cityId, cityId))?.title;
  return { cityId, cityName: nameIn(allCitiesEnglishList), cityNameAr: nameIn(allCitiesArabicList) };
}
