import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import type { OpenListing } from '#/features/listings/openListing';
import { updateUserInfo } from '#/features/session/state/user';
import {
  PROPERTY_SCHEDULE_URL,
  SIMILLAR_SUCCESS_PROPERTIES_API,
  URL_WHATSAPP_CONNECT,
} from '#/services/endpoints/leads';
import { SAVE_LEAD_CONTACTED } from '#/services/endpoints/saved';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { listingStatus } from '#/services/names/listingStatus';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { DEFAULT_ERROR_STRING } from '#/services/network';
import type { ScreenProps } from '#/services/screens';
import { setI18nConfig, strings } from '#/services/texts';
import { start } from '#/testing/store';
import { RequestCallbackSuccessScreen } from './screens/RequestCallbackSuccessScreen';
import { openWhatsAppForLogin } from './whatsAppSignIn';
import { ContactBar } from './widgets/ContactBar';
import { ContactLayout } from './widgets/ContactLayout';

const mockOpened: string[] = [];
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  openAddress: (address: string) => mockOpened.push(decodeURIComponent(address)),
}));
const mockEvents: [name: string, params?: object][] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (...event: [string, object?]) => mockEvents.push(event),
}));
const mockMessages: unknown[] = [];
jest.mock('#/components/notices/SnackBar', () => ({
  SnackBar: (title: unknown) => mockMessages.push(title),
}));

let id = 0;
beforeAll(() => setI18nConfig('en'));
beforeEach(() => {
  for (const list of [mockOpened, mockEvents, mockMessages]) list.length = 0;
  // A second tap on the same listing's button is ignored, so each test has its own listing.
  id += 1;
});
afterEach(() => jest.restoreAllMocks());

function open(own: Partial<ListingRecord> = {}, part?: 'unit' | 'plot'): OpenListing {
  const record = {
    id,
    listingReference: 'REF-1',
    propIdentityTypeId: consts.PROPERTY_TYPE_ID,
    propertyInfo: { propertyFor: 'sale', slug: 'villa', tags: [{ name: 'Available' }] },
    propertyOwner: { phone: '501234567', whatsApp: '507654321' },
    ...own,
  };
  const view = listingView(record, part && { kind: part, parent: 9 });
  const place = { screen: consts.PDP_PAGE, previous: 'SRP List' };
  return {
    view,
    record,
    kind: view.kind,
    place,
    ready: true,
    isAbroad: false,
    isSimilar: false,
    gallery: {},
  };
}

function show(element: ReactElement, isSignedIn = false) {
  const { store, calls, inStore } = start();
  if (isSignedIn) store.dispatch(updateUserInfo({ data: { token: 'key', id: 7 } }));
  const navigate = jest.fn();
  const inPage = (child: ReactElement, isFocused = true) => {
    const navigation = { navigate, isFocused: () => isFocused, addListener: () => () => {} } as unknown;
    return (
      <NavigationContext value={navigation as ComponentProps<typeof NavigationContext>['value']}>
        {child}
      </NavigationContext>
    );
  };
  render(inPage(element), { wrapper: inStore });
  return {
    store,
    navigate,
    sent: (path: string) => calls.filter(call => call.path === path),
    update: (next: ReactElement, covered?: ReactElement) =>
      screen.rerender(
        <>
          {inPage(next)}
          {covered && inPage(covered, false)}
        </>,
      ),
  };
}
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const eventNames = () => mockEvents.map(([name]) => name);

async function submit(opener: string, button: string) {
  await press(opener);
  fireEvent.changeText(screen.getByLabelText('Full name'), ' Sara Ali ');
  fireEvent.changeText(screen.getByLabelText('Mobile number'), '0551234567');
  await press(button);
}

