import { useEffect, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  get,
  type Path,
  type ResolverResult,
  useFormState,
  useForm as useHookForm,
  useWatch,
} from 'react-hook-form';
import type { TextInput } from 'react-native';
import { type ObjectSchema, ValidationError } from 'yup';
import { useKept } from '#/platform/typed';
import { textOfKey } from './ErrorMessage';

/**
 * Validates: each field's first error, or else the parsed values (trimmed, converted to numbers). What a `stored` record
 * holds is no fault of whoever changes something else in it.
 */
function check<Values extends FieldValues>(
  rules: ObjectSchema<Values>,
  values: unknown,
  stored?: unknown,
): { wrong: Map<string, string>; kept?: Values } {
  const wrong = new Map<string, string>();
  try {
    // Validation runs on every keystroke, and stack traces would take most of its time.
    const kept = rules.validateSync(values, { abortEarly: false, disableStackTrace: true });
    return { wrong, kept: kept as Values };
  } catch (problem) {
    if (!(problem instanceof ValidationError)) throw problem;
    for (const { path = '', message } of problem.inner) {
      // The form names a list's entries "streets.0.width", the rules "streets[0].width".
      const name = path.replace(/\[(\d+)\]/g, '.$1');
      if (!wrong.has(name)) wrong.set(name, message);
    }
  }
  if (!stored) return { wrong };
  const { wrong: before } = check(rules, stored);
  for (const [name, rule] of wrong) {
    const held = get(stored, name);
    const isKept = typeof held === 'string' && held !== '' && held === get(values, name);
    if (isKept && before.get(name) === rule) wrong.delete(name);
  }
  return wrong.size ? { wrong } : { wrong, kept: rules.cast(values, { assert: false }) as Values };
}

type Options<Values extends FieldValues> = {
  /** The initial values. */
  start?: DefaultValues<Values>;
  /** `start` is a record of the server, which the form changes. */
  isStored?: boolean;
  /** What was typed over `start` earlier. */
  typed?: object;
  /** The form's request is in flight: `busy` from `useAnswer`. */
  busy?: boolean;
};

/** Caches one value for each field name. */
function once<Made>(make: (name: string) => Made) {
  const made = new Map<string, Made>();
  return (name: string) => {
    const held = made.get(name) ?? make(name);
    made.set(name, held);
    return held;
  };
}

/**
 * Form state: `<Field label={…} {...field('email')} />` for text fields, `values`, `set` and `problem` for other
 * controls, and `send` for the submit button. The rules may depend on the values. A field shows its error after
 * blur or a submit attempt; the values are kept whether the request succeeds or fails.
 */
export function useForm<Values extends FieldValues>(
  rules: ObjectSchema<Values>,
  submit: (values: Values) => unknown,
  { start, isStored, typed, busy = false }: Options<Values> = {},
) {
  type Name = Path<Values>;
  const stored = isStored ? start : undefined;
  const [earlier = typed, keep] = useKept<object>(Object.keys(rules.fields).join());
  const { control, setValue, getValues, reset, handleSubmit } = useHookForm<Values>({
    defaultValues: earlier ? ({ ...start, ...earlier } as DefaultValues<Values>) : start,
    resolver: values => {
      const { wrong, kept } = check(rules, values, stored);
      const errors = Object.fromEntries([...wrong.keys()].map(name => [name, { type: 'rule' }]));
      return { values: kept ?? {}, errors } as ResolverResult<Values>;
    },
  });
  const values = useWatch({ control }) as Partial<Values>;
  useEffect(() => keep(values), [keep, values]);
  const { touchedFields, isDirty, isSubmitted, isSubmitting } = useFormState({ control });
  const { wrong } = check(rules, values, stored);
  const isOnItsWay = useRef(false);
  const inputs = useRef<Record<string, TextInput | null>>({});

  const set = (name: Name, value: unknown) => setValue(name, value as never, { shouldDirty: true });
  // The handlers are stable between keystrokes, so only the edited field renders again.
  const [handlersOf] = useState(() =>
    once(name => ({
      onChangeText: (text: string) => set(name as Name, text),
      onBlur: () => setValue(name as Name, getValues(name as Name), { shouldTouch: true }),
      ref: (input: TextInput | null) => {
        inputs.current[name] = input;
      },
    })),
  );
  /** The error to show for a field, or "". */
  const problem = (name: Name) => (isSubmitted || get(touchedFields, name) ? textOfKey(wrong.get(name)) : '');

  return {
    values,
    set,
    problem,
    field: (name: Name) => ({
      ...handlersOf(name),
      value: String(get(values, name) ?? ''),
      error: problem(name),
    }),
    /** Submits, one request at a time; if invalid, shows the errors and focuses the first such field. */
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
    /** Resets the form, optionally to other values. */
    reset,
    busy: busy || isSubmitting,
    isValid: wrong.size === 0,
    isChanged: isDirty,
  };
}
