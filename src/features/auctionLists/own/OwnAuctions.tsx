import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { NewHeader } from '#/components/headers/NewHeader';
import { Tabs } from '#/components/headers/Tabs';
import { Page } from '#/components/pages/Page';
import { afterLapse } from '#/domain/auction/lists';
import { STATUS_LOOK } from '#/domain/auction/looks';
import type { AuctionItem } from '#/domain/auction/records';
import { followedAuctions } from '#/features/auctions/state/support';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { useForeground } from '#/platform/life';
import { tagUxScreenName, trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { selectAuctionList, setAuctionTabFilterData } from '../state/list';
import { useAuctionList } from '../useAuctionList';
import { AuctionFlatList } from './AuctionFlatList';
import { type OwnTab, TABS } from './tabs';
import { useFollowedAuctions } from './useFollowedAuctions';

/** Without a tab: all auctions that the person waits for. */
function Registered({ tab }: { tab?: OwnTab }) {
  const store = useStore() as AppStore;
  const pages = useAuctionList({ type: tab?.type }, { onRegister: true });
  useForeground(pages.restart);
  const lapse = (item: AuctionItem) => {
    const { auctionListData } = selectAuctionList(store.getState());
    store.dispatch(setAuctionTabFilterData(afterLapse(auctionListData, item, tab && [tab.status])));
  };
  return <AuctionFlatList pages={pages} place={tab ? 'registered' : 'interest'} tab={tab} onLapse={lapse} />;
}

type StatusTabsProps = {
  /** None yet, while it is looked for. */
  open?: OwnTab;
  onOpen: (tab: OwnTab) => void;
  pageType: string;
  list: ReactNode;
};

/** All tabs share one place in the store, so only the open one has its list. */
const StatusTabs = ({ open, onOpen, pageType, list }: StatusTabsProps) => (
  <Tabs
    start={open?.status ?? ''}
    onChange={status => {
      const tab = TABS.find(tab => tab.status === status);
      if (tab) onOpen(tab);
      trackEventName(events.TAB_CLICKED_EVENT, { status, page_type: pageType });
    }}
    tabs={TABS.map(tab => ({
      id: tab.status,
      title: strings(STATUS_LOOK[tab.status].text),
      draw: tab === open ? () => list : undefined,
    }))}
    style={open ? undefined : styles.bar}
  />
);

type ByStatusProps = { tabIndex?: number };

function RegisteredByStatus({ tabIndex = 0 }: ByStatusProps) {
  useOnFocus(() => tagUxScreenName('Registered Auctions Screen'));
  const [open, setOpen] = useState<OwnTab>(TABS[tabIndex] ?? TABS[0]);
  return (
    <StatusTabs
      open={open}
      onOpen={setOpen}
      pageType={events.PROFILE_REGISTER}
      list={<Registered key={open.status} tab={open} />}
    />
  );
}

/** Opens the first tab in which there is an auction, and the one of `tabIndex` where there is none at all. */
function FollowedByStatus({ tabIndex = 0 }: ByStatusProps) {
  useOnFocus(() => tagUxScreenName('Followed Auctions Screen'));
  const [{ tab, isFound }, setOpen] = useState<{ tab: OwnTab; isFound: boolean }>({
    tab: TABS[0],
    isFound: false,
  });
  const pages = useFollowedAuctions(tab.status);
  const open = (tab: OwnTab) => setOpen({ tab, isFound: true });
  const { expect } = useAnswer(followedAuctions.type, {
    ok({ data }: { data?: { auctionResponse?: readonly AuctionItem[] } }) {
      const next = TABS[TABS.indexOf(tab) + 1];
      if (isFound) return;
      if (data?.auctionResponse?.length) open(tab);
      else if (next) setOpen({ tab: next, isFound });
      else open(TABS[tabIndex] ?? TABS[0]);
    },
    failed: () => open(tab),
  });
  const lookOn = useEffectEvent(expect);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list asks anew for each tab
  useLayoutEffect(() => {
    if (!isFound) lookOn();
  }, [tab, isFound]);

  const list = <AuctionFlatList key={tab.status} pages={pages} place="followed" tab={tab} />;
  return (
    <>
      <StatusTabs
        key={String(isFound)}
        open={isFound ? tab : undefined}
        onOpen={open}
        pageType={events.PROFILE_FOLLOW}
        list={list}
      />
      {isFound ? null : <AuctionFlatList pages={{ ...pages, rows: [], busy: true }} place="followed" />}
    </>
  );
}

/** The auctions that the person has asked to be told about. */
export const ShownInterestPage = () => (
  <Page>
    <NewHeader handleBackNav title={strings('shownInterest.title')} />
    <SignedInOnly>
      <Registered />
    </SignedInOnly>
  </Page>
);

/** The auctions that the person has registered for, or those that they follow, by status. */
export function RegisteredAuctionsPage({ route }: ScreenProps<'REGISTERED_AUCTIONS_PAGE_ROUTE'>) {
  const { onShownInterestPage, isFollowedPage, tabIndex } = route?.params ?? {};
  if (onShownInterestPage) return <ShownInterestPage />;
  return (
    <Page>
      <NewHeader
        handleBackNav
        title={strings(
          isFollowedPage ? 'profileRevamp.followedAuctions' : 'profileRevamp.registeredAuctions',
        )}
      />
      <SignedInOnly>
        {isFollowedPage ? (
          <FollowedByStatus tabIndex={tabIndex} />
        ) : (
          <RegisteredByStatus tabIndex={tabIndex} />
        )}
      </SignedInOnly>
    </Page>
  );
}

const styles = StyleSheet.create({ bar: { flexGrow: 0, flexShrink: 0 } });
