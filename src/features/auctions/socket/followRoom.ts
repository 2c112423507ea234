import { isOpen } from '#/platform/life';
import { readAnswer } from '#/services/readAnswer';
import type { Client } from './clients';

/** `acknowledged` is called once the server has confirmed it. */
export type Message = readonly [event: string, payload: object, acknowledged?: () => void];

/** A room of the auction server: what is said to it, and what each of its events does. */
export type Room = {
  join: readonly Message[];
  /** Sent every second; the server forgets who is silent. */
  ping: Message;
  exit: readonly Message[];
  // biome-ignore lint/suspicious/noExplicitAny: each event has a payload of its own
  events: { [event: string]: (payload: any) => void };
  /** What the server asks, and what it is answered. */
  replies?: { [event: string]: () => Message };
  /** The room has been joined, for the first time or again. What happened just before is not told in it. */
  onJoined?: () => void;
  /**
   * There has been no connection for some seconds, so events are missed: what they would tell can be asked for. It is told
   * again until the room has been joined.
   */
  onLost?: () => void;
  /** The room has been joined again after a loss. Every return to the app ends in this, so a page needs no `useForeground`. */
  onBack?: () => void;
  /** What happened on the socket, for the log. */
  report?: (type: string) => void;
};

const PING_EVERY = 1000;
/** After so many pings without a connection it is lost. A shorter break is over before anybody has read of it. */
const PATIENCE = 3;
/** What is asked for then has been answered, or given up, by the time when it is told again. */
const LOST_EVERY = 10;

/**
 * Follows a room until the returned function is called. After a lost connection the room is joined again; nothing is
 * sent while there is none, because the client would keep it and send all of it at once.
 *
 * Rooms that are followed in turn share the connection, and a bid doesn't name its auction: until the server has
 * confirmed the join, or a second without a word has passed, bids may still be those of the room before.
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
  // The client tries again every few seconds: one line in the log is enough for all of them.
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
    say(ping);
    if (client.connected) arrive();
    // In the background there is none on purpose.
    unheard = client.connected || !isOpen() ? 0 : unheard + 1;
    if (unheard % LOST_EVERY === PATIENCE) onLost?.();
  }, PING_EVERY);
  return () => {
    // A late confirmation is no arrival.
    isIn = true;
    clearInterval(timer);
    for (const [event, listener] of Object.entries(listeners)) client.off(event, listener);
    exit.forEach(say);
  };
}
