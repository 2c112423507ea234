import type { Insert } from '#/components/lists/ListPage';
import { type BannerGroup, bannersAt, getSourceName } from '#/domain/content/banners';
import type { Id } from '#/domain/listing/listingRecord';
import { BrevanFinance } from '#/features/banners/widgets/banners';
import { DynamicBanner, MatchmakerBannerComp } from '#/features/banners/widgets/managed';
import { FeaturedAgentsListing } from '#/features/listings/widgets/FeaturedAgentsListing';
import { flags, remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { isProjectGroup, type Row } from '../../rows';
import type { FeaturedAgents } from '../../state/results';
import type { useFilterSelection } from '../../useFilterSelection';
import { BudgetCardSRP, DistrictCardSRP, PropertyTypeCardSRP } from './filterCards';
import { MasterPlanBanner } from './MasterPlanBanner';
import { SimilarPropertyCard } from './SimilarPropertyCard';
import { AdjustFilterView } from './thinResults';

/** What decides where something stands between the results. */
export type ResultFacts = {
  isProjectOnlySRP: boolean;
  count: number;
  /** The last row that matches; others nearby may follow. */
  lastMatch: number;
  nearbyCount: number;
  /** The row whose listing was opened last: homes like it show there. */
  openedRow?: number | null;
  filterCard?: ReturnType<typeof useFilterSelection>['filterCard'];
  agents?: FeaturedAgents | null;
  isLoginDone?: boolean;
  banners?: readonly BannerGroup[];
  purpose: string;
  cityId?: Id | null;
  /** The requirement that was just handed in. */
  matchmakerReqId?: Id;
};

/** One row in each page has agents below it. */
const PAGE = 16;
const AGENTS_AT = 6;
const FINANCE_AT = 9;
const PLANS_AT = 12;

/** What stands between the rows of the results, from top to bottom. */
export function resultInserts(facts: ResultFacts): (Insert<Row> & { name: string })[] {
  const { isProjectOnlySRP, count, lastMatch, nearbyCount, openedRow, filterCard, agents, isLoginDone } =
    facts;
  const { banners, purpose, cityId, matchmakerReqId } = facts;
  /** They stand above a listing, and below projects that share a row. */
  const managed = (isAbove: boolean): Insert<Row> & { name: string } => ({
    name: isAbove ? 'banners above' : 'banners',
    isAbove,
    when: (row, index) => isProjectGroup(row) !== isAbove && bannersAt(banners, index, purpose).length > 0,
    draw: (_, index) =>
      bannersAt(banners, index, purpose).map(({ banner, bannerPosition }, at) => (
        <DynamicBanner
          // biome-ignore lint/suspicious/noArrayIndexKey: groups have no ids
          key={at}
          data={banner}
          screenType={consts.SRP}
          parentScreen={consts.SRP_LIST_PAGE}
          bannerPosition={bannerPosition}
          cityId={cityId}
        />
      )),
  });
  return [
    managed(true),
    managed(false),
    {
      name: 'similar homes',
      when: (row, index) =>
        index === openedRow &&
        !isProjectGroup(row) &&
        (isProjectOnlySRP || Boolean(row.propertyInfo)) &&
        flags.IS_SIMILAR_PROPERTY_CARD_ENABLED &&
        remote.getSimilarPropertiesSRPtestingValue(),
      draw: (row, index) =>
        isProjectGroup(row) ? null : <SimilarPropertyCard _index={index} itemData={row} />,
    },
    {
      name: 'property types',
      when: (_, index) => filterCard?.propertyType?.includes(index) ?? false,
      draw: (_, index) => <PropertyTypeCardSRP _index={index} />,
    },
    {
      name: 'districts',
      when: (_, index) => filterCard?.district?.includes(index) ?? false,
      draw: (_, index) => <DistrictCardSRP _index={index} />,
    },
    {
      name: 'budgets',
      when: (_, index) => filterCard?.budget?.includes(index) ?? false,
      draw: (_, index) => <BudgetCardSRP _index={index} />,
    },
    {
      name: 'requirement',
      when: (_, index) => flags.IS_MM_BANNER_ENABLED && index === lastMatch && count <= consts.LRP_MIN_COUNT,
      draw: () => (
        <MatchmakerBannerComp
          isLrpNrp={consts.LRP}
          screenType={consts.LRP}
          source={getSourceName(count)}
          cityId={cityId}
          matchmakerReqId={matchmakerReqId}
        />
      ),
    },
    {
      name: 'agents',
      when: (_, index) =>
        flags.IS_FEATURE_AGENT_ENABLED && index % PAGE === AGENTS_AT && Boolean(agents?.agent?.length),
      draw: () => <FeaturedAgentsListing featureAgentData={agents} isLoginDone={isLoginDone} />,
    },
    {
      name: 'finance',
      when: (_, index) =>
        flags.IS_BREVAN_FINANCE_BANNER_ENABLED && count >= consts.LRP_MIN_COUNT && index === FINANCE_AT,
      draw: () => <BrevanFinance parentScreen={consts.SRP_LIST_PAGE} />,
    },
    {
      name: 'master plans',
      when: (_, index) => !isProjectOnlySRP && index === PLANS_AT,
      draw: () => <MasterPlanBanner />,
    },
    {
      name: 'head of the homes nearby',
      when: (_, index) => !isProjectOnlySRP && index === lastMatch && count < consts.LRP_MIN_COUNT,
      draw: () => <AdjustFilterView propertyCountNearby={nearbyCount} />,
    },
  ];
}
