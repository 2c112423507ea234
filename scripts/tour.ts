// Opens all example links and then all pages on an Android phone or emulator, and keeps a picture of each in
// `test-results/tour`. Needs Node.js 22, the development build (`npm run android`) with its bundler, and `npm start`.
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { EXAMPLE_LINKS } from '../sandbox/areas/links/examples';
import { createWorld } from '../sandbox/world/world';
import { visits } from '../src/testing/visits/all';

const FOLDER = 'test-results/tour';
const BUNDLER = 'http://127.0.0.1:8081';
const PAUSE = Number(process.env.PAUSE ?? 4000);

const adb = (...words: string[]) => execFileSync('adb', words, { maxBuffer: 1e8 });
const follow = (path: string) => adb('shell', `am start -a android.intent.action.VIEW -d 'selvar:/${path}'`);

/** Evaluates an expression in one of the runtimes that the bundler's debugger lists; undefined when none answers. */
function evaluate(address: string, expression: string) {
  // The bundler lets only its own pages in. Node.js takes headers here, which the browsers' types don't know.
  const socket = new WebSocket(address, { headers: { Origin: BUNDLER } } as object as string[]);
  const call = { id: 1, method: 'Runtime.evaluate', params: { expression, returnByValue: true } };
  const answer = new Promise<unknown>(resolve => {
    socket.onopen = () => socket.send(JSON.stringify(call));
    socket.onmessage = ({ data }) => {
      const { id, result } = JSON.parse(data);
      if (id === 1) resolve(result?.result?.value);
    };
    socket.onerror = () => resolve(undefined);
  });
  return Promise.race([answer, pause(5000)]).finally(() => socket.close());
}

/** The first bundle takes minutes on a slow machine, and of the links that come before it only the last is followed. */
const PATIENCE = 600_000;

/** The app's own runtime: animations have another one, which has no door for tests. */
async function findApp() {
  for (const end = Date.now() + PATIENCE; Date.now() < end; await pause(1000)) {
    const targets: { webSocketDebuggerUrl: string }[] = await (await fetch(`${BUNDLER}/json/list`)).json();
    for (const { webSocketDebuggerUrl } of targets)
      if ((await evaluate(webSocketDebuggerUrl, 'typeof globalThis.testDoor?.go')) === 'function')
        return webSocketDebuggerUrl;
  }
  throw new Error('The bundler knows no running app');
}

async function keep(name: string) {
  await pause(PAUSE);
  writeFileSync(`${FOLDER}/${name.replace(/\W+/g, '-')}.png`, adb('exec-out', 'screencap', '-p'));
}

async function tour() {
  mkdirSync(FOLDER, { recursive: true });
  adb('reverse', 'tcp:8080', 'tcp:8080');
  adb('logcat', '-c');
  await findApp();
  // This one signs in as 500000001, to whom the pages behind a sign-in open.
  follow(EXAMPLE_LINKS.signInForListing[0]);
  await pause(2 * PAUSE);
  for (const [name, [path]] of Object.entries(EXAMPLE_LINKS)) {
    follow(path);
    await keep(`link ${name}`);
  }
  const app = await findApp();
  const scene = { world: createWorld(), address: 'http://localhost:8080', language: 'ar' } as const;
  for (const visit of visits) {
    const given = visit.given?.(scene);
    if (given) await evaluate(app, `testDoor.store.dispatch(${JSON.stringify(given)})`);
    await evaluate(app, `testDoor.go(...${JSON.stringify(visit.target(scene).filter(part => part))})`);
    await keep(visit.title);
  }
  const caught = await evaluate(app, 'testDoor.reportedErrors.join("\\n")');
  const logged = String(adb('logcat', '-d', '-s', 'AndroidRuntime:E', 'ReactNativeJS:E'));
  console.log(caught, logged);
  process.exitCode = caught || / E (AndroidRuntime|ReactNativeJS)/.test(logged) ? 1 : 0;
}

tour();
