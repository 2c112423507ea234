/*
 * Draws the photo components with `expo-image` swapped for a plain element, so that each address
 * is read from the props of that element. Loading never happens here: a test sends `error` and
 * `load` itself and flips a variable for the connection. What is learnt about an address is shared
 * between views, so the tests use different addresses to stay apart. The remaining tests check
 * labels, cut titles, counts and sizes of the wrappers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { hosts } from '#/services/address';
import { Photo, Picture } from '../pictures/Picture';
import { CustomIcon, CustomImage, ImageWithText, ImageWrapperComp } from './pictures';

jest.mock('expo-image', () => ({ Image: 'Photo' }));
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only when
 * the name starts with `mock`. The value is read at each call of the hook, so a change shows at
 * the next draw.
 */
let mockIsOnline = true;
jest.mock('#/platform/life', () => ({ useOnline: () => mockIsOnline }));

/**
 * Finds the element by the string the mock gives; it throws unless exactly one is on the screen.
 */
const photo = () => screen.UNSAFE_getByType('Photo' as never);
const address = () => photo().props.source.uri;

test('a photo that fails is looked for elsewhere, and a new address starts anew', () => {
  const { rerender } = render(
    <ImageWrapperComp imageSource={{ uri: 'https://a/1' }} fallbackURL="https://b/1" />,
  );
  fireEvent(photo(), 'error');
  expect(address()).toBe('https://b/1');
  // The second address fails too, and with no `missing` picture the source stays where it is.
  fireEvent(photo(), 'error');
  expect(address()).toBe('https://b/1');
  rerender(<ImageWrapperComp imageSource={{ uri: 'https://a/2' }} fallbackURL="https://b/2" />);
  expect(address()).toBe('https://a/2');
  rerender(<ImageWrapperComp imageSource={{ uri: 'https://a/2' }} />);
  fireEvent(photo(), 'error');
  expect(address()).toBe('https://a/2');
});

test('a photo that was found elsewhere is looked for there at once; a picture stands for one that is nowhere', () => {
  const show = (uri: string) =>
    render(<Photo source={{ uri }} fallback={uri.replace('a', 'b')} missing={7} />);
  show('https://a/3');
  fireEvent(photo(), 'error');
  // This load is what makes the next view of a/3 start at b/3.
  fireEvent(photo(), 'load');
  show('https://a/3');
  expect(address()).toBe('https://b/3');
  show('https://a/4');
  expect(address()).toBe('https://a/4');
  fireEvent(photo(), 'error');
  // The first error led to b/4; this one leaves no address, so picture 7 is shown.
  fireEvent(photo(), 'error');
  expect(photo().props.source).toBe(7);
});

test('a photo that failed offline is fetched anew when the connection returns', () => {
  const draw = () => <Photo source={{ uri: 'https://a/5' }} fallback="" />;
  mockIsOnline = false;
  render(draw());
  const before = photo();
  fireEvent(before, 'error');
  // The mocked hook tells nobody of a change, hence the redraw that follows.
  mockIsOnline = true;
  screen.rerender(draw());
  // The library asks for an address once: only a new view asks again.
  expect(photo()).not.toBe(before);
  expect(address()).toBe('https://a/5');
});

test('a recycled row that comes back to a failed photo after the connection did asks for it anew', () => {
  const draw = (photo: number) => <Photo source={{ uri: `https://a/${photo}` }} fallback="" missing={7} />;
  render(draw(6));
  fireEvent(photo(), 'error');
  expect(photo().props.source).toBe(7);
  // The same view shows another photo in between, as a recycled row does.
  screen.rerender(draw(7));
  screen.rerender(draw(6));
  expect(address()).toBe('https://a/6');
});

test('a picture knows the file server by itself', () => {
  render(<Picture source={`${hosts().file}/1.jpg`} label="Villa" />);
  expect(address()).toBe(`${hosts().file}/1.jpg`);
  expect(photo().props.alt).toBe('Villa');
});

test.each([
  ['a title of nineteen', 'a title of nineteen'],
  ['a title of 20 signs.', 'a title of 20 signs....'],
  ['a title of more than twenty', 'a title of more than...'],
])('%j is shown as %j where titles are cut', (title, shown) => {
  render(<ImageWithText isFormattedTextRequired title={title} />);
  expect(screen.getByText(shown)).toBeVisible();
});

test('an entry is pressed by its name and counts only what there is', () => {
  const onPress = jest.fn();
  const { rerender } = render(
    <ImageWithText title="Saved" name="saved" count={3} isClickable onPress={onPress} />,
  );
  expect(screen.getByText('3')).toBeVisible();
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledWith('saved');
  // Without `isClickable` the handler is not passed on, so there is no button.
  rerender(<ImageWithText title="Saved" count={0} onPress={onPress} />);
  expect(screen.queryByText('0')).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test('boxes and glyphs take the sizes told', () => {
  render(<CustomImage source="close" isCustomIcon isClickable isCircular onPress={() => {}} />);
  // The side is 28 + 3 = 31, while the radius is half of the plain 28.
  expect(screen.getByRole('button')).toHaveStyle({ width: 31, height: 31, borderRadius: 14 });
  render(<CustomIcon name="close" style={{ fontSize: 12 }} />);
  expect(screen.getByTestId('custIcon', { includeHiddenElements: true }).props).toMatchObject({ width: 12 });
  render(<CustomIcon name="of no glyph" size={12} />);
  expect(screen.toJSON()).toBeNull();
});
