import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Photo } from '#/components/pictures/Picture';
import { Preview } from './Preview';

const [small, large] = ['https://files.test/356/a.jpg', 'https://files.test/624/a.jpg'];
const shown = () =>
  screen.UNSAFE_getAllByType(Image).flatMap(({ props }) => (props.source as { uri?: string }).uri ?? []);

test("a card's copy of a picture shows first, but is never downloaded for that", () => {
  render(<Preview address={large} early={small} />);
  expect(shown()).toEqual([large]);

  render(<Photo source={{ uri: small }} />);
  fireEvent(screen.UNSAFE_getByType(Image), 'load');
  render(<Preview address={large} early={small} />);
  expect(shown()).toEqual([small, large]);
});
