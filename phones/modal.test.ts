import { render } from '@testing-library/react-native';
import { Activity, type ActivityProps, createElement } from 'react';
import { type ModalProps, Text } from 'react-native';
import { Modal } from '#/platform/Modal';

const page = (mode: ActivityProps['mode'], props: ModalProps = {}) =>
  createElement(
    Activity,
    { mode } as ActivityProps,
    createElement(Modal, props, createElement(Text, {}, 'النموذج')),
  );

test('nothing stands over the sign-in when the page below an open modal is hidden', () => {
  const { rerender, queryByText } = render(page('visible'));
  rerender(page('hidden'));
  // What is hidden leaves the screen by itself on iOS, but not a window on Android.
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
  // Android never tells.
  expect(onDismiss).toHaveBeenCalledTimes(process.env.EXPO_OS === 'ios' ? 1 : 0);
});
