import { use, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Shows } from '#/platform/covered';

/**
 * Every action of the app: its type and what it carries.
 * Each feature adds its own rows with `declare module '#/state/actions'`.
 */
export interface AppActions {
  /** The session is over, because the server ended it or the person left: resets the personal fields of every slice. */
  RESET_USER_DATA: { isExpired: boolean } | undefined;
  /** Somebody else has signed in: what the last person had begun is forgotten too. */
  FORGET_UNFINISHED: undefined;
}

/** What a request's error action carries, if anything. */
export type Failure = { error: unknown } | undefined;

/**
 * The body of a successful response, for requests whose sender acts on it (`useAnswer`); what the row of `request` sends
 * for must fit. There always is one: an empty record where the server sent `null`. Each feature adds its rows beside those
 * of `AppActions`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface AppAnswers {}
export type AnswerOf<T extends ActionType> = T extends keyof AppAnswers ? AppAnswers[T] : unknown;

export type ActionType = keyof AppActions;
export type ActionOf<T extends ActionType> = {
  [K in T]: undefined extends AppActions[K]
    ? { type: K; payload?: AppActions[K] }
    : { type: K; payload: AppActions[K] };
}[T];
export type AppAction = ActionOf<ActionType>;

/** The store: each feature adds its slices. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface AppState {}

export type Dispatch = (action: AppAction) => void;
// Functions of their own: for mere aliases the bundler adds a second copy of the library.
export const useAppDispatch = (): Dispatch => useDispatch();
export function useApp<T>(pick: (state: AppState) => T, equal?: (before: T, now: T) => boolean) {
  'use no memo';
  const shows = use(Shows);
  // For a function that it doesn't know, React looks once more after the effects: they may have changed the store.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one whenever this shows again
  const look = useCallback((state: AppState) => pick(state), [pick, shows]);
  return useSelector(look, equal);
}

type DataOf<T extends ActionType> = AppActions[T] extends { data: infer Data } ? Data : never;

/** A creator that wraps its argument as `payload.data`. Its `type` is for `useAnswer` in other features. */
export const dataAction = <T extends ActionType>(type: T) =>
  Object.assign((data: DataOf<T>) => ({ type, payload: { data } }) as unknown as ActionOf<T>, { type });

/** A creator that passes its argument as the payload. */
export const plainAction = <T extends ActionType>(type: T) =>
  Object.assign(
    (...[payload]: undefined extends AppActions[T] ? [payload?: AppActions[T]] : [payload: AppActions[T]]) =>
      ({ type, payload }) as unknown as ActionOf<T>,
    { type },
  );
