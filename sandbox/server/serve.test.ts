import { CREATE_USER_PROFILE_URL, DELETE_ACCOUNT_URL } from '#/services/endpoints/account';
import { PROPERTIES_FILTER_URL_V6 } from '#/services/endpoints/listings';
import { SEARCH_CITY_LIST_URL } from '#/services/endpoints/places';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL, UN_SAVE_FAV_URL } from '#/services/endpoints/saved';
import {
  ACCESS_TOKEN_URL,
  CREATE_OR_EDIT_ACCOUNT_URL,
  LOGIN_URL,
  LOGOUT_API_URL,
  OTP_VERIFY_URL,
} from '#/services/endpoints/session';
import { APP_CONFIG_URL } from '#/services/endpoints/shell';
import { consts } from '#/services/names/consts';
import { CODE, REFUSED } from '../areas/session/accounts';
import { createWorld } from '../world/world';
import { serve } from './serve';

const world = createWorld();
const rental = world.listings.find(({ purpose, status }) => purpose === 'rent' && status === 'available')!;
const sold = world.listings.find(({ status }) => status === 'sold')!;
const project = world.projects.find(({ purpose }) => purpose === 'sale')!;
const unit = project.units[0]!;

let base: string;
let close: () => Promise<void>;
beforeAll(async () => {
  ({ address: base, close } = await serve(world));
});
afterAll(() => close());
beforeEach(() => ask('POST', '/sandbox/reset'));

async function ask(method: string, path: string, body?: unknown, token = '') {
  const response = await fetch(base + path, {
    method,
    headers: { 'content-type': 'application/json', locale: 'en', ...(token && { authorization: token }) },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return { code: response.status, ...(await response.json()) };
}
const profile = (token?: string) => ask('GET', CREATE_USER_PROFILE_URL, undefined, token);

async function signIn(phoneNumber: string) {
  await ask('POST', LOGIN_URL, { phoneNumber });
  return (await ask('POST', OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: CODE })).data;
}

test('a code signs in once, and only the number that it was sent to', async () => {
  const send = (phoneNumber: string, phoneVerificationCode: string) =>
    ask('POST', OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode });
  expect(await ask('POST', LOGIN_URL, { phoneNumber: REFUSED })).toMatchObject({ status: false });
  await ask('POST', LOGIN_URL, { phoneNumber: '500000002' });
  expect(await send('500000001', CODE)).toMatchObject({ status: false });
  expect(await send('500000002', '9999')).toMatchObject({ status: false });
  expect(await send('500000002', CODE)).toMatchObject({
    status: true,
    data: { fullName: 'Khalid Alotaibi' },
  });
  expect(await send('500000002', CODE)).toMatchObject({ status: false });
});

test('tokens: used ones replace the old, expired ones can be renewed, ended ones open nothing', async () => {
  const renew = (refreshToken: string) => ask('POST', ACCESS_TOKEN_URL, { refreshToken });
  const old = await signIn('500000001');
  expect((await profile()).code).toBe(401);
  expect((await profile(old.token)).code).toBe(200);

  // The first answer is lost.
  await renew(old.refreshToken);
  const { data: renewed } = await renew(old.refreshToken);
  expect((await profile(old.token)).code).toBe(401);
  expect((await profile(renewed.accessToken)).code).toBe(200);
  expect((await renew(old.refreshToken)).code).toBe(401);

  await ask('POST', '/sandbox/expire');
  expect((await profile(renewed.accessToken)).code).toBe(401);
  const { data: last } = await renew(renewed.refreshToken);
  expect((await profile(last.accessToken)).code).toBe(200);

  await ask('GET', LOGOUT_API_URL + last.refreshToken);
  expect((await profile(last.accessToken)).code).toBe(401);
  expect((await renew(last.refreshToken)).code).toBe(401);
});

