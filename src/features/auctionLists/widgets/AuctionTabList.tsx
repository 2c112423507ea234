import { useEffect, useEffectEvent } from 'react';
import { LIVE_GIF_WITHOUT_BG } from '#/components/assets/motion';
import { Chips } from '#/components/choices/Chips';
import { getStatusType } from '#/domain/auction/lists';
import type { Id } from '#/domain/listing/listingRecord';
import { auctionTabListNameSave } from '#/features/auctions/state/entry';
import { AuctionTabItemSekeleton } from '#/features/auctions/widgets/listPlaceholders';
import { useIsSignedIn, useToken } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useIsHeld } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { auctionStatus, isForAll, selectAuctionFilters } from '../state/filters';
import { type AuctionTab, fetchAuctionTab, selectAuctionList } from '../state/list';

const NONE: AuctionTab[] = [];

/**
 * The statuses that the server offers as tabs for a city. A tab is a short way to the filter of its status, so the
 * chosen one follows from the filters; a single one holds all that the city has. `linked` is the status that a link asks for, or
 * the slug of its tab.
 */
export function useAuctionTabs(cityId: Id, linked?: string) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const tabs = useApp(state => selectAuctionList(state).auctionTabData?.data) ?? NONE;
  const isLoading = useApp(state => {
    const { auctionTabData, auctionTabFail } = selectAuctionList(state);
    return !auctionTabData && !auctionTabFail;
  });
  const statuses = useApp(state => selectAuctionFilters(state).auctionStatusData);
  const chosen = statuses.length
    ? tabs.find(({ id }) => statuses.length === 1 && same(id, statuses[0]?.id))
    : (tabs.find(isForAll) ?? (tabs.length === 1 ? tabs[0] : undefined));
  useOnFocus(() => dispatch(fetchAuctionTab({ cityId })), `${cityId} ${useToken()}`);

  const choose = (tab: AuctionTab) => dispatch(auctionStatus(isForAll(tab) ? [] : [tab]));
  // Until they arrive, the tabs are those of the city before.
  const hasArrived = useIsHeld(fetchAuctionTab.type, cityId);
  const open = useEffectEvent((wanted: string) => {
    const tab = tabs.find(each => [each.slug, getStatusType(each)].includes(wanted));
    if (tab) choose(tab);
    // The page keeps its parameters, but a link counts once, also one to a status that the city doesn't have.
    navigation.setParams({ tabType: undefined });
  });
  useEffect(() => {
    if (linked && hasArrived) open(linked);
  }, [linked, hasArrived]);
  const name = chosen?.name ?? null;
  useEffect(() => {
    dispatch(auctionTabListNameSave(name));
  }, [name, dispatch]);
  return { tabs, isLoading, chosen, choose };
}

type AuctionTabListProps = ReturnType<typeof useAuctionTabs>;

/** The tabs above the list: a press shows the auctions of one status. */
export function AuctionTabList({ tabs, isLoading, chosen, choose }: AuctionTabListProps) {
  const isSignedIn = useIsSignedIn();
  if (isLoading) return <AuctionTabItemSekeleton />;
  const press = (tab: AuctionTab) => {
    choose(tab);
    trackEventName(events.AUCTION_SCREEN_VIEW_EVENT, {
      City: tab.name,
      login_status: isSignedIn ? consts.TRUE : consts.FALSE,
      screen_type: consts.ASRP_PAGE,
    });
    trackEventName(events.AUCTION_TAB_CLICKED_EVENT, { tab_name: tab.name, screen_type: consts.ASRP_PAGE });
  };
  return (
    <Chips
      scrolls
      label={strings('auctionList.statuses')}
      options={tabs.map(tab => ({
        ...tab,
        text: tab.name,
        icon: same(tab.id, consts.LIVE_ID) ? LIVE_GIF_WITHOUT_BG : undefined,
      }))}
      chosen={chosen?.id ?? null}
      onChoose={press}
      style={{ paddingHorizontal: 16 }}
    />
  );
}
