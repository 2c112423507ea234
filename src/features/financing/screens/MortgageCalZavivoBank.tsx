import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Page } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import type { WorkValues } from '../useLoanLead';
import { StepOne } from '../widgets/loan/StepOne';
import { StepTwo } from '../widgets/loan/StepTwo';
import { LenderLogo } from '../widgets/logos';

/** The two-step form that asks the partner lender for a loan offer. */
export function MortgageCalZavivoBank({
  route: { params = {} } = {},
}: ScreenProps<'MORTGAGE_ZAVIVO_BANK_PAGE'>) {
  const navigation = useAppNavigation();
  const [isStepTwo, setIsStepTwo] = useState(false);
  const { previousScreen = consts.PDP } = params;

  const close = () => {
    trackEventName(events.FORM_CLOSED_CLICK, { closed_from: isStepTwo ? partners.form_2 : partners.form_1 });
    navigation.goBack();
  };
  /** Whoever corrects the first step finds the second as they left it. */
  const [work, setWork] = useState<WorkValues>({ age: '', employmentMode: '', monthlyIncome: '' });
  const previousStep = (typed: Partial<WorkValues>) => {
    setWork({ ...work, ...typed });
    trackEventName(events.FORM_BACK_CLICKED, { back_from: partners.form_2 });
    setIsStepTwo(false);
  };

  return (
    <Page style={styles.page}>
      <Picture source={IMAGES.BG_ZAVIVO_MORTGAGE} style={StyleSheet.absoluteFill} />
      <HeaderRow
        style={styles.header}
        start={<LenderLogo />}
        end={<RoundButton look="disc" source={ICONOGRAPHY.CLOSE} onPress={close} />}
      />
      {isStepTwo ? (
        <StepTwo {...params} previousScreen={previousScreen} start={work} previousStep={previousStep} />
      ) : (
        <StepOne previousScreen={previousScreen} nextStep={() => setIsStepTwo(true)} onClose={close} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.accentTint },
  header: { backgroundColor: tone.clear },
});
