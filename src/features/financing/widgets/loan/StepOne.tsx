import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { stepOneValidationSchema } from '#/domain/people/rules';
import { useToken } from '#/features/session/selectors';
import { createUserProfile } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { isOtherPhone } from '#/services/phone';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { mortgageZavivoBankStepOne } from '../../state/actions';
import { useApplicant } from '../../useApplicant';
import { QuestionField } from '../fields';
import { lenderPicture } from '../logos';
import { StepCard } from './StepCard';

const BENEFICIARY = [
  { id: '1', label: 'mortgageZavivoBank.yes' },
  { id: '0', label: 'mortgageZavivoBank.no' },
] as const;

type Values = { name: string; phoneNumber: string; beneficiary: string };
type StepOneProps = { previousScreen: string; nextStep: () => void; onClose: () => void };

/** Name, number and whether the housing fund supports the applicant. A guest signs in before the next step. */
export function StepOne({ previousScreen, nextStep, onClose }: StepOneProps) {
  const dispatch = useAppDispatch();
  const token = useToken();
  const { account, busy, whenSignedIn } = useApplicant(partners.ZAVIVO_BANK);
  const held = useApp(state => state.propertyDetailReducer.mortgageStepOneData);

  const submit = ({ name, phoneNumber, beneficiary }: Values) => {
    Keyboard.dismiss();
    dispatch(mortgageZavivoBankStepOne({ fullName: name, isREDF: beneficiary, phoneNumber }));
    whenSignedIn(phoneNumber, nextStep);
  };
  const { field, values, set, problem, send } = useForm(stepOneValidationSchema, submit, {
    busy,
    start: {
      name: held?.fullName ?? '',
      phoneNumber: String(held?.phoneNumber ?? ''),
      beneficiary: String(held?.isREDF ?? ''),
    },
  });

  const trackLoaded = useEffectEvent(() => {
    const own = { bank_name: partners.ORVANE_BANK, previous_screen: previousScreen };
    if (!held?.fullName) trackEventName(events.LOAN_OFFER_PAGE_LOADED, own);
  });
  useEffect(() => trackLoaded(), []);
  useEffect(() => {
    if (token) dispatch(createUserProfile());
  }, [token, dispatch]);

  // The profile response updates the account. The form always takes the account's number, because that field
  // is locked. If a guest typed another number, the form also drops their name and their answer.
  const { fullName, phoneNumber } = account ?? {};
  const fill = useEffectEvent(() => {
    const isOthers = isOtherPhone(values.phoneNumber, phoneNumber);
    if (phoneNumber) set('phoneNumber', phoneNumber);
    if (isOthers) set('beneficiary', '');
    if (isOthers || (fullName && !values.name)) set('name', fullName ?? '');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: again when the account changes
  useEffect(() => fill(), [fullName, phoneNumber]);

  return (
    <StepCard
      title={strings('mortgageZavivoBank.basicDetails')}
      subTitle={strings('mortgageZavivoBank.stepOne')}
      progress="50%"
      picture={lenderPicture('matchMaker.aiOrvaneImg')}
      busy={busy}
      button={strings('mortgageZavivoBank.continue')}
      onBack={onClose}
      onSubmit={send}
    >
      <NameField
        {...field('name')}
        label={strings('mortgageZavivoBank.name')}
        placeholder={strings('mortgageZavivoBank.enterYourName')}
        contextMenuHidden
      />
      <MobileField
        {...field('phoneNumber')}
        label={strings('mortgageZavivoBank.mobileNumber')}
        editable={!phoneNumber}
        contextMenuHidden
      />
      <QuestionField
        title={strings('orvaneBank.beneficiaryInfo')}
        options={BENEFICIARY}
        chosen={values.beneficiary}
        onChoose={id => set('beneficiary', id)}
        error={problem('beneficiary')}
      />
    </StepCard>
  );
}
