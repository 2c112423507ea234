/*
 * Checks the texts, tags and plan states that a requirement is shown with. Expected texts are
 * written out in full, so they depend on the app's language, which is shared by the whole file: it
 * is English except within the Arabic test. Times are passed in where the result depends on today.
 */
import { setI18nConfig } from '#/services/texts';
import { REQ_ACTIVE, REQ_CLOSED, REQ_INACTIVE } from './records';
import { bedroomsText, brokerMessage, getSharedTiming, requirementView, tagsOf } from './view';

beforeAll(() => {
  setI18nConfig('en');
});

// The limit matters only with two or more numbered counts: "2,3,4,5" is cut after three and gets
// dots. With "0,1" just one number remains beside the studio, so the word is singular.
test.each([
  ['0,1,10', undefined, 'Studio, 1, 9+ bedrooms'],
  ['1', undefined, '1 bedroom'],
  ['0', undefined, 'Studio'],
  ['0,1', 3, 'Studio, 1 bedroom'],
  ['2,3,4', 3, '2, 3, 4 bedrooms'],
  ['2,3,4,5', 3, '2, 3, 4... bedrooms'],
  [undefined, 3, ''],
])('the bedrooms %p, at most %p, read %p', (bedrooms, limit, text) =>
  expect(bedroomsText(bedrooms, limit)).toBe(text),
);

test('in Arabic the word agrees with the number of bedrooms', () => {
  setI18nConfig('ar');
  // One and two have word forms of their own. The list "1,2" takes the plural form although it
  // ends in 2.
  expect(['1', '2', '5', '1,2', '0,1'].map(bedrooms => bedroomsText(bedrooms))).toEqual([
    'غرفة نوم واحدة',
    'غرفتا نوم',
    '5 غرف نوم',
    '1، 2 غرف نوم',
    'استوديو، غرفة نوم واحدة',
  ]);
  // Without this the later tests would compare English texts with Arabic ones.
  setI18nConfig('en');
});

// Calendar days count, not spans of 24 hours: 23:55 on the 9th is about 15 hours before 15:00 on
// the 10th, yet reads as one day ago. The dates are built in local time, so the cases hold in any
// time zone.
test.each([
  [new Date(2027, 2, 10, 0, 5), 'Added today'],
  [new Date(2027, 2, 9, 23, 55), 'Added 1 day ago'],
  [new Date(2027, 2, 5, 16), 'Added 5 days ago'],
  [undefined, ''],
])('on the afternoon of the 10th, what was shared at %s reads %p', (createdAt, text) =>
  expect(getSharedTiming(createdAt?.toISOString(), new Date(2027, 2, 10, 15).getTime())).toBe(text),
);

// An inactive requirement loses its featured tag even when premium was bought; a closed one keeps
// it.
test.each([
  [REQ_ACTIVE, true, ['featured', 'active']],
  [REQ_ACTIVE, false, ['active']],
  [REQ_CLOSED, true, ['featured', 'closed']],
  [REQ_INACTIVE, true, ['inactive']],
  ['req-unknown', true, []],
])('%s, premium: %p, has the tags %p', (statusSlug, premiumPkgPurchased, tags) =>
  expect(tagsOf({ statusSlug, premiumPkgPurchased })).toEqual(tags),
);

// A record without a status counts as active, hence the offer in the first row. Blocked payments
// hide the offer but leave the analytics value alone, and a bought plan wins over both.
test.each([
  [{ eligibleToUpgrade: true }, false, 'offer', 'Eligible'],
  [{ eligibleToUpgrade: true }, true, 'none', 'Eligible'],
  [{ eligibleToUpgrade: true, statusSlug: REQ_CLOSED }, false, 'none', 'Eligible'],
  [{ eligibleToUpgrade: true, premiumPkgPurchased: true }, true, 'bought', 'Already upgraded'],
  [{}, false, 'none', 'Not eligible'],
])('the plan of %j, payments blocked: %p, is %p', (record, isPaymentBlocked, plan, eligiblity) =>
  expect(requirementView(record, { isPaymentBlocked })).toMatchObject({ plan, eligiblity }),
);

test('types, budget and date are read in the forms that the server sends', () => {
  const record = {
    propertyType: 'Villa,Floor, Duplex',
    min: 500,
    max: 1_500_000,
    createdOn: '"2027-03-10T12:00:00Z"',
  };
  expect(requirementView(record)).toMatchObject({
    types: 'Villa, Floor, Duplex',
    budget: '500 - 1.50M',
    date: '10 Mar 2027',
  });
  expect(requirementView({})).toMatchObject({ types: '', budget: '', date: '' });
  // `JSON.parse` brings in a null that the type does not allow. It is filtered out, so 500000
  // becomes the only amount and is shown alone, not as a range.
  expect(requirementView(JSON.parse('{ "min": null, "max": 500000 }')).budget).toBe('500K');
});

// An empty name must not leave a space before the comma, and an unknown city is replaced by the
// whole country.
test.each([
  [
    'Saad & Sons',
    'Riyadh',
    'Hello Saad & Sons, we were matched for the property that I am looking for in Riyadh. ',
  ],
  ['', undefined, 'Hello, we were matched for the property that I am looking for in Saudi Arabia. '],
])('the message to %p about a home in %p has no gaps', (name, city, start) =>
  expect(brokerMessage(name, city)).toContain(start),
);
