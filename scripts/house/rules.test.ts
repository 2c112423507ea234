import { execFileSync } from 'node:child_process';

const STORE = {
  'src/features/session/user.ts': `
    export interface Person { token: string }
    declare module '#/state/actions' {
      interface AppActions { SIGN_IN: undefined }
      interface AppState { person: Person }
    }`,
  'src/features/search/context.ts': `
    declare module '#/features/session/user' { interface Person { sortBy: string } }
    declare module '#/state/actions' { interface AppActions { SORT: undefined } }`,
  'src/features/home/kit/cards.ts': `import { Card, Pin } from '../b'`,
  'src/features/home/pages.ts': `import { Pin } from './b'`,
  'src/app/config.ts': `declare module '#/state/actions' { interface AppState { config: object } }`,
};

/** A file under `src`, its text, and a part of the complaint; none where it is allowed. */
const CASES: [path: string, text: string, fault?: string][] = [
  ['features/home/a.ts', `import { a } from '#/features/session/user'`],
  ['features/session/a.ts', `import { a } from '#/features/home/a'`, 'comes later'],
  ['features/session/a.ts', `import type { A } from '../wallet/a'`, 'comes later'],
  ['features/session/a.ts', `export * from '#/features/session/../home/a'`, 'comes later'],
  ['features/session/a.ts', `const page = () => import('#/app/App')`, 'comes later'],
  ['features/chat/a.ts', '', 'no place in the order'],
  ['domain/a.ts', `import { strings } from '#/services/texts'`],
  ['domain/a.ts', `import { call } from '../services/network'`, 'pure'],
  ['domain/a.ts', `import { a } from '../app/store'`, 'comes later'],
  ['domain/a.ts', `import { useState } from 'react'`, 'React'],
  ['components/A.tsx', `import { useApp } from '#/state/actions'`, 'store'],
  ['components/A.tsx', `import { useStore } from 'react-redux'`, 'store'],
  ['features/home/a.ts', `const world = require('../../../sandbox/world')`, 'only tests'],
  ['app/a.ts', `import { start } from '#/testing/store'`, 'only tests'],
  ['features/home/a.test.tsx', `import { start } from '#/testing/store'; start().person`],
  ['features/home/a.ts', `import { COLOR_RED } from '#/components/wrappers/colors'`, 'wrappers'],
  ['components/pages/A.tsx', `import { Tag } from '../wrappers/Tag'`, 'wrappers'],
  ['app/pages/A.tsx', `import { Tag } from '#/components/wrappers/Tag'`, 'wrappers'],
  ['app/kit/A.tsx', `import { Tag } from '#/components/wrappers/Tag'`],
  ['features/home/a.ts', `import { MapFilter } from '#/features/filters/kit/MapFilter'`, 'only the kit'],
  ['features/home/samples.tsx', `import type { Sample } from '#/components/samples'`, 'only the kit'],
  ['features/home/kit/samples.tsx', `import { MapFilter } from '#/features/filters/kit/MapFilter'`],
  ['app/kit/families.ts', `export { samples } from '#/features/home/kit/samples'`],
  [
    'features/home/b.tsx',
    'export const Card = () => null; export const Pin = () => null',
    'only the kit draws Card',
  ],
  ['features/maps/a.ts', `import 'maplibre-gl'`, 'map library'],
  ['components/A.tsx', `import '@maplibre/maplibre-react-native'`, 'map library'],
  ['platform/a.ts', `import 'maplibre-gl'`],
  ['features/home/a.ts', 'useApp(state => state.person)', 'person belongs to features/session'],
  ['features/home/a.ts', 'useApp(({ config }) => config)', 'config belongs to app'],
  ['features/home/a.ts', 'export const one = (held: AppState) => held.person', 'person belongs to'],
  ['features/home/a.ts', `const KEYS: (keyof AppState)[] = ['person']`, 'person belongs to'],
  // Other records have such fields too.
  ['features/home/a.ts', `import { kinds } from '#/domain/kinds'; const { config } = kinds; kinds.person`],
  ['features/home/a.ts', `const kinds = { person: 'person' }; export const one = kinds.person`],
  ['features/home/a.tsx', 'export const Card = ({ person }: Props) => person'],
  ['features/home/a.ts', 'export const nameOf = (card: Card) => card.person.name'],
  ['features/search/a.ts', 'useApp(state => state.person.sortBy)'],
  ['features/search/a.ts', 'const { token } = state.person', 'token belongs to features/session'],
  ['features/session/a.ts', 'useApp(({ person: p }) => p.sortBy)', 'sortBy belongs to features/search'],
  ['features/home/a.ts', `dispatch({ type: 'SIGN_IN' })`, 'action creator'],
  ['features/home/a.ts', `watch({ every: { SIGN_IN: request({ on: 'SIGN_IN' }) } })`],
  ['features/session/a.ts', 'slice({}, { SORT: () => ({}) })', 'comes later'],
];

// The rules are ES modules that Node runs as they stand, so they are checked in a process of their own.
const RUN = `
  import { readFileSync } from 'node:fs';
  import { check } from './rules.mjs';
  console.log(JSON.stringify(JSON.parse(readFileSync(0, 'utf8')).map(check)));`;
const input = JSON.stringify(CASES.map(([path, text]) => ({ ...STORE, [`src/${path}`]: text })));
const faults: string[][] = JSON.parse(
  execFileSync(process.execPath, ['--input-type=module', '-e', RUN], { cwd: __dirname, input }).toString(),
);

test.each(CASES.map(([path, text, fault], i) => ({ path, text, fault, found: faults[i] })))(
  '$path: $text',
  ({ fault, found }) => expect(found).toEqual(fault ? [expect.stringContaining(fault)] : []),
);
