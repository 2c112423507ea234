import { fireEvent, render, screen } from '@testing-library/react-native';
import { PromoBanner, useShownBanners } from './PromoBanner';

jest.mock('expo-image', () => ({ Image: 'Photo' }));
let mockIsOnline = true;
jest.mock('#/platform/life', () => ({ useOnline: () => mockIsOnline }));

const PICTURE = 'https://files.example/offer.png';
const Alone = () => <PromoBanner picture={PICTURE} ratio={2} />;
function Band() {
  const { shown, drop } = useShownBanners([PICTURE]);
  return shown.map(picture => (
    <PromoBanner key={picture} picture={picture} ratio={2} onFail={() => drop(picture)} />
  ));
}

test.each([
  ['alone', Alone],
  ['in a band', Band],
])('a banner %s whose picture failed offline returns with the connection', (_, Banner) => {
  const photos = () => screen.UNSAFE_queryAllByType('Photo' as never);
  mockIsOnline = false;
  render(<Banner />);
  fireEvent(photos()[0]!, 'error');
  expect(photos()).toHaveLength(0);
  mockIsOnline = true;
  screen.rerender(<Banner />);
  expect(photos()).toHaveLength(1);
});
