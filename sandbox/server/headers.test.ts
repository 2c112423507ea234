/*
 * Tests which headers `inspect` complains about, by reading the messages it leaves in
 * `headerFaults`. The table sends a single request per row, since a wrong module or an unwanted
 * token shows at once. A missing token can only be judged from a sequence, so the second test
 * plays one through on two devices.
 */
import type { Socket } from 'node:net';
import { CREATE_USER_PROFILE_URL } from '#/services/endpoints/account';
import { AUCTION_COUNT, AUCTION_FAQ_STRAPI_URL, PLACE_BID_URL } from '#/services/endpoints/auctions';
import { NATIONAL_ID_REQUEST_URL } from '#/services/endpoints/identity';
import { GET_RECENT_SEARCH } from '#/services/endpoints/places';
import { PP_MEDIA_URL } from '#/services/endpoints/posting';
import { LOGOUT_API_URL } from '#/services/endpoints/session';
import { inspect } from './headers';
import type { Entry } from './log';
import type { State } from './route';

const sara = { token: 'sara' };
/**
 * Every call makes a fresh state, so no fault carries over between tests. It holds only sessions
 * and faults, and the casts hide that from the type checker.
 */
function listen() {
  const state = { sessions: [sara, { token: 'omar' }], headerFaults: new Set() } as unknown as State;
  const send = (app: object, address: string, headers: object, method = 'GET') =>
    inspect(state, { method, path: address, headers } as Entry, address, app as Socket);
  return { send, faults: () => [...state.headerFaults] };
}
const module = (name: string, authorization?: string) => ({
  'current-app': 'Selvar',
  module: name,
  authorization,
});

// An empty fault means that nothing may be reported. The two rows for `PP_MEDIA_URL` show that the
// expected module depends on the method as well as the address.
test.each<[method: string, address: string, headers: object, fault: string]>([
  ['POST', PLACE_BID_URL, module('selvar', 'sara'), ''],
  [
    'POST',
    PLACE_BID_URL,
    module('selvar-auction', 'sara'),
    'sent module selvar-auction, expected module selvar',
  ],
  ['POST', NATIONAL_ID_REQUEST_URL, module('selvar-auction', 'sara'), ''],
  ['GET', PP_MEDIA_URL, module('post-property', 'sara'), ''],
  ['PUT', PP_MEDIA_URL, module('post-property', 'sara'), 'sent module post-property, expected module selvar'],
  ['GET', AUCTION_COUNT, {}, ''],
  ['GET', AUCTION_COUNT, module('selvar'), 'sent module selvar, expected no headers'],
  ['GET', `/content/api/${AUCTION_FAQ_STRAPI_URL}`, {}, 'sent no headers, expected module selvar'],
  ['GET', '/outside/places', { authorization: 'sara' }, 'sent a token, expected none'],
  ['POST', PLACE_BID_URL, { from: 'test' }, ''],
])('%s %s with %j: %s', (method, address, headers, fault) => {
  const { send, faults } = listen();
  send({}, address, headers, method);
  expect(faults()).toEqual(fault ? [`${method} ${address}: ${fault}`] : []);
});

// The tablet never had a token, and the phone's request without one is followed by signing out and
// another user's token, so neither is a fault.
test('a token is missed only where the same session goes on afterwards', () => {
  const { send, faults } = listen();
  // Equal in content but two separate objects, which is what tells the devices apart.
  const [phone, tablet] = [{}, {}];
  const ask = (app: object, token?: string) => send(app, CREATE_USER_PROFILE_URL, module('selvar', token));
  ask(phone, 'sara');
  ask(tablet);
  ask(phone);
  send(phone, LOGOUT_API_URL, module('selvar', 'sara'));
  ask(phone, 'omar');
  expect(faults()).toEqual([]);

  // Now the request without a token lies between two of omar's from the same phone, so it is
  // reported.
  send(phone, GET_RECENT_SEARCH, module('selvar'));
  ask(phone, 'omar');
  expect(faults()).toEqual([`GET ${GET_RECENT_SEARCH}: sent no token, though somebody is signed in`]);
});
