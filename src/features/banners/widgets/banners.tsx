import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { PromoBanner } from '#/components/lists/PromoBanner';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { BannerCard } from '#/domain/content/banners';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { openAddress } from '#/platform/phone';
import { BREVAN_FINANCE_APP_URL } from '#/services/address';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { pictures } from '#/services/names/pictures';
import { destinationOf, isRoute, routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { goTo, useAppNavigation, useWebLink } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectMatchMaker } from '../selectors';
import { getMatchmakerBannerData } from '../state/propertyBanners';
import { usePropertyBanners } from '../usePropertyBanners';

const facts = (screen_type: string, banner_type: string | undefined, banner_position: number) => ({
  screen_type,
  banner_type,
  banner_position,
});

/** What the content service says of a banner; asked for while it is not held. */
function useManaged(name: 'srp_2' | 'Orvane') {
  const held = useApp(state => selectMatchMaker(state).bannerData);
  // The rows of a list come and go: after a refusal, those that show again don't ask again.
  const [wasRefused] = useState(
    useApp(state => state.answers.last.GET_MATCHMAKER_BANNER_DATA_REQUEST?.end === 'failed'),
  );
  useAsk(!held && !wasRefused && getMatchmakerBannerData());
  return held?.body_content?.rnBanners?.rnBanners?.[name] ?? {};
}

type Placed = { parentScreen?: string; paddingHorizontal?: number };

/** The finance partner's banner. */
export function CorvinBannerSRP({ parentScreen = '', paddingHorizontal = 20 }: Placed) {
  const openLink = useWebLink();
  const { width = 335, height = 160, ...banner } = useManaged('srp_2');
  const url = isRTL() ? banner.redirectionUrlAr : banner.redirectionUrlEn;
  return (
    <PromoBanner
      testID={testIds.corvinFinanceBanner}
      picture={isRTL() ? banner.arBanner : banner.enBanner}
      ratio={width / height}
      label={strings('srp.zavivoOffer')}
      event={[events.BANNER_CLICKED, facts(parentScreen, banner.bannerType, 1)]}
      onPress={() => openLink(url, banner.openExternalBrowser)}
      style={{ marginHorizontal: paddingHorizontal }}
    />
  );
}

/** The finance app's banner; it takes no room before its picture has come. */
export function BrevanFinance({ parentScreen = '' }: { parentScreen?: string }) {
  const [isLoaded, setIsLoaded] = useState(false);
  if (!flags.IS_BREVAN_FINANCE_BANNER_ENABLED) return null;
  const isInResults = parentScreen === consts.SRP_LIST_PAGE;
  const height = isInResults ? (device.size.width * 268) / 398 : 230;
  return (
    <PromoBanner
      testID={testIds.brevanFinanceBanner}
      picture={pictures.BREVAN_FINANCE_BANNER_URL}
      ratio={device.size.width / height}
      fit={isInResults ? 'cover' : 'contain'}
      label={strings('srp.zavivoOffer')}
      event={[events.BANNER_CLICKED, facts(parentScreen, 'brevan_finance_banner', 1)]}
      onPress={() => openAddress(BREVAN_FINANCE_APP_URL)}
      onLoadEnd={() => setIsLoaded(true)}
      style={isLoaded ? undefined : styles.folded}
    />
  );
}

type DealsProps = { valueAB?: string; screenType?: string };

/** Leads to the deals; its picture depends on the side of an experiment. */
export function DealsBanner({ valueAB, screenType = '' }: DealsProps) {
  const navigation = useAppNavigation();
  const isFlat = valueAB === consts.DEALS_BANNER_VARIANT_A;
  return (
    <PromoBanner
      testID={testIds.dealsBannerContainer}
      picture={pictures[`DEALS_BANNER_${isFlat ? 'A' : 'B'}${isRTL() ? '_ar' : ''}`]}
      ratio={343 / (isFlat ? 80 : 124)}
      fit="contain"
      label={strings('deals.deals')}
      event={[events.BANNER_CLICKED_EVENT, facts(screenType, consts.DEALS, 1)]}
      onPress={() => navigation.navigate(routes.DEALS_PAGE_ROUTE)}
      style={styles.inset}
    />
  );
}

