import * as life from '#/platform/life';
import type { Client } from './clients';
import { followRoom } from './followRoom';

jest.useFakeTimers();

/** A connection that the test cuts and restores. With `held`, it also chooses when a join is confirmed. */
function line(held?: (() => void)[]) {
  const listeners: Record<string, (payload?: unknown) => void> = {};
  const said: string[] = [];
  const client = {
    connected: true,
    emit(event: string, _: object, acknowledged?: () => void) {
      said.push(event);
      if (acknowledged) held ? held.push(acknowledged) : acknowledged();
    },
    on: (event: string, listener: () => void) => Object.assign(listeners, { [event]: listener }),
    off: (event: string) => delete listeners[event],
  };
  const happen = (event: string, connected = client.connected) => {
    client.connected = connected;
    listeners[event]?.();
  };
  return { client: client as unknown as Client, said, happen, listeners };
}

test('a lost connection is silent, and its return joins the room again without a burst', () => {
  const { client, said, happen, listeners } = line();
  const reports: string[] = [];
  const heard = jest.fn();
  const leave = followRoom(client, {
    join: [['join', {}, () => reports.push('joined')]],
    ping: ['ping', {}],
    exit: [['exit', {}]],
    events: { bid: heard },
    report: type => reports.push(type),
  });
  jest.advanceTimersByTime(2000);
  expect(said).toEqual(['join', 'ping', 'ping']);

  happen('disconnect', false);
  for (let attempt = 0; attempt < 5; attempt += 1) happen('connect_error');
  jest.advanceTimersByTime(30_000);
  expect(said).toHaveLength(3);

  happen('connect', true);
  listeners.bid?.({ id: 5, leftOverMs: null });
  expect(said.slice(3)).toEqual(['join']);
  expect(heard.mock.calls).toEqual([[{ id: 5, leftOverMs: undefined }]]);
  expect(reports).toEqual(['joined', 'disconnect', 'connect_error', 'joined']);

  leave();
  jest.advanceTimersByTime(5000);
  expect([said.slice(4), Object.keys(listeners)]).toEqual([['exit'], []]);
});

test('what a lost connection would tell is asked for now and then until it is back, and never in the background', () => {
  const isOpen = jest.spyOn(life, 'isOpen').mockReturnValue(true);
  const { client, happen } = line();
  const onLost = jest.fn();
  const leave = followRoom(client, { join: [], ping: ['ping', {}], exit: [], events: {}, onLost });
  const askedIn = (seconds: number) => {
    onLost.mockClear();
    jest.advanceTimersByTime(seconds * 1000);
    return onLost.mock.calls.length;
  };
  expect(askedIn(60)).toBe(0);
  happen('disconnect', false);
  expect([askedIn(2), askedIn(1), askedIn(20)]).toEqual([0, 1, 2]);
  isOpen.mockReturnValue(false);
  expect(askedIn(60)).toBe(0);
  isOpen.mockReturnValue(true);
  expect([askedIn(2), askedIn(1)]).toEqual([0, 1]);
  happen('connect', true);
  expect(askedIn(60)).toBe(0);
  leave();
});

test.each(['confirmed', 'silent'])(
  'what comes before a join is done (%s) is still of the room that was left',
  how => {
    const held: (() => void)[] = [];
    const { client, listeners } = line(held);
    const heard = jest.fn();
    const onJoined = jest.fn();
    followRoom(client, {
      join: [['join', {}, () => {}]],
      ping: ['ping', {}],
      exit: [],
      events: { bid: heard },
      onJoined,
    });
    listeners.bid?.({ amount: 900 });
    expect([heard, onJoined].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
    if (how === 'confirmed') held[0]?.();
    else jest.advanceTimersByTime(1000);
    listeners.bid?.({ amount: 480 });
    expect([heard, onJoined].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  },
);
