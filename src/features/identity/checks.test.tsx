import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { renewWith } from '#/features/session/renewal';
import { updateUserInfo } from '#/features/session/state/user';
import { type ParamsOf, routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { LeftCheck } from './LeftCheck';
import { UserCompanyVerificationPage } from './screens/UserCompanyVerificationPage';
import { useIdentityCheck } from './useIdentityCheck';
import { useNationalIdCheck } from './useNationalIdCheck';

const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({
  showBanner: (banner: object) => mockShown(banner),
  hideBanner() {},
}));

beforeEach(() => mockShown.mockClear());
afterEach(() => jest.useRealTimers());

/** Starts an identity check for a signed-in user. `ends` tells how it ended. */
function begin(inApp: boolean) {
  const app = start();
  const ends: string[] = [];
  app.store.dispatch(updateUserInfo({ data: { id: 7, token: 't', fullName: 'Sara' } }));
  const options = {
    inApp,
    needs: 'identity' as const,
    done: () => ends.push('done'),
    refused: () => ends.push('refused'),
  };
  const { result } = renderHook(() => useIdentityCheck(options), { wrapper: app.onPage });
  act(() => result.current());
  return { ...app, ends, opened: () => app.navigation.getCurrentRoute() };
}

test('a single sign-on that tells no identity is recorded, and the person learns that it failed', async () => {
  const { store, calls, ends, opened, navigation } = begin(false);
  const page = opened()?.params as ParamsOf<'EWALLET_I_AM_VERIFICATION_ROUTE'>;
  act(() => {
    page?.callBackFunction?.(encodeURIComponent('{"dob":"1990-01-01"}'));
    navigation.goBack();
  });
  await calls.find(({ path }) => path.endsWith('/identity'))?.answer({ englishName: 'Sara Ali' });
  expect(store.getState().userInfoReducer.loginObject).toMatchObject({ englishName: 'Sara Ali' });
  expect(mockShown).toHaveBeenCalledWith(expect.objectContaining({ text: 'تعذّر التحقق من هويتك' }));
  expect(ends).toEqual(['refused']);
});

test.each(['refused without a word', 'unanswered'])(
  'an identity record that is %s is told in a sentence',
  async how => {
    const { calls, opened } = begin(false);
    const page = opened()?.params as ParamsOf<'EWALLET_I_AM_VERIFICATION_ROUTE'>;
    act(() => page?.callBackFunction?.(encodeURIComponent('{"dob":"1990-01-01"}')));
    const call = calls.find(({ path }) => path.endsWith('/identity'));
    await (how === 'unanswered' ? call?.fail() : call?.answer({}, 400));
    expect(mockShown.mock.lastCall).toMatchObject([{ text: strings('app.somethingWentWrong') }]);
  },
);

test('a session that ends meanwhile says nothing about the identity', async () => {
  const { store, calls, ends, opened } = begin(false);
  const page = opened()?.params as ParamsOf<'EWALLET_I_AM_VERIFICATION_ROUTE'>;
  act(() => page?.callBackFunction?.(encodeURIComponent('{"dob":"1990-01-01"}')));
  renewWith(async () => {
    store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } });
    return undefined;
  });
  await calls.find(({ path }) => path.endsWith('/identity'))?.answer({}, 401);
  await waitFor(() => expect(mockShown).toHaveBeenCalled());
  expect(ends).toEqual([]);
});

test('a company’s name that got no answer stays typed, and the person learns that it was not saved', async () => {
  const { calls, onPage } = start();
  render(<UserCompanyVerificationPage callprofileData={() => {}} />, { wrapper: onPage });
  const field = () => screen.getByLabelText(strings('postProperty.userVerification.companyName'));
  fireEvent.changeText(field(), 'Acme');
  const button = { name: strings('postProperty.userVerification._verify') };
  await act(async () => fireEvent.press(screen.getByRole('button', button)));
  await waitFor(() => expect(calls).toHaveLength(1));
  await calls[0]?.fail();
  expect(field().props.value).toBe('Acme');
  expect(mockShown.mock.lastCall).toMatchObject([{ text: strings('app.somethingWentWrong') }]);
});

