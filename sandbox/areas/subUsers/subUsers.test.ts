import { CREATE_USER_PROFILE_URL } from '#/services/endpoints/account';
import { MY_POSTED_PROPERTIES_LIST } from '#/services/endpoints/myListings';
import { PP_ASSIGNEE_URL, PP_BASIC_URL } from '#/services/endpoints/posting';
import { LOGIN_URL, OTP_VERIFY_URL } from '#/services/endpoints/session';
import {
  DELETE_SUB_USER_URL,
  GET_SUB_USER_LIST_URL,
  INVITE_SUB_USER_URL,
} from '#/services/endpoints/subUsers';
import { serve } from '../../server/serve';
import { createWorld } from '../../world/world';
import { CODE } from '../session/accounts';

test('who accepts an invitation posts for the company, and leaves its listings behind when removed', async () => {
  const world = createWorld();
  const { address, close } = await serve(world);
  const ask = async (path: string, body?: object, authorization = '') => {
    const response = await fetch(address + path, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json', locale: 'en', authorization },
      body: JSON.stringify(body),
    });
    return response.json();
  };
  const signIn = async (phoneNumber: string) => {
    await ask(LOGIN_URL, { phoneNumber });
    return (await ask(OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: CODE })).data.token;
  };
  const manager = async (token: string) =>
    (await ask(CREATE_USER_PROFILE_URL, undefined, token)).data.superUserDetails?.role;
  const newest = async (token: string) =>
    (await ask(MY_POSTED_PROPERTIES_LIST, {}, token)).data.properties[0];
  try {
    const [company, colleague] = [await signIn('500000007'), await signIn('500000001')];
    const before = await newest(colleague);
    const invitation = { name: 'Noura', phoneNumber: '500000001', phoneNumberCountryCode: '966' };
    await ask(INVITE_SUB_USER_URL, invitation, company);
    expect(await manager(colleague)).toBeUndefined();
    await ask('/sandbox/invitation', { phoneNumber: '500000001' });
    expect(await manager(colleague)).toBe('Developer');

    const [{ id: districtId, city }] = world.districts as [(typeof world.districts)[0]];
    const { id } = (await ask(PP_BASIC_URL, { cityId: city.id, districtId }, colleague)).data;
    const posted = { postPropertyId: id, userInfo: { role: 'Developer', subuser: { fullName: 'Noura' } } };
    expect(await newest(colleague)).toMatchObject(posted);
    expect(await newest(company)).toMatchObject(posted);
    const assignee = await ask(`${PP_ASSIGNEE_URL}?id=${id}`, undefined, colleague);
    expect(assignee.data.phoneNumber).toBe('500000007');

    const [member] = (await ask(GET_SUB_USER_LIST_URL, {}, company)).data.rows;
    await ask(DELETE_SUB_USER_URL + member.id, {}, company);
    expect(await manager(colleague)).toBeUndefined();
    expect(await newest(colleague)).toEqual(before);
    expect((await ask(`${PP_ASSIGNEE_URL}?id=${id}`, undefined, colleague)).status).toBe(false);
    expect(await newest(company)).toMatchObject({ postPropertyId: id, userInfo: { role: 'Developer' } });
  } finally {
    await close();
  }
});
