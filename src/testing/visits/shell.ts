import { routes } from '#/services/names/routes';
import type { FeatureVisits, Scene } from './visit';

const terms = ({ address, language }: Scene) =>
  ({
    url: `${address}/web/${language}/s/terms-and-conditions`,
    title: 'scheduleProperty.termsAndCondition',
  }) as const;

const payment = ({ address, language }: Scene) => ({
  url: `${address}/pages/payment/${language}?amount=500&card=mada&back=${encodeURIComponent(`${address}/web/return`)}`,
});

export const shell = {
  [routes.WEBVIEW_PAGE_ROUTE]: { params: terms },
  [routes.PAYMENT_WEBVIEW_PAGE_ROUTE]: { person: 'owner', params: payment },
  [routes.NEW_HEADER_WEBVIEW]: {
    params: scene => ({ ...terms(scene), headerTitle: scene.language === 'ar' ? 'الشروط' : 'Terms' }),
  },
  [routes.PAYMENT_WEBVIEW]: { person: 'owner', params: payment },
  [routes.WEBVIEW_PAGE]: { params: scene => ({ url: terms(scene).url }) },
  [routes.ZOZI_LICENSE_SCREEN]: { params: { param: 0 } },
} satisfies FeatureVisits;
