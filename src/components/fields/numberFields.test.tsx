import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NumberField } from './numberFields';

function Amount() {
  const [value, setValue] = useState('');
  return <NumberField aria-label="amount" decimals={2} value={value} onChangeText={setValue} />;
}

test('an amount is the same however often it is pasted over itself', () => {
  render(<Amount />);
  const field = () => screen.getByLabelText('amount');
  for (const text of ['1500,50', '1500,50', '1500,5', '1500,50']) fireEvent.changeText(field(), text);
  expect(field().props.value).toBe('1,500.50');
});
