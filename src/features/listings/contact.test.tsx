/*
 * Presses the call, WhatsApp and heart buttons of listing and agent cards and checks what follows:
 * addresses opened, actions dispatched, events tracked and messages shown. Mocked modules write
 * into module-level arrays, and show wraps the store's dispatch to record actions. The arrays are
 * emptied and the id is raised before each test, so home must be called inside a test to get the
 * current id. Cards render with a bare navigation stub, which records a guest's way to the
 * sign-in.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { listingView } from '#/domain/listing/listing';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { setI18nConfig } from '#/services/texts';
import type { AppAction } from '#/state/actions';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { banners } from '../banners/feature';
import { saved } from '../saved/feature';
import { session } from '../session/feature';
import { updateUserInfo } from '../session/state/user';
import { ClassicCard } from './kit/ClassicCard';
import { FeaturedAgentsListing } from './widgets/FeaturedAgentsListing';
import { ListingCard } from './widgets/ListingCard';

const mockOpened: string[] = [];
// Jest moves the mocks above the imports and lets their factories use outer variables only when
// the names begin with mock. Addresses are decoded so that the expected ones can be written
// plainly.
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  openAddress: (address: string) => mockOpened.push(decodeURIComponent(address)),
}));
const mockTold: [name: string, params?: object][] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (...event: [string, object?]) => mockTold.push(event),
}));
const mockSaid: unknown[] = [];
jest.mock('#/components/notices/SnackBar', () => ({
  // Keeps only the third argument, which the test of a missing number compares with the message.
  SnackBar: (...said: unknown[]) => mockSaid.push(said[2]),
}));

const PERSON = { token: 'key', id: 7 };
const place = { screen: 'SRP List' };
let id = 0;
beforeAll(() => setI18nConfig('en'));
beforeEach(() => {
  // Emptied in place, because the mocks hold on to these same arrays.
  for (const list of [mockOpened, mockTold, mockSaid]) list.length = 0;
  // A second tap on the same button counts as one: each test has a home of its own.
  id += 1;
});

function show(element: ReactElement, isSignedIn: boolean) {
  const store = makeStore(
    { slices: { ...session.slices, ...banners.slices, ...saved.slices } },
    testServices,
  );
  // Signed in before dispatch is wrapped, so this action does not appear among those sent.
  if (isSignedIn) store.dispatch(updateUserInfo({ data: PERSON }));
  const sent: AppAction[] = [];
  // Taken before the replacement, which would otherwise call itself without end.
  const { dispatch } = store;
  store.dispatch = ((action: AppAction) => {
    sent.push(action);
    return dispatch(action);
  }) as never;
  const navigate = jest.fn();
  const navigation = { navigate } as unknown as ComponentProps<typeof NavigationContext>['value'];
  render(
    <NavigationContext value={navigation}>
      <Provider store={store}>{element}</Provider>
    </NavigationContext>,
  );
  return { sent, navigate, types: () => sent.map(({ type }) => type) };
}
const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));
const told = () => mockTold.map(([name]) => name);

/**
 * The id is read on each call. An owner that brings a country code of its own overrides 966; with
 * the default, phone 501234567 is called as tel:+966501234567.
 */
const home = (propertyOwner: object): ListingRecord => ({
  id,
  propIdentityTypeId: 95,
  propertyInfo: { propertyFor: 'sale', slug: 'villa' },
  propertyOwner: { phoneNumberCountryCode: '966', ...propertyOwner },
});
const card = (owner: object) => <ListingCard view={listingView(home(owner))} place={place} index={1} />;
/**
 * Two different numbers show which one a button uses.
 */
const both = { name: 'Sara', phone: '501234567', whatsApp: '507654321' };

test.each([
  {
    button: 'Call',
    way: 'call',
    seller: ['SET_SELLER_DETAILS_DATA'],
    address: 'tel:+966501234567',
    click: events.CALL_US_EVENT,
    gone: events.CALL_REDIRECT,
  },
  {
    button: 'WhatsApp',
    way: 'whatsapp',
    seller: [],
    address: expect.stringMatching(/phone=\+966507654321&.*\/property\/sale\/villa /),
    click: events.WHATSAPP_CLICK_EVENT,
    gone: events.WHATSAPP_REDIRECT,
  },
])('$button reaches the advertiser, leaves one lead and marks the home', ({ button, way, ...row }) => {
  const { sent, types } = show(card(both), true);
  // Two presses must give one address, one set of actions and one pair of events.
  press(button);
  press(button);
  expect(mockOpened).toEqual([row.address]);
  expect(types()).toEqual([
    ...row.seller,
    'SAVE_PROPERTY_VISITED_REQUEST',
    'SAVE_CONTACTED_AND_SEEN_TO_SERVER_START',
    'CONTACTED_SAVED',
  ]);
  const lead = {
    entityId: id,
    entityType: 'property',
    sourcePg: 'SRP List',
    ctaType: way,
    contactType: 'Buyer',
  };
  // The lead comes right after the seller action, if there is one: index 1 for Call, 0 for
  // WhatsApp.
  expect(sent[row.seller.length]?.payload).toMatchObject({ data: { leadData: lead } });
  expect(told()).toEqual([row.click, row.gone]);
});

