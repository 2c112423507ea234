import { routes } from '#/services/names/routes';
import { gateBody, listingLink, usesBusinessApp } from './entry';

const citizen = { absher_id: '1000000001', ksa_citizen: true };
const owner = { ...citizen, roleId: 11, isVerified: true };
const developer = { ...owner, roleId: 13 };
const subUser = { ...citizen, superUserDetails: { roleId: 13 } };

test.each([
  ['a guest', null, false, false, 'signIn'],
  ['a guest after an admitted session', owner, false, true, 'signIn'],
  ['a verified resident', { ...owner, ksa_citizen: false }, true, true, 'identity'],
  ['a citizen', citizen, true, false, 'listerType'],
  ['a citizen admitted in this session', citizen, true, true, 'drafts'],
  ['a developer without a company name', developer, true, false, 'companyName'],
  ['a developer', { ...developer, isUserFlowCompleted: true }, true, false, 'drafts'],
  ['a sub-user', subUser, true, false, 'drafts'],
])('the gate for %s', (_, user, isSignedIn, ppSession, body) => {
  expect(gateBody(user, isSignedIn, ppSession)).toBe(body);
});

test.each([
  ['a verified broker', { ...owner, roleId: '12' }, true],
  ['an unverified broker', { ...citizen, roleId: 12 }, false],
  ['an unverified sub-user of a developer', subUser, true],
  ['an owner', owner, false],
])('the business app for %s', (_, user, isOffered) => {
  expect([usesBusinessApp(user, true), usesBusinessApp(user, false)]).toEqual([isOffered, false]);
});

test.each([
  ['post-property', { id: 7 }, { params: { params: { propertyId: '7', draftProperty: true } } }],
  ['post-property', undefined, { params: { params: { freshProperty: true } } }],
  ['add-auction', {}, { route: routes.ADD_AN_AUCTION }],
])('a %s link with %j opens its form', (module, parameters, destination) => {
  expect(listingLink(module, parameters)).toMatchObject(destination);
});

test('an add-property link stays at the gate', () => {
  expect(listingLink('add-property')).toBeUndefined();
});
