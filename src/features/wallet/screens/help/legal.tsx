import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { PageFailure, PageLoader, WebPage } from '#/components/pages/WebPage';
import { Text } from '#/components/words/Text';
import { getWalletTncUrl } from '#/domain/content/content';
import { openAddress } from '#/platform/phone';
import { getPrivacyUrl } from '#/services/address';
import { consts } from '#/services/names/consts';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectWalletContent, walletTNC } from '../../state/content';

/** The wallet's terms, a web page whose address the back end names. */
export function WalletTerms() {
  const dispatch = useAppDispatch();
  const { walletTnCInfo: terms, walletTnCSuccess, walletTnCFail } = useApp(selectWalletContent);
  useAsk(walletTNC());
  const navigation = useAppNavigation();
  const uri = terms?.status ? getWalletTncUrl(terms.data, consts.TERMS_AND_CONDITIONS, consts.ONE) : '';
  const header = <SimpleCustomHeader title={strings('login.TermsAction')} onClose={navigation.goBack} />;
  if (uri) return <WebPage isTitled source={{ uri }} header={header} />;
  return (
    <Page>
      {header}
      <View style={styles.rest}>
        {walletTnCSuccess || walletTnCFail ? (
          <PageFailure onRetry={() => dispatch(walletTNC())} />
        ) : (
          <PageLoader isLoading />
        )}
      </View>
    </Page>
  );
}

/** One paragraph, which leads to the whole privacy policy. */
export function PrivacyPage({ route }: ScreenProps<'PRIVACY_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const { Temppara = strings('EWallet.privacyText') } = route?.params ?? {};
  return (
    <Page>
      <SimpleCustomHeader title={strings('whastApp.privacy')} onClose={navigation.goBack} />
      <PageBody isLast>
        <Touch role="link" isLarge onPress={() => openAddress(getPrivacyUrl())}>
          <Text style={styles.paragraph}>{Temppara}</Text>
        </Touch>
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  paragraph: { lineHeight: 22 },
});
