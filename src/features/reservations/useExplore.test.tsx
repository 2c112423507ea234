import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { makePlace } from '#/domain/places/places';
import { readCopy } from '#/features/search/state/copies';
import { searchActions } from '#/features/search/state/copyTable';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { useExplore } from './useExplore';

test('other projects are those of the city that was chosen among them', () => {
  const { store, inStore: Store } = start();
  const navigate = jest.fn();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Store>
      <NavigationContext value={{ navigate } as never}>{children}</NavigationContext>
    </Store>
  );
  const places = [makePlace('city', { cityId: 273, name: 'Riyadh' })];
  for (const action of searchActions('projects', { places })) store.dispatch(action);
  renderHook(() => useExplore('unit'), { wrapper }).result.current();
  expect(navigate).toHaveBeenCalledWith(routes.PROJECT_PAGE_ROUTE, expect.anything());
  expect(readCopy(store.getState(), 'projects').places).toEqual(places);
});