test('a guest signs in first: the way there carries the contact, and nothing is sent yet', () => {
  const { types, navigate } = show(card(both), false);
  press('WhatsApp');
  expect(mockOpened).toEqual([]);
  expect(types()).toEqual([]);
  expect(told()).toEqual([events.WHATSAPP_CLICK_EVENT]);
  // The params carry the WhatsApp number, not the phone, and a `then` that is called by hand below
  // in place of the sign-in pages.
  expect(navigate).toHaveBeenCalledWith(routes.SIGNIN_SIGNUP_ROUTE, {
    screen: routes.LOGIN_PAGE_ROUTE,
    params: expect.objectContaining({
      openWhatsApp: true,
      contactNum: '507654321',
      entityId: id,
      ownerName: 'Sara',
    }),
  });
  // The sign-in is over.
  act(() => navigate.mock.calls[0][1].params.then());
  // Running it marks the home as contacted and dispatches no lead here.
  expect(types()).toEqual(['CONTACTED_SAVED']);
});

test('a number that is missing is told, and no lead is left', () => {
  // Both fields are filled, yet pressing Call opens nothing and does not even track the click.
  const { types } = show(card({ whatsApp: '5', phone: '-' }), true);
  press('Call');
  expect(mockSaid).toEqual(['This advertiser has left no number to call or write to.']);
  expect([mockOpened, types(), told()]).toEqual([[], [], []]);
});

// The home is verified in each case, but only the result look says so; the home look shows the
// package tag alone.
test.each([
  ['result', 'premium-listing', ['Featured Plus', 'Verified']],
  ['home', 'premium-listing', ['Featured Plus']],
  ['home', '', []],
] as const)('over the picture of a %s card with the package "%s" stands %j', (look, subsPkg, tags) => {
  const view = listingView({ ...home(both), isVerified: true, packageData: { subsPkg } });
  show(<ListingCard view={view} place={place} look={look} />, false);
  const words = screen.queryAllByText(/^(Featured|Verified)/);
  expect(words.map(({ props }) => props.children)).toEqual(tags);
});

// The look decides which event is sent, and a master plan adds facts of its own. The person is a
// guest, and exactly one event is expected.
test.each([
  ['result', 95, events.SAVE_PROP, {}],
  ['home', 95, events.SAVE_PROP_DETAILS_EVENT, {}],
  ['homePlan', 97, events.SAVE_MUHAKATAT_LIST_EVENT, { property_id: 9, Property_category: consts.KSA }],
] as const)('the heart of a %s card reports what was saved', (look, propIdentityTypeId, name, facts) => {
  const view = listingView({ id: 9, propIdentityTypeId });
  show(<ListingCard view={view} place={place} look={look} />, false);
  press('Save');
  expect(mockTold).toEqual([[name, expect.objectContaining({ property_Id: 9, ...facts })]]);
});

test.each([
  [
    true,
    ['SAVE_PROPERTY_VISITED_REQUEST'],
    [events.F_AGENT_CARD_WHATSAPP_CLICK, events.F_AGENT_CARD_WHATSAPP_REDIRECTED],
  ],
  [false, [], [events.F_AGENT_CARD_WHATSAPP_CLICK]],
])('an agent gets a lead of their own, from people who are signed in (%s)', (isSignedIn, types, heard) => {
  // The company name is empty, so the brand name is shown in its place.
  const agent = { ...both, id, fullName: 'Sara Ali', companyName: '', brandName: 'Rukn' };
  const page = show(<FeaturedAgentsListing featureAgentData={{ agent: [agent] }} />, isSignedIn);
  expect(screen.getByText('Rukn')).toBeVisible();
  press('WhatsApp');
  expect(page.types()).toEqual(types);
  // The impression comes from rendering alone, so it stands before the events of the press.
  expect(told()).toEqual([events.F_AGENT_CARD_IMPR, ...heard]);
  // Both ways lead to the agent's phone.
  if (isSignedIn) expect(mockOpened).toEqual([expect.stringContaining('phone=+966501234567&')]);
  else expect(page.navigate).toHaveBeenCalled();
});

// The screen in place chooses the pair of events; on the home screen the heart works without one.
test.each([
  [consts.SRP_LIST_PAGE, [events.SAVE_PROP, events.UNSAVE_PROP]],
  [consts.FAVORITE_PAGE, [events.SAVE_SAVED_PROPERTIES_EVENT, events.UNSAVED_SAVED_PROPERTIES_EVENT]],
  [consts.HOME_SCREEN_PAGE, []],
])('the heart of a classic card on %s sends that page’s events', (page, names) => {
  show(
    <ClassicCard view={listingView(home(both))} place={{ screen: page }} contactStatus={consts.SEEN} />,
    false,
  );
  press('Save');
  // The button is found under this name only if the first press has saved the home.
  press('Saved');
  // With an empty list of names this demands that nothing was tracked.
  expect(mockTold).toEqual(names.map(name => [name, expect.objectContaining({ contact_status: 'seen' })]));
});
