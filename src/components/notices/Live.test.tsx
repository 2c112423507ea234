import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { device } from '#/platform/device';
import { announce, Live } from './Live';

jest.useFakeTimers();

type Case = {
  /** What the region tells, one render after the other. */
  says: (string | undefined)[];
  role?: 'alert';
  isCovered?: boolean;
  os?: 'ios' | 'android' | 'web';
  heard: string[];
};

test.each<[string, Case]>([
  ['what appears with a role', { role: 'alert', says: ['Refused', 'Refused'], heard: ['Refused'] }],
  ['what changes, but not what was there', { says: ['100', '110', '110'], heard: ['110'] }],
  [
    'the same refusal of another try',
    { says: ['', 'Refused', '', 'Refused'], heard: ['Refused', 'Refused'] },
  ],
  ['nothing of a covered page', { role: 'alert', isCovered: true, says: ['Refused'], heard: [] }],
  ['nothing where live regions are known', { role: 'alert', os: 'android', says: ['Refused'], heard: [] }],
])('VoiceOver says %s', (_, { says, role, isCovered, os = 'ios', heard }) => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  jest.replaceProperty(device, 'os', os);
  const page = (text?: string) => (
    <NavigationContext value={{ isFocused: () => !isCovered } as never}>
      <Live role={role} says={text} />
    </NavigationContext>
  );
  const { rerender } = render(page(says[0]));
  for (const text of says) {
    rerender(page(text));
    act(() => jest.runAllTimers());
  }
  expect(say.mock.calls.map(([text]) => text)).toEqual(heard);
});

test('what others change lets news be heard out; only one’s own steps cut in, and the last of them is said', () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  jest.replaceProperty(device, 'os', 'ios');
  const { rerender } = render(<Live says="100" />);
  announce('You have been outbid');
  for (const amount of ['110', '120', '130']) {
    rerender(<Live says={amount} />);
    act(() => jest.advanceTimersByTime(600));
  }
  act(() => jest.runAllTimers());
  for (const amount of ['140', '150', '160']) rerender(<Live isStepped says={amount} />);
  act(() => jest.runAllTimers());
  expect(say.mock.calls).toEqual([
    ['You have been outbid', { queue: true }],
    ['110', { queue: true }],
    ['130', { queue: true }],
    ['160', { queue: false }],
  ]);
});
