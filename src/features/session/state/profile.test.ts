import { strings } from '#/services/texts';
import type { AppAction, AppActions } from '#/state/actions';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { session } from '../feature';
import { createEditAccount, createUserProfile, getMoreInfoRequirements, userProfileSaga } from './profile';
import { updateUserRecord } from './user';

/** A store with somebody signed in, and a back end that always gives this answer, or none if it is an error. */
function start(answer: object | Error) {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return new Response(JSON.stringify(answer));
  });
  const store = makeStore({ slices: session.slices, watchers: [userProfileSaga] }, testServices);
  store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 7, fullName: 'Sara' } } } });
  const settle = () => new Promise(done => setTimeout(done));
  return { store, fetch, settle };
}

const info = (count: number): AppActions[' GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS'] => ({
  myRequirementMoreInfoReponse: { count, requirement: [{}], nonPremium: 1 },
});
const known = { status: true, data: { fullName: 'Sara' } };

test.each<[string, object | Error, () => AppAction, string, object?]>([
  [
    'a refused profile leaves the one that is held',
    { status: false, message: 'no', data: { fullName: 'Ali' } },
    () => createUserProfile(),
    'no',
    { userProfileInfoError: 'no', accountInfo: null, isAccountFetching: false },
  ],
  [
    'complaints about single fields read as one sentence',
    { status: false, message: { fullName: ['odd'] } },
    () => createEditAccount({ userData: {} }),
    'general',
  ],
  [
    'a change whose answer is lost may have been made',
    new Error('lost'),
    () => createEditAccount({ userData: {} }),
    strings('app.unconfirmed'),
  ],
  [
    'a failed count leaves the last one',
    { status: false },
    () => getMoreInfoRequirements(),
    '',
    { myRequirementsMoreInfoCount: 2 },
  ],
])('%s', async (_, answer, ask, error, held = {}) => {
  const { store, settle } = start(answer);
  store.dispatch({ type: 'CREATE_USER_PROFILE_SUCCESS', payload: { accountInfo: known } });
  store.dispatch({ type: ' GET_MY_REQUIREMENTS_MORE_INFO_SUCCESS', payload: info(2) });
  const action = ask();
  store.dispatch(action);
  await settle();
  expect(store.getState().answers.last[action.type]).toMatchObject({ end: 'failed', error });
  expect(store.getState().userProfileReducer).toMatchObject(held);
  expect(store.getState().userInfoReducer.loginObject).toMatchObject({ fullName: 'Sara' });
});

test('a fresh profile adds to the signed-in person, who may have left a company; one that comes too late signs nobody in', async () => {
  const { store, settle } = start({ status: true, data: { email: 'sara@mail.example' } });
  const person = () => store.getState().userInfoReducer.loginObject;
  store.dispatch(updateUserRecord({ superUserDetails: { roleId: 13 } }));
  store.dispatch(createUserProfile());
  await settle();
  expect(person()).toEqual({ id: 7, fullName: 'Sara', email: 'sara@mail.example' });
  store.dispatch(createUserProfile());
  store.dispatch({ type: 'RESET_USER_DATA' });
  await settle();
  expect(person()).toBeUndefined();
});

test('an overtaken profile response does not undo a newer one', async () => {
  const { store, fetch, settle } = start({ status: true, data: { ksa_citizen: true } });
  let respond = (_: Response) => {};
  fetch.mockReturnValueOnce(
    new Promise(resolve => {
      respond = resolve;
    }),
  );
  store.dispatch(createUserProfile());
  await settle();
  store.dispatch(createUserProfile());
  await settle();
  respond(new Response(JSON.stringify({ status: true, data: { ksa_citizen: false } })));
  await settle();
  expect(store.getState().userInfoReducer.loginObject).toMatchObject({ ksa_citizen: true });
});

test('requirements are counted with one row', async () => {
  const { store, fetch, settle } = start({
    status: true,
    data: { count: 3, nonPremium: 0, requirement: [] },
  });
  store.dispatch(getMoreInfoRequirements());
  await settle();
  expect(fetch.mock.lastCall?.[1]?.headers).toMatchObject({ pageno: '1', size: '1' });
  expect(store.getState().userProfileReducer).toMatchObject({
    myRequirementsMoreInfoCount: 3,
    myRequirementsNonPremiumCount: 0,
  });
});
