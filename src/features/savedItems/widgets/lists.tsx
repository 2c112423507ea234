import { StyleSheet } from 'react-native';
import { ListPage, type ListPageProps } from '#/components/lists/ListPage';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { ListingCard } from '#/features/listings/widgets/ListingCard';
import { VirediroPropertyListSkeleton } from '#/features/listings/widgets/resultPlaceholders';
import { MasterPlanListCard } from '#/features/plans/widgets/list/MasterPlanListCard';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useMarkedView } from '../useMarkedView';

type MarkedProps = Pick<ListPageProps<ListingRecord>, 'pages' | 'empty' | 'inserts'> & {
  /** The name by which events and leads know the list. */
  screen: string;
  previous?: string;
};

/** Saved, contacted or seen listings. */
export function MarkedListings({ screen, previous = consts.DASHBOARD_PAGE, ...list }: MarkedProps) {
  const place = { screen, previous };
  const viewOf = useMarkedView();
  return (
    <ListPage
      {...list}
      keyOf={({ id }) => id}
      draw={(item, index) => <ListingCard view={viewOf(item)} look="related" place={place} index={index} />}
      loading={<VirediroPropertyListSkeleton noOfCards={3} />}
      contentStyle={styles.list}
    />
  );
}

type ActivityProps = Omit<MarkedProps, 'screen'>;
export const ContactedList = (props: ActivityProps) => (
  <MarkedListings {...props} screen={consts.CONTACTED} />
);
export const LastSeenList = (props: ActivityProps) => <MarkedListings {...props} screen={consts.SEEN} />;

/** Saved, contacted or seen master plans. */
export const PlanRows = ({ screen, ...list }: MarkedProps) => (
  <ListPage
    {...list}
    keyOf={({ id }) => id}
    rowHeight={400}
    draw={(item, index) => <MuhakatatItemCard item={item} index={index} screen={screen} />}
    loading={<VirediroPropertyListSkeleton noOfCards={3} />}
    contentStyle={styles.list}
  />
);

type PlanProps = { item: ListingRecord; index: number; screen: string };

const MuhakatatItemCard = (props: PlanProps) => (
  <MasterPlanListCard {...props} openEvent={events.PROP_CARD_MUHAKATAT_LIST_EVENT} />
);

const styles = StyleSheet.create({ list: { paddingTop: 12 } });
