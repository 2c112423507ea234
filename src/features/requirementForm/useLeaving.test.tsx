import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { FormContext } from '#/domain/requirement/form/events';
import type { Fill } from '#/domain/requirement/form/fill';
import { type FormValues, initialValues } from '#/domain/requirement/form/values';
import { recorder } from '#/services/analytics';
import { POST_ABANDON_FORM_DATA_API } from '#/services/endpoints/requirements';
import { events } from '#/services/names/events';
import { start } from '#/testing/store';
import { useLeaving } from './useLeaving';

jest.mock('@react-navigation/native', () => {
  const { createContext, use } = require('react');
  const MockFocus = createContext(true);
  return { ...jest.requireActual('@react-navigation/native'), MockFocus, useIsFocused: () => use(MockFocus) };
});
const { MockFocus } = jest.requireMock('@react-navigation/native');
afterEach(() => jest.restoreAllMocks());

test('a page above the form keeps its invitation, and the form has its prompt again afterwards', async () => {
  const { store, calls, inStore: InStore } = start();
  const navigation = { isFocused: () => true, addListener: () => () => {} } as never;
  let isFocused = true;
  const { result, rerender } = renderHook(
    () =>
      useLeaving(
        () => ({}) as FormContext,
        false,
        () => {},
      ),
    {
      wrapper: ({ children }) => (
        <InStore>
          <NavigationContext value={navigation}>
            <MockFocus value={isFocused}>{children}</MockFocus>
          </NavigationContext>
        </InStore>
      ),
    },
  );
  const focus = async (value: boolean) => {
    isFocused = value;
    await act(async () => rerender({}));
  };
  const prompt = { body_content: { promptMessage: { rawHtml: '<p>Stay</p>' } } };
  const arrive = (bannerData: object) =>
    act(async () => store.dispatch({ type: 'GET_MATCHMAKER_BANNER_SUCCESS', payload: { bannerData } }));
  await arrive(prompt);
  expect(result.current.prompt).toBeTruthy();
  const asked = calls.length;

  await focus(false);
  await act(async () =>
    store.dispatch({
      type: 'GET_MM_BANNER_DATA_SUCCESS',
      payload: { matchmakersBannerData: { banner: {} } as never },
    }),
  );
  expect(calls).toHaveLength(asked);
  await focus(true);
  expect(calls).toHaveLength(asked + 1);
});

/** The open form of a guest, and what closes it. */
function openForm(chosen: Partial<FormValues> = {}, clicked?: Fill) {
  const { store, calls, inStore: InStore } = start();
  const listeners: (() => void)[] = [];
  const navigation = {
    isFocused: () => true,
    addListener(_: string, then: () => void) {
      listeners.push(then);
      return () => {};
    },
  };
  const form: FormContext = {
    values: { ...initialValues, ...clicked?.values, ...chosen },
    clicked,
    offers: {},
    districts: [],
    origin: {},
  };
  const { result } = renderHook(
    () =>
      useLeaving(
        () => form,
        false,
        () => {},
      ),
    {
      wrapper: ({ children }) => (
        <InStore>
          <NavigationContext value={navigation as never}>{children}</NavigationContext>
        </InStore>
      ),
    },
  );
  const leave = () =>
    act(async () => {
      for (const then of listeners) then();
    });
  return { store, calls, result, leave };
}

test.each([
  ['is counted as given up', false, [events.SYR_BACK_BUTTON]],
  ['is not, once it had led to the code page', true, []],
])('a form that is left %s', async (_, wentOn, sent) => {
  const { result, leave } = openForm();
  if (wentOn) result.current.onCodePage();
  recorder.length = 0;
  await leave();
  expect(recorder.map(({ name }) => name)).toEqual(sent);
});

test.each([
  ['leaves their draft', { listingTypeId: '419' }, { id: 1, fullName: 'Sara' }, ['Sara']],
  ['leaves none in place of an earlier one while it is empty', {}, { id: 1, fullName: 'Sara' }, []],
  [
    'leaves none in the name of somebody else who signs in',
    { listingTypeId: '419' },
    { id: 2, fullName: 'Omar' },
    [],
  ],
])('the form of a person whose session has ended %s', async (_, chosen, next, drafts) => {
  const { store, calls, leave } = openForm(chosen);
  const signIn = (person: object) =>
    act(async () =>
      store.dispatch({
        type: 'UPDATE_USER_LOGIN',
        payload: { data: { data: { ...person, phoneNumber: '500000001', token: 'a' } } },
      }),
    );
  await signIn({ id: 1, fullName: 'Sara' });
  await act(async () => {
    store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } });
    store.dispatch({ type: 'RESET_USER_INFO' });
  });
  await signIn(next);
  await leave();
  const sent = calls.filter(({ path }) => path === POST_ABANDON_FORM_DATA_API);
  expect(sent.map(({ body }) => body.fullName)).toEqual(drafts);
});

test.each([
  ['no draft while nothing in it is changed', {}, 0],
  ['a draft once something is', { listingTypeId: '420' }, 1],
])('a form that a listing has filled in leaves %s', async (_, changes, drafts) => {
  const { calls, leave } = openForm(
    { mobileNumber: '500000001', ...changes },
    {
      values: {
        listingTypeId: '419',
        propertyCategoryId: '',
        propertyTypeId: [],
        bedRoom: [],
        buyTypeId: '',
        budgetSarMinMaxPrice: '',
        iAmTypeId: '',
      },
      districts: [],
    },
  );
  await leave();
  expect(calls.filter(({ path }) => path === POST_ABANDON_FORM_DATA_API)).toHaveLength(drafts);
});
