import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Device } from '#/platform/deviceRecord';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { CheckBoxField } from '../choices/CheckBoxField';
import { placesOf, Range } from '../choices/Range';
import { ChipSelectionWidget, chipLabel, MultiSelectChipWidget } from './chipGroups';
import { dropDownTop } from './DropDown';

const PURPOSES = [
  { id: Number(consts.BUY_ID), name: 'buy' },
  { id: consts.RENT_ID, name: 'rent' },
];
const isChosen = (role: 'radio' | 'checkbox', name: string) =>
  screen.queryByRole(role, { name, checked: true }) !== null;

test('one chip of a group is chosen, by a press or by the caller', () => {
  const choose = jest.fn();
  const group = { itemList: PURPOSES, feildIndentifier: 'purpose', onItemSelect: choose };
  render(<ChipSelectionWidget {...group} />);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  fireEvent.press(screen.getByRole('radio', { name: 'rent' }));
  expect(choose).toHaveBeenCalledWith({
    id: consts.RENT_ID,
    slectedItem: PURPOSES[1],
    feildIndentifier: 'purpose',
  });
  expect(isChosen('radio', 'rent')).toBe(true);

  screen.rerender(<ChipSelectionWidget {...group} selectedId={consts.BUY_ID} />);
  expect([isChosen('radio', 'buy'), isChosen('radio', 'rent')]).toEqual([true, false]);
});

test('a press on renting that is blocked chooses nothing', () => {
  const choose = jest.fn();
  render(
    <ChipSelectionWidget itemList={PURPOSES} selectedId={consts.BUY_ID} isDisable onItemSelect={choose} />,
  );
  fireEvent.press(screen.getByRole('radio', { name: 'rent' }));
  expect(choose).not.toHaveBeenCalled();
  expect(isChosen('radio', 'buy')).toBe(true);
});

test('several chips are chosen as the caller holds them', () => {
  const choose = jest.fn();
  render(
    <MultiSelectChipWidget
      itemList={PURPOSES}
      selectedData={[{ id: consts.BUY_ID }]}
      onItemSelect={choose}
    />,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: 'rent' }));
  expect(choose).toHaveBeenCalledTimes(1);
  expect([isChosen('checkbox', 'buy'), isChosen('checkbox', 'rent')]).toEqual([true, false]);
});

test.each([
  ['PP_LITE', { name: 'app.close', convert: true }, strings('app.close'), strings('app.close')],
  ['PP_LITE', { name: 'app.close' }, 'app.close', 'app.close'],
  ['SYR_ZONES', { name: 'North', ar_name: 'الشمال' }, 'الشمال', 'North'],
  [consts.BEDROOMS, { id: 0, name: 'app.close' }, strings('app.close'), strings('app.close')],
  [consts.BEDROOMS, { id: 3, name: '3' }, '3', '3'],
  ['POSITION_I_AM', { name: 'real estate agent' }, 'Real Estate Agent', 'real estate agent'],
  ['employmentMode', { name: 'as it is' }, 'as it is', 'as it is'],
])('a chip of kind %s for %j says %s, or %s among several', (kind, item, one, many) => {
  expect([chipLabel(kind, item), chipLabel(kind, item, true)]).toEqual([one, many]);
});

test('a box ticks itself and follows its caller', () => {
  const change = jest.fn();
  render(<CheckBoxField title="offers" value={false} onValueChange={change} />);
  const press = () => fireEvent.press(screen.getByRole('checkbox', { name: 'offers' }));
  press();
  expect(isChosen('checkbox', 'offers')).toBe(true);
  press();
  expect(change.mock.calls).toEqual([[true], [false]]);
  screen.rerender(<CheckBoxField title="offers" value onValueChange={change} />);
  expect(isChosen('checkbox', 'offers')).toBe(true);
});

describe('a range', () => {
  test.each([
    ['values', [0, 100, 500, 1000], [-5, 90, 700, 5000], [0, 100, 500, 1000]],
    ['equal steps', { min: 5, max: 40, step: 10 }, [1, 14, 31, 99], [5, 15, 35, 40]],
    ['open end, however near', { min: 0, max: 101, step: 50 }, [0, 100, 101], [0, 100, 101]],
  ])('rests at its %s', (_, options, given, rested) => {
    const { placeOf, valueAt } = placesOf(options);
    expect(given.map(value => valueAt(placeOf(value)))).toEqual(rested);
  });

  test('its handles move by steps and never pass each other', () => {
    const change = jest.fn();
    render(<Range options={[0, 1, 2]} value={[1, 1]} labels={['from', 'to']} onChange={change} />);
    const ask = (label: string, actionName: string) =>
      fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName } });
    ask('from', 'increment');
    ask('to', 'decrement');
    expect(change).not.toHaveBeenCalled();
    ask('from', 'decrement');
    ask('to', 'increment');
    expect(change.mock.calls).toEqual([[[0, 1]], [[1, 2]]]);
  });

  test.each([
    ['every value', { min: 5, max: 30, step: 1 }, 21, [22, 20]],
    [
      'of hundreds the round ones',
      { min: 0, max: 10_000_000, step: 50_000 },
      1_650_000,
      [2_000_000, 1_500_000],
    ],
    ['of those the next', { min: 0, max: 10_000_000, step: 50_000 }, 2_000_000, [2_500_000, 1_500_000]],
  ])('a screen reader reaches %s', (_, options, value, reached) => {
    const change = jest.fn();
    render(<Range options={options} value={[value]} labels={['years']} onChange={change} />);
    for (const actionName of ['increment', 'decrement'])
      fireEvent(screen.getByLabelText('years'), 'accessibilityAction', { nativeEvent: { actionName } });
    expect(change.mock.calls.flat(2)).toEqual(reached);
  });
});

const size = { width: 400, height: 800 };
const android = { os: 'android', notch: 'none', insets: { top: 24, bottom: 0 }, size } as const;
const notched = { os: 'ios', notch: 'notch', insets: { top: 44, bottom: 34 }, size } as const;
const older = { os: 'ios', notch: 'none', insets: { top: 20, bottom: 0 }, size } as const;
test.each<[string, Pick<Device, 'os' | 'notch' | 'insets' | 'size'>, object, number, number]>([
  ['Android', android, {}, 62, 62],
  ['Android, all above it', android, { isFirstRender: true, showPromptPopup: true }, 220, 220],
  ['a notched iPhone', notched, { isFirstRender: true }, 126, 126],
  ['a notched iPhone with the prompt', notched, { showPromptPopup: true }, 176, 196],
  ['an older iPhone', older, { isFirstRender: true }, 162, 162],
  ['an older iPhone, all above it', older, { isFirstRender: true, showPromptPopup: true }, 172, 242],
])('the list of statuses on %s lies over the line that it repeats', (_, device, above, arabic, english) => {
  expect([dropDownTop(device, above, true), dropDownTop(device, above, false)]).toEqual([arabic, english]);
});
