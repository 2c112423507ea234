import { PROPERTY_DETAIL_URL } from '#/services/endpoints/detail';
import { PROPERTIES_FILTER_URL_V6, SINGLE_PROPERTY_URL } from '#/services/endpoints/listings';
import {
  MARK_PROPERTY_AS_OCCUPIED,
  MY_POSTED_PROPERTIES_LIST,
  POST_PROPERTY_ACTIVATE_DEACTIVATE,
} from '#/services/endpoints/myListings';
import { LOGIN_URL, OTP_VERIFY_URL } from '#/services/endpoints/session';
import { serve } from '../../server/serve';
import { createWorld } from '../../world/world';
import { CODE } from '../session/accounts';

test('search, map card and detail follow what an advertiser does, and nobody else may do it', async () => {
  const { address, close } = await serve(createWorld());
  const ask = async (path: string, body?: object, authorization = '') => {
    const headers = { 'content-type': 'application/json', authorization };
    const response = await fetch(
      address + path,
      body && { method: 'POST', headers, body: JSON.stringify(body) },
    );
    return { code: response.status, ...(await response.json()) };
  };
  const signIn = async (phoneNumber: string) => {
    await ask(LOGIN_URL, { phoneNumber });
    return (await ask(OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: CODE })).data.token;
  };
  try {
    const [owner, other] = [await signIn('500000001'), await signIn('500000007')];
    const [{ id, postPropertyId }] = (await ask(MY_POSTED_PROPERTIES_LIST, {}, owner)).data.properties;
    const change = (action: string, token = owner) =>
      ask(POST_PROPERTY_ACTIVATE_DEACTIVATE, { action, propertyId: id, reasonId: 522 }, token);
    const onMarket = async () => [
      JSON.stringify(await ask(PROPERTIES_FILTER_URL_V6, { fav: [id] })).includes(`"id":${id}`),
      (await ask(SINGLE_PROPERTY_URL + id)).code,
      (await ask(`${PROPERTY_DETAIL_URL}/${id}`)).data?.propertyInfo.statusTypeId,
    ];

    expect((await change('deactivate', other)).code).toBe(404);
    expect(await onMarket()).toEqual([true, 200, 505]);
    await change('deactivate');
    expect(await onMarket()).toEqual([false, 404, undefined]);
    await change('activate');
    await ask(MARK_PROPERTY_AS_OCCUPIED, { id: postPropertyId }, owner);
    expect(await onMarket()).toEqual([true, 200, 513]);
    await ask('/sandbox/reset', {});
    expect(await onMarket()).toEqual([true, 200, 505]);
  } finally {
    await close();
  }
});
