import type { StackActions } from '@react-navigation/native';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';
import { asksForName, leaveSignIn } from './returns';

type Trip = Parameters<typeof asksForName>[0];
const nobody = {};
const named = { fullName: 'Khalid' };
const verified = { absher_id: '1000000001' };

/** What is done to the main stack. */
function leave(trip: Trip, hasJustNamed = false) {
  const done: unknown[] = [];
  const main = {
    goBack: () => done.push('back'),
    navigate: (...to: unknown[]) => done.push('return', ...to),
    dispatch: ({ type, payload }: ReturnType<typeof StackActions.popTo>) =>
      done.push(type, payload.name, payload.params),
  };
  leaveSignIn({ getParent: () => main } as unknown as Navigation, trip, hasJustNamed);
  return done;
}

const more = ['return', routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN }];
const auction = (auctionBidStep: number) => [
  'POP_TO',
  routes.AUCTION_DETAILS_PAGE_ROUTE,
  { auctionBidStep, params: undefined },
];

test.each<[from: string, user: object, way: unknown[]]>([
  ['elsewhere', named, ['back']],
  [routes.PROPERTY_DETAIL_PAGE_ROUTE, nobody, ['back']],
  [routes.MORE_PAGE_SCREEN, named, more],
  [routes.AUCTION_DETAILS_PAGE_ROUTE, named, auction(2)],
  [routes.AUCTION_DETAILS_PAGE_ROUTE, verified, auction(3)],
  [routes.AUCTION_DETAILS_PAGE_ROUTE, { ...verified, isWallet: true }, auction(4)],
  [
    routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE,
    named,
    ['POP_TO', routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { confirmPayment: true }],
  ],
])('a sign-in from %s of %p leads on at once', (LoginRequestSourceRoute, user, way) => {
  const trip = { LoginRequestSourceRoute, user };
  expect(asksForName(trip)).toBe(false);
  expect(leave(trip)).toEqual(way);
});

test.each<[from: string, way: unknown[]]>([
  ['elsewhere', more],
  [insights.PROPERTY_INSIGHTS_FLAG, ['back']],
])('a new account is named first, then the sign-in from %s leads on', (LoginRequestSourceRoute, way) => {
  const trip = { LoginRequestSourceRoute, user: nobody };
  expect(asksForName(trip)).toBe(true);
  expect(leave(trip, true)).toEqual(way);
});

test('what waited goes on where it began, with the new token', () => {
  const then = jest.fn();
  const trip = { then, user: { token: 'new' } };
  expect(asksForName(trip)).toBe(true);
  expect(leave(trip, true)).toEqual(['back']);
  expect(then.mock.calls).toEqual([['new']]);
});

test('a guest who wanted to write to an advertiser does so without being asked for a name', () => {
  jest.useFakeTimers();
  const open = jest.fn();
  Object.assign(globalThis, { open });
  const trip = { openWhatsApp: true, contactNum: '500000004', user: nobody };
  expect(asksForName(trip)).toBe(false);
  expect(leave(trip)).toEqual(['back']);
  jest.advanceTimersByTime(1999);
  expect(open).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(open.mock.lastCall[0]).toContain('phone=%2B966500000004');
});
