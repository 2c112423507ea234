import { NavigationContext } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { Banner } from '#/components/notices/Banner';
import { device } from '#/platform/device';
import { CHANGE_BROKER_PERSONA_URL, CREATE_USER_PROFILE_URL } from '#/services/endpoints/account';
import { CREATE_OR_EDIT_ACCOUNT_URL } from '#/services/endpoints/session';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { start } from '#/testing/store';
import { session } from '../feature';
import { updateUserInfo } from '../state/user';
import { CreateOrEditAccountPage } from './CreateOrEditAccountPage';
import { LoginPage } from './LoginPage';
import { OTPVerificationPage } from './OTPVerificationPage';

const sent: { path: string; body: Record<string, string> }[] = [];
beforeEach(() => {
  jest.useFakeTimers();
  sent.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const body = JSON.parse(String(options?.body ?? '{}'));
    sent.push({ path: new URL(String(address)).pathname.split('/').at(-1) ?? '', body });
    const isWrong = Object.values(body).includes('9999');
    return new Response(
      JSON.stringify({ status: !isWrong, message: isWrong ? 'Not right' : 'ok', data: {} }),
    );
  });
});

function show(page: ReactElement, store = makeStore(session, testServices)) {
  const navigation = {
    isFocused: () => true,
    addListener: () => () => undefined,
    getParent: () => ({ goBack: () => undefined }),
  };
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{page}</NavigationContext>
    </Provider>,
  );
  return store;
}
const type = (label: string, text: string) =>
  act(async () => {
    fireEvent.changeText(screen.getByLabelText(label), text);
  });
const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
  });

test.each([
  ['+966500000001', '500000001'],
  ['0966500000001', '500000001'],
  ['966 50 000 0001', '500000001'],
  ['0500000001', '500000001'],
  ['5000000012', '500000001'],
])('a phone that offers %s sends it once, as %s', async (offered, phoneNumber) => {
  device.os = 'android';
  show(<LoginPage />);
  await type(strings('login.phoneNumber'), offered);
  expect(sent).toEqual([{ path: 'login', body: { phoneNumberCountryCode: '+966', phoneNumber } }]);
});

describe('a code that confirms a step', () => {
  const then = jest.fn();
  /** Stands for another feature's request that checks a code. */
  const check = {
    type: 'TOKEN_VERIFY_REQUEST',
    payload: (code: string) => ({ data: { param: { auth_token: code } } }),
  } as const;
  const page = <OTPVerificationPage route={{ params: { check, then, loginData: { phoneNumber: '5' } } }} />;
  const code = strings('login.otpTitle');

  test('counts for this step only, and not before it is right', async () => {
    const store = show(page);
    await type(code, '12');
    await press(strings('login.continue'));
    expect(sent).toEqual([]);
    await type(code, '9999');
    expect(screen.getByText('Not right')).toBeOnTheScreen();
    expect(then).not.toHaveBeenCalled();
    // The next digit begins a new code.
    for (const text of ['99991', '12', '123', '1234']) await type(code, text);
    await press(strings('login.continue'));
    expect(sent.map(({ body }) => body.auth_token)).toEqual(['9999', '1234']);
    expect(then).toHaveBeenCalledTimes(1);

    screen.unmount();
    show(page, store);
    expect(then).toHaveBeenCalledTimes(1);
  });

  describe.each(['OTP_VERIFY_REQUEST', 'TOKEN_VERIFY_REQUEST', 'VERIFY_OTP_REQUEST'] as const)(
    '%s',
    request => {
      const goOn = jest.fn();
      const params = {
        check: { type: request, payload: () => ({ data: { otpData: {}, param: {} } }) },
        // biome-ignore lint/suspicious/noThenProperty: the page's name for what follows
        then: goOn,
        loginData: { phoneNumber: '5' },
      };

      test('is checked for as long as the server needs, which would refuse it the next time', async () => {
        const { store } = start();
        jest.mocked(fetch).mockImplementation(
          (_, options) =>
            new Promise((done, fail) => {
              options?.signal?.addEventListener('abort', fail);
              setTimeout(() => done(new Response('{"status":true,"data":{}}')), 40_000);
            }),
        );
        show(<OTPVerificationPage route={{ params }} />, store);
        await type(code, '1234');
        await act(() => jest.advanceTimersByTimeAsync(31_000));
        expect(screen.getByRole('button', { name: strings('login.resendOtp') })).toBeDisabled();
        await act(() => jest.advanceTimersByTimeAsync(10_000));
        expect(goOn).toHaveBeenCalledTimes(1);
      });

      test('has no fault where nobody has looked at it', async () => {
        const { store } = start();
        jest.mocked(fetch).mockImplementation(async () => new Response('Bad gateway', { status: 502 }));
        show(<OTPVerificationPage route={{ params }} />, store);
        await type(code, '1234');
        expect(screen.queryByText(strings('app.unconfirmed'))).toBeNull();
      });
    },
  );

  test('can be sent anew three times, however often the last one was', async () => {
    const store = makeStore(session, testServices);
    // The app was closed on this page, and the store has kept the count.
    for (const _ of [1, 2, 3])
      store.dispatch({
        type: 'OTP_RESEND_REQUEST',
        payload: { data: { otpResendData: { phoneNumber: '5' } } },
      });
    sent.length = 0;
    show(page, store);
    for (const _ of [1, 2, 3, 4]) {
      await act(async () => jest.advanceTimersByTime(31_000));
      await press(strings('login.resendOtp'));
    }
    expect(sent.map(({ path }) => path)).toEqual(['resend-otp', 'resend-otp', 'resend-otp']);
    expect(screen.getByText(strings('login.resendLimit'))).toBeOnTheScreen();
  });
});

