import { CommonActions, type useNavigationContainerRef } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { selectMarks } from '#/features/saved/selectors';
import { usePersonId } from '#/features/session/selectors';
import { clearTraces } from '#/platform/traces';
import { recordErrorToSentry } from '#/services/monitoring';
import type { ParamList } from '#/services/names/routes';
import { useApp, useAppDispatch } from '#/state/actions';

type Navigation = ReturnType<typeof useNavigationContainerRef<ParamList>>;

/**
 * When the server ends a session, the open pages stay, with what was typed there, until somebody signs in. If that is
 * another user, the app closes these pages and forgets what was typed.
 */
export function useCloseOthers(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const id = usePersonId();
  // The last session may have ended before the app started, and the phone still has some of its user's work.
  const last = useApp(state => selectMarks(state).owner);
  const left = useRef<{ id?: string; pages: Set<string> } | undefined>(
    last === undefined ? undefined : { id: String(last), pages: new Set() },
  );

  const rootNow = () => (navigation.isReady() ? navigation.getRootState() : undefined);
  const arrive = useEffectEvent(() => {
    const others = left.current?.id === id ? undefined : left.current?.pages;
    left.current = undefined;
    if (!others) return;
    dispatch({ type: 'FORGET_UNFINISHED' });
    clearTraces().catch(recordErrorToSentry);
    const root = rootNow();
    if (!root) return;
    // The first route has the tabs. They stay open, because they show only what is in the store.
    const routes = root.routes.filter(({ key }, index) => !index || !others.has(key));
    if (routes.length < root.routes.length)
      navigation.dispatch(CommonActions.reset({ ...root, index: routes.length - 1, routes }));
  });
  const leave = useEffectEvent((id?: string) => {
    left.current = { id, pages: new Set(rootNow()?.routes.map(({ key }) => key)) };
  });
  useLayoutEffect(() => {
    if (id === undefined) return;
    arrive();
    return () => leave(id);
  }, [id]);
}
