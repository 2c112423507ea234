import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { NumberLimits } from '#/domain/typing/typed';
import { NumberField } from './numberFields';

const handed = jest.fn();

function Amount(limits: NumberLimits) {
  const [value, setValue] = useState('');
  handed(value);
  return <NumberField aria-label="amount" {...limits} value={value} onChangeText={setValue} />;
}

const field = () => screen.getByLabelText('amount');

test('an amount is the same however often it is pasted over itself', () => {
  render(<Amount decimals={2} />);
  for (const text of ['1500,50', '1500,50', '1500,5', '1500,50']) fireEvent.changeText(field(), text);
  expect(field().props.value).toBe('1,500.50');
});

test.each([
  ['850.000', '850000', '850,000'],
  ['1.850.000', '1850000', '1,850,000'],
  ['8500.00', '8500', '8,500'],
])('whoever types a price of %s sends %s, also before they leave the field', (keys, sent, shown) => {
  render(<Amount isMoney />);
  for (const key of keys) fireEvent.changeText(field(), field().props.value + key);
  expect(handed).toHaveBeenLastCalledWith(sent);
  fireEvent(field(), 'blur');
  expect(handed).toHaveBeenLastCalledWith(sent);
  expect(field().props.value).toBe(shown);
});
