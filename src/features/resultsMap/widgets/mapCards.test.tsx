import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { setI18nConfig, strings, type TextKey } from '#/services/texts';
import { start } from '#/testing/store';
import { MapBoxSinglePropertyCard, MapSinglePropertyCard } from './mapCards';

const mockOpened: string[] = [];
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  openAddress: (address: string) => mockOpened.push(address),
}));
const mockEvents: string[] = [];
const mockTold: object[] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (name: string, ...told: object[]) => {
    mockEvents.push(name);
    mockTold.push(Object.assign({}, ...told));
  },
}));

let id = 0;
beforeAll(() => setI18nConfig('en'));
afterEach(() => jest.restoreAllMocks());

/** A guest presses a button on the card of a new listing. */
async function press(Card: typeof MapSinglePropertyCard, button: TextKey, own?: Partial<ListingRecord>) {
  id += 1;
  const item = {
    id,
    propertyInfo: { conversionPrice: 900_000 },
    propertyOwner: { phone: '501234567', whatsApp: '507654321' },
    ...own,
  };
  const navigate = jest.fn();
  const { store, inStore } = start();
  store.dispatch({ type: 'SAVE_EVENT_DETAIL', payload: { eventData: { title: 'The page before' } } });
  render(
    <NavigationContext value={{ navigate, isFocused: () => true, addListener: () => () => {} } as never}>
      <Card item={item} purpose={consts.PROPERTY_BUY} onClose={jest.fn()} />
    </NavigationContext>,
    { wrapper: inStore },
  );
  mockOpened.length = 0;
  mockEvents.length = 0;
  await act(async () => fireEvent.press(screen.getByRole('button', { name: strings(button) })));
  return navigate;
}
const setOldFlow = (isOn: boolean) => jest.spyOn(remote, 'getRemoteValueBoolean').mockReturnValue(isOn);

test.each([true, false])('WhatsApp opens the sheet (old flow: %s) or else the sign-in', async isOldFlow => {
  setOldFlow(isOldFlow);
  const navigate = await press(MapBoxSinglePropertyCard, 'srp.whatsApp');
  expect(Boolean(screen.queryByText(strings('whastApp.startChat')))).toBe(isOldFlow);
  expect(navigate).toHaveBeenCalledTimes(isOldFlow ? 0 : 1);
  expect(mockEvents).toEqual([
    events.WHATSAPP_CLICK_EVENT,
    events.WHATSAPP_OPEN_EVENT,
    events.WHATSAPP_CLICK_PROP_CARD_EVENT,
  ]);
});

test('a listing that the marketplace manages opens the viewing request', async () => {
  await press(MapSinglePropertyCard, 'bigGallery.scheduleViewing', {
    managedById: consts.SELVAR_MANAGED_PROPERTY,
  });
  expect(screen.getByText(strings('scheduleProperty.subTitle'))).toBeTruthy();
  expect(mockEvents).toEqual([events.SCHEDULE_TOUR_OPENED_EVENT, events.SCHEDULE_OPEN_PROP_CARD_EVENT]);
});

test('in the old flow a guest dials without signing in', async () => {
  setOldFlow(true);
  await press(MapSinglePropertyCard, 'srp.call');
  expect(mockOpened).toEqual(['tel:+966501234567']);
  expect(mockEvents).toEqual([events.CALL_US_EVENT, events.CALL_PROP_CARD_EVENT]);
});

test('a card tells of its own home, not of the page that was open last', async () => {
  setOldFlow(true);
  const own = { propertyInfo: { title: 'A villa' }, propertyOwner: {} };
  await press(MapBoxSinglePropertyCard, 'propertyInfo.showInterestZozi', own);
  expect(mockEvents).toEqual([events.SHOW_INTEREST_CLICKED]);
  expect(mockTold.at(-1)).toMatchObject({ title: 'A villa', screen_type: consts.SRP_MAP_PAGE });
});
