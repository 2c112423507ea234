import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PlotItem } from '#/domain/development/records';
import { isMarked } from '#/domain/listing/marks';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { setI18nConfig, strings, type TextKey } from '#/services/texts';
import { start } from '#/testing/store';
import { PopupBottom } from './PopupBottom';

const mockOpened: string[] = [];
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  openAddress: (address: string) => mockOpened.push(address),
}));
const mockEvents: string[] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (name: string) => mockEvents.push(name),
}));

const PLAN = { id: 700, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID };
let id = PLAN.id;
jest.useFakeTimers();
beforeAll(() => setI18nConfig('en'));
afterEach(() => jest.restoreAllMocks());

/** Shows the card of a new plot that is free and for rent. */
function showCard(isSignedIn: boolean, own?: Partial<PlotItem>) {
  id += 1;
  const { store, calls, inStore } = start();
  if (isSignedIn)
    store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { token: 'token' } } } });
  const item = {
    id,
    propertyInfo: { statusTypeId: consts.STATUS_AVAILABLE, propertyFor: consts.PROPERTY_RENT },
    propertyOwner: { phone: '501234567' },
    ...own,
  };
  const navigate = jest.fn();
  render(
    <NavigationContext value={{ navigate, addListener: () => () => {} } as never}>
      <PopupBottom item={item} planId={PLAN.id} />
    </NavigationContext>,
    { wrapper: inStore },
  );
  mockOpened.length = 0;
  mockEvents.length = 0;
  const has = (mark: 'saved' | 'contacted', listing: { id: number }) =>
    isMarked(store.getState().personalizeDataReducer, mark, listing);
  return {
    navigate,
    has,
    sent: (type: string) => calls.map(({ body }) => body).filter(body => body.type === type),
  };
}
const press = (name: TextKey) => act(async () => fireEvent.press(screen.getByLabelText(strings(name))));

test.each([
  ['a guest signs in first', false, false, false],
  ['a guest dials at once in the old lead flow', false, true, true],
  ['a user dials at once', true, false, true],
])('a call marks the plan as contacted, and %s', async (_, isSignedIn, isOldFlow, dials) => {
  jest.spyOn(remote, 'getRemoteValueBoolean').mockReturnValue(isOldFlow);
  const { navigate, has, sent } = showCard(isSignedIn);
  await press('action.call');

  expect(mockOpened).toEqual(dials ? ['tel:+966501234567'] : []);
  const params = { entityId: id, sourcePg: routes.MAP_PLOTS, login_type: consts.Leads, openCallDailer: true };
  expect(navigate.mock.calls).toMatchObject(dials ? [] : [[routes.SIGNIN_SIGNUP_ROUTE, { params }]]);
  expect(mockEvents).toEqual([events.CALL_US_EVENT, events.CALL_REDIRECT, events.CALL_UNIT_CARD]);
  // A guest may turn back at the sign-in.
  expect(has('contacted', PLAN)).toBe(dials);
  if (!dials) act(() => navigate.mock.calls[0][1].params.then());
  expect([has('contacted', PLAN), has('contacted', { id })]).toEqual([true, false]);
  const entityIds = [{ id: PLAN.id, propIdentityType: PLAN.propIdentityTypeId }];
  expect(sent(consts.SAVE_TYPE_PROPERTY_CONTACTED)).toMatchObject(
    isSignedIn ? [{ entityIds, _propertyFor: consts.PROPERTY_BUY }] : [],
  );
});

test('the heart saves the plot with its plan, and removes only the plot', async () => {
  const { has } = showCard(false);
  await press('action.save');
  expect([has('saved', { id }), has('saved', PLAN)]).toEqual([true, true]);
  await press('action.saved');
  expect([has('saved', { id }), has('saved', PLAN)]).toEqual([false, true]);
});

test.each<[string, Partial<PlotItem>, string[]]>([
  ['a free plot with an amount', { reservation: { price: 500 } }, ['Call', 'Reserve']],
  ['a free plot without one', {}, ['Call', 'View details']],
  ['a sold plot', { propertyInfo: { statusTypeId: consts.STATUS_AVAILABLE + 1 } }, []],
])('the buttons of %s', (_, own, names) => {
  showCard(false, own);
  const buttons = ['Call', 'Reserve', 'View details'];
  expect(buttons.filter(name => screen.queryByRole('button', { name }))).toEqual(names);
});
