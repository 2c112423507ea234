/*
 * Checks that the pop-up doesn't open over another page when its projects arrive late, but waits
 * until the home page has the focus again.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { TrendingProjects } from './TrendingProjectPopup';

test('trending projects that come after somebody has gone on wait for the return to the home page', async () => {
  const { calls, navigation, onPage } = start();
  render(<TrendingProjects />, { wrapper: onPage });
  await waitFor(() => expect(calls).toHaveLength(1));
  // Hidden elements are included, as the home page may be hidden under the other one; otherwise a
  // pop-up opened there could go unnoticed.
  const popup = () =>
    screen.queryByText(strings('homeRevamp.trendingProject'), { includeHiddenElements: true });

  act(() => navigation.navigate(routes.SAVED_ITEMS_PAGE_ROUTE));
  await calls[0]?.answer({ projects: [{ id: 1, propIdentityTypeId: 96, projectInfo: {} }] });
  expect(popup()).toBeNull();
  act(() => navigation.goBack());
  await waitFor(popup);
  expect(popup()).toBeOnTheScreen();
});
