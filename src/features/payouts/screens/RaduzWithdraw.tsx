import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { leftToRight } from '#/services/formats';
import { makeCall, openWhastApp } from '#/services/phone';
import { getLocale, strings } from '#/services/texts';
import { IconLines } from '../widgets/IconLines';

const NEEDED = [
  [ICONOGRAPHY.USERPROFILE, 'EWallet.accountHolderName'],
  [ICONOGRAPHY.INFORMATION, 'EWallet.Iban'],
  [ICONOGRAPHY.BANK, 'EWallet.bankName'],
  [ICONOGRAPHY.DOC, 'EWallet.ibanProof'],
] as const;

/** A withdrawal through support: what to send, and how to reach them. */
export function RaduzWithdraw() {
  const phone = strings('zaruva.contact');
  return (
    <Page>
      <NewHeader title={strings('EWallet.raduzWithdraw')} handleBackNav />
      <PageBody isLast style={styles.body}>
        <View style={styles.block}>
          <Text style={styles.text}>{strings('EWallet.withdrawRequestHelp')}</Text>
          <IconLines lines={NEEDED} />
          <Text style={styles.text}>
            <Text style={styles.strong}>{strings('EWallet.note')}</Text> {strings('EWallet.withdrawNote')}
          </Text>
        </View>
        <ComponentDivider />
        <View style={styles.block}>
          <View>
            <Text role="heading" style={styles.title}>
              {strings('EWallet.reachUs')}
            </Text>
            <Text style={styles.text}>{strings('EWallet.messageOrCall')}</Text>
          </View>
          <Text style={styles.strong}>{strings('EWallet.whatsappOrCall')}</Text>
          <View style={styles.buttons}>
            <Press
              look="green"
              icon={ICONOGRAPHY.WHATSAPP}
              text={strings('zaruva.whatsappChat')}
              onPress={() => openWhastApp(phone, '', getLocale())}
              style={styles.button}
            />
            <Press
              look="soft"
              icon={ICONOGRAPHY.CALL}
              text={leftToRight(phone)}
              onPress={() => makeCall(phone)}
              style={styles.button}
            />
          </View>
          <Facts
            rows={[
              {
                icon: ICONOGRAPHY.EMAIL,
                label: strings('EWallet.writeUsAnEmail'),
                value: strings('EWallet.mailId'),
                copies: strings('Raduz.emailAddressCopied'),
              },
            ]}
          />
        </View>
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 0 },
  block: { gap: 16, paddingHorizontal: 16 },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraLarge() },
  text: { color: tone.slate },
  strong: { ...fonts.fontFamilyMedium(), color: tone.ink },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
