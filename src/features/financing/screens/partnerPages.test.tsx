import { act, render } from '@testing-library/react-native';
import { makePlace } from '#/domain/places/places';
import { updateProjectStatus } from '#/features/search/state/context';
import { searchActions } from '#/features/search/state/copyTable';
import { updateUserInfo } from '#/features/session/state/user';
import type { PageFrameProps } from '#/platform/frames';
import { ZAVIVO_BANK_URL, ZAVIVO_LANDING_SUCCESS_PAGE } from '#/services/endpoints/financing';
import { RESOLVE_DEEPLINK_URL } from '#/services/endpoints/shell';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { WebViewZavivo } from './partnerPages';

let frame: PageFrameProps;
const mockPost = jest.fn();
const mockGoBack = jest.fn();
jest.mock('#/platform/PageFrame', () => ({
  PageFrame: (props: PageFrameProps) => {
    frame = props;
    require('react').useImperativeHandle(props.ref, () => ({ post: mockPost }));
    return null;
  },
}));
jest.mock('#/services/navigation', () => ({
  useAppNavigation: () => ({ goBack: mockGoBack, isFocused: () => mockGoBack.mock.calls.length === 0 }),
}));
jest.mock('#/components/notices/SnackBar');

const signIn = (token: string) => updateUserInfo({ data: { id: 1, token } });
afterEach(() => jest.restoreAllMocks());

test("the first token is in the address only; a later one is also posted, to the partner's origin", () => {
  const { store, inStore } = start();
  store.dispatch(signIn('first'));
  render(<WebViewZavivo />, { wrapper: inStore });
  expect(frame.source).toEqual({ uri: expect.stringMatching(/authToken=first$/) });
  act(() => void store.dispatch(signIn('second')));
  expect(mockPost.mock.calls).toEqual([['second', new URL(ZAVIVO_BANK_URL(true)).origin]]);
});

test.each([
  ['projects', consts.PROJECT_STATUS, 'cityId=1'],
  ['results', false, 'cityId=2'],
])('among the %s, the page is told of their search', (_, projectStatus, told) => {
  const { store, inStore } = start();
  const inCity = (cityId: number) => ({ places: [makePlace('city', { cityId, name: 'X' })] });
  for (const action of searchActions('projects', inCity(1)).concat(searchActions('results', inCity(2))))
    store.dispatch(action);
  store.dispatch(updateProjectStatus({ projectStatus }));
  render(<WebViewZavivo />, { wrapper: inStore });
  expect(frame.source).toEqual({ uri: expect.stringContaining(told) });
});

test('a success closes the page once, and not while its link fails to resolve', async () => {
  const { calls, inStore } = start();
  render(<WebViewZavivo />, { wrapper: inStore });
  for (const path of ['/other', ...Array(3).fill(ZAVIVO_LANDING_SUCCESS_PAGE)])
    await act(async () => frame.onMessage?.(path));
  // The sign-in of the test before may still be asking for marks.
  const [first, ...later] = calls.filter(({ path }) => RESOLVE_DEEPLINK_URL.startsWith(path));
  expect(later).toHaveLength(2);
  await first?.answer(undefined, 500);
  expect(mockGoBack).not.toHaveBeenCalled();
  for (const call of later) await call.answer({ module: 'myrequirements' });
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
