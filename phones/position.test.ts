import { getCurrentPositionAsync } from 'expo-location';
import { locate } from '#/platform/phone';

jest.mock('expo-location', () => ({
  ...jest.requireActual('expo-location'),
  getCurrentPositionAsync: jest.fn(),
}));

test('whoever takes a minute to switch the positioning on is found all the same', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const coords = { latitude: 24.7, longitude: 46.7 };
  jest.mocked(getCurrentPositionAsync).mockImplementation(async () => {
    setImmediate(() => now.mockReturnValue(60_000));
    return new Promise(done => setTimeout(done, 150, { coords }));
  });
  expect(await locate(100)).toEqual(coords);
});
