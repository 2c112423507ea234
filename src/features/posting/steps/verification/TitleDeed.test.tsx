import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { PP_VERIFICATION_URL } from '#/services/endpoints/posting';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { TitleDeed } from './TitleDeed';

test('whoever closes the sheet during the check finds its result in the list', async () => {
  const { calls, onPage } = start();
  const sent = () => calls.filter(({ path }) => path === PP_VERIFICATION_URL);
  const ref = createRef<SheetHandle>();
  const reload = jest.fn();
  render(<TitleDeed ref={ref} postPropertyId="7" refreshMyPPListing={reload} />, { wrapper: onPage });
  await act(async () => ref.current?.open());
  await sent()[0]?.answer({ idNumber: '1000000001', deedNumber: '444444444444' });
  const verify = () => screen.queryByRole('button', { name: strings('postProperty.success.verifyMessage2') });
  await act(async () => void fireEvent.press(verify()!));
  expect(sent()).toHaveLength(2);
  act(() => ref.current?.close());
  await waitFor(() => expect(verify()).toBeNull());
  expect(reload).not.toHaveBeenCalled();
  await sent()[1]?.answer({ isVerified: true });
  expect(reload).toHaveBeenCalledTimes(1);
});
