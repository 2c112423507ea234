import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { useServerTime } from '#/features/auctions/useAuctionClock';
import { useCollapse } from '#/features/results/useCollapse';
import { Leaving } from '#/features/results/widgets/Leaving';
import { selectSession } from '#/features/session/selectors';
import { MenuItems } from '#/features/wallet/widgets/header/MenuItems';
import { tagUxScreenName } from '#/services/analytics';
import { useApp } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { AuctionBanner } from '../widgets/AuctionBanner';
import { AuctionListContainer } from '../widgets/AuctionListContainer';
import { AuctionTabList, useAuctionTabs } from '../widgets/AuctionTabList';
import { GroupAuctionFilters } from '../widgets/filters/GroupAuctionFilters';
import { AuctionLocSelectionWidget } from '../widgets/place/AuctionLocSelectionWidget';

/** The auctions of a city, live, to come and ended. */
export function AuctionListPage({ tabType }: { tabType?: string }) {
  useServerTime();
  useOnFocus(() => tagUxScreenName('Auction SRP'));
  const cityId = useApp(state => selectSession(state).auctionLocationInfo?.cityId) ?? '';
  const tabs = useAuctionTabs(cityId, tabType);
  // Their room is held while they load, so that the list doesn't jump.
  const hasTabs = tabs.isLoading || tabs.tabs.length > 0;
  const cover = FILTERS_HEIGHT + (hasTabs ? TABS_HEIGHT : 0);
  const { away, onMove } = useCollapse(cover);
  const steps = useRef<SheetHandle>(null);
  const [isHelping, setIsHelping] = useState(false);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <AuctionLocSelectionWidget onMorePress={() => setIsHelping(true)} />
        <Leaving away={away} height={cover} style={styles.filters}>
          {hasTabs ? (
            <View style={styles.tabs}>
              <AuctionTabList {...tabs} />
            </View>
          ) : null}
          <GroupAuctionFilters />
        </Leaving>
      </View>
      <AuctionListContainer cityId={cityId} cover={cover} onMove={onMove} />
      {isHelping ? (
        <MenuItems
          form="auctions"
          explain={() => steps.current?.open()}
          onClose={() => setIsHelping(false)}
        />
      ) : null}
      <AuctionBanner ref={steps} />
    </View>
  );
}

const FILTERS_HEIGHT = 59;
const TABS_HEIGHT = 52;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: tone.page },
  header: { zIndex: 1 },
  filters: { backgroundColor: tone.white },
  tabs: { height: TABS_HEIGHT, justifyContent: 'center' },
});
