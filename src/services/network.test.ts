import { isOnline } from '#/platform/life';
import { Unconfirmed } from '#/state/api';
import { listen } from './bus';
import { TRANSACTION_DETAIL } from './endpoints/payouts';
import { recentLog } from './log';
import { DEFAULT_ERROR_STRING, makeNetworkCall } from './network';

jest.mock('#/platform/life', () => ({ isOnline: jest.fn(async () => true) }));

const answer = (status: number, body: string) =>
  // `Response` itself refuses the maintenance status.
  ({ status, text: async () => body }) as Response;
const sent = jest.spyOn(globalThis, 'fetch');
const call = (more: object = {}) =>
  makeNetworkCall({ url: '/homes', method: 'GET', baseUrl: 'http://server', ...more });

test.each<[string, number, string, object, string[]]>([
  ['a created record counts as 200', 201, '{"status":true}', { status: 200, data: { status: true } }, []],
  ['an expired session is told to the app', 401, 'x', { status: 401, data: {} }, ['expired']],
  [
    'a refusal keeps the HTTP status and the text',
    404,
    '{"status":false,"message":"gone"}',
    { status: 404, message: 'gone' },
    [],
  ],
  ['the body may name its own status', 500, '{"status":599}', { status: 599 }, []],
  ['a word in its place is none', 429, '{"status":"error"}', { status: 429 }, []],
  [
    'maintenance is told to the app',
    699,
    '{"message":"later"}',
    { status: 699, message: 'later' },
    ['maintenance'],
  ],
  ['a proxy’s page is no maintenance', 699, '<html>', { status: 500, message: DEFAULT_ERROR_STRING }, []],
  ['an empty success is unreadable', 200, '', { status: 500, message: DEFAULT_ERROR_STRING }, []],
  ['a refusal with nothing in it is unreadable', 422, 'null', { status: 500 }, []],
])('%s', async (_, status, body, expected, told) => {
  const heard: string[] = [];
  const stops = [
    listen('ACCESS_TOKEN_EXPIRE_ERROR', () => heard.push('expired')),
    listen('MAINTENAINCE_ERROR', () => heard.push('maintenance')),
  ];
  sent.mockResolvedValueOnce(answer(status, body));
  expect(await call()).toMatchObject(expected);
  expect(heard).toEqual(told);
  for (const stop of stops) stop();
});

test('a code that the app doesn’t know is told with the address and the record that it stands in', async () => {
  const heard: string[] = [];
  const stop = listen('UNKNOWN_CODE', code => heard.push(code));
  const data = {
    status: true,
    data: { transactions: [{ propertyInfo: { statusTypeId: 9 }, status: 'frozen' }] },
  };
  sent.mockResolvedValueOnce(answer(200, JSON.stringify(data)));
  await call({ url: `${TRANSACTION_DETAIL}?page=1` });
  expect(heard).toEqual(['statusTypeId 9 (/propertyInfo)', `status frozen (${TRANSACTION_DETAIL}/data)`]);
  stop();
});

test('an outside service may refuse in plain words', async () => {
  sent.mockResolvedValueOnce(answer(404, 'Not Found'));
  expect(await call({ isExternalAPICall: true })).toMatchObject({ status: 404 });
});

test('an outside service signs nobody out', async () => {
  const heard = jest.fn();
  const stop = listen('ACCESS_TOKEN_EXPIRE_ERROR', heard);
  sent.mockResolvedValueOnce(answer(401, ''));
  await call({ isExternalAPICall: true });
  expect(heard).not.toHaveBeenCalled();
  stop();
});

test('the no-cache headers win, and a token in the address stays out of the log', async () => {
  sent.mockResolvedValueOnce(answer(200, '{}'));
  await call({
    url: '/logout/s3cret',
    secret: 's3cret',
    noCache: true,
    headers: { pragma: 'other', a: 'b' },
  });
  expect(sent).toHaveBeenLastCalledWith(
    'http://server/logout/s3cret',
    expect.objectContaining({
      headers: { a: 'b', pragma: 'no-cache', 'cache-control': 'no-cache' },
      body: undefined,
    }),
  );
  expect(recentLog().join()).toContain('/logout/***');
  expect(recentLog().join()).not.toContain('s3cret');
});

