import type { Page } from '@playwright/test';
import * as urls from '../../src/services/endpoints/posting';
import { openAt } from '../support/openAt';
import { type BackEnd, NOT_THE_APP, signedIn } from '../support/test';

/** Saves the first steps of a draft in Riyadh at the back end, and resumes it in the app. */
export async function resume(
  page: Page,
  backEnd: BackEnd,
  phone: string,
  later: Record<string, object> = {},
) {
  const headers = { ...NOT_THE_APP, authorization: (await signedIn(page, backEnd, phone)).token };
  const call = async (url: string, method = 'GET', data?: object) =>
    (await (await page.request.fetch(url, { method, headers, data })).json()).data;
  const [city] = await call(`${urls.PP_CITY_LIST_URL}?country_id=1`);
  const [district] = await call(`${urls.PP_DISTRICT_LIST_URL}?city_id=${city.id}`);
  const { id } = await call(urls.PP_BASIC_URL, 'POST', {
    listingTypeId: '420',
    cityId: city.id,
    districtId: district.id,
  });
  for (const [url, section] of Object.entries(later)) await call(url, 'PUT', { ...section, id });
  await openAt(page, 'POST_PROPERTY_PAGE_ROUTE', {
    screen: 'POST_PROPERTY_FORM_PAGE_ROUTE',
    params: { propertyId: id, draftProperty: true },
  });
  return district as { lat: number };
}
