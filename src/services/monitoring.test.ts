import { onUncaught } from '#/platform/uncaught';
import { environment } from './address';
import { log } from './log';

jest.mock('#/platform/uncaught', () => ({ onUncaught: jest.fn() }));
jest.mock('./address', () => ({ ...jest.requireActual('./address'), environment: jest.fn() }));
process.env.EXPO_PUBLIC_MONITORING = 'https://k3y@errors.example/42';
const { startMonitoring } = require('./monitoring') as typeof import('./monitoring');

const sent = jest.spyOn(globalThis, 'fetch').mockResolvedValue({} as Response);
jest.spyOn(Math, 'random').mockReturnValue(0);
startMonitoring();
const [[uncaught]] = jest.mocked(onUncaught).mock.calls as [[(error: unknown) => boolean]];

test.each([
  ['a fault of the app', 'PROD', 'x is undefined', { reported: 1, goesOn: true }],
  ['a line that broke', 'PROD', 'Network request failed', { reported: 0, goesOn: true }],
  ['a harmless trouble of the platform', 'PROD', 'NativeRunnable: gone', { reported: 0, goesOn: false }],
  ['a fault during development', 'DEV', 'x is undefined', { reported: 0, goesOn: true }],
])('%s', (_, env, message, { reported, goesOn }) => {
  jest.mocked(environment).mockReturnValue(env as 'DEV');
  sent.mockClear();
  log('https://api.example/user?phone=0512345678');
  expect(uncaught(new TypeError(message))).toBe(goesOn);
  expect(sent).toHaveBeenCalledTimes(reported);
  if (!reported) return;
  const [address, { body } = {}] = sent.mock.lastCall!;
  expect(address).toBe('https://errors.example/api/42/envelope/?sentry_version=7&sentry_key=k3y');
  const [head, kind, report] = String(body)
    .split('\n')
    .map(line => JSON.parse(line));
  expect(kind).toEqual({ type: 'event' });
  expect(report).toMatchObject({
    event_id: head.event_id,
    exception: { values: [{ type: 'TypeError', value: message }] },
  });
  expect(report.breadcrumbs.at(-1)).toEqual({ message: 'https://api.example/user' });
});
