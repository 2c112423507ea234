import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { FORM_LISTS } from '#/domain/requirement/form/values';
import { selectMatchMaker } from '#/features/banners/selectors';
import { trackMatchmakerClick } from '#/features/banners/state/matchNotice';
import { getNewMatchmakerBannerData } from '#/features/banners/state/propertyBanners';
import { fetchPPTypeMaster } from '#/features/posting/state/masters';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

const STEPS = [
  { glyph: ICONOGRAPHY.EDIT_FORM, text: 'app.tellUsReq' },
  { glyph: ICONOGRAPHY.CALLING, text: 'app.directCalls' },
] as const;

/** Introduces the matching with brokers, and meanwhile loads what the form needs. */
export function MMOnboardingScreen({ route }: ScreenProps<typeof routes.MM_ONBOARDING_SCREEN>) {
  const { previousScreen = consts.HOME, source = consts.HOME, isHomePage = true } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isPreviousHome = useApp(state => selectMatchMaker(state).isPreviousHome);
  useAsk(fetchPPTypeMaster({ bodyData: { types: FORM_LISTS }, headers: 'plainListing' }));
  useAsk(getNewMatchmakerBannerData());
  useEffect(() => {
    dispatch(trackMatchmakerClick({ matchmakerClickStatus: true }));
  }, [dispatch]);

  const openForm = () => {
    trackEventName(events.MM_SHARE_YOUR_REQ_CLICK, { screen_type: 'MM_screen' });
    const from = isPreviousHome ? consts.HOME : source;
    navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
      loggedInUser: false,
      isHomePage: isPreviousHome ?? isHomePage,
      entryPoint: from,
      source: from,
      screenType: consts.HOMEPAGE,
      previousScreen: isPreviousHome ? consts.HOME : previousScreen,
    });
  };
  return (
    <Page testID={testIds.SUCCESS_SCREEN_REVAMP}>
      <NewHeader
        title={strings('app.shareYourProperty')}
        handleBackNav
        handleEvents={() => trackEventName(events.MM_BACK_CLICKED)}
      />
      <PageBody>
        <Picture source={files.brokers} fit="contain" style={styles.picture} />
        <DashedLine />
        <Text role="heading" style={styles.heading}>
          {strings('app.connectWithBrokers')}
        </Text>
        {STEPS.map(({ glyph, text }) => (
          <View key={text} style={styles.step}>
            <View style={styles.glyph}>
              <Glyph name={glyph} size={22} color={tone.accent} />
            </View>
            <Text style={styles.text}>{strings(text)}</Text>
          </View>
        ))}
      </PageBody>
      <PageFoot>
        <Press look="filled" testID={testIds.SYR_BTN} text={strings('app.shareYourReq')} onPress={openForm} />
      </PageFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 260, height: 208, marginVertical: 12 },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.ink },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  glyph: { padding: 11, borderRadius: 12, backgroundColor: tone.accentTint },
  text: { ...fontSize.fontSizeMedium(), flex: 1, color: tone.slate },
});