describe('the WhatsApp sheet', () => {
  test('opens the chat only once the lead is accepted', async () => {
    const { sent } = show(<ContactLayout listing={open()} />);
    await submit('WhatsApp', 'Start the chat');
    expect(sent(URL_WHATSAPP_CONNECT)[0]?.body).toMatchObject({
      entity_id: id,
      code: '+966',
      mobile: '551234567',
      name: 'Sara Ali',
    });
    await sent(URL_WHATSAPP_CONNECT)[0]?.answer({}, 422);
    expect([mockMessages, mockOpened]).toEqual([[DEFAULT_ERROR_STRING], []]);

    await press('Start the chat');
    await sent(URL_WHATSAPP_CONNECT)[1]?.answer({});
    expect(mockOpened).toEqual([expect.stringMatching(/phone=\+966507654321&.*\/property\/sale\/villa /)]);
    expect(eventNames().slice(-2)).toEqual([events.WHATSAPP_DETAILS_SUBMIT, events.WHATSAPP_REDIRECT]);
  });

  test('ignores a late response that was meant for another listing', async () => {
    const { sent, update } = show(<ContactLayout listing={open()} />);
    await submit('WhatsApp', 'Start the chat');
    update(<ContactLayout listing={open({ id: 'other' })} />);
    await sent(URL_WHATSAPP_CONNECT)[0]?.answer({});
    expect(mockOpened).toEqual([]);
    expect(screen.getByLabelText('Full name').props.value).toBe('Sara Ali');
  });
});

describe('the viewing form', () => {
  const managed = () => <ContactLayout listing={open({ managedById: consts.SELVAR_MANAGED_PROPERTY })} />;

  test('posts once and without a token, and keeps its values until a request succeeds', async () => {
    const { sent } = show(managed(), true);
    await submit('Request a viewing', 'Send the request');
    await press('Send the request');
    const [first, second] = sent(PROPERTY_SCHEDULE_URL);
    expect(second).toBeUndefined();
    expect(first?.body).toMatchObject({
      Name: 'Sara Ali',
      Email: '',
      Property_Id: 'REF-1',
      Communication: false,
    });
    expect(first?.headers.authorization).toBeUndefined();
    expect(eventNames()).toEqual([
      events.SCHEDULE_TOUR_SUBMITTED_EVENT,
      events.SCHEDULE_SUBMIT_PROP_DETAILS_EVENT,
      events.SCHEDULE_SUBMIT_PROP_DETAILS_EVENT,
    ]);

    await first?.fail();
    expect(mockMessages).toHaveLength(1);
    await press('Send the request');
    await sent(PROPERTY_SCHEDULE_URL)[1]?.answer({});
    expect(screen.getByText('Request sent!')).toBeTruthy();
  });

  test('shows a refusal with status 200 as a failure', async () => {
    show(managed());
    jest.mocked(fetch).mockImplementation(async () => new Response('{"status":false,"message":"Not today"}'));
    await submit('Request a viewing', 'Send the request');
    expect(mockMessages).toEqual(['Not today']);
    expect(screen.queryByText('Request sent!')).toBeNull();
  });
});

describe('the contact bar', () => {
  test('leads from a listing without a number to the requirement form', async () => {
    const { navigate } = show(<ContactBar listing={open({ propertyOwner: {} })} />);
    await press('Request a home like this');
    expect(eventNames()).toEqual([events.ORDERPROPERTIES_CLICKED]);
    expect(navigate).toHaveBeenCalledWith(
      routes.POST_SHARE_REQUIREMENT,
      expect.objectContaining({ source: consts.PDP_CTA }),
    );
  });

  test('doesn’t say that a listing waits for the licence that it has', () => {
    show(<ContactBar listing={open({ propertyOwner: { zoziAdvLicNo: '7200' } })} />);
    screen.getByText('This advertiser has left no number to call or write to.');
    expect(screen.queryByText(/licen[cs]ed/)).toBeNull();
  });

  test.each([
    ['unit', {}],
    ['plot', { placement: consts.CTA_VIEWS, property_type: consts.MDP_P }],
  ] as const)('reserves a %s', async (kind, own) => {
    show(<ContactBar listing={open({}, kind)} reservation={{ isReservable: true, isOpen: true }} />);
    await press('Reserve');
    expect(screen.getByText(`Reserve this ${kind}`)).toBeTruthy();
    expect(mockEvents).toEqual([
      [events.RESERVE_CLICK, { [params.PREVIOUS_SCREEN]: 'SRP List', property_status: 'Available', ...own }],
    ]);
  });

  test('requests a call back where the experiment offers it', async () => {
    jest.spyOn(remote, 'getRequestCallbackCtaABvalue').mockReturnValue(true);
    const { navigate, sent, store } = show(<ContactBar listing={open()} />, true);
    await press('Request a call back');
    expect([eventNames(), mockOpened]).toEqual([[events.REQUEST_CALL_BACK], []]);
    expect(store.getState().requestCallBackReducer.successScreenItem.id).toBe(id);
    expect(navigate).toHaveBeenCalledWith(routes.REQUEST_CALLBACK_SUCCESS_SCREEN, {
      params: { isRCB: true, screen_type: consts.PDP_PAGE },
    });
    await sent(SAVE_LEAD_CONTACTED)[0]?.fail();
    expect(mockMessages).toEqual([strings('callBackLeadInfo.notSent')]);
  });

  test('forgets whom a person called when they sign out', async () => {
    const { store } = show(<ContactBar listing={open()} />, true);
    const held = () => {
      const { appConfigReducer, requestCallBackReducer } = store.getState();
      return [appConfigReducer.sellerDetailsInfo?.id, requestCallBackReducer.successScreenItem.id];
    };
    await press('Call');
    expect(held()).toEqual([id, id]);
    act(() => void store.dispatch({ type: 'RESET_USER_DATA' }));
    expect(held()).toEqual([undefined, undefined]);
  });
});

