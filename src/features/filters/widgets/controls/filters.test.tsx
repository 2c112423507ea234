/*
 * Tests the range filter, the tile and the chips through what is on the screen: handles move by
 * accessibility actions, and boxes, rows and crosses are pressed by role and name. The range cases
 * share `STEPS` and mostly check the reports of `useRange`: one at the start, one for each change,
 * and none when the caller hands back what it was told.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { Steps } from '#/domain/search/filterTables';
import { restart } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { FilterCardItem } from './FilterCardItem';
import { FilterRangeSlider } from './FilterRangeSlider';
import { FilterSelection } from './FilterSelection';

// The tests look things up by their English names, so the language is set before anything renders.
beforeAll(() => {
  setI18nConfig('en');
  restart();
});
// With a faked clock a test can run out the time that a list takes to close.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The last value, 31, is the open end of the scale and reads "30+". A slider bound to this list
 * goes from 31 to 30 in one step and from 30 to 20 in the next.
 */
const STEPS: Steps = [0, 10, 20, 30, 31].map(val => ({ val, formateVal: val > 30 ? '30+' : String(val) }));
/**
 * Works on the handle's name alone, so no gesture or measured track is needed.
 */
const move = (handle: string, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getByRole('slider', { name: handle }), 'accessibilityAction', {
    nativeEvent: { actionName },
  });
const rows = () => screen.getAllByRole('radio').map(row => row.props.accessibilityLabel ?? row);

/** Keeps what it is told in a form of its own, and makes a new pair of that each time. */
function Caller({ report }: { report: () => void }) {
  // Parsing the text gives an array with a new identity on every render, even when the numbers are
  // the same.
  const [{ min, max }, setEnds] = useState({ min: 10, max: 20 });
  return (
    <FilterRangeSlider
      dropdownData={STEPS}
      defaultSelectedRange={JSON.parse(`[${min},${max}]`)}
      pressSelectedRange={([min, max]) => {
        report();
        setEnds({ min, max });
      }}
    />
  );
}

describe('a range filter', () => {
  test.each([
    ['the whole scale', undefined, [0, 31]],
    ['what is chosen', [10, 20], [10, 20]],
    ['the whole scale when the choice is no pair', [10], [0, 31]],
  ])('starts with %s and says so', (_, given, pair) => {
    // Comparing the whole list of calls also proves that there was one report and no second. The
    // pair `[10]` is passed over for its length, which leaves the bounds 0 and 31.
    const report = jest.fn();
    render(
      <FilterRangeSlider
        name="price"
        dropdownData={STEPS}
        defaultSelectedRange={given}
        pressSelectedRange={report}
      />,
    );
    expect(report.mock.calls).toEqual([[pair, 'price']]);
  });

  test('follows its slider, its lists and its caller', () => {
    const report = jest.fn();
    const filter = (
      <FilterRangeSlider dropdownData={STEPS} pressSelectedRange={report} inputtype="inputrangeview" />
    );
    render(filter);
    // One place down the list from 31 is 30.
    move('Maximum price', 'decrement');
    expect(report.mock.lastCall?.[0]).toEqual([0, 30]);

    fireEvent.press(screen.getByRole('button', { name: 'Minimum price, 0' }));
    // The list of minimums holds only values below the maximum of 30: 0, 10 and 20.
    expect(rows()).toHaveLength(3);
    fireEvent.press(screen.getByRole('radio', { name: 'SAR 20' }));
    expect(report.mock.lastCall?.[0]).toEqual([20, 30]);
    // Choosing a row closes the list, but its rows leave the screen only after this time.
    act(() => jest.advanceTimersByTime(1000));
    expect(screen.queryByRole('radio')).toBeNull();

    // The new pair differs from the held 20 and 30, so it replaces them and is reported as well.
    screen.rerender(
      <FilterRangeSlider dropdownData={STEPS} pressSelectedRange={report} defaultSelectedRange={[10, 31]} />,
    );
    expect(report.mock.lastCall?.[0]).toEqual([10, 31]);
  });

  test('opens a list at the value before its slider, which may stand between two', () => {
    const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
    render(
      <FilterRangeSlider dropdownData={STEPS} useOptionsRange={false} defaultSelectedRange={[15, 31]} />,
    );
    // 15 is not in the list, so the list starts at the last value not above it, 10. No layout
    // happens in a test, so the row's place is sent by hand.
    fireEvent.press(screen.getByRole('button', { name: /^Minimum price/ }));
    const layout = { y: 80, height: 40 };
    fireEvent(screen.getByRole('radio', { name: 'SAR 10' }), 'layout', { nativeEvent: { layout } });
    expect(scrollTo).toHaveBeenCalledWith({ y: 40, animated: false });
  });

  test('comes to rest when its caller keeps the values in another form', () => {
    const report = jest.fn();
    render(<Caller report={report} />);
    move('Maximum price', 'increment');
    // The first report is 10 and 20, the second 10 and 30. The caller answers each with an equal
    // pair in a new array; `useRange` then keeps its own pair, and no third report follows.
    expect(report).toHaveBeenCalledTimes(2);
  });
});

test('a tile hands its option on before the choice is applied', () => {
  // Both callbacks write to one list, which makes their order part of the check.
  const calls: unknown[] = [];
  const district = { id: 7, en: { title: 'Olaya', currenyType: 'SAR' }, conversionPrice: 1_500_000 };
  render(
    <FilterCardItem
      name={consts.NEIGHBORHOODS}
      item={district}
      index={2}
      onPress={(item, index) => calls.push([item, index])}
      confirmFilters={() => calls.push('applied')}
    />,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: /Olaya/ }));
  expect(calls).toEqual([[district, 2], 'applied']);
  expect(screen.getByText('From\n1.50M SAR')).toBeOnTheScreen();
});

test('chosen neighbourhoods, and they alone, can be taken away as one', () => {
  const clear = jest.fn();
  const named = (title: string, selected = true) => ({ id: title, en: { title }, selected });
  // Hittin is not chosen and Malqa is held by Al Malqa, so two names remain.
  const data = [named('Al Malqa'), named('Hittin', false), named('Malqa'), named('Olaya')];
  render(
    <FilterSelection
      filterSelectionData={[
        { name: consts.BEDROOMS, data: [{ id: 3, propertyTitle: '3', selected: true }] },
        { name: consts.NEIGHBORHOODS, data },
      ]}
      onIndividualFilterPress={clear}
    />,
  );
  // This is the only text with a letter or digit, so the chosen bedrooms have drawn no chip.
  expect(screen.getAllByText(/\w/).map(text => text.props.children)).toEqual(['Al Malqa, Olaya']);
  fireEvent.press(screen.getByRole('button', { name: /Al Malqa/ }));
  expect(clear).toHaveBeenCalledWith(data, consts.NEIGHBORHOODS);
});
