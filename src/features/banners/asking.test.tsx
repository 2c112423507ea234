import { act, render, renderHook } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { getInvitationBanner } from './state/propertyBanners';
import { useIsInvited } from './useInvitationBanner';
import { ZavivoBank } from './widgets/banners';

test('a banner that scrolls back into view asks no more for what was refused', async () => {
  const { calls, onPage } = start();
  const row = () => render(<ZavivoBank />, { wrapper: onPage });
  const first = row();
  await calls[0]!.answer({}, 500);
  first.unmount();
  row();
  expect(calls).toHaveLength(1);
});

test('nobody is invited by an invitation that was refused or is switched off', async () => {
  const { store, calls, inStore } = start();
  const { result } = renderHook(() => useIsInvited(), { wrapper: inStore });
  act(() => store.dispatch(getInvitationBanner({ strapiSlug: 'MM_BANNER' })));
  expect(result.current).toBe(true);
  await calls[0]!.answer({}, 500);
  expect(result.current).toBe(false);
  for (const isActive of [true, false]) {
    const payload = { matchmakersBannerData: { isActive } };
    act(() => store.dispatch({ type: 'GET_MM_BANNER_DATA_SUCCESS', payload }));
    expect(result.current).toBe(isActive);
  }
});
