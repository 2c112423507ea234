import type { ListingRecord } from '#/domain/listing/listingRecord';
import { flags, remote } from '#/services/flags';
import { rowsOf } from '../../rows';
import { type ResultFacts, resultInserts } from './inserts';

const home = (id: number): ListingRecord => ({ id, propertyInfo: {} });
const project = (id: number): ListingRecord => ({ id, projectInfo: {} });

test('projects that follow each other share a row, which stays the same when more homes come', () => {
  const listings = [home(1), project(2), project(3), home(4), project(5), home(6), project(7), project(8)];
  const rows = rowsOf(listings);
  const ids = rows.map(row => ('id' in row ? row.id : row.map(({ id, cCount }) => [id, cCount])));
  expect(ids).toEqual([
    1,
    [
      [2, 1],
      [3, 1],
    ],
    4,
    5,
    6,
    [
      [7, 2],
      [8, 2],
    ],
  ]);

  const more = rowsOf([...listings, project(9)]);
  expect(more[1]).toBe(rows[1]);
  expect(more[5]).toHaveLength(3);
});

const full: ResultFacts = {
  isProjectOnlySRP: false,
  count: 300,
  lastMatch: 15,
  purpose: 'sale',
  banners: [{ isActive: true, isApp: true, bannerPosition: '11' }],
  nearbyCount: 0,
  openedRow: 1,
  filterCard: { propertyType: [4, 20], district: undefined, budget: [6, 23] },
  agents: { agent: [{ id: 1 }] },
};
const thin: ResultFacts = { ...full, count: 3, nearbyCount: 20, lastMatch: 2 };

test.each<
  [
    what: string,
    facts: ResultFacts,
    row: ListingRecord | ListingRecord[],
    at: number,
    names: string[],
    hasFinance?: boolean,
  ]
>([
  ['an ordinary row', full, home(1), 0, []],
  ['the home that was opened', full, home(1), 1, ['similar homes']],
  ['projects that share a row', full, [project(1), project(2)], 1, []],
  ['a project among homes', full, project(1), 1, []],
  ['a project among projects', { ...full, isProjectOnlySRP: true }, project(1), 1, ['similar homes']],
  ['a row with a filter card', full, home(1), 20, ['property types']],
  [
    'a row with several things',
    { ...full, openedRow: 6 },
    home(1),
    6,
    ['similar homes', 'budgets', 'agents'],
  ],
  ['one row of each page', full, home(1), 22, ['agents']],
  ['the same row without agents', { ...full, agents: null }, home(1), 22, []],
  ['the last of few matches', thin, home(1), 2, ['requirement', 'head of the homes nearby']],
  ['the last of just enough', { ...thin, count: 5 }, home(1), 2, ['requirement']],
  ['the last of a page', full, home(1), 15, []],
  ['a home with a banner', full, home(1), 11, ['banners above']],
  ['projects with a banner', full, [project(1), project(2)], 11, ['banners']],
  ['the homes after it', thin, home(1), 3, []],
  ['the tenth row', full, home(1), 9, []],
  ['the tenth row, where finance is offered', full, home(1), 9, ['finance'], true],
  ['a row further down', full, home(1), 12, ['master plans']],
  ['the same row among projects', { ...full, isProjectOnlySRP: true }, project(1), 12, []],
])('at %s', (_, facts, row, at, names, hasFinance = false) => {
  jest.replaceProperty(flags, 'IS_BREVAN_FINANCE_BANNER_ENABLED', hasFinance);
  jest.spyOn(remote, 'getSimilarPropertiesSRPtestingValue').mockReturnValue(true);
  const found = resultInserts(facts).filter(({ when }) => when(row, at));
  expect(found.map(({ name }) => name)).toEqual(names);
  jest.restoreAllMocks();
});
