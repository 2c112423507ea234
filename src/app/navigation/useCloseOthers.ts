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
 * Whose session has ended comes back to their open pages, with what was typed there. When somebody else signs in, all of
 * that goes.
 */
export function useCloseOthers(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const id = usePersonId();
  // A session may have ended before the app started, which some of what its person had begun has outlasted.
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
    // The tabs below all pages hold nothing but what the store tells.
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
