import type { BlockProps } from '#/features/listings/openListing';
import { LocationAndNearbyWidget } from '#/features/maps/widgets/nearby/LocationAndNearbyWidget';

export const Surroundings = ({ listing: { record, view, place } }: BlockProps) => (
  <LocationAndNearbyWidget data={record} isCompound={view.isWhole} parentScreen={place.screen} />
);
