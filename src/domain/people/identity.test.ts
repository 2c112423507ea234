import { listen } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { identityOf, identityRecord, type NidEvent, type NidStep, nidStatus, nidStep } from './identity';
import { identityFor, listerChoiceOf } from './lister';
import { problemsOf, userCompanyNameValidation, userVerificationValidation } from './rules';

test('the identity record takes the signed-in user’s id, and repeats birth date and nationality', () => {
  const returned = { userId: 99, dob: '1990-01-01', nationalityCode: 'SA', arabicName: 'نورة' };
  expect(identityRecord(encodeURIComponent(JSON.stringify(returned)), 7, '11')).toEqual({
    ...returned,
    userId: 7,
    listingRoleId: '11',
    dob_gregorian: '1990-01-01',
    nationalityId: 'SA',
  });
});

test.each(['%E0%A4%A', '{', 'null', '"text"', '[1]'])('%s is no identity record', returned => {
  expect(identityRecord(returned, 7)).toBeUndefined();
});

test.each([{ absher_id: '1' }, { UserVerifiedInfo: { absher_id: '1' } }])('the id is found in %j', data => {
  expect(identityOf({ data }).absher_id).toBe('1');
});

test.each([
  [{ status: 'pending', message: 'success' }, 'pending'],
  [{ status: 'success', requestStatus: 'pending' }, 'pending'],
  [{ id: 'r', state: 'SUCCESS' }, 'SUCCESS'],
  [{ id: 'r', state: 'WAITING', message: 'Success' }, undefined],
  [null, undefined],
])('the request %j stands at %s', (request, status) => {
  expect(nidStatus(request)).toBe(status);
});

test('a word for how a request stands is reported if the app doesn’t know it', () => {
  const report = jest.fn();
  listen('UNKNOWN_FIELD', report);
  for (const status of ['pending', 'success', 'confirmed']) nidStatus({ status });
  expect(report.mock.calls).toEqual([['state of an identity check (confirmed)']]);
});

const waiting: NidStep = { name: 'waiting', requestId: 'r', random: '42', until: 60_000 };
const heard = (status: string | undefined, askedAt: number, requestId = 'r'): NidEvent => ({
  type: 'status',
  requestId,
  status,
  askedAt,
});

test.each<[string, NidStep, NidEvent, NidStep]>([
  [
    'a created request starts the wait',
    { name: 'entry' },
    { type: 'created', request: { requestId: 'r', random: 42, expiresIn: 60 }, at: 0 },
    waiting,
  ],
  [
    'one without a number is only to be accepted',
    { name: 'entry' },
    { type: 'created', request: { transId: 'r', expiresIn: 60 }, at: 0 },
    { ...waiting, random: undefined },
  ],
  [
    'one that can’t be asked about fails',
    { name: 'entry' },
    { type: 'created', request: { random: 42 }, at: 0 },
    { name: 'failed' },
  ],
  ['a failed status request changes nothing', waiting, heard(undefined, 1000), waiting],
  ['a rejection ends it', waiting, heard('rejected', 1000), { name: 'failed' }],
  ['a success counts after the timer too', waiting, heard('success', 90_000), { name: 'success' }],
  ['a success may have another word', waiting, heard('COMPLETED', 1000), { name: 'success' }],
  ['pending after the timer is expired', waiting, heard('pending', 60_000), { name: 'expired' }],
  ['an earlier request’s success is ignored', waiting, heard('success', 1000, 'old'), waiting],
])('%s', (_, step, event, next) => {
  expect(nidStep(step, event)).toEqual(next);
});

const {
  PROPERTY_ADD_BY_OWNER: OWNER,
  PROPERTY_ADD_BY_BROKER: BROKER,
  PROPERTY_ADD_BY_DEVELOPER: DEVELOPER,
} = consts;

test.each([
  [OWNER, '', ['1', 'national ID', '']],
  [BROKER, 'individual_broker', ['1', 'national ID', 'individual_broker']],
  [BROKER, 'company_broker', ['3', 'typed', 'company_broker']],
  [DEVELOPER, 'individual_broker', ['3', 'typed', 'company_developer']],
])('role %s with capacity "%s" is verified as %j', (roleId, capacity, expected) => {
  const user = { roleId, capacity, absher_id: 'national ID' };
  const { verifyData } = identityFor(listerChoiceOf(user), user, 'typed');
  expect([verifyData.identityNumber, verifyData.number, verifyData.capacity]).toEqual(expected);
});

test.each([
  ['', 'postProperty.vallidation.crNumber'],
  ['12a45', 'postProperty.vallidation.idNumMInMaxError'],
  ['123456789a', 'validation.validNumber'],
  ['1234567890', undefined],
])('the registration "%s": %s', (number, problem) => {
  expect(problemsOf(userVerificationValidation({ needsCr: true }), { number }).number).toBe(problem);
});

test('a company name needs more than blanks, and is sent as typed', () => {
  expect(problemsOf(userCompanyNameValidation, { companyName: '  ' })).toEqual({
    companyName: 'postProperty.userVerification.companyNameRequired',
  });
  expect(userCompanyNameValidation.validateSync({ companyName: 'Acme ' })).toEqual({ companyName: 'Acme ' });
});
