import { useRef } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type ResolverResult,
  useFormState,
  useForm as useHookForm,
  useWatch,
} from 'react-hook-form';
import type { TextInput } from 'react-native';
import { type ObjectSchema, ValidationError } from 'yup';
import { textOf } from './ErrorMessage';

/** The first broken rule of each field, or else the values as the rules make them: trimmed, counted. */
function check<Values extends FieldValues>(rules: ObjectSchema<Values>, values: unknown) {
  const wrong = new Map<string, string>();
  try {
    return { wrong, kept: rules.validateSync(values, { abortEarly: false }) as Values };
  } catch (problem) {
    if (!(problem instanceof ValidationError)) throw problem;
    for (const { path = '', message } of problem.inner) if (!wrong.has(path)) wrong.set(path, message);
    return { wrong };
  }
}

type Options<Values extends FieldValues> = {
  /** What the fields hold at first. */
  start?: DefaultValues<Values>;
  /** Something of this form is still on its way, as `useAnswer` tells. */
  busy?: boolean;
};

/**
 * A form: `<Field label={…} {...field('email')} />` for what is typed, `values`, `set` and `problem` for what is
 * chosen, and `send` for its button. The rules may change with what has been chosen. A field tells what is wrong once
 * it has been left or the form was to be sent; what was typed stays, however the sending ends.
 */
export function useForm<Values extends FieldValues>(
  rules: ObjectSchema<Values>,
  submit: (values: Values) => unknown,
  { start, busy = false }: Options<Values> = {},
) {
  type Name = Path<Values>;
  const { control, setValue, reset, handleSubmit } = useHookForm<Values>({
    defaultValues: start,
    resolver: typed => {
      const { wrong, kept } = check(rules, typed);
      const errors = Object.fromEntries([...wrong.keys()].map(name => [name, { type: 'rule' }]));
      return { values: kept ?? {}, errors } as ResolverResult<Values>;
    },
  });
  const values = useWatch({ control }) as Partial<Values>;
  const { touchedFields, isDirty, isSubmitted, isSubmitting } = useFormState({ control });
  const { wrong } = check(rules, values);
  const inputs = useRef(new Map<string, TextInput | null>());
  const isOnItsWay = useRef(false);

  /** What to tell about a field now; "" while there is nothing to say. */
  const problem = (name: Name) =>
    isSubmitted || (touchedFields as Record<string, unknown>)[name] ? textOf(wrong.get(name)) : '';

  return {
    values,
    problem,
    set: (name: Name, value: unknown) => setValue(name, value as never, { shouldDirty: true }),
    field: (name: Name) => ({
      value: String(values[name] ?? ''),
      onChangeText: (text: string) => setValue(name, text as never, { shouldDirty: true }),
      onBlur: () => setValue(name, values[name] as never, { shouldTouch: true }),
      error: problem(name),
      ref: (input: TextInput | null) => {
        inputs.current.set(name, input);
      },
    }),
    /** Sends what was typed, once at a time; shows what is wrong instead, and goes to the first such field. */
    async send() {
      if (isOnItsWay.current || busy) return;
      isOnItsWay.current = true;
      try {
        await handleSubmit(
          kept => submit(kept) as Promise<void>,
          errors => inputs.current.get(Object.keys(errors)[0] ?? '')?.focus(),
        )();
      } finally {
        isOnItsWay.current = false;
      }
    },
    /** Starts anew, from other values when they are given. */
    reset,
    busy: busy || isSubmitting,
    isValid: wrong.size === 0,
    isChanged: isDirty,
  };
}
