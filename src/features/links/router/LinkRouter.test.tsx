import { act, render } from '@testing-library/react-native';
import { ACTIVE, ALL } from '#/domain/links/modules';
import type { LinkRecord } from '#/domain/links/record';
import { readCopy } from '#/features/search/state/copies';
import type { ResolvedLink } from '#/features/search/state/deeplink';
import { updateUserInfo } from '#/features/session/state/user';
import { PP_STEPS_URL } from '#/services/endpoints/posting';
import { ABANDON_FORM_DATA_API } from '#/services/endpoints/requirements';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { leaveAll } from '#/services/navigation';
import { start } from '#/testing/store';
import { LinkRouter } from './LinkRouter';

const linkOf = (data?: LinkRecord): ResolvedLink => ({ deepLinkData: { data }, deepLinkUrlData: '/link' });
const WHATSAPP = 'whatsapp_communication';
const requirement = (id: number) =>
  linkOf({ module: 'myrequirements', parameters: { id, source: WHATSAPP } });
const answerOf = (requirementId: number, auto_login?: object) => ({
  requirement: [{ requirementId }],
  auto_login,
});
const opens = (requirementId: number) => [
  routes.MY_REQUIREMENT_PAGE_DETAILS,
  { data: { requirementId }, source: WHATSAPP },
];

/** The app with the router; `follow` hands it a link. */
function begin() {
  const app = start();
  const view = render(<LinkRouter link={linkOf()} />, { wrapper: app.besidePages });
  const session = () => app.store.getState().userInfoReducer;
  /** The pages above the first, from the lowest to the one that shows. */
  const opened = () =>
    app.navigation
      .getRootState()!
      .routes.slice(1)
      .map(({ name, params }) => [name, params]);
  return {
    ...app,
    session,
    opened,
    follow: (link: ResolvedLink) => act(async () => view.rerender(<LinkRouter link={link} />)),
  };
}

test('a reminder signs its guest in and opens once, and its late answer opens nothing over a newer link', async () => {
  const { calls, follow, session, store, opened } = begin();
  await follow(requirement(1));
  await follow(requirement(2));
  const [first, second] = calls.splice(0);
  await first?.answer(answerOf(1, { token: 'one' }));
  expect([opened(), session().isLoginDone]).toEqual([[], undefined]);
  await second?.answer(answerOf(2, { token: 'two', refreshToken: 'again' }));
  expect(opened()).toEqual([opens(2)]);
  expect(session()).toMatchObject({ isLoginDone: true, authToken: 'two', refreshToken: 'again' });
  expect(store.getState().loginReducer.otpInfo?.data?.token).toBe('two');

  // A newer record of any requirement, as a page may ask for, is no link.
  await act(async () => {
    store.dispatch({ type: 'REQ_FOR_SCREEN_SUCCESS', payload: { successReqData: { data: answerOf(3) } } });
  });
  expect(opened()).toHaveLength(1);
});

test.each([
  ['another person’s sign-in', { token: 'other' }],
  ['an empty one', {}],
])('whoever is signed in stays so after a link with %s', async (_, auto_login) => {
  const { calls, follow, session, store, opened } = begin();
  await act(async () => void store.dispatch(updateUserInfo({ data: { token: 'own', id: 7 } })));
  await follow(requirement(1));
  await calls.find(({ path }) => path.endsWith('/1'))?.answer(answerOf(1, auto_login));
  expect(opened()).toEqual([opens(1)]);
  expect(session()).toMatchObject({ authToken: 'own', userId: 7 });
});

test('a guest without a sign-in in the answer is asked to sign in, and goes on to the page', async () => {
  const { calls, follow, store, opened } = begin();
  await follow(requirement(1));
  await calls[0]?.answer(answerOf(1, {}));
  const [[route, { params }]] = opened() as unknown as [[string, { params: { then: () => void } }]];
  expect(route).toBe(routes.SIGNIN_SIGNUP_ROUTE);
  await act(async () => void store.dispatch(updateUserInfo({ data: { token: 'own' } })));
  act(() => params.then());
  expect(opened().slice(1)).toEqual([opens(1)]);
});

