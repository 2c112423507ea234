import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { getImageUrl, getImageUrlGallery } from '#/domain/listing/media';
import { Preview } from './Preview';

const small = getImageUrl(7, 'a.jpg', 480);
const photo = () => screen.UNSAFE_getAllByType(Image).at(-1) as ReturnType<typeof screen.UNSAFE_getByType>;

test('a picture shows at once in the size that the phone holds, and none is downloaded for that', () => {
  render(<Preview address={small} />);
  expect(photo().props.placeholder).toBeUndefined();
  fireEvent(photo(), 'load');
  const large = getImageUrlGallery(7, 'a.jpg');
  render(<Preview address={large} />);
  expect(photo().props.placeholder).toMatchObject({ uri: small });
  // Another one now would make Android load the picture again.
  fireEvent(photo(), 'load');
  screen.rerender(<Preview address={large} fit="contain" />);
  expect(photo().props.placeholder).toMatchObject({ uri: small });
  render(<Preview address={getImageUrlGallery(7, 'b.jpg')} />);
  expect(photo().props.placeholder).toBeUndefined();
});

test('the stand-in of a lost photo goes when the photo comes after all', () => {
  const standIn = () => screen.UNSAFE_getAllByType(Image)[0]?.props.source;
  render(<Preview address={small.replace('a.jpg', 'c.jpg')} fit="contain" />);
  const loading = standIn();
  for (const _ of ['there', 'at the file server']) fireEvent(photo(), 'error');
  expect(standIn()).not.toEqual(loading);
  fireEvent(photo(), 'load');
  expect(standIn()).toEqual(loading);
});
