import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import * as phone from '#/platform/phone';
import { listingMenu, listingStatus } from '#/services/names/listingStatus';
import { start } from '#/testing/store';
import { useListingActions } from './useListingActions';

test('a card waits for its activation and for the list that tells of it, but for no later one', async () => {
  const { calls, onPage } = start();
  jest.spyOn(phone, 'ask').mockImplementation((_title, _text, buttons) => buttons[1]?.onPress?.());
  const { result } = renderHook(
    () => {
      const [isLoading, load] = useState(false);
      return { load, ...useListingActions(() => load(true), isLoading).cardActions };
    },
    { wrapper: onPage },
  );
  const listing = { id: 7, general: { subStatusTypeId: listingStatus.TAB_TYPE_INACTIVE } };
  act(() => result.current.toolTipRowPress(listingMenu.ACTIVATE_DEACTIVATE_CLICK, listing));
  expect(result.current.activating).toBe(7);
  await calls[0]?.answer({});
  expect(result.current.activating).toBe(7);
  for (const isLoading of [false, true]) act(() => result.current.load(isLoading));
  expect(result.current.activating).toBeUndefined();
});
