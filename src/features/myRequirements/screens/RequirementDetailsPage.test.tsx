/*
 * Renders the details page for a signed-in user, answers its request with a failing status and
 * checks which way out is offered.
 */
import { render, screen } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { GET_SPECIFIC_REQUIREMENT } from '#/services/endpoints/requirements';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { RequirementDetailsPage } from './RequirementDetailsPage';

type Props = ScreenProps<'MY_REQUIREMENT_PAGE_DETAILS'>;

test.each([
  ['is somebody else’s', 403, false],
  ['no longer exists', 404, false],
  ['could not be read', 500, true],
])('a requirement that %s is offered once more only where that can help', async (_, status, isOffered) => {
  const { store, calls, onPage } = start();
  // Signing in comes before rendering, because a guest's failed request leads to the sign-in
  // prompt instead.
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const route = { params: { matchmakerReqId: 9 } } as Props['route'];
  render(<RequirementDetailsPage {...({ route } as Props)} />, { wrapper: onPage });
  await calls.find(({ path }) => path.startsWith(GET_SPECIFIC_REQUIREMENT))?.answer(null, status);
  const has = (name: string) => screen.queryByRole('button', { name }) !== null;
  // Exactly one button may show: 500 gives [true, false], a retry, while 403 and 404 give [false,
  // true].
  expect([has(strings('app.retry')), has(strings('lite.postRequirement.goToReqPage'))]).toEqual([
    isOffered,
    !isOffered,
  ]);
});
