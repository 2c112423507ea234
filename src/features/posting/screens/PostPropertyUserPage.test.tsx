import { render, screen } from '@testing-library/react-native';
import * as life from '#/platform/life';
import { PP_STEPS_URL } from '#/services/endpoints/posting';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { PostPropertyUserPage } from './PostPropertyUserPage';

test('whoever opens the page without a connection is offered their draft once it is back', async () => {
  const { calls, onPage } = start();
  const sent = () => calls.filter(({ path }) => path === PP_STEPS_URL);
  const isOnline = jest.spyOn(life, 'useOnline').mockReturnValue(false);
  const { rerender } = render(<PostPropertyUserPage />, { wrapper: onPage });
  await sent()[0]?.fail();
  // Nobody knows yet whether there is one.
  expect(screen.queryByText(strings('postProperty.lite.following'))).toBeNull();
  expect(screen.getByRole('button', { name: strings('app.retry') })).toBeTruthy();
  isOnline.mockReturnValue(true);
  rerender(<PostPropertyUserPage />);
  expect(sent()).toHaveLength(2);
  await sent()[1]?.answer({ id: 7, currentStep: 'basic_details' });
  expect(screen.getByText(strings('postProperty.onboarding.incompleteTitle'))).toBeTruthy();
});
