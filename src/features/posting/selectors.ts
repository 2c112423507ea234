import type { Id } from '#/domain/listing/listingRecord';
import { usesBusinessApp } from '#/domain/posting/entry';
import { isForSale } from '#/domain/posting/propertyTypes';
import { selectAppConfig, selectSession } from '#/features/session/selectors';
import type { AppState } from '#/state/actions';

/** The user's unfinished listing, if the last step list names one. */
export function selectDraft({ postPropertyReducer }: AppState) {
  const list = postPropertyReducer.stepsFetechingData?.data;
  return list?.id || list?.currentStep ? list : undefined;
}

export const selectUsesBusinessApp = (state: AppState) =>
  usesBusinessApp(selectSession(state).loginObject, selectAppConfig(state).appConfig?.selvarBusinessLaunch);

/** Whether the listing is for sale, by its own purpose or by the one that is given. */
export const selectIsForSale = (
  { postPropertyReducer: held }: AppState,
  listingTypeId: Id | undefined = held.propertyBasicDetails?.listingTypeId,
) => isForSale(listingTypeId, held.typeMasterData?.property_listing_type);

/** Whether a step is on its way to the server. */
export const selectIsSaving = ({ postPropertyReducer: held }: AppState) =>
  Boolean(held.postingProperty || held.postingPropMedia);
