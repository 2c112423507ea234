import { read } from '#/platform/storage';
import type { Service } from '#/platform/vendors/types';
import { environment } from './address';
import { hideFromRecordings, recorder, startAnalytics, trackEventName, trackScreenName } from './analytics';
import { recentLog } from './log';
import { events } from './names/events';
import { services } from './outside';

jest.mock('#/platform/storage', () => ({ read: jest.fn(), write: jest.fn() }));
jest.mock('./address', () => ({ ...jest.requireActual('./address'), environment: jest.fn() }));
const sent = jest.spyOn(globalThis, 'fetch').mockResolvedValue({} as Response);

const user = {
  id: 7,
  fullName: 'Sara',
  token: 'secret',
  role: 'Sub-user',
  superUserDetails: { role: 'Broker', roleId: 12 },
  encryptedPhoneNumber: 'x9',
};

beforeAll(() => {
  process.env.EXPO_PUBLIC_EVENT_KEY = 'key';
});
afterAll(() => delete process.env.EXPO_PUBLIC_EVENT_KEY);

function start({ person, language, env = 'DEV' }: { person?: string; language?: string; env?: string } = {}) {
  jest.mocked(environment).mockReturnValue(env as 'DEV');
  jest.mocked(read).mockImplementation(async key => (key === 'LOGIN_OBJECT' ? person : language) ?? null);
  sent.mockClear();
  recorder.length = 0;
  const heard: unknown[][] = [];
  const listen = (service: string): Service => ({
    event: (name, own) => heard.push([service, name, own]),
    screen: name => heard.push([service, 'screen', name]),
    person: id => heard.push([service, 'person', id]),
  });
  for (const name of ['productAnalytics', 'marketing', 'attribution', 'appAnalytics'] as const)
    services[name] = listen(name);
  return heard;
}

test('an event carries who, where and the experiments; later records win, and nothing secret leaves', async () => {
  start({ person: JSON.stringify(user), language: 'en' });
  await trackEventName(
    'card_opened',
    { city: 'Riyadh', platform: 'own', price: 550_000_000, headers: { authorization: 'x' }, authToken: 'x' },
    {
      city: 'Jeddah',
      iban: 'SA03',
      iban_verify_status: 'true',
      dialled: '+966512345678',
      who: 'Bearer eyJhbGci',
      opened: 'https://selvar.example/link/login?phoneNumber=512345678',
      RCB_AB_TEST: true,
    },
    { deeplink_url: 'https://selvar.example/in?auth_token=secret' },
    undefined,
  );
  expect(recorder).toEqual([
    {
      kind: 'event',
      name: 'card_opened',
      params: expect.objectContaining({
        city: 'Jeddah',
        price: 550_000_000,
        iban_verify_status: 'true',
        RCB_AB_TEST: false,
        platform: 'ANDROID',
        user: 'SELF',
        language: 'EN',
        login: 'true',
        login_status: 'true',
        subUser: 'true',
        Ownership: 'Broker',
        User_ID: '7',
        user_mobile: 'x9',
      }),
    },
  ]);
  expect(JSON.stringify(recorder)).not.toMatch(/authorization|authToken|secret|eyJ|512345678|SA03/);

  const body = JSON.parse(String(sent.mock.calls[0]?.[1]?.body));
  const fields = ['messageId', 'timestamp', 'userId', 'event', 'properties', 'traits', 'writeKey'];
  expect(Object.keys(body)).toEqual(fields);
  expect(body).toMatchObject({ userId: '7', properties: { platform: 'own' }, traits: { user_mobile: 'x9' } });
  expect(body.properties).not.toHaveProperty('user');
});

test('lists go as texts and ranges as their two ends; other records and personal numbers among them stay out', async () => {
  start();
  await trackEventName('searched', {
    types: ['villa', 'floor'],
    bedrooms: [3, 4],
    none: [],
    price: { min: 5, max: null },
    districts: [{ id: 1 }],
    place: { id: 1, min: 2 },
    callers: ['Sara', '0512345678'],
    range: { min: '0512345678', max: 9 },
    tokens: ['x'],
  });
  const { params } = recorder[0]!;
  expect(params).toMatchObject({ types: 'villa,floor', bedrooms: '3,4', none: '', range_max: 9 });
  expect(params).toMatchObject({ price_min: 5, price_max: null });
  for (const name of ['price', 'districts', 'place', 'place_min', 'callers', 'range_min', 'tokens'])
    expect(params).not.toHaveProperty(name);
});

test('a guest is nobody in particular', async () => {
  start();
  await trackEventName('opened');
  const { params } = recorder[0]!;
  expect(params).toMatchObject({ user: 'Selvar', login: 'false', language: 'AR', user_mobile: '' });
  for (const name of ['User_ID', 'Ownership', 'subUser']) expect(params).not.toHaveProperty(name);
  expect(sent).not.toHaveBeenCalled();
});

test('a stored person that cannot be read stops the report', async () => {
  const heard = start({ person: '{' });
  await trackEventName('opened');
  await trackScreenName('Home');
  expect([...heard, ...recorder]).toEqual([]);
});

const LONG = 'a_name_of_more_than_forty_letters_for_reports';
test.each([
  ['in development', 'DEV', events.CALL_US_EVENT, ['productAnalytics', 'marketing']],
  [
    'in production',
    'PROD',
    events.CALL_US_EVENT,
    ['productAnalytics', 'marketing', 'attribution', 'appAnalytics'],
  ],
  [
    'with a suffix it is no attributed one',
    'PROD',
    `${events.CALL_US_EVENT}_x`,
    ['productAnalytics', 'marketing', 'appAnalytics'],
  ],
])('who hears an event %s', async (_, env, name, services) => {
  const heard = start({ env });
  await trackEventName(name);
  expect(heard.filter(([, told]) => told === name).map(([service]) => service)).toEqual(services);
});

test('app analytics cuts long names, and screens are filed with their language', async () => {
  const heard = start({ env: 'PROD', language: 'en' });
  await trackEventName(LONG, { screen_name: 'PDP' });
  expect(heard).toContainEqual(['appAnalytics', LONG.slice(0, 40), expect.anything()]);
  expect(heard).toContainEqual(['appAnalytics', 'screen', 'PDP']);
  await trackScreenName(events.SCREEN_VIEW);
  const file = `${events.SCREEN_VIEW}_en`;
  expect(heard).toContainEqual(['attribution', events.SCREEN_VIEW, undefined]);
  expect(heard).toContainEqual(['productAnalytics', file, undefined]);
  expect(recentLog()).toContain(file);
});

test('attribution starts in production only', () => {
  const develops = start();
  startAnalytics();
  expect(develops).toEqual([]);
  const sells = start({ env: 'PROD' });
  startAnalytics();
  expect(sells).toEqual([['attribution', 'onStart', { info: 'startApp', size: 5 }]]);
});

test('recordings leave out private pages, also while one gives way to another or slides away', () => {
  jest.useFakeTimers();
  start({ env: 'PROD' });
  const hide = jest.fn();
  services.recording = { hide };
  const leaveWallet = hideFromRecordings();
  leaveWallet();
  const leaveInvoices = hideFromRecordings();
  jest.runAllTimers();
  leaveInvoices();
  expect(hide.mock.calls).toEqual([[true]]);
  jest.runAllTimers();
  expect(hide.mock.calls).toEqual([[true], [false]]);
  jest.useRealTimers();
});
