import { keepOpen } from './keepOpen';

jest.useFakeTimers();

test('a server that keeps turning a client away is asked ever more rarely, until a connection has lasted', () => {
  const listeners: Record<string, () => void> = {};
  const pauses: number[] = [];
  let since = Date.now();
  const client = {
    // The library itself will not come back.
    active: false,
    connect: () => void pauses.push(Date.now() - since),
    on: (event: string, listener: () => void) => Object.assign(listeners, { [event]: listener }),
  };
  keepOpen(client as unknown as Parameters<typeof keepOpen>[0]);
  const happen = (event: string) => {
    since = Date.now();
    listeners[event]?.();
    jest.advanceTimersByTime(5000);
  };
  for (let time = 0; time < 4; time += 1) {
    listeners.connect?.();
    happen('disconnect');
  }
  for (let time = 0; time < 4; time += 1) happen('connect_error');
  expect(pauses).toEqual([100, 200, 400, 800, 1600, 3200, 5000, 5000]);

  listeners.connect?.();
  jest.advanceTimersByTime(60_000);
  client.active = true;
  happen('disconnect');
  expect(pauses).toHaveLength(8);
  client.active = false;
  happen('disconnect');
  expect(pauses.at(-1)).toBe(100);
});
