import { APP_CONFIG_URL } from '#/services/endpoints/shell';
import { ok, route } from '../../server/route';

export const startSettings = () => ({
  /** Without an envelope: what is not named here keeps the app's own default. */
  remoteValues: {
    SHOW_INTEREST_CTA_VISIBLE: true,
    Is_Similar_Properties_SRP_CARD: true,
    LOAD_IMAGES_FROM_CDN: true,
    Home_Deals_Banner: 'variantA',
  } as Record<string, unknown>,
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startSettings> {}
}

/** What the app asks for when it starts. */
export const settings = [
  route('GET', APP_CONFIG_URL, ({ origin, language }) =>
    ok({
      selvarBusinessLaunch: true,
      selvarBusinessForceLaunch: false,
      commonSelvarBusinessUrl: `${origin}/web/${language}/business`,
      selvarWhatsApp: '500000000',
      isPaymentBlocked: false,
      appleStoreUrl: `${origin}/web/${language}/app`,
      googlePlayStoreUrl: `${origin}/web/${language}/app`,
      commonUrl: `${origin}/web/${language}/app`,
    }),
  ),

  route('GET', '/gateway/v1/remote-config', ({ state }) => state.remoteValues),
  route('POST', '/sandbox/remote', ({ state, body }) => Object.assign(state.remoteValues, body)),

  // Services of other houses, which a build without their addresses finds here.
  route('POST', '/outside/v1/t', () => ({})),
];
