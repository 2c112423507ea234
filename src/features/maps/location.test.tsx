/*
 * Checks the wording of driving times, the cut of a deed's text and the addresses handed to map
 * apps. `openAddress` is mocked, so nothing opens and its promised boolean steers the hand-off.
 */
import { device } from '#/platform/device';
import { openAddress } from '#/platform/phone';
import { strings } from '#/services/texts';
import { openDirections, showInMapsApp } from './handOff';
import { secondsToHms, shortDeedText } from './location';

jest.mock('#/platform/phone', () => ({ openAddress: jest.fn() }));
afterEach(() => jest.restoreAllMocks());

// 3725 seconds leave 125 after one hour: 2 whole minutes, the last 5 seconds dropped. 'H' and 'M'
// stand for the translated units.
test.each([
  [59, ''],
  [3600, '1H '],
  [3725, '1H 2M'],
])('%d seconds read "%s"', (seconds, text) => {
  const expected = text
    .replace('H', strings('timeShortFormHM.timHrs'))
    .replace('M', strings('timeShortFormHM.timeMin'));
  expect(secondsToHms(seconds)).toBe(expected);
});

// Eight characters take in the space after "12", which is trimmed before the dots are added. 'Plot
// 123' has exactly 8, so it stays whole.
test.each([
  ['قطعة 12 في الملقا', 'قطعة \u202A12\u202C...'],
  ['Plot 12 in Malqa', '...Plot 12'],
  ['Plot 123', 'Plot 123'],
])('the deed text "%s" is cut at 8', (text, short) => {
  expect(shortDeedText(text, 8)).toBe(short);
});

// A bare `&` would begin another query parameter, and a bare bracket would end Android's label
// early.
test.each([
  ['ios', 'maps:0,0?q=A%26B%20%281%29@24.7,46.6'],
  ['android', 'geo:0,0?q=24.7,46.6(A%26B%20%281%29)'],
] as const)('an address cannot change the maps link on %s', async (os, link) => {
  jest.replaceProperty(device, 'os', os);
  jest.mocked(openAddress).mockResolvedValue(true);
  await showInMapsApp({ lat: 24.7, lon: '46.6' }, 'A&B (1)');
  expect(openAddress).toHaveBeenLastCalledWith(link);
});

test('Android without a navigation app opens the web page, and notes it', async () => {
  const noted = jest.spyOn(console, 'debug').mockReturnValue();
  jest.replaceProperty(device, 'os', 'android');
  // The reset drops earlier tests' calls, as the whole list is compared below.
  jest.mocked(openAddress).mockReset().mockResolvedValue(false);
  await openDirections({ lat: 24.7, lon: 46.6 });
  expect(jest.mocked(openAddress).mock.calls.flat()).toEqual([
    'google.navigation:q=24.7,46.6',
    expect.stringMatching(/^https:.*destination=24.7,46.6$/),
  ]);
  expect(noted).toHaveBeenCalledTimes(1);
});
