// Who may use whom. ARCHITECTURE.md gives the reasons.
import { posix } from 'node:path';
import { readSource } from './read.mjs';

/** From the lowest to the highest: a feature uses only those before it. */
export const FEATURES =
  `session banners saved unsettled identity maps listings leads gallery search financing filters places abroad
  results resultsMap insights detail posting shortForms myListings subUsers payments wallet payouts
  plans projects developments units plotsMap projectPages reservations requirements requirementForm myRequirements
  matching auctions auctionHelp auctionEntry auctionPages groupAuctions auctionLists deals savedItems home account welcome links`.split(
    /\s+/,
  );

const ORDER = [
  'assets',
  'platform',
  'state',
  'services',
  'domain',
  'components',
  ...FEATURES.map(name => `features/${name}`),
  'app',
];

/** What the domain may use of the rooms below it: tables, formats and plain facts about the device. */
const PURE =
  /^src\/(services\/(address|dates|endpoints|figures|flags|formats|markup|names|operators|texts)|platform\/(device|direction))(\/|$)/;
const STORE = /^(react-redux|redux|redux-saga|redux-persist|src\/state)(\/|$)/;
const MAP_LIBRARY = /^(?!src\/).*(maplibre|mapbox|leaflet|react-native-maps|expo-maps|google-?maps)/;
const SHOWS_WRAPPERS = /^src\/(app\/kit|components\/wrappers)\//;
/** Widgets that no page draws, and what the samples of all widgets share. */
const KIT_ONLY = /^src\/(features\/[^/]+\/kit\/|components\/samples$)/;
const SHOWS_KIT = /^src\/(app|features\/[^/]+)\/kit\//;

const roomOf = path => path.match(/^src\/(features\/[^/]+|[^/]+)/)?.[1];
const isAbove = (room, other) => ORDER.indexOf(room) > ORDER.indexOf(other);
const isTest = path => /\.test\.tsx?$|^src\/testing\//.test(path);

/** An import as a path from the project's root; a package keeps its name. */
const resolve = (path, from) =>
  from.startsWith('.')
    ? posix.join(posix.dirname(path), from)
    : posix.normalize(from.replace(/^#\//, 'src/'));

function importFault(path, { from, isType }) {
  const room = roomOf(path);
  const target = resolve(path, from);
  const other = roomOf(target);
  if (/^(sandbox|journeys|scripts|src\/testing)(\/|$)/.test(target))
    return !isTest(path) && 'only tests may import the sandbox and the test helpers';
  if (other && isAbove(other, room)) return `${room} may not import ${other}, which comes later`;
  if (room !== 'platform' && MAP_LIBRARY.test(target)) return 'only platform may import the map library';
  if (target.startsWith('src/components/wrappers/') && !SHOWS_WRAPPERS.test(path))
    return 'draw with the cores: only the kit shows the wrappers';
  if (KIT_ONLY.test(target) && !SHOWS_KIT.test(path) && !isTest(path))
    return 'only the kit shows this: move it to the widgets if a page is to draw it';
  if (isTest(path) || isType) return;
  if (room === 'components' && STORE.test(target)) return 'components may not use the store';
  if (room === 'domain' && (STORE.test(target) || /^(react|expo|@react)/.test(target)))
    return 'domain may not use React or the store';
  if (room === 'domain' && other && other !== room && !PURE.test(target))
    return 'domain is pure: no network, storage or analytics';
}

/** Who declares each action type and each slice, and who each field of a slice's state. */
function ownersOf(files) {
  const members = files
    .filter(({ path }) => !isTest(path))
    .flatMap(({ path, members }) => members.map(member => ({ ...member, room: roomOf(path) })));
  const roomsOf = type =>
    new Map(members.filter(({ of }) => of === type).map(({ name, room }) => [name, room]));
  const slices = members
    .filter(({ of }) => of === 'AppState')
    .map(({ name, type, room }) => {
      const fields = roomsOf(type);
      return [name, { room, fields, keepers: new Set([room, ...fields.values()]) }];
    });
  return { actions: roomsOf('AppActions'), slices: new Map(slices) };
}

/** The state of the rooms below the features (the kit's answers, the screen trail) is open to all. */
const isForeign = (owner, room) => owner !== room && isAbove(owner, 'components');

function* storeFaults({ path, reads, words }, { actions, slices }) {
  const room = roomOf(path);
  const aliases = new Map(
    reads.filter(({ name, as }) => as && slices.has(name)).map(({ name, as }) => [as, name]),
  );
  const strings = words
    .filter(({ isString, isSlice }) => isString && isSlice)
    .map(({ word, line }) => ({ name: word, line, isOfState: true }));
  // The app's store names the slices that it persists by their keys, and so do the steps of its record.
  const isKeyed = /^src\/app\/(store|recordSteps)\.ts$/.test(path);
  for (const { name, from, line, isOfState } of isKeyed ? reads : [...reads, ...strings]) {
    const slice = isOfState && slices.get(name);
    if (slice && !slice.keepers.has(room) && isForeign(slice.room, room))
      yield [line, `${name} belongs to ${slice.room}: import a hook or selector`];
    const shared = slices.get(aliases.get(from) ?? from);
    const owner = shared?.keepers.has(room) && (shared.fields.get(name) ?? shared.room);
    if (owner && owner !== room)
      yield [line, `the field ${name} belongs to ${owner}: import a hook or selector`];
  }
  for (const { word, line, isListenedTo } of words) {
    const owner = actions.get(word);
    if (!owner || !isForeign(owner, room)) continue;
    if (isAbove(owner, room)) yield [line, `${word} belongs to ${owner}, which comes later`];
    else if (!isListenedTo) yield [line, `${word} belongs to ${owner}: import its action creator`];
  }
}

function* faultsOf(file, owners) {
  const { path, imports } = file;
  const room = roomOf(path);
  if (room === 'testing') return;
  if (!ORDER.includes(room)) return yield [1, `${room} has no place in the order of scripts/house/rules.mjs`];
  for (const each of imports) {
    const fault = importFault(path, each);
    if (fault) yield [each.line, `${fault} ('${each.from}')`];
  }
  // A test runs on the whole app's store, and may fill and inspect it.
  if (!isTest(path)) yield* storeFaults(file, owners);
}

/** Widgets of a feature that only the kit draws, though they stand among those of its pages. */
function* kitOnlyFaults(files) {
  const takers = new Map();
  for (const { path, imports } of files)
    for (const { from, names } of isTest(path) ? [] : imports)
      for (const name of names) {
        const key = `${resolve(path, from)} ${name}`;
        takers.set(key, [...(takers.get(key) ?? []), path]);
      }
  for (const { path, widgets, drawn } of files)
    for (const { name, line } of path.startsWith('src/features/') && !SHOWS_KIT.test(path) ? widgets : []) {
      const module = path.replace(/\.tsx?$/, '');
      const all = [...(takers.get(`${module} ${name}`) ?? []), ...(takers.get(`${module} *`) ?? [])];
      if (all.length && !drawn.has(name) && all.every(taker => SHOWS_KIT.test(taker)))
        yield `${path}:${line} only the kit draws ${name}: it belongs into the feature's kit/`;
    }
}

/** What is wrong in these sources, given as `{path: text}`: one line for each fault. */
export function check(sources) {
  const files = Object.entries(sources).map(([path, text]) => readSource(path, text));
  const owners = ownersOf(files);
  const lines = files.flatMap(file =>
    [...faultsOf(file, owners)].map(([line, fault]) => `${file.path}:${line} ${fault}`),
  );
  return [...new Set([...lines, ...kitOnlyFaults(files)])];
}
