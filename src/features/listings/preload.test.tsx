import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { listingView } from '#/domain/listing/listing';
import { cardWidth, insideOf, preloadPropertyImages, preloadPropertyImagesForDetailPage } from './preload';
import { CardPhotos } from './widgets/CardPhotos';

jest.mock('expo-image', () => ({
  Image: Object.assign(() => null, { prefetch: jest.fn(async () => true) }),
}));
const fetched = () => jest.mocked(Image.prefetch).mock.lastCall?.[0];

const home = {
  id: 11,
  propIdentityTypeId: 95,
  propertyInfo: {},
  propertyFiles: { images: ['a.jpg', 'b.jpg'] },
};
const project = {
  id: 12,
  propIdentityTypeId: 96,
  projectInfo: {},
  propertyFiles: { images: [{ name: 'c.jpg' }], videoUrls: [{ name: 'https://youtu.be/v' }] },
};

test('the results fetch the very pictures that their cards show first', () => {
  preloadPropertyImages({ properties: [home, project, { id: 13 }] });
  const shown = [home, project].map(record => {
    render(<CardPhotos view={listingView(record)} width={insideOf(cardWidth())} height={188} />);
    return screen.UNSAFE_getAllByType(Image)[0]?.props.source.uri;
  });
  expect(fetched()).toEqual(shown);
});

test('a gallery begins with the videos of a project', () => {
  const media = preloadPropertyImagesForDetailPage(listingView(project));
  expect(media.map(({ type, content }) => [type, content])).toEqual([
    ['video', 'https://youtu.be/v'],
    ['image', 'c.jpg'],
  ]);
  expect(preloadPropertyImagesForDetailPage(listingView({ ...project, id: '' }))).toEqual([]);
});
