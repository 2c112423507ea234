import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { ListPage, type Pages } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { useLeaveDetail } from '#/features/listings/leaveDetail';
import { viewOf } from '#/features/listings/place';
import {
  fetchNearByPropertiesDistance,
  fetchSimilerPropertiesViaDeepLink,
  type Listings,
  selectSimilar,
} from '#/features/listings/state/similar';
import { ListingCard } from '#/features/listings/widgets/ListingCard';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { answerTo } from '#/state/answersSlice';
import { useAsk } from '#/state/useAsk';
import { useOnFocus } from '#/state/useOnFocus';
import { PropertiesWithinRadius } from './PropertiesWithinRadius';
import { useNearby } from './useNearby';

export type SimilarListParams = {
  data?: readonly ListingRecord[] | null;
  /** The screen type that the cards report. */
  screenName?: string;
  heading?: string;
  contactDetail?: unknown;
};
/** For a link that asks for the listings similar to one. */
export type LinkedListParams = { propertyId?: Id; viaDeepLink?: boolean; screenName?: string };
export type NearbyListParams = {
  propertyId: Id;
  kmsValue: number;
  /** What the nearby section has loaded for this radius; without it the list requests its first page. */
  firstPage?: Listings;
};

type ListingListProps = {
  title: string;
  subtitle?: ReactNode;
  screen: string;
  pages: Pages<ListingRecord>;
  /** Why it is empty, and a hint. */
  none: readonly [string, string?];
};

function ListingList({ title, subtitle, screen, pages, none }: ListingListProps) {
  const navigation = useAppNavigation();
  const close = useLeaveDetail();
  const place = { screen, previous: screen };
  const [why, hint] = none;
  const explore = () =>
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
  return (
    <Page style={styles.page}>
      <SimpleCustomHeader title={title} onClose={close}>
        {subtitle}
      </SimpleCustomHeader>
      <ListPage
        pages={pages}
        cover={12}
        keyOf={({ id }, index) => `${id}-${index}`}
        draw={(item, index) => <ListingCard view={viewOf(item)} look="related" place={place} index={index} />}
        loading={<VirediroPropertyListSkeleton noOfCards={5} />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.nothing}
            title={why}
            lines={[hint]}
            buttons={[{ text: strings('favourite.exploreProperties'), onPress: explore }]}
          />
        }
      />
    </Page>
  );
}

/** A reload in the browser has lost what the page was opened with. */
const lost = () => [strings('detailPage.listLost'), strings('detailPage.listLostHint')] as const;

const nothing = () => undefined;
const ONE_PAGE = { busy: false, ended: true, more: nothing, restart: nothing };

/** Homes are found similar to homes, and projects to projects. */
const similarTitle = (rows?: readonly ListingRecord[] | null) =>
  strings(
    rows?.[0] && viewOf(rows[0]).kind === 'project'
      ? 'compound.similarProjects'
      : 'detailCarousal.similerProperty',
  );

/** All similar listings, as the rail that opened the page holds them. */
export const ExpandListPage = ({ route }: ScreenProps<'EXPAND_LIST_VIEW'>) => (
  <ListingList
    title={similarTitle(route?.params?.data)}
    screen={route?.params?.screenName ?? routes.EXPAND_LIST_VIEW}
    pages={{ ...ONE_PAGE, rows: route?.params?.data ?? [] }}
    none={lost()}
  />
);

/** The listings similar to the one that a link has opened below. */
export function ExpandListViaDeeplinkPage({ route }: ScreenProps<'EXPAND_LIST_VIEW_VIA_DEEPLINK'>) {
  const { propertyId, screenName = routes.EXPAND_LIST_VIEW_VIA_DEEPLINK } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const request =
    propertyId !== undefined &&
    fetchSimilerPropertiesViaDeepLink({
      similerPropertyData: { property_id: propertyId, view: consts.LIST_VIEW_MOBILE },
    });
  useAsk(request);
  const rows = useApp(state => selectSimilar(state).similerPropertyInfoViaDeepLink?.properties ?? undefined);
  const busy = useApp(state => Boolean(selectSimilar(state).isFetchingViaDeeplink));
  const last = useApp(state => answerTo(state, fetchSimilerPropertiesViaDeepLink.type));
  const restart = () => request && dispatch(request);
  return (
    <ListingList
      title={similarTitle(rows)}
      screen={screenName}
      pages={{ ...ONE_PAGE, rows, busy, failed: last?.end === 'failed', restart }}
      none={request ? [strings('propertyDetail.noSimilarPropertyExists')] : lost()}
    />
  );
}

/** All listings within the radius. The section underneath takes over a radius that is chosen here. */
export function NearByExpandListPage({ route }: ScreenProps<'NEAR_BY_EXPAND_LIST_VIEW'>) {
  const { propertyId = '', kmsValue = consts.NEARBY_SEARCH_RADIUS, firstPage } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const [distance, setDistance] = useState<number>(kmsValue);
  const { found, ...pages } = useNearby(propertyId, distance, firstPage);
  useOnFocus(() => {
    if (!found && propertyId) pages.restart();
  }, distance);

  const apply = (KmDistance: number) => {
    setDistance(KmDistance);
    dispatch(fetchNearByPropertiesDistance({ KmPropertyId: propertyId, KmDistance }));
  };
  return (
    <ListingList
      title={strings('detailCarousal.nearByProperty')}
      subtitle={
        <View style={styles.within}>
          <Text style={styles.label}>{strings('detailCarousal.within')}</Text>
          <PropertiesWithinRadius propertyId={propertyId} kmsValue={distance} onApply={apply} />
        </View>
      }
      screen={routes.NEAR_BY_EXPAND_LIST_VIEW}
      pages={pages}
      none={propertyId ? [strings('propertyList.noNearbyHomes')] : lost()}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  within: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { color: tone.quiet },
});