test('a deleted account is signed out everywhere, unless it holds money that can be withdrawn', async () => {
  const leave = (token: string) => ask('POST', DELETE_ACCOUNT_URL, { reason: 'Moved away' }, token);
  const rich = await signIn('500000001');
  expect(await leave(rich.token)).toMatchObject({ status: false });
  expect((await profile(rich.token)).code).toBe(200);
  await ask('POST', '/sandbox/ledger/500000001', { available: 1 });
  expect(await leave(rich.token)).toMatchObject({ status: true });

  const [phone, tablet] = [await signIn('500000002'), await signIn('500000002')];
  expect(await leave(phone.token)).toMatchObject({ status: true });
  expect((await profile(tablet.token)).code).toBe(401);
});

test('marks are kept for each person; guests get back what they ask for', async () => {
  const [one, other] = [await signIn('500000001'), await signIn('500000002')];
  const list = (body: object, token?: string) => ask('POST', SAVE_ALL_SERVER_FAV_URL, body, token);
  const save = (entityIds: unknown[], token?: string) =>
    ask('POST', SAVE_FAV_URL, { type: consts.SAVE_TYPE_PROPERTY, entityIds }, token);
  const heart = async (token?: string) => {
    const body = { propertyFor: 'rent', districtId: [rental.district.id], pageSize: 500 };
    const { data } = await ask('POST', PROPERTIES_FILTER_URL_V6, body, token);
    return data.properties.find(({ id }: { id: number }) => id === rental.id).isFav;
  };

  await save(
    [
      { id: unit.id, propIdentityType: 95, mainId: project.id },
      { id: rental.id, propIdentityType: 95 },
    ],
    one.token,
  );
  expect(await save([{ id: sold.id }], one.token)).toMatchObject({ status: false });
  expect((await list({}, one.token)).data).toMatchObject({
    count: 2,
    propertiesForRentCount: 1,
    properties: [
      { id: rental.id, isFav: true, propertyInfo: { title: rental.title.en } },
      { id: unit.id, isFav: true },
    ],
  });
  const rented = { onlyPropertyIds: true, filters: { propertyFor: consts.PROPERTY_RENT } };
  expect((await list(rented, one.token)).data.properties).toEqual([rental.id]);
  expect((await list({}, other.token)).data.count).toBe(0);
  expect([await heart(one.token), await heart(other.token), await heart()]).toEqual([true, false, false]);

  // When the user removes a saved project, its saved units go too.
  await ask('POST', UN_SAVE_FAV_URL, { entityIds: [{ id: String(project.id) }] }, one.token);
  expect((await list({}, one.token)).data.properties).toMatchObject([{ id: rental.id }]);

  await save([{ id: rental.id }]);
  expect((await list({})).data.count).toBe(0);
  expect((await list({ entityIds: [{ id: rental.id }] })).data.count).toBe(1);
});

test.each([
  ['malqa', 27301],
  ['Al-Malqa', 27301],
  ['ملقا', 27301],
  ['المدينه', 276],
  ['ابها', 281],
  [String(rental.id), rental.id],
])('a place is found by "%s", whatever the language and the spelling', async (searchText, id) => {
  const { data } = await ask('POST', SEARCH_CITY_LIST_URL, { searchText });
  const [{ districtId, cityId, ...listing }] = data;
  expect(districtId ?? cityId ?? listing.id).toBe(id);
});

