/*
 * Tests the web pages without a web view: a mocked `PageFrame` keeps the props it was last given,
 * and the tests call these to play what a site would do. Callbacks and navigation write to one
 * list, `done`, so each expectation checks the order as well as the calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IAmVerification } from '#/features/identity/screens/IAmVerification';
import { device } from '#/platform/device';
import type { PageFrameProps } from '#/platform/frames';
import { AFTER_PAYMENT_URI, getAbsherUrl, REDIRECT_URI } from '#/services/address';
import { strings } from '#/services/texts';
import { NewHeaderWebView, PaymentGatewayWebView, type WebPageParams, WebViewPage } from './webPages';

let frame: PageFrameProps;
jest.mock('#/platform/PageFrame', () => ({
  PageFrame: (props: PageFrameProps) => {
    frame = props;
    return null;
  },
}));

const done: unknown[] = [];
/**
 * Holds the listener added last, whatever its event. Calling it plays the removal of the page,
 * which the mocked navigation never causes itself.
 */
let removed = () => {};
const mockNavigation = {
  goBack: () => done.push('back'),
  dispatch: (action: object) => done.push(action),
  addListener: (_: string, then: () => void) => {
    removed = then;
    return () => {};
  },
};
jest.mock('#/services/navigation', () => ({ useAppNavigation: () => mockNavigation }));

const url = 'https://pay.example';
/**
 * Logs the list of arguments, so a call without a result appears as `[]` and differs from `['',
 * true]`.
 */
const callBackFunction = (...told: unknown[]) => done.push(told);
// Emptied in place, because the mocks hold on to this very array.
beforeEach(() => {
  done.length = 0;
});

test.each<[string, Partial<WebPageParams>, string, unknown[]]>([
  ['an identity goes to the opener as it came', {}, `${REDIRECT_URI}?data=%7B%7D&x=1`, [['%7B%7D'], 'back']],
  ['a payment goes to it whole', {}, `${AFTER_PAYMENT_URI}?id=c1`, [[{ id: 'c1' }], 'back']],
  [
    'so does a result for a listing',
    { fromMyProperty: true },
    `${REDIRECT_URI}?id=c1`,
    [[{ id: 'c1' }], 'back'],
  ],
  ['the time is up', { fromMasterplan: true }, `${url}/timesUp`, [['', true], 'back']],
  ['terms stay open', { isBack: false }, `${REDIRECT_URI}?data=1`, []],
])('%s', (_, params, address, expected) => {
  render(<WebViewPage route={{ params: { url, callBackFunction, ...params } }} />);
  act(() => frame.onAddress?.(address));
  // The same address comes twice, but the result may be handed over only once: a second "back"
  // would close the opener too.
  act(() => frame.onAddress?.(address));
  expect(done).toEqual(expected);
});

test('the identity check says what it waits for; a page loaded anew has no opener to call', () => {
  // A string stands where the function was. It must be ignored, while the page still closes.
  const params = { url: getAbsherUrl() + REDIRECT_URI, callBackFunction: 'lost' as never };
  render(<WebViewPage route={{ params }} />);
  expect(screen.getByText(strings('postProperty.userVerification.absherVerification'))).toBeOnTheScreen();
  act(() => frame.onAddress?.(`${REDIRECT_URI}?data=1`));
  expect(done).toEqual(['back']);
});

test('the sign-on page hands over the identity without loading it, and calls again when it closes', () => {
  const end = `${REDIRECT_URI}?data=%7B%7D`;
  render(<IAmVerification route={{ params: { url, callBackFunction } }} />);
  // An empty `data=` is not yet a result, so the frame must not stop there.
  expect([url, `${REDIRECT_URI}?data=`, end].map(address => frame.endsAt?.(address))).toEqual([
    false,
    false,
    true,
  ]);
  act(() => frame.onAddress?.(end));
  removed();
  expect(done).toEqual([['%7B%7D'], 'back', []]);
});

test('the page with a header is never left covered, and tells its opener of a page that keeps straying', () => {
  jest.useFakeTimers();
  const os = jest.replaceProperty(device, 'os', 'android');
  const uri = getAbsherUrl() + REDIRECT_URI;
  const loader = () => screen.queryByText(strings('postProperty.userVerification.absherVerification'));
  render(<NewHeaderWebView directUrl={uri} route={{ params: { callBackFunction } }} />);
  // The count starts at 1, so nine strays raise it to 10 and each covers the page again. The tenth
  // message, sent below, meets the limit: it calls the opener and covers nothing.
  const strays = Array.from({ length: 9 }, () => () => frame.onMessage?.('about:blank'));
  for (const cause of [() => frame.onLoading?.(false), ...strays]) {
    act(cause);
    act(() => jest.advanceTimersByTime(999));
    expect(loader()).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(1));
    expect([loader(), done]).toEqual([null, []]);
  }
  act(() => frame.onMessage?.('about:blank'));
  expect([loader(), done]).toEqual([null, [[]]]);
  os.restore();
  jest.useRealTimers();
});

test('the payment page tells when it is left, and back leaves its opener too', () => {
  render(<PaymentGatewayWebView route={{ params: { url, callBackFunction } }} />);
  fireEvent.press(screen.getByRole('button'));
  removed();
  // Two pages are popped at once, and the callback without a result follows from the removal, not
  // from the press.
  expect(done).toEqual([expect.objectContaining({ type: 'POP', payload: { count: 2 } }), []]);
});
