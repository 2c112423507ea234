import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useIsSendingIdentity } from '#/features/identity/selectors';
import { useIdentityCheck } from '#/features/identity/useIdentityCheck';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { useWalletEvent } from '#/features/wallet/events';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useEntrant } from '../entrant';
import { Steps } from '../widgets/Steps';

/** The two steps to a wallet. Once both are done, the auction beneath goes on with the registration. */
export const AuctionParticipate = ({ route }: ScreenProps<'AUCTION_PARTICIPATE'>) => (
  <Page>
    <NewHeader handleBackNav />
    <SignedInOnly reason="signInTo.register">
      <Participation auctionId={route?.params?.auctionId} />
    </SignedInOnly>
  </Page>
);

function Participation({ auctionId }: { auctionId?: number }) {
  const navigation = useAppNavigation();
  const { isVerified, hasWallet } = useEntrant();
  const isSendingIdentity = useIsSendingIdentity();
  const track = useWalletEvent(consts.BID_PLACEMENT);
  const startIdentityCheck = useIdentityCheck({
    inApp: true,
    needs: 'identity',
    done: () => {},
  });

  const openWalletStep = () => {
    if (hasWallet) navigation.goBack();
    else navigation.navigate(routes.INTRO_EWALLET_PAGE_ROUTE, { auctionId, isVerified: true });
  };
  const onPressCompleteStep = () => {
    track(isVerified ? events.CREATE_WALLET_CLICK : events.CONTINUE_IAM_VERIFICATION, {
      screenType: consts.BID_PLACEMENT,
    });
    if (isVerified) openWalletStep();
    else startIdentityCheck();
  };

  return (
    <>
      <PageBody>
        <View style={styles.words}>
          <Text role="heading" style={styles.title}>
            {strings('auctionParticipate.title')}
          </Text>
          <Text style={styles.text}>{strings('auctionParticipate.text')}</Text>
        </View>
        <Picture source={files.verified} fit="contain" style={styles.picture} />
        <Steps
          current={!isVerified ? 1 : hasWallet ? 3 : 2}
          steps={[
            {
              title: strings('auctionNotification.verifyIdentity'),
              text: strings('auctionNotification.iAmService'),
              done: strings('auctionNotification.verified'),
            },
            {
              title: strings('auctionParticipate.createWallet'),
              text: strings('auctionParticipate.createWalletText'),
              done: strings('auctionParticipate.created'),
            },
          ]}
        />
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          text={strings(
            !isVerified
              ? 'auctionNotification.verifyIAMService'
              : hasWallet
                ? 'auctionParticipate.goOn'
                : 'EWallet.createEWallet',
          )}
          onPress={onPressCompleteStep}
        />
      </PageFoot>
      <Loader isLoading={isSendingIdentity} />
    </>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 220, height: 176 },
  words: { gap: 4 },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXLarge() },
  text: { color: tone.quiet },
});
