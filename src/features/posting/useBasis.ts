import type { Id } from '#/domain/listing/listingRecord';
import type { StepName } from '#/domain/posting/steps';
import { useApp } from '#/state/actions';

/** The earlier answers without which a step begins anew. */
export function useBasis(): { [Name in StepName]?: Id } {
  const city = useApp(state => state.postPropertyReducer.propertyBasicDetails?.cityId);
  const type = useApp(state => state.postPropertyReducer.propertyDetails?.propertyTypeId);
  return { location: city, features: type, amenities: type };
}