type BankProps = Placed & {
  item?: Pick<BannerCard, 'mobileImage' | 'imageAltText' | 'ruleData'>;
  position?: number;
  onFail?: () => void;
};

/** The partner bank's banner: an entry of managed content, or the bank's own picture. */
export function ZavivoBank({
  parentScreen = '',
  paddingHorizontal = 20,
  item,
  position = 1,
  onFail,
}: BankProps) {
  const navigation = useAppNavigation();
  const { width = 335, height = 180, arBanner, enBanner } = useManaged('Orvane');
  const { height: isTall, event_name = partners.ORVANE_BANK } = item?.ruleData ?? {};
  const room = device.size.width - 2 * paddingHorizontal;
  return (
    <PromoBanner
      picture={item?.mobileImage || (isRTL() ? arBanner : enBanner)}
      ratio={isTall ? room / (0.48 * device.size.width) : width / height}
      fit="contain"
      label={item?.imageAltText || strings('srp.zavivoOffer')}
      event={[events.BANNER_CLICKED_EVENT, facts(parentScreen, event_name, position)]}
      onPress={() => navigation.navigate(routes.WEBVIEW_ZAVIVO_PAGE, { parentScreen })}
      onFail={onFail}
      style={{ marginHorizontal: paddingHorizontal }}
    />
  );
}

/** The banner of the partner with whom rent is paid in instalments: an entry of managed content, or its own picture. */
export function RentZozoBanner({
  parentScreen = '',
  paddingHorizontal = 16,
  item,
  position = 1,
  onFail,
}: BankProps) {
  const navigation = useAppNavigation();
  const usualPicture = usePropertyBanners(!item?.mobileImage)?.body_content?.imageUrlForSrpHome?.imageUrlApp;
  const { event_name = partners.ZOZO_BANK, width, height } = item?.ruleData ?? {};
  return (
    <PromoBanner
      testID={testIds.zozoBanner}
      picture={item?.mobileImage || usualPicture}
      ratio={width && height ? width / height : 375 / 180}
      fit="contain"
      label={item?.imageAltText || strings('srp_map.rentNowPayLater')}
      event={[events.BANNER_CLICKED_EVENT, facts(parentScreen, event_name, position)]}
      onPress={() => navigation.push(routes.WEBVIEW_ZOZO_PAGE, { parentScreen })}
      onFail={onFail}
      style={{ marginHorizontal: paddingHorizontal }}
    />
  );
}

/** A card of the home page, as the back end sends it. */
export type HomeCard = Partial<Record<'card_type' | 'title' | 'btn_title' | 'image' | 'cta_route', string>>;

/** Leads from the home page to another part of the app. */
export function BannerItem({ item = {}, index = 0 }: { item?: HomeCard; index?: number }) {
  const navigation = useAppNavigation();
  const { card_type, title, btn_title, image, cta_route } = item;
  if (card_type === events.MASTERPLAN) return <CorvinBannerSRP paddingHorizontal={0} />;
  const open = () => {
    trackEventName(events.BANNER_CLICKED, facts(events.HOME_SCREEN, card_type, index));
    if (isRoute(cta_route)) goTo(navigation.navigate, destinationOf(cta_route));
  };
  return (
    <Touch
      aria-label={[title, btn_title].filter(Boolean).join(', ')}
      fade={0.85}
      onPress={open}
      style={styles.card}
    >
      <View style={styles.words}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        <View style={styles.button}>
          <Text numberOfLines={2} style={styles.buttonText}>
            {btn_title}
          </Text>
          <Picture source={ICONOGRAPHY.ARROW_BACK} mirror="ltr" size={14} tint={tone.accent} />
        </View>
      </View>
      <Picture source={image} style={styles.picture} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  folded: { height: 0, aspectRatio: undefined },
  inset: { marginHorizontal: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 185,
    paddingHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: tone.accentTint,
  },
  words: { flex: 7, alignItems: 'flex-start', gap: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.accent,
  },
  buttonText: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeRegular(),
    flexShrink: 1,
    color: tone.accent,
  },
  picture: { flex: 4, height: 143, borderRadius: 12 },
});
