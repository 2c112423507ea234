import { fireEvent, render, screen } from '@testing-library/react-native';
import { getId } from '#/services/headers';
import { Press } from '../buttons/Press';
import { Button, ButtonBlock, ButtonWithLoader, IconButton } from './buttons';

const { press } = fireEvent;
const button = () => screen.getByRole('button');

test.each([
  ['Press', Press, 'disabled'],
  ['Button', Button, 'buttonDisabled'],
  ['ButtonBlock', ButtonBlock, 'disabled'],
  ['IconButton', IconButton, 'isDisabled'],
])('each press of a %s has a request id of its own, unless it is disabled', (_, Any, disabled) => {
  const onPress = jest.fn();
  const { rerender } = render(<Any text="Send" onPress={onPress} />);
  const before = getId();
  press(button());
  press(button());
  const [[first], [second]] = onPress.mock.calls;
  expect(new Set([before, first, second]).size).toBe(3);
  expect(getId()).toBe(second);
  rerender(<Any text="Send" onPress={onPress} {...{ [disabled]: true }} />);
  press(button());
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(getId()).toBe(second);
});

test('a busy button tells so and takes no second press, a mere spinner does not stop it', () => {
  const onPress = jest.fn();
  render(<Press text="Pay" busy onPress={onPress} />);
  press(screen.getByRole('button', { name: 'Pay', busy: true, disabled: true }));
  expect(onPress).not.toHaveBeenCalled();
  render(<Button text="Pay" isbuttonloader onPress={onPress} />);
  press(screen.getByRole('button', { name: 'Pay', busy: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a button that shows only a glyph has a name', () => {
  render(<IconButton isCustomIcon iconName="close" />);
  expect(screen.getByRole('button', { name: 'إغلاق' })).toBeVisible();
});

test('a verified number shows its tick, whatever else is said', () => {
  const { rerender } = render(<ButtonWithLoader title="Verify" />);
  expect(button()).toHaveTextContent('Verify');
  rerender(<ButtonWithLoader title="Verify" isVerifing isIbanVerified />);
  expect(screen.queryByRole('button')).toBeNull();
});
