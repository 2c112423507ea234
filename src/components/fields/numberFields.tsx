import { useRef, useState } from 'react';
import {
  type NumberLimits,
  numberFault,
  shownNumber,
  type Typed,
  typedDigits,
  typedNumber,
} from '#/domain/typing/typed';
import { strings } from '#/services/texts';
import { Field, type FieldProps } from './Field';

const NOTHING: Typed = { text: '', number: '' };

/**
 * An amount, a size or a count, whole unless it may have `decimals`. It hands on plain digits with every change, shows them
 * in groups, and says by itself why a typed text is no number that it takes. Without a `maxLength`, which would cut a pasted
 * number at its end.
 */
export function NumberField({
  value,
  error,
  digits,
  decimals,
  fromOne,
  isMoney,
  onChangeText,
  onBlur,
  ...field
}: FieldProps & NumberLimits) {
  const last = useRef('');
  const held = value ?? '';
  const limits = { digits, decimals, fromOne, isMoney };
  const [first] = useState(held);
  // Until the field is left it shows what was typed, such as 8500.0, for the number that it has handed on.
  const [typed, setTyped] = useState(NOTHING);
  const shown = held === typed.number ? typed : { text: held, number: held };
  // The third digit may make thousands of 8.50.
  const isUnfinished = isMoney && /^\d{1,3}\.\d\d?$/.test(typed.text);
  const fault = held === first || isUnfinished ? undefined : numberFault(held, limits);
  const unclear = decimals ? 'validation.decimalNumber' : 'validation.validNumber';
  return (
    <Field
      inputMode={decimals ? 'decimal' : 'numeric'}
      {...field}
      value={shownNumber(shown.text)}
      error={error || (fault ? strings(fault === 'long' ? 'validation.longNumber' : unclear) : error)}
      onChangeText={changed => {
        const next = typedNumber(shown, changed, limits, last.current);
        last.current = changed.replaceAll(',', '') === next.text ? changed : '';
        setTyped(next);
        onChangeText?.(next.number);
      }}
      onBlur={event => {
        setTyped(NOTHING);
        onBlur?.(event);
      }}
    />
  );
}

/** The number of a document, a licence or a person: digits that are not counted. */
export const DigitsField = ({ digits, onChangeText, ...field }: FieldProps & { digits: number }) => (
  <Field
    latin
    inputMode="numeric"
    {...field}
    onChangeText={text => onChangeText?.(typedDigits(field.value ?? '', text, digits))}
  />
);
