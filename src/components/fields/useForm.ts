import { useRef, useState } from 'react';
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
    // It runs with each letter typed, and traces would take most of that time.
    const kept = rules.validateSync(values, { abortEarly: false, disableStackTrace: true });
    return { wrong, kept: kept as Values };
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

/** Makes what belongs to a name once. */
function once<Made>(make: (name: string) => Made) {
  const made = new Map<string, Made>();
  return (name: string) => {
    const held = made.get(name) ?? make(name);
    made.set(name, held);
    return held;
  };
}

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
  const { control, setValue, getValues, reset, handleSubmit } = useHookForm<Values>({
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
  const isOnItsWay = useRef(false);
  const inputs = useRef<Record<string, TextInput | null>>({});

  const set = (name: Name, value: unknown) => setValue(name, value as never, { shouldDirty: true });
  // These stay the same from one letter to the next: only the field that is typed into is drawn again.
  const [handlersOf] = useState(() =>
    once(name => ({
      onChangeText: (text: string) => set(name as Name, text),
      onBlur: () => setValue(name as Name, getValues(name as Name), { shouldTouch: true }),
      ref: (input: TextInput | null) => {
        inputs.current[name] = input;
      },
    })),
  );
  /** What to tell about a field now; "" while there is nothing to say. */
  const problem = (name: Name) =>
    isSubmitted || (touchedFields as Record<string, unknown>)[name] ? textOf(wrong.get(name)) : '';

  return {
    values,
    set,
    problem,
    field: (name: Name) => ({
      ...handlersOf(name),
      value: String(values[name] ?? ''),
      error: problem(name),
    }),
    /** Sends what was typed, once at a time; shows what is wrong instead, and goes to the first such field. */
    async send() {
      if (isOnItsWay.current || busy) return;
      isOnItsWay.current = true;
      await handleSubmit(
        kept => submit(kept) as Promise<void>,
        errors => inputs.current[Object.keys(errors)[0] ?? '']?.focus(),
      )().finally(() => {
        isOnItsWay.current = false;
      });
    },
    /** Starts anew, from other values when they are given. */
    reset,
    busy: busy || isSubmitting,
    isValid: wrong.size === 0,
    isChanged: isDirty,
  };
}
