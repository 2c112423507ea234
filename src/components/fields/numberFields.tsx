import { useRef, useState } from 'react';
import {
  type NumberLimits,
  numberFault,
  plainNumber,
  shownNumber,
  typedDigits,
  typedNumber,
} from '#/domain/typing/typed';
import { strings } from '#/services/texts';
import { Field, type FieldProps } from './Field';

/**
 * An amount, a size or a count, whole unless it may have `decimals`. It hands on plain digits, shows them in groups, and
 * says by itself why a typed text is no number that it takes. Without a `maxLength`, which would cut a pasted number at its end.
 */
export function NumberField({
  value,
  error,
  digits,
  decimals,
  fromOne,
  onChangeText,
  onBlur,
  ...field
}: FieldProps & NumberLimits) {
  const last = useRef('');
  const held = value ?? '';
  const limits = { digits, decimals, fromOne };
  const [first] = useState(held);
  const fault = held === first ? undefined : numberFault(held, limits);
  const unclear = decimals ? 'validation.decimalNumber' : 'validation.validNumber';
  return (
    <Field
      inputMode={decimals ? 'decimal' : 'numeric'}
      {...field}
      value={shownNumber(held)}
      error={error || (fault ? strings(fault === 'long' ? 'validation.longNumber' : unclear) : error)}
      onChangeText={text => {
        const next = typedNumber(held, text, limits, last.current);
        last.current = text.replaceAll(',', '') === next ? text : '';
        onChangeText?.(next);
      }}
      onBlur={event => {
        // Shows how it was read: 1500,50 as 1,500.50, and 8500.00 as 8,500.
        const number = plainNumber(held);
        if (number !== undefined && number !== held) onChangeText?.(number);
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
