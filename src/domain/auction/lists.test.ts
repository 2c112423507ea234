import { timeLeft } from './auction';
import { afterLapse, afterUnfollow, getStatusType } from './lists';
import { type AuctionItem, ownItem, recordOf } from './records';

const START = Date.UTC(2027, 2, 14, 12);
const pair = { leftOverMs: START - 60_000, leftOverServerMs: 60_000 };
const upcoming: AuctionItem = {
  id: 7,
  type: 'single',
  status: 'upcoming',
  endDate: new Date(START + 3_600_000).toISOString(),
  ...pair,
};
const live: AuctionItem = { ...upcoming, status: 'live' };
/** An auction and a group with the same number. */
const group: AuctionItem = { ...live, type: 'online' };

test.each<[string, AuctionItem, string[], (string | undefined)[]]>([
  ['an upcoming auction turns live', upcoming, [], ['live', 'live']],
  ['a live one closes', live, [], ['past', 'live']],
  ['a group does not touch its namesake', group, [], ['upcoming', 'past']],
  ['among live ones a closed one has no place', live, ['live'], ['live']],
  ['nor a live one among upcoming ones', upcoming, ['upcoming'], ['live']],
  ['where both are shown it stays', upcoming, ['live', 'upcoming'], ['live', 'live']],
])('%s', (_, item, shown, statuses) => {
  const list = [item === group ? upcoming : item, group];
  expect(afterLapse(list, item, shown).map(({ status }) => status)).toEqual(statuses);
});

test('one that has begun counts down to its end, on a phone whose clock is wrong too', () => {
  const [begun] = afterLapse([upcoming], upcoming) as [AuctionItem & typeof pair];
  const ahead = 600_000;
  const left = timeLeft(begun, { auctionTimeDifference: ahead }, START + 1000 + ahead);
  expect(left.timeLeft.replace(/\D+/g, ' ').trim()).toBe('59 59');
  const [endless] = afterLapse([{ ...upcoming, endDate: undefined }], upcoming);
  expect(endless?.leftOverServerMs).toBeUndefined();
});

test.each([
  ['leaves once it is unfollowed', undefined, []],
  ['turns cancelled', { cancelDate: 'May' }, [{ ...live, status: 'cancel', cancelDate: 'May' }]],
  ['turns into one that is being edited', { isAuctionGroupEditing: true }, [{ ...live, isEditing: true }]],
  ['stays as it is for any other reason', {}, [live]],
])('a followed auction %s', (_, refusal, list) => {
  expect(afterUnfollow([live], live, refusal)).toEqual(list);
});

test('in one’s own list an entry of a group’s type is one auction of it', () => {
  const entry = { ...group, groupId: 501 };
  expect(recordOf(ownItem(entry))).toMatchObject({ id: 7, zaruvaAuctionInfo: { auctionGroupId: 501 } });
  expect(recordOf(entry)).toMatchObject({ id: undefined, zaruvaAuctionInfo: { auctionGroupId: 7 } });
});

test.each([
  ['581', 'registered'],
  [572, 'live'],
  [580, 'my-slug'],
])('the tab %p asks for "%s"', (id, type) => {
  expect(getStatusType({ id, slug: 'my-slug' })).toBe(type);
});
