import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { type LegalPage, privacyPage, termsPage } from '#/services/legalPages';
import { routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { Text } from './Text';
import { TextLink } from './TextLink';

type PageLinks = { navigation?: Pick<Navigation, 'navigate'> };

/** The consent line with links to the terms and the privacy policy, at the foot of a page. */
export const PrivacyAndTermCondition = ({ navigation }: PageLinks) => {
  const open = (page: LegalPage) => () =>
    navigation?.navigate(routes.WEBVIEW_PAGE_ROUTE, { ...page, isBack: false });
  return (
    <Text style={styles.agreement}>
      {strings('login.byContinueIAgree')}
      {'\n'}
      <TextLink onPress={open(termsPage())}>{strings('whastApp.termConditions')}</TextLink>{' '}
      {/* In Arabic this word is written together with the next. */}
      {strings('login.and')}
      {isRTL() ? '' : ' '}
      <TextLink onPress={open(privacyPage())}>{strings('login.privacy')}</TextLink>.
    </Text>
  );
};

const styles = StyleSheet.create({
  agreement: {
    ...fontSize.fontSizeRegular(),
    lineHeight: 22,
    paddingHorizontal: 16,
    paddingBottom: device.insets.bottom || 32,
    textAlign: 'center',
    color: tone.ink,
  },
});
