import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { FormParams } from '#/domain/posting/entry';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { PostPropertyPage } from './PostPropertyPage';

const mockUseState = useState;
/** Called when a form begins. */
const mockBegin = jest.fn();
jest.mock('../useListingForm', () => ({
  useListingForm: (params: FormParams) => {
    mockUseState(() => mockBegin(params));
    return { stepProps: {} };
  },
}));
afterEach(() => jest.resetAllMocks());

const NEW = { freshProperty: true };

test.each<[string, { person?: number; params?: FormParams }, FormParams[]]>([
  ['goes on for its person', {}, [NEW]],
  ['is not handed to somebody else', { person: 2 }, [NEW, NEW]],
  ['gives way to the listing of a link', { params: { propertyId: 40 } }, [NEW, { propertyId: 40 }]],
])('after an expired session, the form %s', async (_, { person = 1, params = NEW }, expected) => {
  const { store, inStore: InStore } = start();
  const navigation = { isFocused: () => true, addListener: () => () => {} } as never;
  const page = (params: FormParams) => (
    <NavigationContext value={navigation}>
      <InStore>
        <PostPropertyPage route={{ params } as never} />
      </InStore>
    </NavigationContext>
  );
  const signIn = (id: number) =>
    act(async () => store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id } } } }));
  await signIn(1);
  const { rerender } = render(page(NEW));

  await act(async () => store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }));
  expect(screen.getByRole('button', { name: strings('app.back') })).toBeTruthy();
  rerender(page(params));
  await signIn(person);
  expect(mockBegin.mock.calls).toEqual(expected.map(form => [form]));
});