describe('faults', () => {
  const config = APP_CONFIG_URL;
  const fault = (row: object) => ask('POST', '/sandbox/faults', row);

  test('hit what they name, as often as they say, and end when they are mended', async () => {
    await fault({ path: 'slug=common', status: 500 });
    await fault({ path: config, status: 699, body: { message: 'later' }, times: 1 });
    expect(await ask('GET', config)).toEqual({ code: 699, message: 'later' });
    expect((await ask('GET', config)).code).toBe(200);
    expect((await ask('GET', '/content/api/selvar_locale?slug=common&locale=en')).code).toBe(500);
    expect((await ask('GET', '/content/api/selvar_locale?slug=lite&locale=en')).code).toBe(200);
    await ask('DELETE', '/sandbox/faults');
    expect((await ask('GET', '/content/api/selvar_locale?slug=common&locale=en')).code).toBe(200);
  });

  test('can hit the searches of one city alone', async () => {
    const search = (cityId: number) => ask('POST', PROPERTIES_FILTER_URL_V6, { cityId });
    await fault({ path: 'search/listings', sent: '"cityId":274', status: 500 });
    expect([(await search(273)).code, (await search(274)).code]).toEqual([200, 500]);
  });

  test('cut, delay and send pages; the steering itself always answers', async () => {
    await fault({ path: '', drop: true });
    await expect(fetch(base + config)).rejects.toThrow();
    await fault({ path: config, html: '<p>Busy</p>', status: 503 });
    const page = await fetch(base + config);
    expect([page.status, await page.text()]).toEqual([503, '<p>Busy</p>']);
    await fault({ path: config, delayMs: 60 });
    const begun = Date.now();
    expect((await ask('GET', config)).status).toBe(true);
    expect(Date.now() - begun).toBeGreaterThanOrEqual(55);
  });

  test('can lose an answer after the work was done', async () => {
    const { token } = await signIn('500000003');
    await fault({ path: CREATE_OR_EDIT_ACCOUNT_URL, lost: true });
    await expect(
      ask('POST', CREATE_OR_EDIT_ACCOUNT_URL, { fullName: 'Huda Salem' }, token),
    ).rejects.toThrow();
    expect((await signIn('500000003')).fullName).toBe('Huda Salem');
  });
});

test('the log tells what was sent and how it ended; a reset forgets it all', async () => {
  const { token } = await signIn('500000003');
  await ask('POST', CREATE_OR_EDIT_ACCOUNT_URL, { fullName: 'Huda Salem' }, token);
  await ask('POST', '/sandbox/faults', { path: 'profile' });
  await profile(token);
  const log = async (path = '') => (await fetch(`${base}/sandbox/log?path=${path}`)).json();
  expect(await log('/user/account')).toMatchObject([
    { method: 'POST', body: { fullName: 'Huda Salem' }, headers: { authorization: token }, status: 200 },
  ]);
  expect(await log('profile')).toMatchObject([{ status: 500 }]);

  await ask('POST', '/sandbox/reset', { keepsSessions: true });
  expect(await log()).toEqual([]);
  expect(await profile(token)).toMatchObject({ code: 200, data: { fullName: '' } });
  await ask('POST', '/sandbox/reset');
  expect((await profile(token)).code).toBe(401);
  expect((await signIn('500000003')).fullName).toBe('');
});

test('tests hear of a request that nothing answers', async () => {
  expect(await ask('GET', '/gateway/v1/nothing?page=1')).toMatchObject({ code: 404, status: false });
  const faults = await (await fetch(`${base}/sandbox/headers`)).json();
  expect(faults).toContain('GET /gateway/v1/nothing: nothing answers it');
});

test('a changed text arrives in its language only', async () => {
  const texts = async (locale: string) =>
    (await ask('GET', `/content/api/selvar_locale?slug=common&locale=${locale}`)).translation_data;
  const built = await texts(consts.ARSA);
  await ask('POST', '/sandbox/content', {
    slug: 'common',
    locale: 'en',
    texts: { app: { retry: 'Once more' } },
  });
  expect(await texts('en')).toMatchObject({ app: { retry: 'Once more' }, login: expect.anything() });
  expect(await texts(consts.ARSA)).toEqual(built);
});

test('payment pages return with their checkout, and to this server only', async () => {
  const open = (back: string) =>
    fetch(`${base}/pages/payment/en/paid?checkoutId=c%261&back=${encodeURIComponent(back)}`, {
      redirect: 'manual',
    });
  const home = await open(`${base}/web/return`);
  expect(home.headers.get('location')).toBe(`${base}/web/return?id=c%261`);
  for (const back of [
    'https://elsewhere.example/web/return',
    `${base}.elsewhere.example/`,
    'javascript:alert(1)',
    '',
  ])
    expect((await open(back)).status).toBe(400);
});
