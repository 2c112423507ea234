import { useEffect, useEffectEvent, useRef } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { ObjectSchema } from 'yup';
import { useForm } from '#/components/fields/useForm';
import type { OpenStep } from './useStep';

type Options<Values extends FieldValues> = Omit<NonNullable<Parameters<typeof useForm<Values>>[2]>, 'busy'>;

/** A step's form over its stored section, with what was typed there before and not saved. */
export function useStepForm<Values extends FieldValues>(
  step: Pick<OpenStep, 'typed' | 'isSaving' | 'keepTyped'>,
  rules: ObjectSchema<Values>,
  submit: (values: Values) => unknown,
  options: Options<Values>,
) {
  const form = useForm(rules, submit, {
    typed: step.typed,
    isStored: true,
    ...options,
    busy: step.isSaving,
  });
  const { values, isChanged } = form;
  // Whoever takes everything back has typed that too.
  const hasTyped = useRef(Boolean(step.typed));
  const keep = useEffectEvent(() => {
    hasTyped.current ||= isChanged;
    if (hasTyped.current) step.keepTyped(values, isChanged);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something is typed
  useEffect(() => keep(), [values]);
  return form;
}
