import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage, type Pages } from '#/components/lists/ListPage';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { isFilterApplied } from '#/domain/myListings/filters';
import type { MyListing } from '#/domain/myListings/records';
import { updateMyPropertySubUserFilter } from '#/features/search/state/context';
import { useDoor } from '#/features/session/useDoor';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { listingStatus } from '#/services/names/listingStatus';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { expiringCount } from '../selectors';
import { useListingActions } from '../useListingActions';
import { useListingFilter, useMyListings } from '../useMyListings';
import { subUserPage } from '../useSubUsers';
import { ActionOverlays } from '../widgets/ActionOverlays';
import { BusinessAppPrompt } from '../widgets/BusinessAppPrompt';
import { PostPropertyCard } from '../widgets/card/PostPropertyCard';
import { PPHeader } from '../widgets/header/PPHeader';
import { MyPropertiesPopup } from '../widgets/header/strips';
import { MyListingsSkeleton, PPHeaderListSkelton } from '../widgets/placeholders';
import { UserFilterList } from '../widgets/sheets/UserFilterList';
import { PPEmptyView } from '../widgets/views/PPEmptyView';

const { TAB_TYPE_ALL, TAB_TYPE_ACTIVE } = listingStatus;

type Props = ScreenProps<'POST_PROPERTY_MY_LIST_PAGE_ROUTE'>;

/**
 * The status whose listings the page shows. A link, the warning on the home page or a newly posted listing
 * can choose it with a parameter, which is then removed. This also clears the filter, which might hide the
 * listings in question.
 */
function useStatus(route: Props['route']) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { isModuleActive, refreshMyPPListing } = route?.params ?? {};
  const [status, setStatus] = useState<number>(TAB_TYPE_ALL);
  const isAsked = Boolean(isModuleActive || refreshMyPPListing);
  const asked = isModuleActive === 'active' ? TAB_TYPE_ACTIVE : TAB_TYPE_ALL;
  useEffect(() => {
    if (!isAsked) return;
    setStatus(asked);
    dispatch(updateMyPropertySubUserFilter([]));
    navigation.setParams({ isModuleActive: undefined, refreshMyPPListing: undefined });
  }, [isAsked, asked, navigation, dispatch]);
  return [isAsked ? asked : status, setStatus] as const;
}

/** Puts the listings that expire soon on top, and loads more pages until all `count` of them are there. */
function useExpiringFirst({ rows = [], busy, failed, ended, more }: Pages<MyListing>, count: number) {
  const expiring = rows.filter(({ isExpiringAlert }) => isExpiringAlert);
  const lacks = expiring.length < count && rows.length > 0 && !busy && !failed && !ended;
  const goOn = useEffectEvent(() => more?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each page
  useEffect(() => {
    if (lacks) goOn();
  }, [lacks, rows.length]);
  return count ? [...expiring, ...rows.filter(({ isExpiringAlert }) => !isExpiringAlert)] : rows;
}

/** The advertiser's own listings by status, with every action on them. */
export const MyPropertiesPage = ({ route }: Props) => (
  <View style={styles.page}>
    <NewHeader title={strings('profileRevamp.myProperties')} handleBackNav />
    <SignedInOnly reason="signInTo.listings">
      <MyListings route={route} />
    </SignedInOnly>
  </View>
);

function MyListings({ route }: Props) {
  const dispatch = useAppDispatch();
  const go = useDoor();
  const [status, setStatus] = useStatus(route);
  const filter = useListingFilter();
  const filterSheet = useRef<SheetHandle>(null);
  const { pages, reload, tabs, haveCountsFailed, ppTotalCount } = useMyListings(status, filter);
  const actions = useListingActions(reload, pages.busy);
  const { cardActions } = actions;
  const expiryCount = useApp(expiringCount);
  const [isWarningClosed, setIsWarningClosed] = useState(false);
  const [showsExpiring, setShowsExpiring] = useState(false);
  const isFiltered = isFilterApplied(filter).isApplied;
  // Other lists lack some of the expiring listings, and the app would load page after page for them.
  const isTheirs = showsExpiring && status === TAB_TYPE_ACTIVE && !isFiltered;
  const rows = useExpiringFirst(pages, isTheirs ? expiryCount : 0);
  useAsk(subUserPage(0));

  const clearFilter = () => dispatch(updateMyPropertySubUserFilter([]));
  const showAll = () => {
    clearFilter();
    setStatus(TAB_TYPE_ALL);
  };
  const showExpiring = () => {
    clearFilter();
    setStatus(TAB_TYPE_ACTIVE);
    setShowsExpiring(true);
    setIsWarningClosed(true);
  };
  const warns = expiryCount > 0 && !isWarningClosed;
  const isNarrowed = status !== TAB_TYPE_ALL || isFiltered;
  const isStarting = pages.busy && !pages.rows?.length && !tabs.length && !haveCountsFailed;
  const hasNone = !isNarrowed && !pages.busy && !pages.failed && !pages.rows?.length;

  return (
    <>
      {/* The box that offers the business app covers only this view, so the user can still go back. */}
      <View style={styles.page}>
        <BusinessAppPrompt hidesStrip={warns} />
        {warns ? (
          <MyPropertiesPopup
            expiryCount={expiryCount}
            onShowPropertyPress={showExpiring}
            onClose={() => setIsWarningClosed(true)}
          />
        ) : null}
        {isStarting || hasNone ? null : (
          <PPHeader
            headers={tabs}
            status={status}
            tabStatusTypeId={setStatus}
            ppTotalCount={ppTotalCount}
            filter={filter}
            onFilterSelectionClick={() => filterSheet.current?.open()}
            clearFilter={clearFilter}
            onRetry={haveCountsFailed ? reload : undefined}
          />
        )}
        <ListPage
          // A new key draws the list from its top, where the expiring listings are.
          key={String(showsExpiring)}
          testID="myListings"
          pages={{ ...pages, rows }}
          draw={item => <PostPropertyCard item={item} headers={tabs} actions={cardActions} />}
          keyOf={({ id }, index) => String(id ?? index)}
          rowHeight={480}
          gap={16}
          loading={isStarting ? <PPHeaderListSkelton /> : <MyListingsSkeleton />}
          empty={
            isNarrowed ? (
              <PPEmptyView
                title={strings('postProperty.item.noneMatch')}
                buttonText={strings('postProperty.item.showAll')}
                onButtonPress={showAll}
              />
            ) : (
              <PPEmptyView
                title={strings('postProperty.item.noneYet')}
                buttonText={strings('postProperty.common.postProperty')}
                onButtonPress={() => go('addListing', {})}
              />
            )
          }
          contentStyle={styles.list}
        />
      </View>
      <UserFilterList ref={filterSheet} />
      <ActionOverlays actions={actions} tabs={tabs} reload={reload} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  list: { paddingTop: 16 },
});
