import { render } from '@testing-library/react-native';
import { Activity, type ActivityProps, createElement } from 'react';
import { Text } from 'react-native';
import { Modal } from '#/platform/Modal';

const page = (mode: ActivityProps['mode']) =>
  createElement(
    Activity,
    { mode } as ActivityProps,
    createElement(Modal, {}, createElement(Text, {}, 'النموذج')),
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
