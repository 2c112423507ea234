import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { chooseOnly } from '#/domain/search/filters';
import { propertyTypeData } from '#/domain/search/filterTables';
import { srpUpdateFilterSelection } from '#/features/search/state/context';
import { onBackKey } from '#/platform/history';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { useWayBack } from './useWayBack';

jest.mock('#/platform/history', () => ({
  ...jest.requireActual('#/platform/history'),
  onBackKey: jest.fn(),
}));
const keys = jest.mocked(onBackKey);
beforeEach(() => keys.mockReset().mockReturnValue(() => {}));

const mockTold: object[] = [];
jest.mock('#/services/analytics', () => ({
  ...jest.requireActual('#/services/analytics'),
  trackEventName: (_: string, told: object) => mockTold.push(told),
}));

const show = async (...given: Parameters<typeof useWayBack>) => {
  const { store, inStore: Store } = start();
  const types = chooseOnly(propertyTypeData, [consts.VILLA_TOWNHOUSE]);
  store.dispatch(srpUpdateFilterSelection([{ name: consts.PROPPERTY_TYPE, data: types }]));
  const navigation = {
    isFocused: () => true,
    getParent: () => undefined,
    navigate: jest.fn(),
    setParams: jest.fn(),
    goBack: jest.fn(),
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Store>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Store>
  );
  await renderHook(() => useWayBack(...given), { wrapper });
  return navigation;
};

test.each([
  [{ fromDeals: true }, consts.DEALS_LIST_PAGE],
  [{ matchmakerSuccess: 7 }, consts.SYR_FORM_SUCCESS],
])(
  'results opened with %j lead home, once, and tell that they followed %s',
  async (params, previous_screen) => {
    const navigation = await show(params);
    keys.mock.calls[0]?.[0]();
    expect(navigation.navigate.mock.calls).toEqual([[routes.HOME_PAGE_ROUTE, { isBack: true }]]);
    expect(navigation.setParams).toHaveBeenCalledWith({ matchmakerSuccess: undefined, fromDeals: undefined });
    expect(mockTold.at(-1)).toMatchObject({ previous_screen, property_type: expect.stringMatching(/./) });
  },
);

test('from their map, Back leads to the list first', async () => {
  const closeMap = jest.fn();
  const navigation = await show({ fromHome: true }, closeMap);
  keys.mock.calls[0]?.[0]();
  expect(closeMap).toHaveBeenCalled();
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('other results leave the back key alone', async () => {
  await show({});
  expect(keys).not.toHaveBeenCalled();
});
