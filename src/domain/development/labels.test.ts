import { listingView } from '#/domain/listing/listing';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { labelsOf } from './labels';
import type { PlotItem, ProjectRecord } from './records';

const labels = [{ name: 'first' }, { name: 'second' }];
const textsOf = (record: Omit<ProjectRecord, 'id'>) =>
  labelsOf(listingView({ id: 1, ...record }), { wasSeen: true }).map(({ text }) => text);

test('the package leads, and the seen label follows the first label of a plan', () => {
  const packageData = { subsPkg: consts.FEATURED_LISTING };
  const [featured, seen] = [strings('detailCarousal.featured'), strings('detailCarousal.seen')];
  const plan = { propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID };
  expect(textsOf({ packageData, projectInfo: { labels } })).toEqual([featured, seen, 'first', 'second']);
  expect(textsOf({ ...plan, projectInfo: { labels } })).toEqual(['first', seen, 'second']);
  expect(textsOf({ packageData, projectInfo: {} })).toEqual([]);
});

test.each([
  [consts.RESERVED, 7, 'accent'],
  [consts.RESERVED, 8, 'gold'],
  [consts.PRE_RESERVED, 7, 'gold'],
  [undefined, 8, 'gold'],
])('a reserved label with status %s, seen by user %s, is %s', (statusTypeId, userId, look) => {
  const plot: PlotItem = {
    id: 1,
    reservation: { userId: 7 },
    propertyInfo: { statusTypeId, tags: [{ type: 'reserved' }] },
  };
  expect(labelsOf(listingView(plot, { kind: 'plot', parent: 2 }), { userId })[0]?.look).toBe(look);
});
