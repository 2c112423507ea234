/*
 * Shows a home page rail in one of two states: the skeleton while it loads, or the listings as
 * cards with a heading. The callers bring the items and the loading flag from the store.
 */
import { Rail } from '#/components/lists/Rail';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { type CardOrigin, viewOf } from '#/features/listings/place';
import { type CardLook, ListingCard } from '#/features/listings/widgets/ListingCard';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { HomeScreenCarouselSkeleton } from '../placeholders';

type ListingRailProps = {
  heading: string;
  /** What events call it. */
  section: string;
  items?: readonly ListingRecord[];
  isLoading?: boolean;
  look: CardLook;
  place: CardOrigin;
  onSeeAll?: () => void;
};

/** Listings of the home page in a row; without any it takes no room. */
export function ListingRail({
  heading,
  section,
  items = [],
  isLoading,
  look,
  place,
  onSeeAll,
}: ListingRailProps) {
  if (isLoading) return <HomeScreenCarouselSkeleton />;
  // The caller's own step runs first, then the event. Rail gets this function only if the caller
  // gave onSeeAll; otherwise it gets undefined, and no event can be sent for a rail without a way
  // on.
  const seeAll = () => {
    onSeeAll?.();
    trackEventName(events.HOME_SEE_ALL_CLICK, { [params.SECTION_NAME]: section });
  };
  return (
    <Rail
      title={heading}
      items={items}
      keyOf={({ id }) => id}
      draw={(item, index) => (
        <ListingCard
          view={viewOf(item)}
          isAlone={items.length === 1}
          look={look}
          place={place}
          index={index}
          section={section}
        />
      )}
      seeAll={onSeeAll && seeAll}
    />
  );
}