test('an unfinished form that is gone gives way to a new one, but not for want of a connection', async () => {
  const { calls, follow, opened, navigation } = begin();
  const parameters = { id: 'd1', source: 'wa_abandoned_first_retargeting' };
  // The sign-in of the test before may still be asking for marks.
  const form = () => calls.splice(0).find(({ path }) => path.includes(ABANDON_FORM_DATA_API));
  await follow(linkOf({ module: 'post-requirement', parameters }));
  await form()?.fail();
  expect(opened()).toEqual([]);
  for (const status of [200, 404]) {
    await follow(linkOf({ module: 'post-requirement', parameters }));
    await form()?.answer({}, status);
    expect(opened()).toEqual([
      [routes.POST_SHARE_REQUIREMENT, expect.objectContaining({ isLinkExpired: true })],
    ]);
    act(() => navigation.goBack());
  }
});

test('the reminder of a draft begins no new listing while nobody knows of the draft', async () => {
  const { calls, follow, store, opened, navigation } = begin();
  await act(async () => void store.dispatch(updateUserInfo({ data: { token: 'own' } })));
  const { POST_PROPERTY_ONBOARDING_PAGE_ROUTE: gate, POST_PROPERTY_PAGE_ROUTE: form } = routes;
  const remind = async () => {
    await follow(linkOf({ module: 'post-property' }));
    return calls.splice(0).find(({ path }) => PP_STEPS_URL.startsWith(path))!;
  };
  for (const status of [undefined, 401]) {
    const call = await remind();
    await (status ? call.answer({}, status) : call.fail());
    expect(opened()).toEqual([[gate, undefined]]);
    act(() => navigation.goBack());
  }
  await (await remind()).answer({}, 404);
  expect(opened()).toMatchObject([[form, { params: { freshProperty: true } }]]);
});

test('a link closes no form that lies over its kind of page, and opens nothing twice', async () => {
  const { follow, store, opened, navigation } = begin();
  const { POST_PROPERTY_MY_LIST_PAGE_ROUTE: listings, POST_PROPERTY_PAGE_ROUTE: form } = routes;
  await act(async () => {
    store.dispatch(updateUserInfo({ data: { token: 'own' } }));
    navigation.navigate(listings, { isModuleActive: ACTIVE });
    navigation.navigate(form);
  });
  for (const type of [ACTIVE, ACTIVE, ALL])
    await follow(linkOf({ module: 'myproperty', parameters: { type } }));
  expect(opened()).toEqual([
    [listings, { isModuleActive: ACTIVE }],
    [form, undefined],
    [listings, { isModuleActive: ALL }],
  ]);
});

test('a form waits beneath the tabs of a link until its person signs out', async () => {
  const { follow, opened, navigation } = begin();
  const open = () => opened().map(([name]) => name);
  act(() => navigation.navigate(routes.ADD_AN_AUCTION));
  await follow(linkOf({ module: 'search', parameters: { cityid: 274 } }));
  expect(open()).toEqual([routes.ADD_AN_AUCTION, routes.SRP_PAGE_ROUTE]);
  act(() => leaveAll(navigation, routes.MORE_PAGE_SCREEN));
  expect(open()).toEqual([]);
});

test('a search link changes the search of the results alone', async () => {
  const { follow, store, opened } = begin();
  const before = readCopy(store.getState(), 'projects');
  const parameters = { cityid: 274, cityNameAr: 'جدة', propertyFor: 'rent', type: consts.COMMERCIAL };
  await follow(linkOf({ module: 'search', parameters }));
  expect(readCopy(store.getState(), 'results')).toMatchObject({
    purpose: consts.PROPERTY_RENT,
    category: consts.COMMERCIAL,
    places: [{ cityId: 274 }],
  });
  expect(readCopy(store.getState(), 'projects')).toEqual(before);
  expect(opened()).toEqual([[routes.SRP_PAGE_ROUTE, { toSRPFromDeeplink: true }]]);
});
