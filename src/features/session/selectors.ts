import { useState } from 'react';
import { type AppState, useApp } from '#/state/actions';
import type { SessionState } from './state/user';

export const selectSession = (state: AppState): SessionState => state.userInfoReducer;
export const selectLastOrientation = (state: AppState) => state.userInfoReducer.lastOrientation;
export const selectLogin = (state: AppState) => state.loginReducer;
export const selectPush = (state: AppState) => state.firebaseReducer;
export const selectProfile = (state: AppState) => state.userProfileReducer;
export const selectAppConfig = (state: AppState) => state.appConfigReducer;

export const useUser = () => useApp(state => state.userInfoReducer.loginObject);
/** Whose session it is, as text: answers send the id in either form. */
export const usePersonId = () =>
  useApp(({ userInfoReducer: { loginObject } }) =>
    loginObject?.id === undefined ? undefined : String(loginObject.id),
  );
/** `useUser` for a form about the person: whoever has to sign in again finds it as it was. */
export function useOwner() {
  const user = useUser();
  const [owner, setOwner] = useState(user);
  if (user && user !== owner) setOwner(user);
  return user ?? owner;
}
/**
 * Whether somebody else has signed in since this page was a person's. It closes then, and must send nothing in the name
 * of the new one.
 */
export function useIsOthers() {
  const id = usePersonId();
  const [owner, setOwner] = useState(id);
  // What a guest has begun is theirs once they sign in.
  if (owner === undefined && id !== undefined) setOwner(id);
  return owner !== undefined && id !== undefined && owner !== id;
}
export const useIsSignedIn = () => useApp(state => state.userInfoReducer.isLoginDone === true);
/** The access token of the signed-in user; it changes with each sign-in and renewal. */
export const useToken = () =>
  useApp(({ userInfoReducer: user }) => (user.isLoginDone ? user.authToken : undefined));
