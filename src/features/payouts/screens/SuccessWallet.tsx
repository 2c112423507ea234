import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { topInset } from '#/components/headers/HeaderRow';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { useWalletEvent } from '#/features/wallet/events';
import { getWalletDetails } from '#/features/wallet/state/actions';
import { useWallet } from '#/features/wallet/state/walletState';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAsk } from '#/state/useAsk';
import { IconLines } from '../widgets/IconLines';

const USES = [
  [ICONOGRAPHY.EWALLET, 'EWallet.eWalletAccountDescription'],
  [ICONOGRAPHY.TRANSFER, 'EWallet.eWalletFundTransferDescription'],
] as const;

/** Welcomes a new wallet and shows its own account. */
export function SuccessWallet({ route }: ScreenProps<'SUCCESS_WALLET_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const track = useWalletEvent(consts.PROFILE);
  const details = useWallet('profileData')?.data;
  useAsk(!details && getWalletDetails());
  const getStarted = () => {
    track(events.GET_STARTED_CLICK);
    if (route?.params?.navigateFrom) navigation.replace(routes.CONFIRM_PAYMENT);
    else navigation.replace(routes.WALLET_DESIGN);
  };

  return (
    <Page>
      <View style={styles.banner}>
        <View style={styles.words}>
          <View style={styles.disc}>
            <Glyph name={ICONOGRAPHY.CHECK} size={14} color={tone.green} />
          </View>
          <Text role="heading" style={styles.title}>
            {strings('EWallet.successMsg')}
          </Text>
        </View>
        <Glyph name={ICONOGRAPHY.EWALLET} size={72} color={tone.accentLine} />
        <RoundButton
          look="glass"
          source={ICONOGRAPHY.CLOSE}
          onPress={navigation.goBack}
          style={styles.close}
        />
      </View>
      <View style={styles.sheet}>
        <PageBody>
          <IconLines lines={USES} />
          <Divider />
          {details ? (
            <View>
              <Text role="heading" style={styles.heading}>
                {strings('EWallet.eWalletDetails')}
              </Text>
              <Facts
                rows={[
                  { label: strings('EWallet.accountName'), value: details.accountName },
                  { label: strings('EWallet.bankName'), value: details.bankName },
                  { label: strings('EWallet.accountNo'), value: details.bban, copies: true },
                  { label: strings('EWallet.ibanNo'), value: details.viban, copies: true },
                ]}
              />
              <Text style={styles.note}>{strings('EWallet.eWalletDetailsDescription')}</Text>
            </View>
          ) : null}
        </PageBody>
      </View>
      <PageFoot>
        <Press look="filled" text={strings('EWallet.getStarted')} onPress={getStarted} />
      </PageFoot>
    </Page>
  );
}

const CORNER = 24;

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: topInset() + 12,
    paddingBottom: CORNER + 16,
    paddingHorizontal: 16,
    backgroundColor: tone.accent,
  },
  words: { flex: 1, gap: 8 },
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.white,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.white },
  close: { alignSelf: 'flex-start' },
  sheet: {
    flex: 1,
    marginTop: -CORNER,
    paddingTop: 8,
    borderTopStartRadius: CORNER,
    borderTopEndRadius: CORNER,
    backgroundColor: tone.white,
  },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  note: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