test('the check inside the app tells whoever asked for it that it has failed', async () => {
  const { calls, ends, opened, inStore } = begin(true);
  expect(opened()?.name).toBe(routes.EWALLET_IAM_VERIFICATION);
  const page = opened()?.params as ParamsOf<'NIDVerification'>;
  const check = renderHook(() => useNationalIdCheck(() => {}, page?.refused), { wrapper: inStore });
  act(() => check.result.current.field.onChangeText?.('1000000001'));
  await act(async () => check.result.current.onContinue());
  // The response names no request, so the app could never ask how the check ends.
  await calls.find(({ path }) => path.endsWith('create-request'))?.answer({ random: 42 });
  expect([check.result.current.step.name, ends]).toEqual(['failed', ['refused']]);
});

/** The user has to confirm the check in the other app, and the first request for its status has been sent. */
async function beginWaiting(expiresIn?: number) {
  jest.useFakeTimers();
  const { store, calls, onPage } = start();
  const signIn = () => act(() => void store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  const wait = () => act(() => jest.advanceTimersByTimeAsync(2000));
  const polls = () => calls.filter(({ path }) => path.includes('/status'));
  signIn();
  const check = renderHook(() => useNationalIdCheck(() => {}), { wrapper: onPage });
  act(() => check.result.current.field.onChangeText?.('1000000001'));
  await act(async () => check.result.current.onContinue());
  const created = { requestId: 1, random: 42, expiresIn };
  await calls.find(({ path }) => path.endsWith('create-request'))?.answer(created);
  await wait();
  return { store, calls, signIn, wait, polls, check };
}

test.each(['without a connection', 'while the server is down'])(
  'who comes back %s when the time is over still learns that they are verified',
  async how => {
    const { wait, polls, check } = await beginWaiting(1);
    await (how === 'without a connection' ? polls()[0]?.fail() : polls()[0]?.answer({}, 503));
    expect(check.result.current.step.name).toBe('waiting');
    await wait();
    await polls()[1]?.answer({ status: 'success' });
    expect(check.result.current.step.name).toBe('success');
  },
);

test('a check whose status the server never tells ends some time after its own, and can be tried again', async () => {
  const { wait, polls, check } = await beginWaiting(1);
  for (let times = 0; times < 20; times++) {
    await polls().at(-1)?.answer({}, 500);
    await wait();
  }
  expect(check.result.current.step.name).toBe('expired');
});

test('a server that has recovered may fail again when the time is over, and so may it in the next check', async () => {
  const { calls, wait, polls, check } = await beginWaiting(60);
  const fail = async (times: number) => {
    for (let time = 0; time < times; time++) {
      await polls().at(-1)?.answer({}, 500);
      await wait();
    }
  };
  await fail(20);
  await polls().at(-1)?.answer({ status: 'pending' });
  await wait();
  await fail(10);
  expect(check.result.current.step.name).toBe('waiting');
  await fail(10);
  expect(check.result.current.step.name).toBe('expired');
  act(() => check.result.current.onTryAgain());
  await act(async () => check.result.current.onContinue());
  await calls.findLast(({ path }) => path.endsWith('create-request'))?.answer({ requestId: 2, expiresIn: 1 });
  await wait();
  await fail(1);
  expect(check.result.current.step.name).toBe('waiting');
});

test('a check whose session ends asks for a sign-in once, and goes on after it', async () => {
  const { store, signIn, wait, polls, check } = await beginWaiting();
  act(() => void store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }));
  await polls()[0]?.answer({}, 401);
  await wait();
  expect(polls()).toHaveLength(1);

  signIn();
  await wait();
  await polls()[1]?.answer({ status: 'success' });
  expect(check.result.current.step.name).toBe('success');
});

test.each([
  ['is kept while there is time', 1, true],
  ['is forgotten once its time is over', -1, false],
])('a left check that the back end doesn’t know %s', async (_, minutes, isKept) => {
  const { store, calls, besidePages } = start();
  const key = '7 identity ';
  const record = {
    sentAt: 0,
    step: { name: 'waiting', requestId: '1', until: Date.now() + minutes * 60_000 },
  };
  act(() => {
    store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
    store.dispatch({ type: 'SENT_UNSETTLED', payload: { key, record } });
  });
  render(<LeftCheck />, { wrapper: besidePages });
  await calls.find(({ path }) => path.includes('/status'))?.answer({}, 404);
  expect(Boolean(store.getState().unsettledReducer.sent[key])).toBe(isKept);
});
