import { NavigationContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { onBackKey } from '#/platform/history';
import { useBackKey } from './back';

jest.mock('#/platform/history', () => ({ onBackKey: jest.fn(() => () => {}) }));

function Listening({ onBack }: { onBack: () => void }) {
  useBackKey(onBack);
  return null;
}

test.each([
  ['on top takes', true, 1],
  ['that is covered passes on', false, 0],
])('a page %s the back key', (_, isFocused, calls) => {
  const onBack = jest.fn();
  render(
    <NavigationContext value={{ isFocused: () => isFocused } as never}>
      <Listening onBack={onBack} />
    </NavigationContext>,
  );
  const [press] = jest.mocked(onBackKey).mock.lastCall!;
  expect(press()).toBe(isFocused);
  expect(onBack).toHaveBeenCalledTimes(calls);
});
