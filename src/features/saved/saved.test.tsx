import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import type { Item } from '#/domain/listing/marks';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL, UN_SAVE_FAV_URL } from '#/services/endpoints/saved';
import { LOGIN_URL, OTP_VERIFY_URL } from '#/services/endpoints/session';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { serve } from '../../../sandbox/server/serve';
import { createWorld } from '../../../sandbox/world/world';
import { session } from '../session/feature';
import { finishSignIn } from '../session/signIn';
import { saved } from './feature';
import { userItemsCount } from './state/actions';
import { useMarkSync } from './useMarkSync';
import { useSaved } from './useSaved';

// The back end is a real one: on a busy machine it takes its time.
jest.setTimeout(30_000);

const said: string[] = [];
jest.mock('#/components/notices/SnackBar', () => ({ SnackBar: (title: string) => said.push(title) }));

const world = createWorld();
const [first, second, third] = world.listings.filter(({ status }) => status === 'available');
const sold = world.listings.find(({ status }) => status === 'sold');
const [project] = world.projects;

let backEnd: Awaited<ReturnType<typeof serve>>;
beforeAll(async () => {
  setI18nConfig('en');
  backEnd = await serve(world);
  Object.assign(globalThis, { location: { origin: backEnd.address } });
});
afterAll(() => backEnd.close());
beforeEach(async () => {
  said.length = 0;
  await ask('/sandbox/reset', {});
});

async function ask(path: string, body: object, authorization = '') {
  const headers = {
    'content-type': 'application/json',
    locale: 'en',
    ...(authorization && { authorization }),
  };
  const response = await fetch(backEnd.address + path, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });
  return response.json();
}

type Offer = { id: number; purpose?: string } | undefined;
const item = (offer: Offer, more?: Item): Item => ({
  id: offer?.id,
  propIdentityTypeId: consts.PROPERTY_TYPE_ID,
  propertyFor: offer?.purpose,
  ...more,
});

function Heart({ of, ...options }: { of: Item } & Parameters<typeof useSaved>[1]) {
  const { saved, set } = useSaved(of, options);
  return (
    <Text role="button" onPress={() => set(!saved)}>
      {`${of.id} ${saved ? 'full' : 'hollow'}`}
    </Text>
  );
}
function Hearts({ children }: { children: React.ReactNode }) {
  useMarkSync();
  return children;
}

function open(children: React.ReactNode) {
  const store = makeStore(
    {
      slices: { ...session.slices, ...saved.slices },
      watchers: [...session.watchers, ...saved.watchers],
    },
    testServices,
  );
  render(
    <Provider store={store}>
      <Hearts>{children}</Hearts>
    </Provider>,
  );
  return {
    store,
    async signIn(phoneNumber: string) {
      await ask(LOGIN_URL, { phoneNumber });
      const answer = await ask(OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: '1234' });
      act(() => finishSignIn(store, answer));
      return answer.data.token as string;
    },
    /** Every request about marks has ended. */
    settled: () => waitFor(() => expect(store.getState().personalizeDataReducer.telling).toEqual([])),
    signOut: () => act(() => store.dispatch({ type: 'RESET_USER_DATA' })),
  };
}
const tap = (id?: Id) => act(() => fireEvent.press(screen.getByText(new RegExp(`^${id} `))));
const shows = (id: Id | undefined, state: 'full' | 'hollow') =>
  waitFor(() => screen.getByText(`${id} ${state}`));

const fault = (what: object) => ask('/sandbox/faults', what);
const remove = UN_SAVE_FAV_URL;

const savedBy = async (token: string) => {
  const { data } = await ask(SAVE_ALL_SERVER_FAV_URL, { type: consts.SAVE_TYPE_PROPERTY }, token);
  return data.properties.map(({ id }: { id: Id }) => id);
};
const holds = (token: string, ...ids: (Id | undefined)[]) =>
  waitFor(async () => expect((await savedBy(token)).sort()).toEqual([...ids].sort()));

test('a guest’s marks go to the account that signs in, and no account gets those of another', async () => {
  const { signIn, signOut } = open(
    [first, second, third].map(each => <Heart key={each?.id} of={item(each)} />),
  );
  tap(first?.id);
  const khalid = await signIn('500000002');
  await holds(khalid, first?.id);
  tap(second?.id);
  await holds(khalid, first?.id, second?.id);

  signOut();
  await shows(first?.id, 'full');
  tap(third?.id);
  const noura = await signIn('500000001');
  await holds(noura, third?.id);
  await shows(first?.id, 'hollow');
  await shows(second?.id, 'hollow');
  await shows(third?.id, 'full');

  signOut();
  await holds(await signIn('500000002'), first?.id, second?.id);
  await shows(third?.id, 'hollow');
  await shows(second?.id, 'full');
});

