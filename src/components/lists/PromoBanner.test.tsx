import { fireEvent, render, screen } from '@testing-library/react-native';
import { PromoBanner, useShownBanners } from './PromoBanner';

jest.mock('expo-image', () => ({ Image: 'Photo' }));
let mockIsOnline = true;
jest.mock('#/platform/life', () => ({ useOnline: () => mockIsOnline }));

const PICTURE = 'https://files.example/offer.png';
function Band() {
  const { shown, drop } = useShownBanners([PICTURE], String);
  return shown.map(picture => (
    <PromoBanner key={picture} picture={picture} ratio={2} onFail={() => drop(picture)} />
  ));
}

test.each([
  ['alone', () => <PromoBanner picture={PICTURE} ratio={2} />],
  ['with a new record at each render', () => <PromoBanner picture={{ uri: PICTURE }} ratio={2} />],
  ['in a band', () => <Band />],
])('a banner %s whose picture failed offline returns with the connection', (_, draw) => {
  const photos = () => screen.UNSAFE_queryAllByType('Photo' as never);
  mockIsOnline = false;
  render(draw());
  fireEvent(photos()[0]!, 'error');
  screen.rerender(draw());
  expect(photos()).toHaveLength(0);
  mockIsOnline = true;
  screen.rerender(draw());
  expect(photos()).toHaveLength(1);
});
