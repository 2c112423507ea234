import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { strings } from '#/services/texts';
import { MobileField, NameField } from './contactFields';

function Form() {
  const [number, setNumber] = useState('');
  return <MobileField value={number} onChangeText={setNumber} />;
}

test.each([
  ['+966500000001', '500000001'],
  ['0966500000001', '500000001'],
  ['966 50 000 0001', '500000001'],
  ['0500000001', '500000001'],
  ['٠٥٠٠٠٠٠٠٠١', '500000001'],
  ['5000000012', '500000001'],
])('a mobile number that is typed or pasted as %s becomes %s', (text, number) => {
  render(<Form />);
  const field = () => screen.getByLabelText(strings('whastApp.phoneNumber'));
  fireEvent.changeText(field(), text);
  expect(field().props.value).toBe(number);

  fireEvent.changeText(field(), '');
  for (const letter of text) fireEvent.changeText(field(), field().props.value + letter);
  expect(field().props.value).toBe(number);
  // The system would cut what is pasted before the field has read it.
  expect(field().props.maxLength).toBeUndefined();
});

test('a name is copied without the marks that nobody sees', () => {
  const onChangeText = jest.fn();
  render(<NameField value="" onChangeText={onChangeText} />);
  fireEvent.changeText(
    screen.getByLabelText(strings('whastApp.fullName')),
    "\u2068Ra'ed\u00a0Al-Otaibi\u2069",
  );
  expect(onChangeText).toHaveBeenCalledWith("Ra'ed Al-Otaibi");
});
