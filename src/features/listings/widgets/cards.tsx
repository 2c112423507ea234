import type { ListingRecord } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { viewOf } from '../place';
import { type CardLook, ListingCard } from './ListingCard';

type CardProps = {
  item: ListingRecord;
  /** The page that the card stands on, and the one before it. */
  parentScreen?: string;
  previousScreen?: string;
  index?: number;
};

/** The card of a listing as lists draw it, straight from their records. */
const card =
  (look: CardLook) =>
  ({ item, parentScreen = consts.SRP_LIST_PAGE, previousScreen, index }: CardProps) => (
    <ListingCard
      view={viewOf(item)}
      look={look}
      place={{ screen: parentScreen, previous: previousScreen }}
      index={index}
    />
  );

/** In the results. */
export const ViveruduDireduRudo = card('result');
/** In the projects tab. */
export const ProjectCard = card('project');
/** Among homes in other countries. */
export const CardAbroad = card('abroad');
/** Among the deals of a city. */
export const PropertyCardItemV3 = card('deal');
/** A master plan among the deals of a city. */
export const MasterPlanCardItemV3 = card('dealPlan');
