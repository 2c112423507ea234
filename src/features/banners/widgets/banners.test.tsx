import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { tone } from '#/components/theme/colors';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { BannerItem, CorvinBannerSRP, DealsBanner, ZavivoBank } from './banners';
import { DynamicBanner, MatchmakerBanner } from './managed';

jest.mock('expo-image', () => ({ Image: 'Photo' }));
const mockDone: unknown[][] = [];
jest.mock('#/services/analytics', () => ({
  trackEventName: (name: string, facts: { banner_type?: string }) => mockDone.push([name, facts.banner_type]),
}));
jest.mock('#/platform/phone', () => ({
  openAddress: (address: string) => mockDone.push(['phone', address]),
}));

const PAGE = 'https://partner.example/offer';
const partner = { arBanner: 'https://files.example/a.png', redirectionUrlAr: PAGE, bannerType: 'finance' };

function show(banner: ReactElement, content: object = {}) {
  const slices = { matchMakerReducer: () => content } as never;
  const store = makeStore({ slices, watchers: [] }, testServices);
  const navigation = {
    navigate: (...to: unknown[]) => mockDone.push(to),
    addListener: () => () => {},
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  render(
    <NavigationContext value={navigation}>
      <Provider store={store}>{banner}</Provider>
    </NavigationContext>,
  );
}

function press(banner: ReactElement, srp_2: object) {
  const rnBanners = { rnBanners: { srp_2, Orvane: partner } };
  show(banner, { bannerData: { body_content: { rnBanners } } });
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
    'a call that the phone makes',
    <CorvinBannerSRP key="" />,
    [
      [BANNER_CLICKED, 'finance'],
      ['phone', 'tel:920000000'],
    ],
    { ...partner, redirectionUrlAr: 'tel:920000000', openExternalBrowser: true },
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

/** The picture at an address comes, or can't be had. */
const end = (uri: string, how: 'load' | 'error') =>
  fireEvent(screen.UNSAFE_getAllByType('Photo' as never).find(({ props }) => props.source.uri === uri)!, how);

test.each([
  ['of its own', { mobileImage: partner.arBanner }],
  ['for its city', {}],
])('an invitation whose picture %s can’t be had leaves nothing on a page', (_, own) => {
  const mobileViewVersion2 = { image: partner.arBanner, width: 375, height: 180 };
  const ruleData = { bannerForDifferentCity: { mobileViewVersion2 } };
  const banner = [{ uid: 'requirement', isActive: true, ruleData, ...own }];
  show(<MatchmakerBanner screenType={consts.PDP} />, { matchmakerBannerData: { isActive: true, banner } });
  expect(screen.getByTestId(testIds.componentDivider)).toBeVisible();
  end(partner.arBanner, 'error');
  expect(screen.toJSON()).toBeNull();
});

test('the banners beside one whose picture can’t be had stay as they are', () => {
  const data = ['a', 'b', 'c'].map(uid => ({
    uid,
    isActive: true,
    imageAltText: uid,
    mobileImage: `https://files.example/${uid}.png`,
  }));
  show(<DynamicBanner isDiscovery data={data} />);
  end(data[1]!.mobileImage, 'load');
  end(data[0]!.mobileImage, 'error');
  expect(screen.queryByRole('button', { name: 'a' })).toBeNull();
  expect(screen.getByRole('button', { name: 'b' })).not.toHaveStyle({ backgroundColor: tone.mist });
  expect(screen.getByRole('button', { name: 'c' })).toHaveStyle({ backgroundColor: tone.mist });
});
