import { isOpen } from '#/platform/life';
import { readAnswer } from '#/services/readAnswer';
import type { Client } from './clients';

/** `acknowledged` is called once the server has confirmed it. */
export type Message = readonly [event: string, payload: object, acknowledged?: () => void];

/** A room of the auction server: what is said to it, and what each of its events does. */
export type Room = {
  join: readonly Message[];
  /**
   * The app sends it every second, because the server forgets silent clients. Left out where a page that follows the room
   * sends it already.
   */
  ping?: Message;
  exit: readonly Message[];
  // biome-ignore lint/suspicious/noExplicitAny: each event has a payload of its own
  events: { [event: string]: (payload: any) => void };
  /** What the server asks, and what the app answers. */
  replies?: { [event: string]: () => Message };
  /** The app has joined the room, for the first time or again. The room doesn't tell what happened just before. */
  onJoined?: () => void;
  /**
   * There has been no connection for some seconds, so the app misses events and has to ask for what they would tell. This is
   * called again and again until the app has joined the room.
   */
  onLost?: () => void;
  /** The app has joined the room again after a loss. Every return to the app ends in this: no page needs `useForeground`. */
  onBack?: () => void;
  /** What happened on the socket, for the log. */
  report?: (type: string) => void;
};

const PING_EVERY = 1000;
/** After so many pings without a connection it is lost. A shorter break would end before the user has read of it. */
const PATIENCE = 3;
/** `onLost` is called again after so many pings. By then the requests of the last call have ended. */
const LOST_EVERY = 10;

/**
 * Follows a room until the returned function is called. It joins the room again after a lost connection. It sends nothing
 * without a connection, because the client would keep all messages and send them together later.
 *
 * All rooms share one connection, and a bid doesn't name its auction. So the first events may still come from the room that
 * was left: they are ignored until the server has confirmed the join or a second has passed.
 */
export function followRoom(client: Client, room: Room) {
  const { join, ping, exit, events, replies = {}, onJoined, onLost, onBack, report } = room;
  const say = ([event, ...rest]: Message) => {
    if (client.connected) client.emit(event, ...rest);
  };
  let isIn = false;
  let wasLost = false;
  let hasFailed = false;
  const arrive = () => {
    if (isIn) return;
    isIn = true;
    onJoined?.();
    if (wasLost) onBack?.();
    wasLost = false;
    hasFailed = false;
  };
  const enter = () => {
    isIn = false;
    for (const [event, payload, acknowledged] of join) {
      const confirm = () => {
        acknowledged?.();
        arrive();
      };
      say(acknowledged ? [event, payload, confirm] : [event, payload]);
    }
    if (!join.some(([, , acknowledged]) => acknowledged)) arrive();
  };
  const lose = () => {
    wasLost = true;
    report?.('disconnect');
  };
  // The client tries again every few seconds: one line in the log is enough for all failed attempts.
  const fail = () => {
    if (!hasFailed) report?.('connect_error');
    hasFailed = true;
  };
  const heard = Object.entries(events).map(([event, tell]) => [
    event,
    (payload: unknown) => isIn && tell(readAnswer(payload)),
  ]);
  const listeners: Room['events'] = {
    ...Object.fromEntries(heard),
    ...Object.fromEntries(Object.entries(replies).map(([event, reply]) => [event, () => say(reply())])),
    connect: enter,
    disconnect: lose,
    connect_error: fail,
  };
  for (const [event, listener] of Object.entries(listeners)) client.on(event, listener);
  if (client.connected) enter();
  let unheard = 0;
  const timer = setInterval(() => {
    if (ping) say(ping);
    if (client.connected) arrive();
    // In the background the app has no connection on purpose.
    unheard = client.connected || !isOpen() ? 0 : unheard + 1;
    if (unheard % LOST_EVERY === PATIENCE) onLost?.();
  }, PING_EVERY);
  return () => {
    // The server may confirm the join later, which then means nothing.
    isIn = true;
    clearInterval(timer);
    for (const [event, listener] of Object.entries(listeners)) client.off(event, listener);
    exit.forEach(say);
  };
}
