/*
 * Shows one rail of homes or projects, from the person's own list or the common one, and opens the
 * matching search from its heading. railOf picks the list, and its isOwn then settles both the
 * heading and where "see all" leads. The component fetches nothing itself.
 */
import { shallowEqual, useStore } from 'react-redux';
import { getHeading } from '#/domain/listing/pageEvents';
import { returnSaudiRegionSelected } from '#/domain/places/places';
import { manageDistrictCityCountry } from '#/domain/search/recentSearches';
import { useOpenProjects } from '#/features/projects/useOpenProjects';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { type HomeSearch, namedLastSearch, wholeSearch } from '../../railSearch';
import { selectHome } from '../../state/home';
import { ListingRail } from './ListingRail';
import { type RailName, railOf } from './rails';

const PLACE = { screen: consts.HOMEPAGE, previous: consts.HOMEPAGE, source: consts.HOME_SCREEN_PAGE };

/** For the person's own list, and for everybody's. */
const HEADINGS = {
  homes: ['detailCarousal.recommendedProperties', 'homeRevamp.trendingProperties'],
  projects: ['detailCarousal.recommendedProjects', 'detailCarousal.projects'],
} as const satisfies Record<RailName, [own: TextKey, common: TextKey]>;

export type PropProjCardProps = { rail: RailName; own: HomeSearch };

/** Homes or projects after the person's last search, else what the market offers. */
export function PropProjCardV2({ rail, own }: PropProjCardProps) {
  // The store is taken whole because seeAll needs the state at the moment of the tap; reading it
  // there spares the rail a render for each change.
  const store = useStore() as AppStore;
  // railOf builds a new object at every call; without shallowEqual each change of the store would
  // draw the rail again.
  const { isOwn, ...list } = useApp(railOf(rail), shallowEqual);
  const openSearch = useOpenSearch();
  const openProjects = useOpenProjects();
  const heading = strings(HEADINGS[rail][isOwn ? 0 : 1]);

  const seeAll = () => {
    const state = store.getState();
    // The last search counts only if the rail is the person's own and no places were chosen in the
    // search handed in.
    const last = isOwn && !own.places ? namedLastSearch(state) : undefined;
    // Where nothing like the last search is offered, the rail shows the whole country.
    const isAnywhere = !isOwn && Boolean(selectHome(state).returnPropData);
    // An own answer with an empty list of properties makes isOwn false but isAnywhere true, so the
    // search then opens for the whole country, as the rail shows it.
    if (rail === 'homes')
      return openSearch(
        wholeSearch(isAnywhere ? { ...own, places: returnSaudiRegionSelected() } : own, last),
      );
    // Projects are shown for the whole city.
    const places = last
      ? manageDistrictCityCountry({ ...last, districtId: [] })
      : returnSaudiRegionSelected();
    openProjects({ purpose: consts.PROPERTY_BUY, category: own.category, places, selection: null });
  };

  // The spread brings the items and the loading flag. The section told in events is derived from
  // the heading, so it differs between the own and the common list.
  return (
    <ListingRail
      {...list}
      heading={heading}
      section={getHeading(heading)}
      look="home"
      place={PLACE}
      onSeeAll={seeAll}
    />
  );
}
