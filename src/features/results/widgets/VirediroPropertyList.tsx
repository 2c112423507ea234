import { useEffect, useEffectEvent } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { selectMatchMaker } from '#/features/banners/selectors';
import { useIsInvited } from '#/features/banners/useInvitationBanner';
import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { ViveruduDireduRudo } from '#/features/listings/widgets/cards';
import { ProjectCardStandard, ProjectCarousel } from '#/features/listings/widgets/projects';
import { useSearchCopy } from '#/features/search/state/copies';
import { selectSession } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useApp } from '#/state/actions';
import { isProjectGroup, type Row, rowsOf } from '../rows';
import { FeaturedAgentsSearch, useFeaturedAgents } from '../useFeaturedAgents';
import { useFilterSelection } from '../useFilterSelection';
import { useCurrentResults } from '../useResults';
import { resultInserts } from './inserts/inserts';
import { PropertyListHeader } from './PropertyListHeader';
import { ResultList } from './ResultList';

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
  const results = useCurrentResults(isProjectOnlySRP);
  useThinEvent(results, isProjectOnlySRP);
  const { count, nearbyCount, busy, ok } = results;
  const { filterCard } = useFilterSelection();
  const agents = useFeaturedAgents();
  const openedRow = useApp(state => state.propertyListReducer.propertyCardSrpIndex);
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  const banners = useApp(state => selectMatchMaker(state).dynamicBannerData?.BannerCarousel);
  const { purpose, places } = useSearchCopy('results');
  const invited = { cityId: places[0]?.cityId, matchmakerReqId: matchmakerSuccess };
  const matching: Row[] = isProjectOnlySRP ? results.rows : rowsOf(results.rows);
  const rows = results.nearbyRows.length ? [...matching, ...results.nearbyRows] : matching;

  return (
    <>
      <ResultList
        testID="results"
        results={{ ...results, rows }}
        isInvited={useIsInvited(matchmakerSuccess)}
        keyOf={(row, index) => `${(isProjectGroup(row) ? row[0] : row)?.id}-${index}`}
        kindOf={row => (isProjectGroup(row) ? 'projects' : 'listing')}
        draw={(row, index) =>
          isProjectGroup(row) ? <Projects data={row} /> : <Home item={row} index={index} />
        }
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
              places={places}
              propertyCount={count}
              propertyCountNearby={nearbyCount}
              {...invited}
            />
          ) : null
        }
        cover={cover}
        onMove={onMove}
      />
      <FeaturedAgentsSearch />
    </>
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
