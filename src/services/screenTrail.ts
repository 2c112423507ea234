import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { type AppState, dataAction, plainAction, useApp, useAppDispatch } from '#/state/actions';
import { slice } from '#/state/slice';
import type { EventParams } from './names/params';

export type ScreenData = { Current_Screen?: string; Previous_screen?: string };
/** Posting a listing keeps its own fields in the same slice. */
export interface PostPropertyState {
  screenData: ScreenData;
}
export type EventsState = { eventData?: EventParams };

declare module '#/state/actions' {
  interface AppActions {
    SCREEN_UPDATE: { data: ScreenData };
    SAVE_EVENT_DETAIL: { eventData?: EventParams };
  }
  interface AppState {
    postPropertyReducer: PostPropertyState;
    /** What a detail page says of its listing; its widgets and the pages that it opens add it to their own events. */
    eventsReducer: EventsState;
  }
}

export const screenTrailReducer = slice({ screenData: {} } as PostPropertyState, {
  SCREEN_UPDATE: ({ data }) => ({ screenData: data }),
});

export const eventsReducer = slice(
  { eventData: {} } as EventsState,
  { SAVE_EVENT_DETAIL: ({ eventData }) => ({ eventData }) },
  { perSubject: true },
);

export const selectScreenData = (state: AppState) => state.postPropertyReducer.screenData;
export const GetCurrentAndPreviousScreen = dataAction('SCREEN_UPDATE');
export const setDetailEventData = plainAction('SAVE_EVENT_DETAIL');

export const useCurrentScreen = () => useApp(state => state.postPropertyReducer.screenData.Current_Screen);

/** Records this screen whenever it gains focus, and calls `reached` with the previous screen's name. */
export function useScreenTrail(name: string, reached?: (previous: string | undefined) => void) {
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const arrive = useEffectEvent(() => {
    const previous = store.getState().postPropertyReducer.screenData.Current_Screen;
    dispatch(GetCurrentAndPreviousScreen({ Current_Screen: name, Previous_screen: previous }));
    reached?.(previous);
  });
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);
}
