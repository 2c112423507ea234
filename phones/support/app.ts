// Starts and ends the whole app beside a local back end. A test fails when the app logged an error during it, or sent a
// request with wrong headers.
import { setTimeout as pause } from 'node:timers/promises';
import { format } from 'node:util';
import type * as TestingLibrary from '@testing-library/react-native';
import { serve } from '../../sandbox/server/serve';
import { createWorld } from '../../sandbox/world/world';
import { bareText } from './bareText';
import { phone } from './nativeModules';
import { unheard } from './unheard';

// The first start compiles the whole app.
jest.setTimeout(600_000);
// Responses and timers come at their own time, as on a phone.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

/** The testing library of the running app: each start loads it anew, with React and every other module. */
export let app: typeof TestingLibrary;

export const world = createWorld();
export let backEnd: Awaited<ReturnType<typeof serve>>;
beforeAll(async () => {
  backEnd = await serve(world);
  Object.assign(globalThis, { location: { origin: backEnd.address } });
});
afterAll(async () => {
  await quit();
  await backEnd.close();
});

export const errors = new Set<string>();
jest.spyOn(console, 'error').mockImplementation((...words) => errors.add(format(...words)));
afterEach(async () => {
  const address = `${backEnd.address}/sandbox/headers`;
  for (const fault of await (await send(address)).json()) errors.add(`Wrong request: ${fault}`);
  await send(address, { method: 'DELETE' });
  const logged = [...errors].join('\n\n');
  errors.clear();
  if (logged) throw new Error(`The app logged errors:\n\n${logged}`);
});

let openRequests = 0;
const send = fetch;
globalThis.fetch = (...request) => {
  openRequests++;
  return send(...request).finally(() => openRequests--);
};

// A proxy, because the testing library takes a spy on `setTimeout` for fake timers.
const timers: ReturnType<typeof setTimeout>[] = [];
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(set, self, values) {
    timers.push(Reflect.apply(set, self, values));
    return timers.at(-1);
  },
});

let hasRendered = false;

/** Waits until no request is open and a moment has passed without a render; a page that keeps rendering gets a second. */
export async function settle() {
  for (let rounds = 0; rounds < 50; ) {
    hasRendered = false;
    await pause(20);
    if (openRequests) continue;
    if (!hasRendered) return;
    rounds++;
  }
}

type Door = { testDoor?: { auctionClients?: Map<string, { disconnect: () => void }> } };

/** Ends the app, its connections and its timers. */
export async function quit() {
  // What throws while the app unmounts counts among the errors of this test, not as a failure of the next.
  await app?.cleanupAsync().catch(error => errors.add(format(error)));
  await settle();
  // They would look for the back end for ever.
  for (const client of (globalThis as Door).testDoor?.auctionClients?.values() ?? []) client.disconnect();
  for (const timer of timers.splice(0)) clearTimeout(timer);
  phone.ends++;
}

/** Starts the app on what the phone has stored. */
export async function start() {
  await quit();
  jest.resetModules();
  app = require('@testing-library/react-native/pure');
  // The whole app starts anew for a test: beside much other work, the first homes took 14 seconds. It only ends what hangs.
  app.configure({ asyncUtilTimeout: 60_000 });
  // The app isolates a handler that throws, and only reports the error.
  jest.spyOn(require('#/services/monitoring'), 'recordErrorToSentry').mockImplementation(console.error);
  const { createElement, Profiler } = require('react');
  const { Start } = require('#/app/Start');
  // The app answers a failed load with a retry button; here the cause must show, such as a library without a mock.
  require('#/app/latePages');
  let shown: TestingLibrary.RenderResult | undefined;
  const onRender = () => {
    hasRendered = true;
    const tree = shown?.toJSON() ?? null;
    for (const fault of [...bareText(tree), ...unheard(tree)]) errors.add(fault);
  };
  shown = app.render(createElement(Profiler, { id: 'app', onRender }, createElement(Start)));
}

/** Waits until the app asks for a restart, and starts it again. */
export async function restarted() {
  await app.waitFor(() => expect(phone.wantsRestart).toBe(true));
  phone.wantsRestart = false;
  await start();
}

/** Stores what is left of an earlier visit, so that the app starts past its first run. */
async function visit() {
  const userInfoReducer = JSON.stringify({ isOnBoardingScreenRender: false, isOpenOnBoardingTab: 1 });
  // The record rests encrypted, with a key that no module may remember from the last installation.
  jest.resetModules();
  const record = { userInfoReducer, _persist: '{"version":-1,"rehydrated":true}' };
  await require('#/platform/storage').write('root', JSON.stringify(record));
}

/** Starts a new installation, by default past its first run, beside a back end in its first state. */
export async function install({ isRTL = true, isFirst = false, link = '' } = {}) {
  await quit();
  phone.storage.clear();
  phone.keychain.clear();
  Object.assign(phone, { forcesRTL: isRTL, wantsRestart: false, link: link && backEnd.address + link });
  Object.assign(phone, { hasWindow: true, insets: { top: 0, bottom: 0, left: 0, right: 0 } });
  await send(`${backEnd.address}/sandbox/reset`, { method: 'POST' });
  if (!isFirst) await visit();
  await start();
}
