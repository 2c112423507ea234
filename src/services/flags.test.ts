import { getAll_AB_Test_Varaint_In_App, remote } from './flags';

const held: Record<string, string> = {};
jest.mock('./remoteValues', () => ({ remoteValue: (key: string) => held[key] }));
beforeEach(() => {
  for (const key of Object.keys(held)) delete held[key];
});

test('without values on the service every experiment stands on its first side', () => {
  expect(remote.getRemoteValueBoolean('is_post_property_enabled')).toBe(true);
  expect(remote.getImageDownloadConfig()).toBe(false);
  expect(getAll_AB_Test_Varaint_In_App()).toEqual({
    IS_LOGIN_VIA_WHATS_APP: 'whatsapp_variant_A',
    SRP_MATCHMAKER_BANNER_EXPERIMENT: 'control',
    PDP_MATCHMAKER_BANNER_EXPERIMENT: 'control',
    SHOW_HOME_PERSONALIZED_V2: 'home_screen_variant_A',
    AB_Test_Deals: 'deals_cta_variant_A',
    RCB_AB_TEST: false,
    DEALS_BANNER_AB: '',
    SIMILAR_PROPERTIES_SRP_AB: 'variantA',
    AB_OB_screen: 'variantB',
  });
});

test('fetched values switch sides and win over the defaults', () => {
  Object.assign(held, {
    is_post_property_enabled: 'false',
    SRP_MATCHMAKER_BANNER_EXPERIMENT: 'true',
    Home_Deals_Banner: 'variantA',
  });
  expect(remote.getRemoteValueBoolean('is_post_property_enabled')).toBe(false);
  expect(getAll_AB_Test_Varaint_In_App()).toMatchObject({
    SRP_MATCHMAKER_BANNER_EXPERIMENT: 'test',
    PDP_MATCHMAKER_BANNER_EXPERIMENT: 'control',
    DEALS_BANNER_AB: 'variantA',
  });
});

test.each([
  ['{"isFilterApiNewVersion":true}', { isFilterApiNewVersion: true }],
  ['not JSON', {}],
  ['null', {}],
  ['', {}],
])('the app configuration %j reads as a record', (text, record) => {
  held.APP_CONFIG = text;
  expect(remote.getAppConfigRemoteValue()).toEqual(record);
});
