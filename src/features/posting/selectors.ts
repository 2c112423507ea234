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
