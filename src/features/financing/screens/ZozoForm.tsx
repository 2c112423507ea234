import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { stepZozoValidationSchema } from '#/domain/people/rules';
import { useProblem } from '#/features/session/signIn';
import { useCreation } from '#/features/unsettled/useCreation';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params as names } from '#/services/names/params';
import { partners } from '#/services/names/partners';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { isOtherPhone } from '#/services/phone';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { occupationOf, RENT_OCCUPATIONS } from '../occupations';
import { zozoFormSubmit } from '../state/actions';
import { useApplicant } from '../useApplicant';
import { AmountField, QuestionField } from '../widgets/fields';
import { ZozoHeader } from '../widgets/ZozoHeader';

export type RentParams = {
  parentScreen?: string;
  /** The yearly rent, and the monthly payment that is offered in its place. */
  expectedRent?: Id;
  monthlyRentEMI?: Id;
  propertyId?: Id;
  /** Called when the form closes after an accepted lead. */
  onAccepted?: () => void;
};

type Values = { name: string; phoneNumber: string; monthlyIncome: string; employmentMode: Id };

/** The application for rent now, pay later. A guest's lead goes out as soon as they have signed in. */
export function ZozoForm({ route: { params = {} } = {} }: ScreenProps<'ZOZO_FORM'>) {
  const { parentScreen, expectedRent = '', monthlyRentEMI = '', propertyId, onAccepted } = params;
  const navigation = useAppNavigation();
  const { tell, clear } = useProblem();
  const applicant = useApplicant(partners.ZOZO_FORM, { includeUserData: 'false' });
  const track = (event: string, more?: object) => {
    trackEventName(event, { source: partners.ZOZO_FORM, [names.SCREEN_TYPE]: parentScreen }, more);
  };
  const trackLoaded = useEffectEvent(() => navigation.isFocused() && track(events.ZOZO_PAGE_LOADED));
  useEffect(() => {
    trackLoaded();
  }, []);

  const lead = useCreation(zozoFormSubmit.type, {
    isCase: true,
    ok({ status, message }) {
      if (status !== true) return tell(message);
      navigation.goBack();
      onAccepted?.();
    },
    failed: tell,
  });
  const submit = ({ name: fullName, phoneNumber, monthlyIncome, employmentMode: mode }: Values) => {
    Keyboard.dismiss();
    clear();
    const tenant = { fullName, phoneNumber, employmentMode: occupationOf(RENT_OCCUPATIONS, mode)?.slug };
    const isListing = parentScreen === consts.PDP;
    const rentFinanceLeadData = {
      ...tenant,
      monthlyIncome,
      propertyPrice: expectedRent,
      sourceModule: isListing ? consts.PDP : testIds.LANDINGPAGE,
      monthlyPayment: monthlyRentEMI,
      entityId: isListing ? propertyId : null,
    };
    applicant.whenSignedIn(phoneNumber, () => {
      track(events.ZOZO_FORM_SUBMIT, { monthly_income: monthlyIncome, emp_mode: tenant.employmentMode });
      lead.send({ data: { param: rentFinanceLeadData } });
    });
  };
  const { field, values, set, reset, problem, send } = useForm(stepZozoValidationSchema, submit, {
    busy: applicant.busy || lead.busy,
  });

  // The account's name and number replace those that a guest typed; a new account has no name yet. The other
  // fields stay, for a second try if the server refuses the lead. If somebody else has signed in, all are cleared.
  const { fullName, phoneNumber } = applicant.account ?? {};
  const takeAccount = useEffectEvent(() => {
    if (isOtherPhone(values.phoneNumber, phoneNumber)) reset();
    if (fullName) set('name', fullName);
    if (phoneNumber) set('phoneNumber', phoneNumber);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each account
  useEffect(() => takeAccount(), [phoneNumber]);

  return (
    <Page>
      <NewHeader handleBackNav backLook="disc" containerViewStyle={styles.bar} />
      <PageBody style={styles.body}>
        <ZozoHeader />
        <View testID={testIds.headerDetail} style={styles.inset}>
          <Text role="heading" style={styles.title}>
            {strings('zozo.shareYourDetails')}
          </Text>
          <Text style={styles.line}>{strings('zozo.toGetcallback')}</Text>
        </View>
        <View testID={testIds.zozoFill} style={[styles.inset, styles.fields]}>
          <NameField {...field('name')} label={strings('zozo.fullName')} contextMenuHidden />
          <MobileField
            {...field('phoneNumber')}
            label={strings('mortgageZavivoBank.mobileNumber')}
            editable={!phoneNumber}
            contextMenuHidden
          />
          <AmountField {...field('monthlyIncome')} contextMenuHidden />
          <QuestionField
            title={strings('zozo.employmentMode')}
            options={RENT_OCCUPATIONS}
            chosen={values.employmentMode}
            onChoose={id => set('employmentMode', id)}
            error={problem('employmentMode')}
          />
        </View>
      </PageBody>
      <PageFoot>
        <Press
          look="filled"
          testID={testIds.submitZozo}
          text={strings('mortgageZavivoBank.submit')}
          busy={applicant.busy}
          onPress={() => send()}
        />
      </PageFoot>
      <Sending isOn={lead.busy} />
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: tone.accentTint },
  body: { padding: 0 },
  inset: { paddingHorizontal: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  line: { color: tone.quiet },
  fields: { gap: 6 },
});
