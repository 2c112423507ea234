import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { BannerItem, CorvinBannerSRP, DealsBanner, ZavivoBank } from './banners';

const mockDone: unknown[][] = [];
jest.mock('#/services/analytics', () => ({
  trackEventName: (name: string, facts: { banner_type?: string }) => mockDone.push([name, facts.banner_type]),
}));
jest.mock('#/platform/phone', () => ({
  openAddress: (address: string) => mockDone.push(['phone', address]),
}));

const PAGE = 'https://partner.example/offer';
const partner = { arBanner: 'https://files.example/a.png', redirectionUrlAr: PAGE, bannerType: 'finance' };

function press(banner: ReactElement, srp_2: object) {
  const rnBanners = { rnBanners: { srp_2, Orvane: partner } };
  const matchMakerReducer = () => ({ bannerData: { body_content: { rnBanners } } });
  const store = makeStore({ slices: { matchMakerReducer } as never, watchers: [] }, testServices);
  const navigate = (...to: unknown[]) => mockDone.push(to);
  render(
    <NavigationContext value={{ navigate } as unknown as ComponentProps<typeof NavigationContext>['value']}>
      <Provider store={store}>{banner}</Provider>
    </NavigationContext>,
  );
  fireEvent.press(screen.getByRole('button'));
  return mockDone.splice(0);
}

const { BANNER_CLICKED, BANNER_CLICKED_EVENT } = events;
const { WEBVIEW_PAGE, WEBVIEW_ZAVIVO_PAGE, DEALS_PAGE_ROUTE, MM_ONBOARDING_SCREEN } = routes;

test.each<[string, ReactElement, unknown[][], object?]>([
  [
    'the finance partner',
    <CorvinBannerSRP key="" />,
    [
      [BANNER_CLICKED, 'finance'],
      [WEBVIEW_PAGE, { url: PAGE }],
    ],
  ],
  [
    'the finance partner, outside of the app',
    <CorvinBannerSRP key="" />,
    [
      [BANNER_CLICKED, 'finance'],
      ['phone', PAGE],
    ],
    { ...partner, openExternalBrowser: true },
  ],
  [
    'a link that is no page',
    <CorvinBannerSRP key="" />,
    [[BANNER_CLICKED, 'finance']],
    { ...partner, redirectionUrlAr: 'javascript:alert(1)' },
  ],
  [
    'the bank',
    <ZavivoBank key="" parentScreen="here" />,
    [
      [BANNER_CLICKED_EVENT, 'Orvane'],
      [WEBVIEW_ZAVIVO_PAGE, { parentScreen: 'here' }],
    ],
  ],
  ['deals', <DealsBanner key="" />, [[BANNER_CLICKED_EVENT, 'DEALS'], [DEALS_PAGE_ROUTE]]],
  [
    'a card of the home page',
    <BannerItem key="" item={{ card_type: 'requirement', cta_route: MM_ONBOARDING_SCREEN }} />,
    [[BANNER_CLICKED, 'requirement'], [MM_ONBOARDING_SCREEN]],
  ],
  [
    'a card that names no page of the app',
    <BannerItem key="" item={{ card_type: 'new', cta_route: 'Tomorrow' }} />,
    [[BANNER_CLICKED, 'new']],
  ],
  [
    'the card of master plans',
    <BannerItem key="" item={{ card_type: events.MASTERPLAN, cta_route: MM_ONBOARDING_SCREEN }} />,
    [
      [BANNER_CLICKED, 'finance'],
      [WEBVIEW_PAGE, { url: PAGE }],
    ],
  ],
])('a press on %s', (_, banner, expected, srp_2 = partner) => {
  expect(press(banner, srp_2)).toEqual(expected);
});