describe('the account form', () => {
  const openForm = () => {
    const app = start(routes.EDIT_ACCOUNT_PAGE_ROUTE);
    const data = {
      id: 7,
      token: 't',
      fullName: 'Huda',
      termsCheck: true,
      roleId: consts.PROPERTY_ADD_BY_BROKER,
    };
    app.store.dispatch(updateUserInfo({ data }));
    const { unmount } = render(<CreateOrEditAccountPage />, { wrapper: app.onPage });
    return { ...app, unmount, newest: () => app.calls.at(-1)! };
  };

  test.each([
    ['accepted', 200, strings('app.userTypeChangeInfo')],
    ['refused', 400, strings('app.error')],
  ])(
    'tells whoever leaves while it saves that this was %s, and reads the account again',
    async (_, status, told) => {
      const { unmount, newest } = openForm();
      await press(strings('accountHome.save'));
      const saving = newest();
      expect(saving.path).toContain(CREATE_OR_EDIT_ACCOUNT_URL);
      unmount();
      await saving.answer({}, status);
      render(<Banner />);
      expect(screen.getByText(told)).toBeOnTheScreen();
      expect(newest().path).toContain(CREATE_USER_PROFILE_URL);
    },
  );

  test.each([
    ['stays with what was typed', 'huda@example.com', routes.EDIT_ACCOUNT_PAGE_ROUTE],
    ['makes way for the More tab', '', routes.BOTTOMBAR_HOME_PAGE_ROUTE],
  ])('%s after a change of the user type', async (_, email, shown) => {
    const { navigation, newest } = openForm();
    if (email) await type(strings('login.emailAddress'), email);
    await press(strings('accountHome.changeUserType'));
    await type(strings('accountHome.crNumber'), '1010000001');
    await act(async () => {
      fireEvent(screen.getByLabelText(strings('accountHome.crNumber')), 'submitEditing');
    });
    expect(newest().path).toContain(CHANGE_BROKER_PERSONA_URL);
    await newest().answer({});
    expect(navigation.getCurrentRoute()?.name).toBe(shown);
    if (email) expect(screen.getByLabelText(strings('login.emailAddress'))).toHaveDisplayValue(email);
  });
});

describe('a code page that comes back from beneath others', () => {
  const Stack = createNativeStackNavigator();
  const signIn = updateUserInfo({ data: { id: 7, token: 't', refreshToken: 'r' } });
  const signOut = { type: 'RESET_USER_DATA' } as const;
  const forWithdrawal = { isWithdrawTxt: 'To withdraw SAR 100' };

  test.each([
    ['stays for a guest', [], {}, [], true],
    ['goes once the guest has signed in', [], {}, [signIn], false],
    ['stays for a step of the person', [signIn], forWithdrawal, [], true],
    ['goes once the session of that step has ended', [signIn], forWithdrawal, [signOut, signIn], false],
  ])('%s', (_, before, params, meanwhile, stays) => {
    const { store, navigation, onPage } = start(routes.SIGNIN_SIGNUP_ROUTE);
    const dispatch = (actions: typeof meanwhile) => act(() => actions.forEach(store.dispatch));
    dispatch(before);
    render(
      <Stack.Navigator>
        <Stack.Screen name="code">
          {() => <OTPVerificationPage route={{ params: { ...params, loginData: { phoneNumber: '5' } } }} />}
        </Stack.Screen>
      </Stack.Navigator>,
      { wrapper: onPage },
    );
    const pages = () => navigation.getRootState()?.routes ?? [];
    const own = { key: pages()[0]?.key, name: routes.SIGNIN_SIGNUP_ROUTE };
    act(() => navigation.reset({ index: 1, routes: [{ name: routes.HOME_PAGE_ROUTE }, own] }));
    act(() => navigation.navigate(routes.SAVED_ITEMS_PAGE_ROUTE));
    dispatch(meanwhile);
    act(() => navigation.goBack());
    expect(pages()).toHaveLength(stays ? 2 : 1);
  });
});