test('the number stays after a call whose lead finds the session expired', async () => {
  const { store, update } = show(<ContactBar listing={open()} />, true);
  await press('Call');
  mockEvents.length = 0;
  const props = {} as ScreenProps<'requestCallbackSuccessScreen'>;
  update(<RequestCallbackSuccessScreen {...props} />);
  act(() => void store.dispatch({ type: 'RESET_USER_DATA' }));
  expect(screen.getByText(/501234567/)).toBeTruthy();
  expect(eventNames()).toEqual([events.SUCCESS_SCREEN_LOADED]);
});

test('a seller whose number is revealed is one lead, though the page of an earlier call lies below', async () => {
  const { sent, update } = show(<ContactBar listing={open()} />, true);
  await press('Call');
  const page = <RequestCallbackSuccessScreen {...({} as ScreenProps<'requestCallbackSuccessScreen'>)} />;
  await act(async () => update(page, page));
  const similar = open({ id: 'similar' }).record;
  const sold = { ...similar, id: 'sold', propertyInfo: { statusTypeId: listingStatus.TAB_TYPE_SOLDID } };
  await sent(SIMILLAR_SUCCESS_PROPERTIES_API)[0]?.answer({ properties: [sold, similar] });
  expect(screen.getByText('1 advertiser selected')).toBeOnTheScreen();
  await press('Show contacts');
  expect(sent(SAVE_LEAD_CONTACTED).map(({ body }) => body.entityId)).toEqual([id, similar.id]);
});

test('the contact page leaves by itself when a reload has lost its listing', () => {
  const { navigation, onPage } = start(routes.REQUEST_CALLBACK_SUCCESS_SCREEN);
  const props = {} as ScreenProps<'requestCallbackSuccessScreen'>;
  render(<RequestCallbackSuccessScreen {...props} />, { wrapper: onPage });
  expect(navigation.getCurrentRoute()?.name).toBe(routes.SRP_PAGE_ROUTE);
});

test('a sign-in by chat tells the back end where it comes from', () => {
  const ask = (config: object, page: string) =>
    openWhatsAppForLogin('first', 'second', config, 'Villa', page, false, 'last');
  const known = { selvarWhatsApp: '500000000' };
  ask({}, consts.SRP_LIST_PAGE);
  ask(known, consts.SRP_LIST_PAGE);
  ask(known, 'constructor');
  const greeting = `${strings('login.whatsappMessageShared')}.\n Villa \n`;
  expect(mockOpened.map(address => address.match(/text=([^&]*)/)?.[1])).toEqual([
    `${greeting}#RefId:second/first/920/ar/IOS/2/last/1`,
    `${greeting}#RefId:second/first//ar/IOS/2/last/1`,
  ]);
});
