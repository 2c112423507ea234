import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { useBackKey } from '#/components/pages/back';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { AskSheet } from '#/components/sheets/AskSheet';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { leftToRight } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { makeCall } from '#/services/phone';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useNationalIdCheck } from '../useNationalIdCheck';
import { EwalletIamVerificationComponent } from '../widgets/EwalletIamVerificationComponent';
import { NIDVerificationComponent } from '../widgets/NIDVerificationComponent';

const BUTTONS_ONLY = { closesOnDrag: false, closesOnShade: false, closesOnBack: false };

/** The national-ID check: the user enters their ID and selects the shown number in the identity app. */
export function NIDVerification({ route }: ScreenProps<'NIDVerification'>) {
  const navigation = useAppNavigation();
  const explainer = useRef<SheetHandle>(null);
  const warning = useRef<SheetHandle>(null);

  const hasFinished = useRef(false);
  const finish = () => {
    if (hasFinished.current) return;
    hasFinished.current = true;
    const isAboveExplainer = navigation.getState().routes.at(-2)?.name === routes.EWALLET_IAM_VERIFICATION;
    navigation.dispatch(StackActions.pop(isAboveExplainer ? 2 : 1));
    route?.params?.callBackFunction?.();
  };
  const { isFetching, ...check } = useNationalIdCheck(finish, route?.params?.refused);
  const isWaiting = check.step.name === 'waiting';
  const hasPassed = check.step.name === 'success';

  const back = () => {
    if (isWaiting) warning.current?.open();
    else if (hasPassed) finish();
    else navigation.goBack();
  };
  useBackKey(back);
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isWaiting && !hasPassed });
    if (!isWaiting) warning.current?.close();
  }, [navigation, isWaiting, hasPassed]);
  const closeExplainer = () => explainer.current?.close();

  return (
    <Page>
      <NewHeader
        onClosePress={back}
        end={
          <Press
            look="link"
            text={strings('howItWorks')}
            onPress={() => explainer.current?.open()}
            style={styles.link}
            textStyle={styles.linkText}
          />
        }
      />
      <PageBody isLast={hasPassed}>
        <NIDVerificationComponent {...check} />
      </PageBody>
      {hasPassed ? null : (
        <PageFoot style={styles.help}>
          <Text style={styles.quiet}>{strings('needMorehelp')}</Text>
          <Press
            look="link"
            icon={ICONOGRAPHY.CUSTOMER_CARE}
            text={leftToRight(strings('needMoreHelpContact'))}
            onPress={() => makeCall(strings('needMoreHelpContact'))}
            style={styles.link}
            textStyle={styles.linkText}
          />
        </PageFoot>
      )}
      <Sheet ref={explainer} label={strings('howItWorks')} height={device.size.height} {...BUTTONS_ONLY}>
        <EwalletIamVerificationComponent
          header={
            <HeaderRow
              isInside
              end={<RoundButton look="disc" source={ICONOGRAPHY.CLOSE} onPress={closeExplainer} />}
              style={styles.clear}
            />
          }
          buttonTitle={strings('gotIt')}
          onPress={closeExplainer}
        />
      </Sheet>
      <AskSheet
        ref={warning}
        title={strings('completeVerification')}
        text={strings('nafathVerificationInProgress')}
        buttons={[
          { text: strings('continue'), onPress: () => warning.current?.close() },
          { text: strings('exit'), look: 'outlined', onPress: () => navigation.goBack() },
        ]}
        {...BUTTONS_ONLY}
      />
      <Loader isLoading={isFetching} loadingText={strings('loading')} />
    </Page>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 28, paddingHorizontal: 0 },
  linkText: fontSize.fontSizeRegular(),
  help: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', rowGap: 0 },
  quiet: { color: tone.quiet },
  clear: { backgroundColor: tone.clear },
});
