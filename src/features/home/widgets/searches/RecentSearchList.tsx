/*
 * Shows stored searches as a rail of chips, the person's recent ones or else popular ones, and
 * starts a search again on a tap. What the home state holds is cut to a few, put into words by
 * storedPhrase and drawn; a tap is first reported and then handed to openSearch. Nothing is
 * fetched here: the component waits for the data to appear in the store.
 */
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Rail } from '#/components/lists/Rail';
import { Glyph } from '#/components/pictures/Glyph';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, row, shimmer, W } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { openStored, type StoredSearch, storedPhrase } from '#/domain/search/recentSearches';
import { useOpenSearch } from '#/features/results/useOpenSearch';
import { useIsSignedIn } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { isRTL, strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectHome } from '../../state/home';
import { useRequirementStatus } from './useRequirementStatus';

const SearchSkeleton = placeholder(
  shimmer([bar(0.5 * W, 20, 0, 8), row([bar(0.44 * W, 40, 0, 20), bar(0.44 * W, 40, 0, 20)], 12)], {
    paddingHorizontal: 16,
  }),
);

/**
 * The most that are taken of each kind.
 */
const MOST = { recent: 5, popular: 2 };

/** Only the first property type of a popular search counts. */
const asPopular = ({ propertySubType = [], propertySubTypeSlug = [], ...search }: StoredSearch) => ({
  ...search,
  propertySubType: propertySubType.slice(0, 1),
  propertySubTypeSlug: propertySubTypeSlug.slice(0, 1),
});

/** The user's last searches or, if there are none, popular ones. A tap starts the search. */
export function RecentSearchList() {
  const openSearch = useOpenSearch();
  const isSignedIn = useIsSignedIn();
  const held = useApp(state => selectHome(state).popularSearchData);
  const hasFailed = useApp(state => selectHome(state).popularSearchFail);
  const hasRequirement = Boolean(useRequirementStatus());
  // Without data the skeleton stands until the request is known to have failed; then the rail
  // gives up its room. The hooks are all called above this line, as they must run at every render.
  if (!held) return hasFailed ? null : <SearchSkeleton />;

  const { recentSearches = [], popularSearches, locale } = held;
  // The names in these searches are in the other language, and would stand in the middle of our texts.
  if (locale && locale !== (isRTL() ? consts.AR : consts.EN)) return null;
  // The two kinds are never mixed: a single recent search is enough to keep all popular ones out.
  const isRecent = recentSearches.length > 0;
  const searches = isRecent
    ? recentSearches.slice(0, MOST.recent)
    : (popularSearches?.buy ?? []).map(asPopular).slice(0, MOST.popular);
  // Drops searches that can't be put into words, and popular ones without a property type. This
  // comes after the cut, so nothing moves up: of five recent searches with one that has no phrase,
  // four chips are left, even if a sixth is stored.
  const told = searches.flatMap(search => {
    const phrase = storedPhrase(search);
    return phrase && (isRecent || search.propertySubType?.length) ? { search, ...phrase } : [];
  });

  const open = (search: StoredSearch) => {
    report(search, isRecent, isSignedIn);
    openSearch(openStored(search));
  };
  // The heading about the person's activity needs both recent searches and a requirement; popular
  // ones keep their own title.
  const title = isRecent ? 'home.recentSearch' : 'home.popularSearch';
  return (
    <Rail
      title={strings(isRecent && hasRequirement ? 'lite.postRequirement.basedOnActivity' : title)}
      items={told}
      keyOf={({ search }, index) => search.id ?? index}
      draw={({ search, what, where }, index) => (
        <Touch fade={0.7} onPress={() => open(search)} style={styles.chip}>
          {isRecent && !index ? <Glyph name={ICONOGRAPHY.CLOCK} size={16} color={tone.quiet} /> : null}
          <Text numberOfLines={1} style={styles.what}>
            {what} <Text style={styles.where}>{where}</Text>
          </Text>
        </Touch>
      )}
    />
  );
}

/**
 * Tells which search was tapped. Both kinds share the common part, which names only the first city
 * but all property types, joined by commas: ['a', 'b'] is sent as 'a,b'. The lists default to
 * empty, so a search stored without them can still be told.
 */
function report(search: StoredSearch, isRecent: boolean, login_status: boolean) {
  const { propertyForSlug: service, propertyFor, city = [], cityId = [], propertySubType = [] } = search;
  const { district = [], districtId = [], countryId = [] } = search;
  const property_type = propertySubType.join();
  const common = {
    service,
    city: city[0],
    city_id: cityId[0],
    screen_type: events.HOME_SCREEN,
    property_category: consts.DOMESTIC,
    property_type,
    search_name: [isRecent ? service : propertyFor, property_type, strings('app.in'), city[0]].join(' '),
  };
  // Popular searches end here; the districts, the country and whether the person is signed in are
  // told for recent ones only.
  if (!isRecent) return trackEventName(events.POPULAR_SEARCH_CLICK_EVENT, common);
  trackEventName(events.RECENT_SEARCH_CLICK_EVENT, common, {
    country_id: countryId,
    district_list: district.join(),
    district_id: districtId.join(),
    district_count: district.length,
    login_status,
  });
}

/**
 * The radius is half of the least height, which makes the ends of a chip round. The width is
 * capped below W and the words may shrink, so a long phrase is cut to one line.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    maxWidth: W - 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  what: { ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.slate },
  where: { ...fonts.fontFamilySemiBold(), color: tone.ink },
});
