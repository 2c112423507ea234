import { useRef, useState } from 'react';
import {
  type NumberLimits,
  numberFault,
  shownNumber,
  type Typed,
  typedDigits,
  typedNumber,
} from '#/domain/typing/typed';
import { plainDigits } from '#/services/formats';
import { strings } from '#/services/texts';
import { Field, type FieldProps } from './Field';

const NOTHING: Typed = { text: '', number: '' };

/**
 * A field for an amount, a size or a count. It takes whole numbers only, unless `decimals` allows more. It shows the
 * digits in groups, and `onChangeText` gets them without. The field itself explains why it doesn't accept a text. Give it
 * no `maxLength`, which would cut off the end of a pasted number.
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
  // Until the user leaves the field, it shows what they typed, such as 8500.0, although `onChangeText` got 8500.
  const [typed, setTyped] = useState(NOTHING);
  const shown = held === typed.number ? typed : { text: held, number: held };
  // The user may still type a third digit: 8.50 is a price with decimals, but 8.500 means 8500.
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
        last.current = plainDigits(changed).replaceAll(',', '') === next.text ? changed : '';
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

/** A field for the number of a document, a licence or a person: it shows the digits without groups. */
export const DigitsField = ({ digits, onChangeText, ...field }: FieldProps & { digits: number }) => (
  <Field
    latin
    inputMode="numeric"
    {...field}
    onChangeText={text => onChangeText?.(typedDigits(field.value ?? '', text, digits))}
  />
);
