import type { Insert } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { selectMatchMaker } from '#/features/banners/selectors';
import { useIsInvited } from '#/features/banners/useInvitationBanner';
import { ProjectCard } from '#/features/listings/widgets/cards';
import { selectResults } from '#/features/results/selectors';
import { FeaturedAgentsSearch } from '#/features/results/useFeaturedAgents';
import { resultInserts } from '#/features/results/widgets/inserts/inserts';
import { PropertyListHeader } from '#/features/results/widgets/PropertyListHeader';
import { ResultList } from '#/features/results/widgets/ResultList';
import { useSearchCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useProjects } from '../useProjects';

/** The project cards with their heading, and the banners between them. */
export function NewProjectList() {
  const projects = useProjects();
  const { rows, count, ok } = projects;
  const { purpose, places } = useSearchCopy('projects');
  const cityId = places[0]?.cityId;
  const openedRow = useApp(state => selectResults(state).propertyCardSrpIndex);
  const banners = useApp(state => selectMatchMaker(state).dynamicBannerData?.BannerCarousel);
  const inserts: Insert<ListingRecord>[] = resultInserts({
    isProjectOnlySRP: true,
    count,
    lastMatch: rows.length - 1,
    nearbyCount: 0,
    openedRow,
    banners: banners?.filter(({ isProject }) => isProject),
    purpose,
    cityId,
  });
  return (
    <>
      <ResultList
        testID="projects"
        results={projects}
        isInvited={useIsInvited()}
        keyOf={({ id }, index) => `${id}-${index}`}
        draw={(item, index) => (
          <ProjectCard
            item={item}
            index={index}
            parentScreen={consts.SRP_LIST_PAGE}
            previousScreen={consts.HOME_SCREEN_PAGE}
          />
        )}
        inserts={inserts}
        head={
          ok || rows.length ? (
            <PropertyListHeader
              isProjectOnlySRP
              places={places}
              propertyCount={count}
              propertyCountNearby={0}
              cityId={cityId}
            />
          ) : null
        }
      />
      <FeaturedAgentsSearch copy="projects" />
    </>
  );
}
