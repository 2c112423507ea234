import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { View } from 'react-native';
import { Kept } from '#/components/pages/Kept';
import { MapMarker } from '#/platform/MapCanvas';
import { strings } from '#/services/texts';
import { type MapHandle, MapView, type MapViewProps } from './MapView';

const show = (props: Partial<MapViewProps>) =>
  render(<MapView camera={{ center: [46.6, 24.7], zoom: 11 }} {...props} />);
const loaded = () => act(async () => {});

test('a move that is asked for before the map has loaded is made afterwards', async () => {
  const [ref, onMoved] = [createRef<MapHandle>(), jest.fn()];
  show({ ref, onMoved });
  ref.current!.flyTo([39.2, 21.5]);
  await loaded();
  expect(onMoved).toHaveBeenCalledTimes(1);
  expect(onMoved.mock.calls[0][0]).toMatchObject({
    center: [39.2, 21.5],
    zoom: 11,
    isUserInteraction: false,
  });
});

test('a map that comes back into sight shows the area to which it was moved', async () => {
  const [ref, onReady] = [createRef<MapHandle>(), jest.fn()];
  const page = (isShown: boolean) => (
    <Kept isShown={isShown}>
      <MapView ref={ref} camera={{ center: [46.6, 24.7], zoom: 11 }} onReady={onReady} />
    </Kept>
  );
  const { rerender } = render(page(true));
  await loaded();
  ref.current!.flyTo([39.2, 21.5], { zoom: 14 });
  await loaded();
  rerender(page(false));
  rerender(page(true));
  await loaded();
  expect(onReady.mock.lastCall[0]).toMatchObject({ center: [39.2, 21.5], zoom: 14 });
});

test('a map that fails offers a retry and the way back, and hides its controls', async () => {
  const [onReady, goBack] = [jest.fn(), jest.fn()];
  const library = jest.requireMock('@maplibre/maplibre-react-native');
  library.failNextMap();
  const noted = jest.spyOn(console, 'debug').mockReturnValue();
  show({ onReady, wayBack: { text: 'List', onPress: goBack }, children: <View testID="control" /> });
  await loaded();
  expect(noted).toHaveBeenCalledTimes(1);
  noted.mockRestore();
  expect(screen.queryByTestId('control')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'List' }));
  expect(goBack).toHaveBeenCalled();

  fireEvent.press(screen.getByRole('button', { name: strings('app.retry') }));
  await loaded();
  expect(onReady).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('control')).toBeTruthy();
});

test('on a phone a double tap presses the touched marker once, and a drag not at all', async () => {
  const pressed: string[] = [];
  const markers = ['below', 'above'].map(label => (
    <MapMarker key={label} point={[46.6, 24.7]} label={label} onPress={() => pressed.push(label)}>
      <View />
    </MapMarker>
  ));
  show({ markers });
  await loaded();
  const marker = (name: string) => screen.getByRole('button', { name });
  const touch = (name: string, travel = 0) => {
    fireEvent(marker(name), 'touchStart', { nativeEvent: { pageX: 0, pageY: 0 } });
    fireEvent(marker(name), 'touchEnd', { nativeEvent: { pageX: travel, pageY: 0 } });
  };
  touch('below', 40);
  touch('above');
  touch('above');
  // What the library reports for the same tap on Android.
  fireEvent(screen.UNSAFE_getAllByType('MapMarker' as never)[0]!, 'press', { stopPropagation() {} });
  expect(pressed).toEqual(['above']);
});
