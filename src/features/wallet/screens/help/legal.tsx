import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Touch } from '#/components/buttons/Touch';
import { HeaderRow } from '#/components/headers/HeaderRow';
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

function ClosingHeader({ title }: { title: string }) {
  const navigation = useAppNavigation();
  return (
    <HeaderRow
      start={<View style={styles.balance} />}
      title={title}
      end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={navigation.goBack} />}
    />
  );
}

/** The wallet's terms, a web page whose address the back end names. */
export function WalletTerms() {
  const dispatch = useAppDispatch();
  const { walletTnCInfo: terms, walletTnCSuccess, walletTnCFail } = useApp(selectWalletContent);
  useAsk(walletTNC());
  const uri = terms?.status ? getWalletTncUrl(terms.data, consts.TERMS_AND_CONDITIONS, consts.ONE) : '';
  const header = <ClosingHeader title={strings('login.TermsAction')} />;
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
  const { Temppara = strings('EWallet.privacyText') } = route?.params ?? {};
  return (
    <Page>
      <ClosingHeader title={strings('whastApp.privacy')} />
      <PageBody isLast>
        <Touch role="link" isLarge onPress={() => openAddress(getPrivacyUrl())}>
          <Text style={styles.paragraph}>{Temppara}</Text>
        </Touch>
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  balance: { width: 32 },
  rest: { flex: 1 },
  paragraph: { lineHeight: 22 },
});
