import type { ReactTestInstance } from 'react-test-renderer';
import type { AppState } from '#/state/actions';
import { CODE } from '../../sandbox/areas/session/accounts';
import { app, settle } from './app';
import { phone } from './nativeModules';

type TestDoor = {
  go: (route: string, params?: object) => void;
  leaveTo: (tab: string) => void;
  route: () => { name: string; params?: object } | undefined;
  store: { dispatch: (action: object) => void; getState: () => AppState };
};
const door = () => (globalThis as unknown as { testDoor: TestDoor }).testDoor;

export const currentRoute = () => door().route()?.name;
export const currentParams = () => door().route()?.params;

const laidOut = new WeakSet<ReactTestInstance>();
const layout = { x: 0, y: 0, width: 400, height: 900 };

/** Tells new views a size, since some render their content only once they have one. */
async function layOut() {
  const views = app.screen.UNSAFE_root.findAll(
    view => typeof view.type === 'string' && view.props.onLayout && !laidOut.has(view),
  );
  if (!views.length) return;
  await app.act(async () => {
    for (const view of views) {
      laidOut.add(view);
      view.props.onLayout({ nativeEvent: { layout }, persist() {} });
    }
  });
  await settle();
}

export const state = () => door().store.getState();

/** Leaves the app for another one, or comes back to it. */
export const turn = (now: 'background' | 'active') =>
  app.act(async () => {
    for (const [, changed] of require('react-native').AppState.addEventListener.mock.calls) changed(now);
  });

/** Puts into the store what earlier pages would have. */
export const give = (action: object) => app.act(async () => door().store.dispatch(action));

async function move(how: () => void) {
  await app.act(async () => how());
  await settle();
  await layOut();
}
/** Navigates, and waits for the page's responses and renders. */
export const go = (route: string, params?: object) => move(() => door().go(route, params));
/** Closes all pages and opens a tab. */
export const leaveTo = (tab: string) => move(() => door().leaveTo(tab));

/** Presses the last control of that name: the one on the topmost page or sheet. */
export async function press(role: 'button' | 'tab' | 'checkbox', name: string | RegExp) {
  await app.fireEventAsync.press((await app.screen.findAllByRole(role, { name })).at(-1)!);
  await settle();
}

/** Android's back key. */
export const pressBackKey = () =>
  app.act(async () => require('react-native').DeviceEventEmitter.emit('hardwareBackPress'));

export async function type(label: string, text: string) {
  await app.fireEventAsync.changeText(await app.screen.findByLabelText(label), text);
}

/** Waits for the first page of the results. */
export const seeHomes = () => app.screen.findAllByTestId('virediroCard');

/** Signs in from the More tab. A number or a code that is pasted whole needs no further press. */
export async function signIn(phoneNumber: string) {
  await press('tab', 'المزيد');
  await press('button', 'تسجيل الدخول');
  await type('رقم الجوال', phoneNumber);
  await type('رمز التحقق', CODE);
  await app.waitFor(() => expect(phone.storage.has('LOGIN_OBJECT')).toBe(true));
  await settle();
}
