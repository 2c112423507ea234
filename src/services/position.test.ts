import { ask, locate, locationAccess, openSettings } from '#/platform/phone';
import { findPosition, openAppSettings } from './position';

jest.mock('#/platform/phone');
const here = { latitude: 24.7, longitude: 46.7 };

test('a place that cannot be read is told at once, and the person may try again', async () => {
  jest.mocked(locationAccess).mockResolvedValue('granted');
  jest.mocked(locate).mockResolvedValueOnce(null).mockResolvedValueOnce(here);
  const then = jest.fn();
  const again = jest.fn();
  expect(await findPosition(then, again)).toBe('granted');
  expect(then.mock.calls).toEqual([[null]]);
  const [, , [button]] = jest.mocked(ask).mock.calls[0]!;
  button!.onPress?.();
  expect(again).toHaveBeenCalledTimes(1);
  await findPosition(then, again);
  expect(then).toHaveBeenLastCalledWith(here);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('without a permission nothing is read', async () => {
  jest.mocked(locate).mockClear();
  jest.mocked(locationAccess).mockResolvedValue('blocked');
  expect(await findPosition(jest.fn(), jest.fn())).toBe('blocked');
  expect(locate).not.toHaveBeenCalled();
});

test('settings that do not open have to be looked for', async () => {
  jest.mocked(ask).mockClear();
  jest.mocked(openSettings).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await openAppSettings();
  expect(ask).not.toHaveBeenCalled();
  await openAppSettings();
  expect(ask).toHaveBeenCalledTimes(1);
});
