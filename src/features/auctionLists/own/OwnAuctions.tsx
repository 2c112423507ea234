import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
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

type TabProps = {
  tab: OwnTab;
  /** The first answer has come, and whether it holds any. */
  onCame: (hasAny: boolean) => void;
};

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

function Followed({ tab, onCame }: TabProps) {
  const { expect } = useAnswer(followedAuctions.type, {
    ok: ({ data }) => onCame(Boolean(data?.auctionResponse?.length)),
  });
  const wait = useEffectEvent(expect);
  // Before the list asks.
  useLayoutEffect(() => wait(), []);
  return <AuctionFlatList pages={useFollowedAuctions(tab.status)} place="followed" tab={tab} />;
}

type ByStatusProps = { isFollowedPage?: boolean; tabIndex?: number };

function ByStatus({ isFollowedPage, tabIndex = 0 }: ByStatusProps) {
  useOnFocus(() =>
    tagUxScreenName(isFollowedPage ? 'Followed Auctions Screen' : 'Registered Auctions Screen'),
  );
  const named = TABS[tabIndex] ?? TABS[0];
  const [start, setStart] = useState<string>(named.status);
  const [open, setOpen] = useState(start);
  // Whoever follows auctions finds them, also where the tab that the opener names has none.
  const untried = useRef(isFollowedPage ? [...TABS.filter(tab => tab !== named), named] : []);
  const lookOn = (hasAny: boolean) => {
    const next = hasAny ? undefined : untried.current.shift();
    if (!next) {
      untried.current = [];
      return;
    }
    setStart(next.status);
    setOpen(next.status);
  };
  const change = (status: string, isSwipe: boolean) => {
    untried.current = [];
    setOpen(status);
    if (isSwipe) return;
    trackEventName(events.TAB_CLICKED_EVENT, {
      status,
      page_type: isFollowedPage ? events.PROFILE_FOLLOW : events.PROFILE_REGISTER,
    });
  };
  const List = isFollowedPage ? Followed : Registered;
  return (
    <Tabs
      key={start}
      swipes
      start={start}
      onChange={change}
      tabs={TABS.map(tab => ({
        id: tab.status,
        title: strings(STATUS_LOOK[tab.status].text),
        // All tabs share one place in the store, so only the open one has its list.
        draw: tab.status === open ? () => <List tab={tab} onCame={lookOn} /> : undefined,
      }))}
    />
  );
}

/** The auctions that the person has asked to be told about. */
export const ShownInterestPage = () => (
  <Page>
    <NewHeader handleBackNav isTitleAtStart title={strings('shownInterest.title')} />
    <SignedInOnly reason="signInTo.auctions">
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
      <SignedInOnly reason="signInTo.auctions">
        <ByStatus isFollowedPage={isFollowedPage} tabIndex={tabIndex} />
      </SignedInOnly>
    </Page>
  );
}
