import * as urls from '#/services/endpoints/posting';
import { routes } from '#/services/names/routes';
import { PEOPLE } from '#/testing/visits/visit';
import { app, backEnd, install, settle, world } from './support/app';
import { bareText } from './support/bareText';
import { go, press, seeHomes, signIn } from './support/steps';

/** The walk opens only a form's first step, so this goes back through the others. */
test('every step of a broker’s draft renders', async () => {
  await install();
  await seeHomes();
  await signIn(PEOPLE.broker);
  const log: { headers: Record<string, string> }[] = await (
    await fetch(`${backEnd.address}/sandbox/log`)
  ).json();
  const authorization = log.findLast(({ headers }) => headers.authorization)?.headers.authorization ?? '';
  const save = async (method: string, url: string, section: object) => {
    const headers = { from: 'test', authorization, 'content-type': 'application/json' };
    return (
      await (await fetch(backEnd.address + url, { method, headers, body: JSON.stringify(section) })).json()
    ).data;
  };
  const [district] = world.districts;
  const { id } = await save('POST', urls.PP_BASIC_URL, {
    listingTypeId: 420,
    cityId: district?.city.id,
    districtId: district?.id,
  });
  await save('PUT', urls.PP_DETAILS_URL, {
    id,
    mainTypeId: 2,
    propertyTypeId: 401,
    possessionTypeId: 491,
    price: 45_000,
    streetInfo: [{ facingTypeId: 471, streetWidth: 20, position: 1 }],
  });
  await save('PUT', urls.PP_AMENITIES_URL, { id, authType: '2', authDocuments: ['deed.pdf'] });

  await go(routes.POST_PROPERTY_PAGE_ROUTE, {
    screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE,
    params: { propertyId: id, draftProperty: true },
  });
  for (const text of ['نوع هوية المالك', 'deed.pdf', /صور/, 'غرف النوم', 'الشارع 1', /تحريك الخريطة/]) {
    await app.screen.findAllByText(text);
    expect(bareText(app.screen.toJSON())).toEqual([]);
    await press('button', 'رجوع');
    await settle();
  }
});
