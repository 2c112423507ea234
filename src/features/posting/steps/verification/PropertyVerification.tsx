import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ObjectSchema } from 'yup';
import { Press } from '#/components/buttons/Press';
import { DigitsField } from '#/components/fields/numberFields';
import { Notice } from '#/components/notices/Notice';
import { AskSheet } from '#/components/sheets/AskSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { deedFlagsOf, hasDeedFlags, idLabel, ownIdOf } from '#/domain/posting/deed';
import { postPropertyFormModel as model } from '#/domain/posting/fields';
import { propertyIdTypeData } from '#/domain/posting/propertyTypes';
import { propertyVerificationVallidation } from '#/domain/posting/rules';
import type { DeedFlags } from '#/domain/posting/sections';
import { useUser } from '#/features/session/selectors';
import { useTyped } from '#/platform/typed';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { type OpenStep, useStep } from '../../useStep';
import { useStepForm } from '../../useStepForm';
import { FieldGroup } from '../../widgets/fields/ChoiceField';
import { field } from '../../widgets/fields/field';
import { RadioButton } from '../../widgets/fields/RadioButton';
import { StepBlock, StepFrame } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { PropertyVerficationCard } from './PropertyVerficationCard';
import { SkipSheet } from './SkipSheet';

type HostProps = {
  /** The step stands in a sheet over my listings. That sheet shows the registry's status itself. */
  modal?: boolean;
  /**
   * For use outside the form: it gets what the registry says about the verified deed, and no next step opens. The user
   * can't skip the deed then.
   */
  onVerified?: (result: DeedFlags) => void;
};

/** Checks the owner's ID and the title deed's number against the deed registry. */
export function PropertyVerification({ modal, onVerified, ...props }: StepProps & HostProps) {
  const step = useStep({ name: 'verification' }, props);
  if (!step.isRead) return <StepFrame step={step} footer={{ isForceVerification: true }} />;
  return <DeedForm step={step} modal={modal} onVerified={onVerified} />;
}

type Values = { idNumber: string; deedNumber: string };

function DeedForm({ step, modal, onVerified }: HostProps & { step: OpenStep<'verification'> }) {
  const own = ownIdOf(useUser());
  const saved = step.section ?? {};
  const [idType, setIdType] = useTyped('idType', Number(saved.idType ?? own?.idType ?? consts.NATION_ID));
  const [wasVerified] = useState(step.isPropVerified);
  const [verified, setVerified] = useState(wasVerified ? saved : undefined);
  const [refusal, setRefusal] = useState('');
  const statusSheet = useRef<SheetHandle>(null);
  const skipSheet = useRef<SheetHandle>(null);
  const afterStatus = useRef<() => void>(undefined);
  /** The registry doesn't know the deed under the person's own ID: it may be a parent's. */
  const [isOthers, setIsOthers] = useState(
    own?.idType === idType && Boolean(saved.idNumber) && !same(saved.idNumber, own.idNumber),
  );
  const asksForOwner = isOthers || own?.idType !== idType;
  const done = onVerified ?? step.finish;

  const verify = (values: Values) => {
    setRefusal('');
    step.save(
      { ...values, idType },
      {
        ok(result) {
          setVerified(result);
          step.onPropVerifiedChange?.(true);
          if (modal || !hasDeedFlags(result)) return done(result);
          // The user reads the registry's warnings before moving on.
          afterStatus.current = () => done(result);
          statusSheet.current?.open();
        },
        failed(message, isRefused) {
          setRefusal(message);
          if (isRefused && values.idNumber === own?.idNumber) setIsOthers(true);
        },
      },
    );
  };
  const skip = () =>
    step.save(
      { isSkipped: true },
      {
        ok() {
          step.onPropVerifiedChange?.(false);
          step.finish();
        },
      },
    );
  const form = useStepForm(step, propertyVerificationVallidation(idType) as ObjectSchema<Values>, verify, {
    start: {
      idNumber: saved.idNumber ?? (asksForOwner ? '' : own?.idNumber),
      deedNumber: saved.deedNumber ?? '',
    },
    // A stored number may be wrong for another type of ID.
    isStored: false,
  });
  // The registry has nothing new to say about a verified deed, and the server may not send its numbers.
  const needsNone = step.isOnlyEdited && wasVerified;
  const isKept = needsNone && !form.isChanged;
  const chooseIdType = (next: number = idType) => {
    if (next === idType) return;
    setIdType(next);
    const { idNumber } = form.values;
    if (idNumber === own?.idNumber) form.set('idNumber', '');
    // What was typed for another owner stays.
    else if (next === own?.idType && !(isOthers && idNumber)) form.set('idNumber', own.idNumber);
  };
  const deed = field(form, model.deedNumber);

  return (
    <StepFrame
      step={step}
      onNext={isKept ? step.finish : form.send}
      footer={{ isForceVerification: !isKept }}
    >
      {verified ? (
        <Notice
          look="good"
          title={strings('postProperty.field.deedVerified')}
          text={needsNone ? strings('postProperty.field.deedKept') : undefined}
          action={{
            text: strings('postProperty.form.WATHQ_status'),
            onPress: () => statusSheet.current?.open(),
          }}
        />
      ) : modal ? null : (
        <Notice text={strings('postProperty.field.deedIntro')} />
      )}
      <FieldGroup label={strings(model.idType.label)}>
        <RadioButton
          label={strings(model.idType.label)}
          selectedId={propertyIdTypeData.find(option => option.idType === idType)?.id}
          onSelect={id => chooseIdType(propertyIdTypeData.find(option => option.id === id)?.idType)}
        />
      </FieldGroup>
      <StepBlock isWrong={form.problem('idNumber') || form.problem('deedNumber')}>
        <DigitsField
          {...field(form, { name: 'idNumber', label: idLabel(idType, asksForOwner) })}
          digits={10}
          editable={asksForOwner || Boolean(modal)}
          inputStyle={!asksForOwner && styles.own}
        />
        <DigitsField
          {...deed}
          digits={12}
          onChangeText={typed => {
            deed.onChangeText(typed);
            if (typed !== deed.value) setRefusal('');
          }}
        />
        {refusal ? <Notice look="problem" text={refusal} /> : null}
      </StepBlock>
      {onVerified || verified ? null : (
        <Press
          look="link"
          text={strings('postProperty.field.skip')}
          disabled={step.isSaving}
          onPress={() => skipSheet.current?.open()}
        />
      )}
      <SkipSheet ref={skipSheet} onSkip={skip} />
      <AskSheet
        ref={statusSheet}
        title={strings('postProperty.form.WATHQ_status')}
        buttons={[{ text: strings('calculator.gotIt'), onPress: () => statusSheet.current?.close() }]}
        onHide={() => afterStatus.current?.()}
      >
        <PropertyVerficationCard titleType {...deedFlagsOf(verified)} />
      </AskSheet>
    </StepFrame>
  );
}

const styles = StyleSheet.create({ own: { color: tone.quiet } });
