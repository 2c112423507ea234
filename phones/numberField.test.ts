import { act, fireEvent, render } from '@testing-library/react-native';
import { createElement, useState } from 'react';
import { NumberField } from '#/components/fields/numberFields';

function Amount() {
  const [value, onChangeText] = useState('123456');
  return createElement(NumberField, { 'aria-label': 'amount', value, onChangeText });
}

test.each([
  ['behind the digit that was typed when the number is grouped anew', '1923,456', 2, '1,923,456', 3],
  ['before a deleted comma that comes back', '123456', 3, '123,456', 3],
])('the caret stands %s', async (_, text, end, shown, place) => {
  const field = render(createElement(Amount)).getByLabelText('amount');
  const setSelection = jest.fn();
  await act(async () => {
    const nativeEvent = { text, selection: { start: end, end } };
    fireEvent(field, 'change', { currentTarget: { setSelection }, nativeEvent });
    fireEvent.changeText(field, text);
  });
  expect(field.props.value).toBe(shown);
  expect(setSelection.mock.calls).toEqual([[place, place]]);
});
