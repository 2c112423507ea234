import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PickList } from '#/components/choices/PickList';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { ListPage, type Pages } from './ListPage';

jest.useFakeTimers();
let mockIsOnline = true;
jest.mock('#/platform/life', () => ({ useOnline: () => mockIsOnline }));

const asked: string[] = [];
const pages: Pages<string> = {
  rows: [],
  busy: false,
  more: () => asked.push('more'),
  restart: () => asked.push('first'),
};
const list = (state: Partial<Pages<string>>) => (
  <ListPage
    pages={{ ...pages, ...state }}
    keyOf={row => row}
    draw={row => <Text>{row}</Text>}
    loading={<Text>coming</Text>}
    empty={<Text>nothing</Text>}
    inserts={[{ when: (_, index) => index === 1, draw: row => <Text>{`after ${row}`}</Text> }]}
  />
);

test('a list is on its way, fails with a retry, is empty, or shows its rows with what stands between them', async () => {
  const { rerender } = render(list({ busy: true }));
  expect(await screen.findByText('coming')).toBeOnTheScreen();

  rerender(list({ failed: true }));
  fireEvent.press(screen.getByRole('button', { name: strings('app.retry') }));
  expect(asked.splice(0)).toEqual(['first']);

  rerender(list({}));
  expect(screen.getByText('nothing')).toBeOnTheScreen();

  rerender(list({ rows: ['villa', 'flat'], ended: true }));
  expect(screen.getByText('villa')).toBeOnTheScreen();
  expect(screen.getByText('after flat')).toBeOnTheScreen();
  expect(screen.queryByText('after villa')).toBeNull();
});

test('a later page that fails leaves the rows, and is asked for again', () => {
  render(list({ rows: ['villa'], failed: true }));
  expect(screen.getByText('villa')).toBeOnTheScreen();
  asked.splice(0);
  fireEvent.press(screen.getByRole('button', { name: strings('app.retry') }));
  expect(asked).toEqual(['more']);
});

test.each([
  ['list', [], 'first'],
  ['later page', ['villa'], 'more'],
])('a %s that failed without a connection is asked for again when that returns', (_, rows, question) => {
  mockIsOnline = false;
  render(list({ rows, busy: true }));
  screen.rerender(list({ rows, failed: true }));
  act(() => jest.runAllTimers());
  asked.splice(0);
  mockIsOnline = true;
  screen.rerender(list({ rows, failed: true }));
  act(() => jest.runAllTimers());
  expect(asked.splice(0)).toEqual([question]);
});

test.each([
  ['جده', ['جدة']],
  // In the other section, nothing would be left of it without its article.
  ['al', ['Al Yasmin']],
  ['zz', []],
])('what is typed finds places, or a text says that there are none: %s', (find, found) => {
  const picked: string[] = [];
  const sections = ['Al Yasmin', 'جدة'].map((text, id) => ({ title: `Section ${id}`, rows: [{ id, text }] }));
  render(<PickList sections={sections} find={find} onPick={({ text }) => picked.push(text)} />);
  for (const row of screen.queryAllByRole('button')) fireEvent.press(row);
  expect(picked).toEqual(found);
  if (!found.length) expect(screen.getByText(strings('searchRevamp.noMatchFound'))).toBeOnTheScreen();
});
