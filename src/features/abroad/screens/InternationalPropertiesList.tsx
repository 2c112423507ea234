import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { InternationalHeader } from '#/components/headers/InternationalHeader';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { countSet } from '#/domain/search/filters';
import { CountLine } from '#/features/filters/widgets/quick/CountLine';
import { CardAbroad } from '#/features/listings/widgets/cards';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { selectSearch } from '#/features/search/selectors';
import { updateInterntionalSortingBy } from '#/features/search/state/context';
import { useSearchCopy } from '#/features/search/state/copies';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import type { ForeignCountry } from '../state/abroad';
import { useHomesAbroad } from '../useHomesAbroad';
import { CountrySheet, countryTitle, useCountries } from '../widgets/CountrySheet';
import { WorldPropertyCategories } from '../widgets/WorldPropertyCategories';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE]: AbroadParams;
  }
}
/** The country whose homes are shown, or its id alone as a browser's address names it; without it, all countries. */
export type AbroadParams = { currentCountryInfo?: ForeignCountry; countryid?: Id } | undefined;

/** Homes for sale in another country. */
export function InternationalPropertiesList({ route }: ScreenProps<'INTERNATIONAL_PROPERTIES_LIST_ROUTE'>) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { currentCountryInfo, countryid } = route?.params ?? {};
  const world = useCountries();
  const ask = useEffectEvent(world.ask);
  useEffect(() => {
    ask();
  }, []);
  const countryId = currentCountryInfo?.id ?? countryid;
  const country = currentCountryInfo ?? world.countries?.find(({ id }) => same(id, countryId));
  const title = country ? countryTitle(country) : strings('search.abroad');

  const { selection, apply, clear } = useSearchCopy('abroad');
  const sortBy = useApp(state => selectSearch(state).sortInternationalBy);
  const homes = useHomesAbroad(countryId);
  const countrySheet = useRef<SheetHandle>(null);
  const openCountries = () => countrySheet.current?.open();
  const isFiltered = countSet(selection ?? []) > 0;
  const hasNone = !homes.rows?.length && (homes.failed || homes.count === 0);
  return (
    <View style={styles.page}>
      <InternationalHeader circularsearch headerText={title} countrySelectionFn={openCountries} />
      <WorldPropertyCategories confirmFilterSelection={selection => apply({ selection })} />
      <ListPage
        pages={homes}
        head={
          hasNone ? null : (
            <CountLine
              text={homes.count ? strings('newfilter.results', { count: homes.count }) : ''}
              sortBy={sortBy}
              onSort={sortInternationalBy => dispatch(updateInterntionalSortingBy({ sortInternationalBy }))}
              eventParam={{ selected_country: title, property_category: consts.INTERNATIONAL }}
            />
          )
        }
        keyOf={({ id }, index) => `${id}-${index}`}
        draw={(home, index) => (
          <View style={styles.row}>
            <CardAbroad item={home} index={index} parentScreen={consts.INTERNATIONAL_PAGE} />
          </View>
        )}
        loading={<VirediroPropertyListSkeleton noOfCards={5} />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.nothing}
            title={strings('nrp_lrp.nrpMsg1')}
            lines={isFiltered ? [strings('nrp_lrp.nrpMsg2')] : []}
            buttons={[
              isFiltered
                ? { text: strings('searchRevamp.clearAll'), onPress: clear }
                : { text: strings('search.chooseCountry'), onPress: openCountries },
            ]}
          />
        }
      />
      <CountrySheet
        ref={countrySheet}
        {...world}
        chosen={countryId}
        onChoose={currentCountryInfo => {
          countrySheet.current?.close();
          navigation.setParams({ currentCountryInfo });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: tone.page },
  row: { alignItems: 'center' },
});
