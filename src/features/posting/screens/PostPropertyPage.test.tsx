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
    return { left: [], stepProps: {} };
  },
}));
afterEach(() => jest.resetAllMocks());

const NEW = { freshProperty: true };

test.each([
  ['goes on for its person', 1, [NEW]],
  ['is not handed to somebody else', 2, [NEW, NEW]],
])('after an expired session, the form %s', async (_, person, expected) => {
  const { store, inStore: InStore } = start();
  const navigation = { isFocused: () => true, addListener: () => () => {} } as never;
  const signIn = (id: number) =>
    act(async () => store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id } } } }));
  await signIn(1);
  render(
    <NavigationContext value={navigation}>
      <InStore>
        <PostPropertyPage route={{ params: NEW } as never} />
      </InStore>
    </NavigationContext>,
  );

  await act(async () => store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }));
  expect(screen.getByRole('button', { name: strings('app.back') })).toBeTruthy();
  await signIn(person);
  expect(mockBegin.mock.calls).toEqual(expected.map(form => [form]));
});
