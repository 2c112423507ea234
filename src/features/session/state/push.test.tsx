import { feedMessage, shownNotifications } from '#/platform/messageFeed';
import { services } from '#/services/outside';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import {
  fcmConfiguration,
  firebaseReducer,
  firebaseSaga,
  getFirebaseToken,
  resetDeviceToken,
  setDeviceToken,
} from './push';
import { userInfoReducer } from './user';

const push = (deepLinkUrl?: string) => ({ notification: { title: 'New homes' }, data: { deepLinkUrl } });

test('a tap hands its link over once, and again when it is tapped again', () => {
  const opened: string[] = [];
  const passed = jest.fn();
  services.marketing = { pushData: passed };
  // The tap that started the app comes before anybody listens.
  feedMessage('opened', push('https://selvar.example/first'));
  feedMessage('inAppCampaignClicked', { action: { navigationUrl: 'https://selvar.example/campaign' } });
  const stop = fcmConfiguration(link => opened.push(link));
  feedMessage('foreground', push('https://selvar.example/a'));
  feedMessage('background', push('https://selvar.example/a'));
  feedMessage('opened', push());
  expect(opened.splice(1)).toEqual(['https://selvar.example/campaign']);
  expect(opened).toEqual(['https://selvar.example/first']);
  expect(shownNotifications).toEqual([push('https://selvar.example/a')]);

  feedMessage('opened', shownNotifications[0]!);
  feedMessage('opened', shownNotifications[0]!);
  feedMessage('inAppCampaignClicked', { action: {} });
  feedMessage('inAppCampaignClicked', { action: { navigationUrl: 'https://selvar.example/b' } });
  feedMessage('pushClicked', { data: { payload: { gcm_webUrl: 'https://selvar.example/c' } } });
  expect(opened.slice(1).map(link => link.slice(-1))).toEqual(['a', 'a', 'b', 'c']);
  expect(passed).toHaveBeenCalledTimes(6);
  stop();
  feedMessage('opened', push('https://selvar.example/late'));
  expect(opened).toHaveLength(5);
});

const send = jest.spyOn(globalThis, 'fetch');
test.each([
  [
    'the back end knows it',
    200,
    '{"status":true,"token":"t1"}',
    { deviceToken: { token: 't1' }, error: null },
  ],
  ['an answer without a token', 200, '{"status":true}', { deviceToken: { token: '' } }],
  ['an error that says it worked', 500, '{"status":true,"token":"t2"}', { deviceToken: { token: 't2' } }],
  ['a refusal', 400, '{"status":false,"message":"no"}', { deviceToken: null, error: { error: 'no' } }],
])('the push token is registered: %s', async (_, status, body, expected) => {
  const store = makeStore(
    { slices: { firebaseReducer, userInfoReducer }, watchers: [firebaseSaga] },
    testServices,
  );
  const settled = () => new Promise(done => setTimeout(done));
  store.dispatch(getFirebaseToken());
  await settled();
  const deviceToken = store.getState().firebaseReducer.token!;
  expect(deviceToken).toMatch(/^browser-/);

  send.mockResolvedValueOnce({ status, text: async () => body } as Response);
  store.dispatch(setDeviceToken({ data: { deviceToken } }));
  await settled();
  expect(JSON.parse(String(send.mock.lastCall?.[1]?.body))).toEqual({ deviceToken });
  expect(store.getState().firebaseReducer).toMatchObject({ isFetching: false, ...expected });
  store.dispatch(resetDeviceToken());
  expect(store.getState().firebaseReducer).toMatchObject({ token: deviceToken, deviceToken: null });
});
