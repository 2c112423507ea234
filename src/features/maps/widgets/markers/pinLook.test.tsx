/*
 * Checks how a listing's properties turn into a pin's kind, label and colours. Small fixtures for
 * a project and for the premium packages are combined in tables, so that the rows with several
 * properties show which one wins.
 */
import { tone } from '#/components/theme/colors';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { pinKind, pinLabel, pinLook } from './pinLook';

const project = { propIdentityTypeId: consts.PROPERTY_COMPOUND_TYPE_ID };
const premium = { subsPkg: consts.PREMIUM_LISTING };
const premiumProject = { ...project, subsPkg: consts.PREMIUM_LISTING_COMPOUND };

// The third and fourth rows pin down precedence: premium beats verified, and being a project beats
// the ordinary premium package. The premium row holds only while the premium listing flag is on.
test.each([
  [{}, 'plain'],
  [{ isVerified: 1 }, 'verified'],
  [{ ...premium, isVerified: true }, 'premium'],
  [{ ...project, ...premium }, 'project'],
  [premiumProject, 'premiumProject'],
])('%j is a %s pin', (pin, kind) => expect(pinKind(pin)).toBe(kind));

// An empty price and a missing one must read alike, and neither may get the rent suffix.
test.each([
  [{ price: '950K' }, consts.PROPERTY_BUY, '950K'],
  [{ price: '85K' }, consts.PROPERTY_RENT, `85K/ ${strings('search.rentType')}`],
  [{ price: '', showPropertyType: 'Villa' }, consts.PROPERTY_RENT, 'Villa'],
  [{ price: '' }, consts.PROPERTY_BUY, 'NA'],
  [{}, consts.PROPERTY_RENT, 'NA'],
])('%j for %s reads %s', (pin, purpose, label) => expect(pinLabel(pin, purpose)).toBe(label));

test('a visit greys ordinary pins only', () => {
  expect(pinLook({ isVerified: true }, { isVisited: true }).fill).toBe(tone.mist);
  // Whole looks are compared by value, because pinLook builds a new object on each call.
  for (const pin of [premium, premiumProject])
    expect(pinLook(pin, { isVisited: true })).toEqual(pinLook(pin, {}));
});

test("a developer's colour fills the pin only with the whole branding", () => {
  const branded = { ...premiumProject, logo: 'https://logos.example/1', pinBgColor: '#123456' };
  expect(pinLook({ ...branded, pinTextColor: '#FFFFFF' }, {}).fill).toBe('#123456');
  // Here just the text colour is missing, which is enough to bring back the unbranded fill.
  expect(pinLook(branded, {}).fill).toEqual(pinLook(premiumProject, {}).fill);
});
