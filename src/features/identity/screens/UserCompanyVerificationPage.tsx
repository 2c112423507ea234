import { Field } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import { userCompanyNameValidation } from '#/domain/people/rules';
import { useProblem } from '#/features/session/signIn';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { actionResetGivenKey, actionSaveCompanyName } from '../state/lister';
import { type GateProps, ListerFrame } from '../widgets/ListerFrame';

const SETTLED = { companyNameSaveSuccess: false, companyNameSaveErrorData: null, companyNameSaveFail: false };

/** The posting gate's step for a verified company, which must give its name. */
export function UserCompanyVerificationPage({ callprofileData, backClick }: GateProps) {
  const dispatch = useAppDispatch();
  const { tell } = useProblem();
  const saving = useAnswer(actionSaveCompanyName.type, {
    ok() {
      callprofileData();
      dispatch(actionResetGivenKey(SETTLED));
    },
    failed(message) {
      if (!message) return;
      tell(message);
      dispatch(actionResetGivenKey(SETTLED));
    },
  });
  const { field, send } = useForm<{ companyName: string }>(
    userCompanyNameValidation as never,
    bodyData => saving.send({ data: { bodyData } }),
    { start: { companyName: '' }, busy: saving.busy },
  );
  return (
    <ListerFrame
      backClick={backClick}
      question={strings('postProperty.userVerification.companyNameTitle')}
      button={{ text: strings('postProperty.userVerification._verify'), onPress: () => send() }}
      isLoading={saving.busy}
    >
      <Field
        {...field('companyName')}
        label={strings('postProperty.userVerification.companyName')}
        returnKeyType="done"
        onSubmitEditing={() => send()}
      />
    </ListerFrame>
  );
}