test('what a guest brings along counts at once, however slow it is', async () => {
  const { store, signIn } = open(<Heart of={item(first)} />);
  tap(first?.id);
  await fault({ path: SAVE_FAV_URL, delayMs: 300, times: 1 });
  await signIn('500000002');
  const requestParams = { type: consts.SAVE_TYPE_AUCTION, onlyCount: true };
  act(() => store.dispatch(userItemsCount({ requestParams })));
  await waitFor(() => expect(store.getState().personalizeDataReducer.allSavedItemsCount).toBe(1));
});

test('a refused heart shows the old state again, with the reason', async () => {
  const unit = project?.units.find(({ status }) => status === 'available');
  const parent = item(project, { propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID });
  const { signIn } = open([
    <Heart key="sold" of={item(sold)} />,
    <Heart key="unit" of={item(unit)} parent={parent} texts="unit" />,
    <Heart key="project" of={parent} texts="project" />,
  ]);
  const token = await signIn('500000002');
  tap(sold?.id);
  await shows(sold?.id, 'full');
  await shows(sold?.id, 'hollow');
  expect(said).toEqual(['Property saved', 'This home is no longer on the market.']);

  tap(unit?.id);
  await shows(project?.id, 'full');
  await holds(token, unit?.id, project?.id);
  await fault({ path: remove, status: 200, body: { status: false, message: 'Not now' }, times: 1 });
  tap(project?.id);
  await shows(unit?.id, 'hollow');
  await shows(unit?.id, 'full');
  await shows(project?.id, 'full');
  tap(project?.id);
  await holds(token);
  await shows(unit?.id, 'hollow');
});

test('quick taps end in what the person saw last, however slow the first answer is', async () => {
  const { signIn, settled } = open(<Heart of={item(first)} />);
  // Both on the same hollow heart.
  act(() => {
    tap(first?.id);
    tap(first?.id);
  });
  await shows(first?.id, 'full');
  expect(said).toHaveLength(1);
  tap(first?.id);

  const token = await signIn('500000002');
  await fault({ path: SAVE_FAV_URL, delayMs: 300, times: 1 });
  tap(first?.id);
  tap(first?.id);
  await shows(first?.id, 'hollow');
  await settled();
  await holds(token);
  await shows(first?.id, 'hollow');
});

test('without an answer a heart stays as the person wants it, and the account hears of it later', async () => {
  const { store, signIn, settled } = open(
    [first, second].map(each => <Heart key={each?.id} of={item(each)} />),
  );
  const token = await signIn('500000002');
  tap(first?.id);
  await holds(token, first?.id);
  await fault({ path: 'user-activity', drop: true });
  tap(first?.id);
  tap(second?.id);
  await settled();
  await fetch(`${backEnd.address}/sandbox/faults`, { method: 'DELETE' });
  await holds(token, first?.id);
  act(() => store.dispatch({ type: 'ACTION_SYNC_USER_DATA' }));
  await holds(token, second?.id);
  await shows(first?.id, 'hollow');
  await shows(second?.id, 'full');
});

test('what changes elsewhere shows here, and a listing’s own word counts only until then', async () => {
  const { store, signIn } = open([
    <Heart key="1" of={item(first)} />,
    <Heart key="2" of={item(second, { isFav: true })} />,
  ]);
  await shows(second?.id, 'hollow');
  await fault({ path: SAVE_ALL_SERVER_FAV_URL, delayMs: 300 });
  const token = await signIn('500000002');
  await shows(second?.id, 'full');
  tap(second?.id);
  await shows(second?.id, 'hollow');
  await fetch(`${backEnd.address}/sandbox/faults`, { method: 'DELETE' });

  const entityIds = [{ id: first?.id, propIdentityType: 95 }];
  await ask(SAVE_FAV_URL, { type: consts.SAVE_TYPE_PROPERTY, entityIds }, token);
  act(() => store.dispatch({ type: 'ACTION_SYNC_USER_DATA' }));
  await shows(first?.id, 'full');
  await shows(second?.id, 'hollow');
  await ask(remove, { type: consts.SAVE_TYPE_PROPERTY, entityIds }, token);
  act(() => store.dispatch({ type: 'ACTION_SYNC_USER_DATA' }));
  await shows(first?.id, 'hollow');
});
