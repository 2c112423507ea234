import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PageFrameProps } from '#/platform/frames';
import { REDIRECT_URI } from '#/services/address';
import { strings } from '#/services/texts';
import { StrapiWebView } from './StrapiWebView';
import { WebPage } from './WebPage';

let frame: PageFrameProps;
jest.mock('#/platform/PageFrame', () => ({
  PageFrame: (props: PageFrameProps) => {
    frame = props;
    return null;
  },
}));
const mockGoBack = jest.fn();
jest.mock('#/services/navigation', () => ({ useAppNavigation: () => ({ goBack: mockGoBack }) }));
jest.useFakeTimers();

const source = { uri: 'https://pay.example' };

test('the loader gives way once the page has settled; a failed page can be tried again', () => {
  render(<WebPage source={source} loadingText="please wait" />);
  act(() => frame.onLoading?.(false));
  expect(screen.getByText('please wait')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(700));
  expect(screen.queryByText('please wait')).toBeNull();
  act(() => frame.onLoading?.(true));
  expect(screen.queryByText('please wait')).toBeNull();

  act(() => frame.onFailed?.());
  act(() => frame.onLoading?.(false));
  act(() => jest.advanceTimersByTime(700));
  fireEvent.press(screen.getByRole('button', { name: strings('app.retry') }));
  expect(screen.getByText('please wait')).toBeOnTheScreen();
  expect(screen.queryByText(strings('app.somethingWentWrong'))).toBeNull();
});

test('a slow page in a sheet offers no way back, which would close the form beneath', () => {
  const form = { canGoBack: () => true, isFocused: () => true } as never;
  render(<WebPage source={source} loadingSubText="please stay" />, {
    wrapper: ({ children }) => <NavigationContext value={form}>{children}</NavigationContext>,
  });
  expect(screen.getByText('please stay')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(13_000));
  expect(screen.getByText(strings('app.takesLong'))).toBeOnTheScreen();
  expect(screen.queryByText('please stay')).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['a payment returns once', 'timed', ['/pay', '?id=1', '?id=2'], [{ id: '1' }]],
  ['its time runs out once', 'timed', ['/timesUp', '?id=1'], ['timesUp']],
  ['a look-alike host returns nothing', 'all', ['.example?id=1'], []],
  ['a page that does not return may go anywhere', undefined, ['?id=1'], []],
] as const)('%s', (_, returns, path, expected) => {
  const results: unknown[] = [];
  render(<WebPage source={source} returns={returns} onResult={result => results.push(result)} />);
  for (const end of path) act(() => frame.onAddress?.(REDIRECT_URI + end));
  expect(results).toEqual(expected);
});

test('an address that is no page of the web is never opened', () => {
  frame = {} as PageFrameProps;
  render(<WebPage source={{ uri: 'javascript:alert(1)' }} />);
  expect(frame).toEqual({});
  // Trying again would not help.
  fireEvent.press(screen.getByRole('button', { name: strings('app.back') }));
  expect(mockGoBack).toHaveBeenCalled();
});

test('a managed page speaks through its buttons, a page of listings through its cards', () => {
  const told: unknown[][] = [];
  const hear =
    (name: string) =>
    (...said: unknown[]) =>
      told.push([name, ...said]);
  const handlers = {
    onPress: hear('press'),
    onFavPress: hear('heart'),
    toggleFavouriteHandler: hear('toggle'),
    onCardClick: hear('card'),
  };
  const { rerender } = render(<StrapiWebView raw_html="<b>hello</b>" {...handlers} />);
  expect(frame.source).toEqual({
    html: expect.stringMatching(/^<html dir="rtl">.*<body><b>hello<\/b><\/body>/),
  });
  for (const message of ['skip', 'close']) frame.onMessage?.(message);
  rerender(<StrapiWebView isWebpage webPageUrl="https://agent.example" {...handlers} />);
  expect(frame.source).toEqual({ uri: 'https://agent.example' });
  const listing = { property_ID: 4, property_entity: 'project' };
  for (const ctaType of ['savedPropertyCTA', 'cardClick', 'other'])
    frame.onMessage?.(JSON.stringify({ ctaType, ...listing }));
  for (const noise of ['skip', 'null', '{']) frame.onMessage?.(noise);
  expect(told).toEqual([
    ['press', 'skip'],
    ['heart', 4, 'project'],
    ['toggle', 4],
    ['card', 4],
  ]);
});
