import { CommonActions, StackActions, StackRouter } from '@react-navigation/native';
import { stepForm } from '#/domain/posting/entry';
import { routes } from '#/services/names/routes';
import type { Page } from '#/services/stack';
import { mainRouter } from './mainRouter';

const {
  BOTTOMBAR_HOME_PAGE_ROUTE: TABS,
  SRP_PAGE_ROUTE: RESULTS,
  AUCTION_DETAILS_PAGE_ROUTE: AUCTION,
  AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE: BID,
  PAYMENT_SECTION_SCREEN: PAYMENT,
  SURROUND_AREA_MAP: MAP,
  WALLET_DESIGN: WALLET,
  ZOZO_FORM: FORM,
  HOME_PAGE_ROUTE: HOME,
  POST_PROPERTY_PAGE_ROUTE: LISTING,
  POST_PROPERTY_ONBOARDING_PAGE_ROUTE: GATE,
} = routes;
const names = [TABS, AUCTION, BID, PAYMENT, MAP, WALLET, FORM, HOME, LISTING, GATE];
const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
const plain = StackRouter({});
const router = { ...plain, ...mainRouter(plain as never) } as typeof plain;
type State = ReturnType<typeof router.getInitialState>;

const auction = (auctionId: number) => ({ params: { auctionId } });
const { navigate } = CommonActions;
const { push, replace, pop, popTo } = StackActions;
/** An action, and the index of the page that sends it; without one it comes from a link. */
type Step = [action: object, from?: number];

type Of = { params: { auctionId?: number; propertyId?: number } };
/** The stack after these steps: its pages' names, with the auction or the listing that they are about. */
function after(...steps: Step[]) {
  let state: State = router.getInitialState(options);
  for (const [action, from] of steps) {
    const source = from === undefined ? undefined : state.routes[from]?.key;
    state = (router.getStateForAction(state, { ...action, source } as never, options) ?? state) as State;
  }
  const pages = state.routes as Page[];
  expect(state.index).toBe(pages.length - 1);
  return pages.map(({ name, subject }) => {
    const { params } = (pages.find(({ key }) => key === subject)?.params ?? {}) as Partial<Of>;
    const id = params?.auctionId ?? params?.propertyId;
    return id ? `${name} ${id}` : name;
  });
}

/** Somebody bids in auction 3 when a link opens auction 4 over it. */
const BIDDING: Step[] = [
  [push(AUCTION, auction(3)), 0],
  [navigate(BID, { auctionId: 3 }), 1],
];
const COVERED: Step[] = [...BIDDING, [navigate(AUCTION, auction(4))]];

const listing = (draftId?: number) => navigate(LISTING, stepForm(draftId).params);
const LINK: Step = [navigate(RESULTS)];
/** Somebody looks at a map in the middle of a form. */
const FILLING: Step[] = [
  [navigate(FORM), 0],
  [navigate(MAP), 1],
];