test('without an answer the call fails after its time-out', async () => {
  sent.mockImplementationOnce(
    (_, options) =>
      new Promise((_, fail) => options?.signal?.addEventListener('abort', () => fail(new Error('aborted')))),
  );
  await expect(call({ timeout: 5 })).rejects.toThrow('aborted');
});

test.each<[string, object, number]>([
  ['what reads', {}, 10],
  ['what is sent', { method: 'POST' }, 60],
  ['a GET that changes something', { once: true }, 60],
])('%s: an answer is waited for', async (_, more, seconds) => {
  jest.useFakeTimers();
  const given = jest.fn();
  sent.mockImplementationOnce(
    (_, options) =>
      new Promise((_, fail) => options?.signal?.addEventListener('abort', () => fail(new Error('aborted')))),
  );
  call(more).catch(given);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(given).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(given).toHaveBeenCalled();
  jest.useRealTimers();
});

test.each<[string, object, boolean, boolean]>([
  ['what changes something', { method: 'POST' }, true, true],
  ['what changes something without a connection', { method: 'POST' }, false, false],
  ['a POST that only reads', { method: 'POST', asks: true }, true, false],
])('%s, without a verdict: whether it may stand', async (_, more, hasConnection, mayStand) => {
  jest.mocked(isOnline).mockResolvedValue(hasConnection);
  sent.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const thrown = await call(more).catch(error => error);
  expect(thrown instanceof Unconfirmed).toBe(mayStand);
  jest.mocked(isOnline).mockResolvedValue(true);
});

test('the time for an answer stands still while the phone holds the app in the background', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  sent.mockImplementationOnce(
    (_, options) =>
      new Promise((done, fail) => {
        options?.signal?.addEventListener('abort', () => fail(new Error('aborted')));
        // The app goes on a minute later: the timer is overdue, and the answer comes right after it.
        now.mockReturnValue(60_000);
        setTimeout(() => done(answer(200, '{"status":true}')), 30);
      }),
  );
  expect(await call({ method: 'POST', timeout: 20 })).toMatchObject({ status: 200 });
  now.mockRestore();
});

describe('a lost answer', () => {
  const lost = () => sent.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const halved = () =>
    sent.mockResolvedValueOnce({
      ...answer(200, ''),
      text: () => Promise.reject(new TypeError('Connection lost')),
    });
  const gateway = (status: number) => sent.mockResolvedValueOnce(answer(status, '<html>'));
  beforeEach(() => sent.mockReset());

  test.each<[string, () => unknown]>([
    ['no answer', lost],
    ['half an answer', halved],
    ['a gateway in trouble', () => gateway(502)],
    ['a gateway out of time', () => gateway(504)],
  ])('is asked for once more after %s', async (_, fail) => {
    fail();
    sent.mockResolvedValueOnce(answer(200, '{"status":true}'));
    expect(await call()).toMatchObject({ status: 200, data: { status: true } });
    expect(sent).toHaveBeenCalledTimes(2);
  });

  test('fails after the second time', async () => {
    lost();
    lost();
    await expect(call()).rejects.toThrow('Failed to fetch');
    expect(sent).toHaveBeenCalledTimes(2);
  });

  const cancelled = new AbortController();
  cancelled.abort();
  test.each<[string, object]>([
    ['what is sent', { method: 'POST' }],
    ['what changes something', { once: true }],
    ['what was cancelled', { signal: cancelled.signal }],
    ['what has used up its time', { timeout: 5 }],
  ])('is not asked for again: %s', async (_, more) => {
    sent.mockImplementationOnce(
      (_, options) =>
        new Promise((_, fail) => {
          const end = () => fail(new TypeError('Failed to fetch'));
          if ('timeout' in more) options?.signal?.addEventListener('abort', end);
          else end();
        }),
    );
    await expect(call(more)).rejects.toThrow('Failed to fetch');
    expect(sent).toHaveBeenCalledTimes(1);
  });

  test('waits for the connection when there is none', async () => {
    jest.mocked(isOnline).mockResolvedValueOnce(false);
    lost();
    await expect(call()).rejects.toThrow('Failed to fetch');
    expect(sent).toHaveBeenCalledTimes(1);
  });
});
