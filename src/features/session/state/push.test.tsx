import { feedMessage, shownNotifications } from '#/platform/messageFeed';
import { services } from '#/services/outside';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { fcmConfiguration, firebaseReducer, firebaseSaga, getFirebaseToken, setDeviceToken } from './push';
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
test('the back end is told the push token', async () => {
  const store = makeStore(
    { slices: { firebaseReducer, userInfoReducer }, watchers: [firebaseSaga] },
    testServices,
  );
  const settled = () => new Promise(done => setTimeout(done));
  store.dispatch(getFirebaseToken());
  await settled();
  const deviceToken = store.getState().firebaseReducer.token!;
  expect(deviceToken).toMatch(/^browser-/);

  send.mockResolvedValueOnce({ status: 200, text: async () => '{}' } as Response);
  store.dispatch(setDeviceToken({ data: { deviceToken } }));
  await settled();
  expect(JSON.parse(String(send.mock.lastCall?.[1]?.body))).toEqual({ deviceToken });
});
