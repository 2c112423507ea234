import type { Client } from './clients';
import { followRoom } from './followRoom';

jest.useFakeTimers();

/** A connection whose loss and return the test decides. */
function line() {
  const listeners: Record<string, (payload?: unknown) => void> = {};
  const said: string[] = [];
  const client = {
    connected: true,
    emit(event: string, _: object, acknowledged?: () => void) {
      said.push(event);
      acknowledged?.();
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
