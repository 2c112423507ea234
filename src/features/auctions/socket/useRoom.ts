import { NavigationRouteContext, useNavigationState } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { whenIdle } from '#/platform/idle';
import { useForeground } from '#/platform/life';
import type { Page } from '#/services/stack';
import { auctionClient, type ClientName } from './clients';
import { followRoom, type Message, type Room } from './followRoom';

/** Milliseconds until the socket library, whose script could not be fetched, is asked for again. */
const NEXT_TRY = 3000;

/** Whether the page on top is about the same record as this one. Only a change of that renders. */
function useIsSubjectInFront() {
  const own = useContext(NavigationRouteContext) as Page | undefined;
  return useNavigationState(({ routes }) => (routes.at(-1) as Page).subject === own?.subject);
}

/**
 * Follows a room for as long as `wanted` stays the same; without it, none. It is joined once the page has come to
 * rest, and left while a page about something else lies on top or the app is in the background. `onJoined` asks for what
 * was missed meanwhile. The room's handlers may use the newest props and state.
 */
export function useRoom(name: ClientName, wanted: string | number | undefined, room: () => Room) {
  const isInFront = useIsSubjectInFront();
  const key = isInFront && wanted ? wanted : undefined;
  // The room is joined again as after any lost connection.
  useForeground(() => {
    if (key) auctionClient(name).catch(() => undefined);
  });
  const latest = useEffectEvent(room);
  // Look each handler up when it is needed, so that none keeps an old render's values.
  const current = useEffectEvent((event: string, payload: unknown) => room().events[event]?.(payload));
  const tell = useEffectEvent((what: 'onJoined' | 'onLost' | 'onBack') => room()[what]?.());
  const reply = useEffectEvent((event: string) => room().replies?.[event]?.() as Message);
  useEffect(() => {
    if (!key) return;
    let leave: (() => void) | undefined;
    let hasLeft = false;
    let nextTry: ReturnType<typeof setTimeout> | undefined;
    const enter = async () => {
      const client = await auctionClient(name).catch(() => undefined);
      if (hasLeft) return;
      if (!client) {
        nextTry = setTimeout(enter, NEXT_TRY);
        return;
      }
      const { events, replies = {}, ...rest } = latest();
      const handlers = Object.keys(events).map(event => [
        event,
        (payload: unknown) => current(event, payload),
      ]);
      const answers = Object.keys(replies).map(event => [event, () => reply(event)]);
      leave = followRoom(client, {
        ...rest,
        onJoined: () => tell('onJoined'),
        onLost: () => tell('onLost'),
        onBack: () => tell('onBack'),
        events: Object.fromEntries(handlers),
        replies: Object.fromEntries(answers),
      });
    };
    whenIdle(enter);
    return () => {
      hasLeft = true;
      clearTimeout(nextTry);
      leave?.();
    };
  }, [name, key]);
}
