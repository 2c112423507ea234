import { usesBusinessApp } from '#/domain/posting/entry';
import { selectAppConfig, selectSession } from '#/features/session/selectors';
import type { AppState } from '#/state/actions';

/** The user's unfinished listing, if the last step list names one. */
export function selectDraft({ postPropertyReducer }: AppState) {
  const list = postPropertyReducer.stepsFetechingData?.data;
  return list?.id || list?.currentStep ? list : undefined;
}

export const selectUsesBusinessApp = (state: AppState) =>
  usesBusinessApp(selectSession(state).loginObject, selectAppConfig(state).appConfig?.selvarBusinessLaunch);

/** Whether a step is on its way to the server. */
export const selectIsSaving = ({ postPropertyReducer: held }: AppState) =>
  Boolean(held.postingProperty || held.postingPropMedia);
