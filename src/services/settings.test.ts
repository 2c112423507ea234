import { checkSettings, usesPlainHttp } from '../../scripts/settings';
import { hosts } from './address';

const servers = Object.fromEntries(Object.keys(hosts()).map(kind => [kind, 'https://selvar.example']));
const production = (own: object = {}, PROD: object = servers) => ({
  EXPO_PUBLIC_ENVIRONMENT: 'PROD',
  EXPO_PUBLIC_HOSTS: JSON.stringify({ PROD }),
  EXPO_PUBLIC_MAP_STYLE: 'https://maps.example/style.json',
  EXPO_PUBLIC_MAP_SERVICE: 'https://maps.example',
  EXPO_PUBLIC_PLACE_SERVICE: 'https://places.example',
  ...own,
});

test('development needs no setting, and production no key', () => {
  expect(() => checkSettings({})).not.toThrow();
  expect(() => checkSettings(production())).not.toThrow();
});

test.each(Object.keys(servers))('production does not build without the server "%s"', kind => {
  expect(() => checkSettings(production({}, { ...servers, [kind]: undefined }))).toThrow(`for: ${kind}`);
});

test.each([
  [{ EXPO_PUBLIC_ENVIRONMENT: 'production' }, 'names no environment'],
  [{ EXPO_PUBLIC_HOSTS: '{' }, 'HOSTS is not valid JSON'],
  [{ EXPO_PUBLIC_CODES: 'x' }, 'CODES is not valid JSON'],
  [{ EXPO_PUBLIC_MAP_STYLE: '' }, 'EXPO_PUBLIC_MAP_STYLE'],
  [{ EXPO_PUBLIC_EVENT_KEY: 'key' }, 'EXPO_PUBLIC_EVENT_SERVICE'],
  [{ EXPO_PUBLIC_ATTRIBUTION_KEY: 'key' }, 'EXPO_PUBLIC_APP_STORE_ID'],
])('%j is refused', (own, message) => {
  expect(() => checkSettings(production(own))).toThrow(message);
});

test('a build for testers names servers that their phones can reach', () => {
  const testers = { EXPO_PUBLIC_ENVIRONMENT: 'QA', EAS_BUILD: 'true' };
  expect(() => checkSettings(testers)).toThrow('https addresses under "QA" for: api');
  expect(() => checkSettings({ ...testers, EXPO_PUBLIC_BACK_END: 'http://192.0.2.1:8080' })).not.toThrow();
});

test.each([
  [{}, true],
  [{ EXPO_PUBLIC_BACK_END: 'http://192.0.2.1:8080' }, true],
  [{ EXPO_PUBLIC_BACK_END: 'https://demo.example' }, false],
  [{ EXPO_PUBLIC_ENVIRONMENT: 'QA', EXPO_PUBLIC_HOSTS: '{"QA": {"api": "https://qa.example"}}' }, false],
  [{ EXPO_PUBLIC_ENVIRONMENT: 'PROD', EXPO_PUBLIC_BACK_END: 'http://192.0.2.1:8080' }, false],
])('plain http in a build with %j: %s', (env, isAllowed) => {
  expect(usesPlainHttp(env)).toBe(isAllowed);
});
