import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { onBackKey } from '#/platform/phone';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { useWayBack } from './useWayBack';

jest.mock('#/platform/phone', () => ({ ...jest.requireActual('#/platform/phone'), onBackKey: jest.fn() }));
const keys = jest.mocked(onBackKey);
beforeEach(() => keys.mockReset().mockReturnValue(() => {}));

const show = async (params: Parameters<typeof useWayBack>[0]) => {
  const { inStore: Store } = start();
  const navigation = { isFocused: () => true, navigate: jest.fn(), setParams: jest.fn(), goBack: jest.fn() };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Store>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Store>
  );
  await renderHook(() => useWayBack(params), { wrapper });
  return navigation;
};

test.each([{ fromDeals: true }, { matchmakerSuccess: 7 }])(
  'results opened with %j lead home, once',
  async params => {
    const navigation = await show(params);
    keys.mock.calls[0]?.[0]();
    expect(navigation.navigate.mock.calls).toEqual([[routes.HOME_PAGE_ROUTE]]);
    expect(navigation.setParams).toHaveBeenCalledWith({ matchmakerSuccess: undefined, fromDeals: undefined });
  },
);

test('other results leave the back key alone', async () => {
  await show({});
  expect(keys).not.toHaveBeenCalled();
});
