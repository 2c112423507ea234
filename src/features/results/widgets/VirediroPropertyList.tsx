import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Picture } from '#/components/pictures/Picture';
import { placeholder } from '#/components/skeletons/Skeleton';
import { bar, col } from '#/components/skeletons/shapes';
import type { Id } from '#/domain/listing/listingRecord';
import { selectMatchMaker } from '#/features/banners/selectors';
import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { ViveruduDireduRudo } from '#/features/listings/widgets/cards';
import { ProjectCardStandard, ProjectCarousel } from '#/features/listings/widgets/projects';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { useSearchCopy } from '#/features/search/state/copies';
import { selectSession } from '#/features/session/selectors';
import type { LongListHandle } from '#/platform/listTypes';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { isRTL, strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { isGroup, type Row, rowsOf } from '../rows';
import { useFeaturedAgents } from '../useFeaturedAgents';
import { useFilterSelection } from '../useFilterSelection';
import { useResults } from '../useResults';
import { useRetry } from '../useRetry';
import { resultInserts } from './inserts/inserts';
import { PropertyListHeader } from './PropertyListHeader';

type ListProps = {
  isProjectOnlySRP: boolean;
  /** The requirement that the results follow from. */
  matchmakerSuccess?: Id;
  /** How much of its upper edge something lies over. */
  cover: number;
  onMove: (y: number) => void;
};

/** The results: homes and projects, and below some of them what helps to find others. */
export function VirediroPropertyList({ isProjectOnlySRP, matchmakerSuccess, cover, onMove }: ListProps) {
  const results = useResults(isProjectOnlySRP);
  useThinEvent(results, isProjectOnlySRP);
  const { count, nearbyCount, busy, busyMore, ok, failed, failedMore, ended, more } = results;
  const { filterCard } = useFilterSelection();
  const agents = useFeaturedAgents();
  const openedRow = useApp(state => state.propertyListReducer.propertyCardSrpIndex);
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  const banners = useApp(state => selectMatchMaker(state).dynamicBannerData?.BannerCarousel);
  const { purpose, places } = useSearchCopy('results');
  const invited = { cityId: places[0]?.cityId, matchmakerReqId: matchmakerSuccess };
  const retry = useRetry(results);
  const matching: Row[] = isProjectOnlySRP ? results.rows : rowsOf(results.rows);
  const rows = results.nearbyRows.length ? [...matching, ...results.nearbyRows] : matching;

  const list = useRef<LongListHandle>(null);
  const isEmpty = !rows.length;
  useEffect(() => {
    // Another search starts from the top.
    if (isEmpty) list.current?.toStart();
  }, [isEmpty]);

  return (
    <ListPage
      ref={list}
      testID="results"
      pages={{
        rows,
        busy: busy || busyMore,
        failed: failed || failedMore,
        ended,
        more,
        restart: retry,
      }}
      keyOf={(row, index) => `${(isGroup(row) ? row[0] : row)?.id}-${index}`}
      kindOf={row => (isGroup(row) ? 'projects' : 'listing')}
      draw={(row, index) => (isGroup(row) ? <Projects data={row} /> : <Home item={row} index={index} />)}
      inserts={resultInserts({
        isProjectOnlySRP,
        count,
        lastMatch: matching.length - 1,
        nearbyCount,
        openedRow,
        filterCard,
        agents,
        isLoginDone,
        banners,
        purpose,
        ...invited,
      })}
      head={
        ok && (count || !busy) ? (
          <PropertyListHeader
            isProjectOnlySRP={isProjectOnlySRP}
            propertyCount={count}
            propertyCountNearby={nearbyCount}
            {...invited}
          />
        ) : null
      }
      loading={
        <View>
          <SrpSkeleton />
          <VirediroPropertyListSkeleton noOfCards={5} />
        </View>
      }
      failure={
        <OutcomePage
          frame="block"
          tone="problem"
          picture={files.wrong}
          title={strings('somethingWrong.title')}
          lines={[strings('somethingWrong.description')]}
          buttons={[{ look: 'outlined', text: strings('app.retry'), onPress: failed ? retry : more }]}
          style={styles.failure}
        />
      }
      empty={<Picture source={files.nothing} fit="contain" style={styles.nothing} />}
      gap={0}
      cover={cover}
      onMove={onMove}
      contentStyle={styles.content}
    />
  );
}

/** Tells that a search found nothing, or only a few homes. */
function useThinEvent({ ok, count }: { ok: boolean; count: number }, isProjectOnlySRP: boolean) {
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  const tell = useEffectEvent(() => {
    if (count < consts.LRP_MIN_COUNT)
      fireEvent(count ? events.LRP_SHOW : events.NRP_SHOW, consts.SRP_LIST_PAGE);
  });
  useEffect(() => {
    if (ok) tell();
  }, [ok]);
}

const PLACE = { parentScreen: consts.SRP_LIST_PAGE, previousScreen: consts.HOME_SCREEN_PAGE };

const Home = ({ item, index }: { item: Exclude<Row, readonly unknown[]>; index: number }) => (
  <ViveruduDireduRudo {...PLACE} item={item} index={index} />
);

/** Those with the best package are shown large. */
function Projects({ data }: { data: Extract<Row, readonly unknown[]> }) {
  const Carousel = data[0]?.packageData?.subsPkg?.includes('premium') ? ProjectCarousel : ProjectCardStandard;
  return <Carousel data={data} previousScreen={PLACE.previousScreen} />;
}

/** As high as the title with its count, less the gap above the first card. Arabic lines are higher. */
const SrpSkeleton = placeholder(
  col([bar('55%', 16, 20, 8), bar('33%', 12, 14, 8)], { paddingHorizontal: 16, height: isRTL() ? 69 : 64 }),
);

const styles = StyleSheet.create({
  // The last home ends above the buttons that lie over the list.
  content: { paddingBottom: 100 },
  failure: { paddingTop: 48 },
  nothing: { width: 200, height: 150, marginTop: 32, alignSelf: 'center' },
});