test.each<[what: string, steps: Step[], expected: string[]]>([
  [
    'pages belong to the record of the page that opened them',
    [...COVERED, [navigate(BID, { auctionId: 4 }), 3]],
    [TABS, `${AUCTION} 3`, `${BID} 3`, `${AUCTION} 4`, `${BID} 4`],
  ],
  ['a link opens what it names once', [...COVERED, [navigate(AUCTION, auction(4))]], after(...COVERED)],
  [
    'a link opens a covered record again',
    [...BIDDING, [navigate(AUCTION, auction(3))]],
    [TABS, `${AUCTION} 3`, `${BID} 3`, `${AUCTION} 3`],
  ],
  ['a covered page closes itself', [...COVERED, [pop(), 2]], [TABS, `${AUCTION} 3`, `${AUCTION} 4`]],
  ['a covered page goes back by several', [...COVERED, [pop(2), 2]], [TABS, `${AUCTION} 4`]],
  [
    'a covered page is replaced where it lies',
    [...COVERED, [replace(PAYMENT, {}), 2]],
    [TABS, `${AUCTION} 3`, `${PAYMENT} 3`, `${AUCTION} 4`],
  ],
  [
    'what a covered page opens lies beneath the link',
    [...COVERED, [navigate(PAYMENT, {}), 2]],
    [TABS, `${AUCTION} 3`, `${BID} 3`, `${PAYMENT} 3`, `${AUCTION} 4`],
  ],
  [
    'a covered page leads back among its own',
    [...COVERED, [navigate(AUCTION), 2]],
    [TABS, `${AUCTION} 3`, `${AUCTION} 4`],
  ],
  [
    'a page without parameters is returned to for the same record only',
    [
      [push(AUCTION, auction(3)), 0],
      [navigate(MAP), 1],
      [push(AUCTION, auction(4)), 2],
      [navigate(MAP), 3],
      [navigate(MAP), 3],
    ],
    [TABS, `${AUCTION} 3`, `${MAP} 3`, `${AUCTION} 4`, `${MAP} 4`],
  ],
  [
    'what is pushed or takes a page’s place closes nothing else, though its record be open below',
    [...BIDDING, [push(AUCTION, auction(3)), 2], [navigate(MAP), 3], [replace(AUCTION, auction(3)), 4]],
    [TABS, `${AUCTION} 3`, `${BID} 3`, `${AUCTION} 3`, `${AUCTION} 3`],
  ],
  [
    'a page that a reload has left without parameters is another one',
    [
      [push(AUCTION), 0],
      [navigate(AUCTION, auction(3)), 1],
    ],
    [TABS, AUCTION, `${AUCTION} 3`],
  ],
  [
    'other parameters are another purpose',
    [
      [navigate(PAYMENT, { isSubscriptionPackage: true }), 0],
      [navigate(WALLET), 1],
      [navigate(PAYMENT, { RentedFlag: true }), 2],
      [navigate(WALLET), 3],
    ],
    [TABS, PAYMENT, WALLET],
  ],
  [
    'an answer leads back to the page that waits for it, else takes its own page’s place',
    [...COVERED, [navigate(MAP), 3], [popTo(BID, { auctionId: 3 }), 4]],
    [TABS, `${AUCTION} 3`, `${BID} 3`, `${AUCTION} 4`, `${BID} 4`],
  ],
  [
    'news leads back to an open page, whatever that was opened with',
    [
      [navigate(WALLET, { showToast: true }), 0],
      [navigate(PAYMENT, {}), 1],
      [popTo(WALLET, { navigateBackSource: RESULTS }, { merge: true }), 2],
    ],
    [TABS, WALLET],
  ],
  [
    'the only page of its kind is the one that is meant, though it was opened without parameters',
    [[navigate(GATE)], [navigate(PAYMENT, {}), 1], [popTo(GATE, { navigateBackSource: PAYMENT }), 2]],
    [TABS, GATE],
  ],
  ['a tab is reached over everything', [...COVERED, [navigate(RESULTS), 3]], [TABS]],
  ['also by a link, which lays no tabs over pages that only show something', [...COVERED, LINK], [TABS]],
  [
    'over what somebody is filling in, a link lays further tabs, once',
    [...FILLING, LINK, [push(AUCTION, auction(4)), 3], LINK],
    [TABS, FORM, MAP, TABS],
  ],
  [
    'a link’s page over a form leads to tabs above that, and so do these',
    [
      ...FILLING,
      [navigate(AUCTION, auction(4))],
      [navigate(RESULTS), 3],
      [navigate(HOME), 3],
      [navigate(RESULTS), 4],
    ],
    [TABS, FORM, MAP, TABS],
  ],
  [
    'the form on a stored listing comes to the front again, and is open once',
    [[listing(5), 0], [listing(6)], LINK, [navigate(WALLET), 3], [listing(5), 4], [listing(6)]],
    [TABS, TABS, WALLET, `${LISTING} 5`, `${LISTING} 6`],
  ],
  [
    'a new listing has a form of its own',
    [[listing(), 0], LINK, [listing(), 2]],
    [TABS, LISTING, TABS, LISTING],
  ],
  ['whoever leaves a form for a tab by themselves closes it', [...FILLING, [navigate(RESULTS), 2]], [TABS]],
])('%s', (_, steps, expected) => expect(after(...steps)).toEqual(expected));

test('a page for the same record learns more, another one starts with its own parameters', () => {
  let state = router.getInitialState(options) as State;
  const go = (action: object, from: number) => {
    state = router.getStateForAction(
      state,
      { ...action, source: state.routes[from]?.key } as never,
      options,
    ) as State;
    return state.routes.at(-1)?.params;
  };
  go(push(AUCTION, { params: { auctionId: 3, from: RESULTS } }), 0);
  go(navigate(BID, { auctionId: 3 }), 1);
  expect(go(navigate(BID, { confirmPayment: true }), 1)).toEqual({ auctionId: 3, confirmPayment: true });
  // As a link to the page in front does.
  expect(go(navigate(AUCTION, { params: { auctionId: 3, deeplink: true } }), 1)).toEqual({
    params: { auctionId: 3, from: RESULTS, deeplink: true },
  });
  go(navigate(PAYMENT, { isSubscriptionPackage: true }), 1);
  expect(go(navigate(PAYMENT, { RentedFlag: true }), 1)).toEqual({ RentedFlag: true });
});
