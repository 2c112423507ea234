/*
 * Checks that a link followed in the middle of a form does not cost the user what is typed there.
 * The form stays within reach while the link's tab is shown, and the user returns by Back or by
 * the button that offers to continue. The first test watches the results beneath the form, the
 * generated ones go through the forms of each person, and the last makes sure that one draft is
 * not open twice.
 */
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { PP_DETAILS_URL, PP_FEATURES_URL } from '../../src/services/endpoints/posting';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { resume } from '../posting/resume';
import { followLink } from '../support/door';
import { button, field, press } from '../support/find';
import { FORMS, fillIn, seeFilled } from '../support/forms';
import { back, goTo, leaveTo, start } from '../support/openAt';
import { expect, open, signedIn, test } from '../support/test';

/** Links to tabs, and their tabs. */
const LINKS = [
  ['rentals', 'Search'],
  ['projects', 'Projects'],
  ['auctions', 'Auctions'],
] as const;

test.slow();

test('the results beneath the form rest, and hold what the link has searched for', async ({
  page,
  backEnd,
}) => {
  const searches = async () => (await backEnd.requests(PROPERTIES_FILTER_URL_V6)).length;
  // Pages beneath the current one can stay in the document, so hidden cards are left out.
  const cards = page.getByTestId('virediroCard').filter({ visible: true });
  await open(page, '/', { language: 'en' });
  await cards.first().waitFor();
  await goTo(page, routes.ADD_AN_AUCTION);
  const before = await searches();
  await followLink(page, EXAMPLE_LINKS.rentals[0]);
  await expect(page.getByRole('tab', { name: 'Search', selected: true })).toBeVisible();
  await cards.first().waitFor();
  const found = await cards.first().innerText();
  await press(page, 'Continue where you left off');
  await back(page);
  await expect(page.getByRole('tab', { name: 'Search', selected: true })).toBeVisible();
  expect(await cards.first().innerText()).toBe(found);
  // The one added search is the link's own. Opening the form and coming back from it must not
  // search again.
  expect(await searches()).toBe(before + 1);
});

for (const [person, forms] of Object.entries(FORMS))
  test(`a link to a tab leaves what somebody is filling in one tap away: ${person}`, async ({
    page,
    backEnd,
  }) => {
    await signedIn(page, backEnd, PEOPLE[person as keyof typeof FORMS]);
    await start(page);
    for (const [at, [name, form]] of Object.entries(forms).entries())
      await test.step(name, async () => {
        // Tabs rotate by three and the way back alternates by two, so six forms in a row would
        // cover every pairing. The form at index 3 gets the Search tab and Back, the one at 4 the
        // Projects tab and the button.
        const [link, tab] = LINKS[at % LINKS.length]!;
        await fillIn(page, form);
        // After two links, a single step back must still reach the form.
        for (const _ of ['a message', 'the next one']) {
          await followLink(page, EXAMPLE_LINKS[link][0]);
          await expect(page.getByRole('tab', { name: tab, selected: true }).last()).toBeVisible();
        }
        if (at % 2) await back(page);
        else await press(page, 'Continue where you left off');
        await seeFilled(page, form);
        await leaveTo(page, routes.MORE_PAGE_SCREEN);
      });
  });

test('a draft is open once: whoever resumes it over its own form goes on with what is typed there', async ({
  page,
  backEnd,
}) => {
  await resume(page, backEnd, PEOPLE.owner, {
    [PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000' },
    [PP_FEATURES_URL]: { Bedroom: '3' },
  });
  const video = field(page, 'YouTube video (optional)');
  // The draft is resumed without this value, so finding it later proves that the open form was
  // shown and not a fresh copy.
  await video.fill('https://youtu.be/');
  await followLink(page, EXAMPLE_LINKS.rentals[0]);
  await press(page, 'Add');
  await page.getByText('Add a listing').last().click();
  await press(page, 'Continue');
  await expect(video).toHaveValue('https://youtu.be/');
  await back(page);
  // Two steps must be enough to reach the tabs, and no form may then be left to continue.
  await back(page);
  await expect(page.getByRole('tab', { name: 'Search', selected: true }).last()).toBeVisible();
  await expect(button(page, 'Continue where you left off')).toHaveCount(0);
});
