import { fireEvent, render } from '@testing-library/react-native';
import { createElement, useState } from 'react';
import { NumberField } from '#/components/fields/numberFields';

function Amount() {
  const [value, onChangeText] = useState('123456');
  return createElement(NumberField, { 'aria-label': 'amount', value, onChangeText });
}

test('Android’s caret stays behind the digit that was typed when the number is grouped anew', () => {
  const field = render(createElement(Amount)).getByLabelText('amount');
  const setSelection = jest.fn();
  const text = '1923,456';
  fireEvent(field, 'change', {
    currentTarget: { setSelection },
    nativeEvent: { text, selection: { start: 2, end: 2 } },
  });
  fireEvent.changeText(field, text);
  expect(field.props.value).toBe('1,923,456');
  expect(setSelection.mock.calls).toEqual(process.env.EXPO_OS === 'android' ? [[3, 3]] : []);
});
