import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Text } from 'react-native';
import { Rail } from '#/components/lists/Rail';
import { NearScroll } from '#/platform/near';
import { Photo } from './Picture';

// The phones' own.
jest.mock('#/platform/near', () => jest.requireActual('#/platform/near.native'));

const { default: view } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
type Measure = (done: (x: number, top: number, width: number, height: number) => void) => void;
const lieAt = (top: number) =>
  view.measureInWindow.mockImplementation((done => done(0, top, 400, 200)) satisfies Measure);
const photos = () => screen.UNSAFE_queryAllByType(Image).length;

test('the photos of a row come when the page reaches it, and those out of view when it is touched', () => {
  const homes = Array.from({ length: 20 }, (_, at) => `home ${at}`);
  const draw = (home: string) => (
    <>
      <Text>{home}</Text>
      <Photo source={{ uri: `https://files.test/${home}.jpg` }} />
    </>
  );
  lieAt(9000);
  render(
    <NearScroll testID="page">
      <Rail items={homes} draw={draw} />
    </NearScroll>,
  );
  expect(photos()).toBe(0);
  expect(screen.getAllByText(/^home/)).toHaveLength(homes.length);

  lieAt(900);
  fireEvent.scroll(screen.getByTestId('page'), { nativeEvent: { contentOffset: { y: 8100 } } });
  const inView = photos();
  expect(inView).toBeGreaterThan(1);
  expect(inView).toBeLessThan(homes.length);

  fireEvent(screen.getByText('home 0'), 'touchStart');
  expect(photos()).toBe(homes.length);
});
