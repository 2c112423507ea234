import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { DealsCity, DealsSearch } from '#/domain/search/deals';
import { viewOf } from '#/features/listings/place';
import { MasterPlanCardItemV3, PropertyCardItemV3 } from '#/features/listings/widgets/cards';
import { dealsToSRP } from '#/features/search/state/handOver';
import type { LongListHandle } from '#/platform/listTypes';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useDeals } from '../useDeals';
import { DealsHeader } from './DealsHeader';
import { DealsModal } from './DealsModal';
import { DealsCardSkeleton } from './placeholders';

const PLACE = { parentScreen: consts.DEALS_LIST_PAGE, previousScreen: consts.DEALS_LIST_PAGE };
const FEW = consts.LRP_MIN_COUNT;

type DealsListProps = {
  search: DealsSearch;
  city: DealsCity;
  cities: readonly DealsCity[];
  onChoose: (city: DealsCity) => void;
};

/** The deals of a city. Where there are only a few, it leads on to all homes there. */
export function DealsList({ search, city, cities, onChoose }: DealsListProps) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const deals = useDeals(search);
  const sheet = useRef<SheetHandle>(null);
  const list = useRef<LongListHandle>(null);
  const { name: cityName = '', cityId } = city;
  const place = { city: cityName, city_id: cityId };
  useDealsEvents(place, deals.ok ? deals.rows.length : undefined);

  const choose = (chosen: DealsCity) => {
    sheet.current?.close();
    if (same(chosen.cityId ?? '', cityId ?? '')) return;
    onChoose(chosen);
    list.current?.toStart();
    trackEventName(events.DEALS_CITY_SELECTION, {
      [params.SCREEN_TYPE]: consts.DEALS_LIST_PAGE,
      placement: consts.DEALS_BS,
      city: chosen.name ?? '',
      city_id: chosen.cityId ?? chosen.id,
    });
  };
  const explore = () => {
    dispatch(dealsToSRP({ ...search, cityName }));
    navigation.navigate(routes.SRP_PAGE_ROUTE, { fromDeals: true, matchmakerSuccess: undefined });
    trackEventName(events.VIEW_ALL_PROPERTIES_CLICKED, {
      [params.SCREEN_TYPE]: consts.DEALS_LIST_PAGE,
      ...place,
    });
  };
  const exploreButton = { text: strings('deals.viewProperties'), onPress: explore };

  const last = deals.rows.length - 1;
  return (
    <View style={styles.page}>
      <DealsHeader city={cityName} onCityPress={() => sheet.current?.open()} />
      <ListPage
        ref={list}
        testID="deals"
        pages={deals}
        keyOf={({ id }, index) => `${index}-${id}`}
        rowHeight={400}
        draw={(item, index) => <DealItem item={item} index={index} />}
        inserts={[
          {
            when: (_, index) => index === last && last < FEW,
            draw: () => (
              <View testID={testIds.exploreMoreBtn} style={styles.explore}>
                <Text style={styles.more}>{`${strings('deals.exploreProperties')} ${cityName}`}</Text>
                <Press look="filled" {...exploreButton} />
              </View>
            ),
          },
        ]}
        loading={<Loading />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.nothing}
            title={strings('deals.none')}
            lines={[`${strings('deals.exploreProperties')} ${cityName}`]}
            buttons={[exploreButton]}
          />
        }
        failure={
          <OutcomePage
            frame="body"
            tone="problem"
            title={strings('app.somethingWentWrong')}
            buttons={[again(deals.restart), exploreButton]}
          />
        }
        contentStyle={styles.content}
      />
      <DealsModal ref={sheet} cities={cities} chosen={city} onPressLocationItem={choose} />
    </View>
  );
}

function DealItem({ item, index }: { item: ListingRecord; index: number }) {
  const Card = viewOf(item).kind === 'plan' ? MasterPlanCardItemV3 : PropertyCardItemV3;
  return <Card {...PLACE} item={item} index={index} />;
}

/** The page while it is not known yet what to look for. */
export const DealsLoading = () => (
  <View style={styles.page}>
    <DealsHeader />
    <View style={styles.content}>
      <Loading />
    </View>
  </View>
);

const Loading = () => (
  <View>
    <DealsCardSkeleton />
    <DealsCardSkeleton />
    <DealsCardSkeleton />
    <DealsCardSkeleton />
  </View>
);

/** A count is told only once the person has had time to see the deals. */
const PAUSE = 1000;

function useDealsEvents(place: { city: string; city_id: unknown }, count?: number) {
  const tell = useEffectEvent(() =>
    trackEventName(events.LRP_SHOW, {
      [params.SCREEN_TYPE]: consts.DEALS_LIST_PAGE,
      ...place,
      property_count: count,
    }),
  );
  useEffect(() => {
    if (count === undefined || count > FEW) return;
    const timer = setTimeout(() => tell(), PAUSE);
    return () => clearTimeout(timer);
  }, [count]);
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { paddingTop: 12 },
  explore: {
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.accentTint,
  },
  more: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeMedium(),
    textAlign: 'center',
    color: tone.ink,
  },
});
