import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getSourceName } from '#/domain/content/banners';
import type { Id } from '#/domain/listing/listingRecord';
import { type Places, placeNames } from '#/domain/places/places';
import { MatchmakerBannerComp } from '#/features/banners/widgets/managed';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';
import { GradientNoResultDisplay } from './inserts/thinResults';

const TITLES = {
  [consts.RESIDENTIAL]: { sale: 'search.propertiesForSale', rent: 'search.propertiesForRent' },
  [consts.COMMERCIAL]: {
    sale: 'search.commercialPropertiesForSale',
    rent: 'search.commercialPropertiesForRent',
  },
  projects: { sale: 'search.projectsForSale', rent: 'search.projectsForRent' },
} satisfies Record<string, Record<'sale' | 'rent', TextKey>>;

/** What is looked for: "Homes for rent in Riyadh". */
function useCityHeaderText(isProjectOnlySRP: boolean, places: Places) {
  const { purpose, category } = useSearchCopy('results');
  const projectPurpose = useApp(state => selectSearch(state).propertyStatus);
  const isRent = (isProjectOnlySRP ? projectPurpose : purpose) === consts.PROPERTY_RENT;
  const kind = isProjectOnlySRP
    ? 'projects'
    : category === consts.COMMERCIAL
      ? consts.COMMERCIAL
      : consts.RESIDENTIAL;
  return `${strings(TITLES[kind][isRent ? 'rent' : 'sale'])} ${placeNames(places)}`;
}

type HeaderProps = {
  isProjectOnlySRP: boolean;
  places: Places;
  propertyCount: number;
  propertyCountNearby: number;
  cityId?: Id | null;
  matchmakerReqId?: Id;
};

/** What stands above the results: what they are and how many, or that there are none. */
export function PropertyListHeader({
  isProjectOnlySRP,
  places,
  propertyCount,
  propertyCountNearby,
  ...invited
}: HeaderProps) {
  const title = useCityHeaderText(isProjectOnlySRP, places);
  return propertyCount ? (
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={2} style={styles.count}>
        {strings('newfilter.results', { count: propertyCount })}
      </Text>
    </View>
  ) : (
    <>
      <GradientNoResultDisplay
        title={title}
        isProjectOnlySRP={isProjectOnlySRP}
        propertyCountNearby={propertyCountNearby}
      />
      <MatchmakerBannerComp source={getSourceName(0)} {...invited} />
    </>
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: 16, paddingBottom: 12, gap: 2 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    paddingHorizontal: 16,
    color: tone.ink,
  },
  count: { ...fontSize.fontSizeRegular(), paddingHorizontal: 16, color: tone.quiet },
});
