import type { ListingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { mapCardPrice } from '#/domain/listing/prices';
import { PropertySchedule } from '#/features/leads/widgets/PropertySchedule';
import { WhatsAppConnect } from '#/features/leads/widgets/WhatsAppConnect';
import { viewOf } from '#/features/listings/place';
import { useCard } from '#/features/listings/useCard';
import { LyingCard } from '#/features/listings/widgets/lying/LyingCard';
import {
  MAP_HEART_EVENTS,
  SinglePropertyCardFeaturedPlus,
} from '#/features/listings/widgets/lying/SinglePropertyCardFeaturedPlus';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { MAP_PLACE, useCardContact } from '../useCardContact';

type CardProps = {
  item: ListingRecord;
  /** The purpose that is searched. */
  purpose: string;
  /** The event parameters of the pin tap. */
  cardEventData?: EventParams;
  onClose: () => void;
};
type Look = 'map' | 'mapManaged';

function NormalCard({ item, look, purpose, cardEventData, onClose }: CardProps & { look: Look }) {
  const view = viewOf(item);
  const { onPress, chatSheet, viewingSheet, eventData } = useCardContact(view, look === 'mapManaged');
  const { open, showInterest } = useCard(view, MAP_PLACE, 0, {
    told: { ...eventData, ...cardEventData },
    interestFrom: consts.SRP_LIST_PAGE,
  });
  const form = { view, place: MAP_PLACE, eventData };
  return (
    <>
      <LyingCard
        view={view}
        look={look}
        price={mapCardPrice(view.info, purpose)}
        heart={{ place: MAP_PLACE, eventNames: MAP_HEART_EVENTS }}
        onPress={{ ...onPress, interest: showInterest }}
        onOpen={open}
        onClose={onClose}
      />
      <WhatsAppConnect ref={chatSheet} {...form} />
      <PropertySchedule ref={viewingSheet} {...form} />
    </>
  );
}

const isFeaturedProject = ({ kind, tier }: ListingView) => kind === 'project' && Boolean(tier);

const mapCard = (look: Look) => (props: CardProps) =>
  isFeaturedProject(viewOf(props.item)) ? (
    <SinglePropertyCardFeaturedPlus item={props.item} purpose={props.purpose} onClosePress={props.onClose} />
  ) : (
    <NormalCard {...props} look={look} />
  );

/** The card of a tapped pin. */
export const MapBoxSinglePropertyCard = mapCard('map');
/** The same with a viewing request for listings that the marketplace manages, and a call button for all. */
export const MapSinglePropertyCard = mapCard('mapManaged');
