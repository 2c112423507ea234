import { act, render } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { Videowidget } from './Videowidget';

afterEach(() => jest.useRealTimers());

test.each([
  ['refuses is removed', 404, ['']],
  ['has no time for stays as it was typed', 429, []],
  ['never answers for stays as it was typed', undefined, []],
])('a link that the lookup %s', async (_, status, typed) => {
  jest.useFakeTimers();
  const { calls, onPage } = start();
  const onChangeText = jest.fn();
  render(<Videowidget value="https://youtu.be/tour1" onChangeText={onChangeText} />, { wrapper: onPage });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await (status ? calls[0]?.answer(null, status) : calls[0]?.fail());
  expect(onChangeText.mock.calls.flat()).toEqual(typed);
});
