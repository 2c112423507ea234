import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isRTL } from '#/platform/direction';
import { imageHost } from '#/services/address';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { ZOZO_BANNER_MAP_URL } from '#/services/names/pictures';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

const OFFERS = {
  mortgage: {
    logo: () => imageHost() + strings('matchMaker.orvaneLogo'),
    text: 'srp.zavivoOffer',
    link: undefined,
    route: routes.WEBVIEW_ZAVIVO_PAGE,
    bannerType: partners.ORVANE_BANK,
    testID: undefined,
  },
  rent: {
    logo: () => ZOZO_BANNER_MAP_URL(isRTL()),
    text: 'srp_map.rentNowPayLater',
    link: 'srp_map.applyNow',
    route: routes.WEBVIEW_ZOZO_PAGE,
    bannerType: partners.ZOZO_BANK,
    testID: testIds.zozoBannerMap,
  },
} as const;

type Props = { partner: keyof typeof OFFERS; parentScreen?: string };

/** A finance partner's offer over a map. Its cross folds it to the logo, which still opens the partner's page. */
export function PartnerChip({ partner, parentScreen = '' }: Props) {
  const { logo, text, link, route, bannerType, testID } = OFFERS[partner];
  const navigation = useAppNavigation();
  const [isExpanded, setIsExpanded] = useState(true);
  const open = () => {
    navigation.push(route, { parentScreen });
    trackEventName(events.BANNER_CLICKED_EVENT, { screen_type: parentScreen, banner_type: bannerType });
  };
  const fold = () => {
    LayoutAnimation.easeInEaseOut();
    setIsExpanded(false);
  };
  return (
    <View testID={testID} style={styles.chip}>
      <Touch role="link" aria-label={strings(text)} fade={0.8} onPress={open} style={styles.offer}>
        <Picture source={logo()} fit="contain" style={styles.logo} />
        {isExpanded ? (
          <>
            <View style={styles.line} />
            <Text numberOfLines={1} style={styles.text}>
              {strings(text)}
              {link ? <Text style={styles.link}>{` ${strings(link)}`}</Text> : null}
            </Text>
          </>
        ) : null}
      </Touch>
      {isExpanded ? (
        <Touch aria-label={strings('srp_map.foldOffer')} onPress={fold} style={styles.close}>
          <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
        </Touch>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 36,
    borderRadius: 8,
    backgroundColor: tone.white,
    boxShadow: `0 2px 8px ${faded(tone.ink, 0.16)}`,
  },
  offer: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 8 },
  logo: { width: 54, height: 20 },
  line: { width: 1, height: 19, backgroundColor: tone.line },
  text: { ...fontSize.fontSizeSmall(), flexShrink: 1, color: tone.slate },
  link: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmall(), color: tone.accent },
  close: { width: 32, alignItems: 'center', justifyContent: 'center' },
});
