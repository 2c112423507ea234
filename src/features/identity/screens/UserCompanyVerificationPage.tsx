import { Field } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import { userCompanyNameValidation } from '#/domain/people/rules';
import { useProblem } from '#/features/session/signIn';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { actionSaveCompanyName } from '../state/lister';
import { type GateProps, ListerFrame } from '../widgets/ListerFrame';

/** The posting gate's step for a verified company, which must give its name. */
export function UserCompanyVerificationPage({ callprofileData, backClick }: GateProps) {
  const { tell } = useProblem();
  const saving = useAnswer(actionSaveCompanyName.type, {
    ok: () => callprofileData(),
    failed: tell,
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
        look="outlined"
        {...field('companyName')}
        label={strings('postProperty.userVerification.companyName')}
        onSubmitEditing={() => send()}
      />
    </ListerFrame>
  );
}
