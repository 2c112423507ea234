import { GET_SPECIFIC_REQUIREMENT } from '../../src/services/endpoints/requirements';
import { LOGOUT_API_URL } from '../../src/services/endpoints/session';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { goTo } from '../support/openAt';
import { expect, test } from '../support/test';
import { start } from './steps';

test('a session that ends at a requirement’s card does not come back without a code', async ({
  page,
  backEnd,
}) => {
  await start(page, backEnd);
  await goTo(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
  const card = page.getByTestId(testIds.OPEN_REQUIREMENT).first();
  await backEnd.fault(GET_SPECIFIC_REQUIREMENT, { status: 401, times: 1 });
  await card.click();
  await expect.poll(() => backEnd.requests(LOGOUT_API_URL)).toHaveLength(1);
  // The page asks once more, as a guest's.
  const asked = () => backEnd.requests(GET_SPECIFIC_REQUIREMENT);
  await expect.poll(asked).toHaveLength(2);
  expect((await asked()).filter(({ query }) => query.source)).toEqual([]);
  await goTo(page, routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});
