import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { PageBody } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getFormattedPhoneNumber } from '#/domain/reservation/texts';
import {
  type AuctionEntry,
  getContactDetails,
  selectAuctionSupport,
} from '#/features/auctions/state/support';
import { useWalletEvent } from '#/features/wallet/events';
import { selectWalletContent, WalletAuctionContact } from '#/features/wallet/state/content';
import { tagUxScreenName, trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { makeCall, openWhastApp } from '#/services/phone';
import type { ScreenProps } from '#/services/screens';
import { getLocale, strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { centreNumbers, groupedNumber } from '../numbers';
import { ContentPage } from '../widgets/ContentPage';

const Contact = ({ words, children }: { words?: string; children: ReactNode }) => (
  <PageBody isLast style={styles.page}>
    <Picture source={files.support} fit="contain" style={styles.picture} />
    {words ? <Text style={styles.words}>{words}</Text> : null}
    {children}
  </PageBody>
);

const walletContact = (state: AppState) => {
  const info = selectWalletContent(state).walletAuctionInfo;
  return info?.status ? info.data?.[0] : undefined;
};

/** The support line of the e-wallet. */
export function WalletContactPage({ route }: ScreenProps<'WALLET_CONTACT_PAGE_ROUTE'>) {
  const track = useWalletEvent();
  const call = (number: string) => {
    if (route?.params?.isEWalletHelpItems) track(events.CALL_CONTACT_US_CLICKED);
    makeCall(number);
  };
  return (
    <ContentPage title={strings('auctionMenu.contactUs')} load={WalletAuctionContact} read={walletContact}>
      {({ entity_exfield1: words, entity_exfield2: number }) => (
        <Contact words={words}>
          {number ? (
            <Press
              look="filled"
              icon={ICONOGRAPHY.CALL}
              text={leftToRight(getFormattedPhoneNumber(number))}
              aria-label={`${strings('action.call')} ${leftToRight(getFormattedPhoneNumber(number))}`}
              style={styles.call}
              onPress={() => call(number)}
            />
          ) : null}
        </Contact>
      )}
    </ContentPage>
  );
}

const centreEntries = (state: AppState) => selectAuctionSupport(state).contactDetailsData?.data;

const told = { screen_type: consts.CONTACT_PAGE_SRP };

function CentreContact({ entries }: { entries: readonly AuctionEntry[] }) {
  const { enquiries, chat, call } = centreNumbers(entries);
  const write = () => {
    trackEventName(events.CHAT_NOW_CLICKED, told);
    trackEventName(events.WHATSAPP_REDIRECT);
    openWhastApp(chat, '', getLocale());
  };
  const dial = () => {
    if (call) makeCall(call);
    trackEventName(events.CALL_US_CLICKED, told);
  };
  return (
    <Contact words={strings('zaruva.reachOutToUs')}>
      {enquiries ? (
        <View style={styles.line}>
          <Text style={styles.number}>{leftToRight(groupedNumber(enquiries))}</Text>
          <Text style={styles.hours}>{strings('zaruva.callTime')}</Text>
        </View>
      ) : null}
      <View style={styles.buttons}>
        <Press
          look="green"
          icon={ICONOGRAPHY.WHATSAPP}
          text={strings('zaruva.whatsApp')}
          style={styles.button}
          onPress={write}
        />
        <Press
          look="filled"
          icon={ICONOGRAPHY.CALL}
          text={strings('zaruva.callus')}
          style={styles.button}
          onPress={dial}
        />
      </View>
    </Contact>
  );
}

/** The support line of the government's auction centre. */
export function ZaruvaContactPage() {
  useEffect(() => tagUxScreenName('Auction Contact us screen'), []);
  return (
    <ContentPage title={strings('zaruva.zaruvaContactUs')} load={getContactDetails} read={centreEntries}>
      {entries => <CentreContact entries={entries} />}
    </ContentPage>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  picture: { width: 240, height: 192, marginTop: 16 },
  words: { ...fontSize.fontSizeMedium(), lineHeight: 24, textAlign: 'center', color: tone.slate },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  hours: { color: tone.quiet },
  call: { alignSelf: 'stretch' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  button: { flex: 1 },
});
