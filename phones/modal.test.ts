import { fireEvent, render } from '@testing-library/react-native';
import { Activity, type ActivityProps, createElement, type ReactElement, useEffect, useState } from 'react';
import { type ModalProps, Text, TextInput } from 'react-native';
import { object, string } from 'yup';
import { useForm } from '#/components/fields/useForm';
import { Modal } from '#/platform/Modal';
import { useTyped } from '#/platform/typed';

const page = (
  mode: ActivityProps['mode'],
  props: ModalProps = {},
  content: ReactElement = createElement(Text, {}, 'النموذج'),
) => createElement(Activity, { mode } as ActivityProps, createElement(Modal, props, content));

test('nothing stands over the sign-in when the page below an open modal is hidden', () => {
  const { rerender, queryByText } = render(page('visible'));
  rerender(page('hidden'));
  // iOS takes a hidden modal off the screen by itself. Android doesn't, so there the app has to remove it.
  const stays = process.env.EXPO_OS === 'ios';
  expect(queryByText('النموذج', { includeHiddenElements: true }) !== null).toBe(stays);
  rerender(page('visible'));
  expect(queryByText('النموذج')).toBeTruthy();
});

test('a modal that has come back tells when it has gone, so that the next one can open', () => {
  jest.useFakeTimers();
  const onDismiss = jest.fn();
  const { rerender } = render(page('visible', { onDismiss }));
  rerender(page('hidden', { onDismiss }));
  rerender(page('visible', { onDismiss }));
  rerender(page('visible', { onDismiss, visible: false }));
  jest.runAllTimers();
  // Android never reports that a modal has gone.
  expect(onDismiss).toHaveBeenCalledTimes(process.env.EXPO_OS === 'ios' ? 1 : 0);
});

function Content() {
  const { field } = useForm(object({ name: string() }), () => {}, { start: { name: 'Noura' } });
  const [amount, setAmount] = useTyped('amount', '');
  const { value, onChangeText } = field('name');
  return [
    createElement(TextInput, { key: 1, testID: 'name', value, onChangeText }),
    createElement(TextInput, { key: 2, testID: 'amount', value: amount, onChangeText: setAmount }),
  ];
}

/** Some modals load a record before they show their fields. */
function LateContent() {
  const [isRead, setIsRead] = useState(false);
  useEffect(() => setIsRead(true), []);
  return isRead ? createElement(Content) : null;
}

test('what was typed in a modal is there again after its page was hidden, until the modal closes', () => {
  const show = (mode: ActivityProps['mode'], visible = true) =>
    page(mode, { visible }, createElement(LateContent));
  const { rerender, getByTestId } = render(show('visible'));
  const typed = () => ['name', 'amount'].map(field => getByTestId(field).props.value);
  fireEvent.changeText(getByTestId('name'), 'Noura Saad');
  fireEvent.changeText(getByTestId('amount'), '1200');
  rerender(show('hidden'));
  rerender(show('visible'));
  expect(typed()).toEqual(['Noura Saad', '1200']);
  if (process.env.EXPO_OS !== 'android') return;
  rerender(show('visible', false));
  rerender(show('visible'));
  expect(typed()).toEqual(['Noura', '']);
});
