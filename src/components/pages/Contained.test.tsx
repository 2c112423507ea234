import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { ListPage } from '#/components/lists/ListPage';
import { Pager } from '#/components/lists/Pager';
import { Rail } from '#/components/lists/Rail';
import { Text } from '#/components/words/Text';
import { recordErrorToSentry } from '#/services/monitoring';
import { strings } from '#/services/texts';
import { Contained } from './Contained';

jest.mock('#/services/monitoring');
jest.useFakeTimers();

const fault = new Error('no pictures');
let isBroken: boolean;
function draw(home: string) {
  if (home === 'flat' && isBroken) throw fault;
  return <Text>{home}</Text>;
}

beforeEach(() => {
  isBroken = true;
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

const homes = ['villa', 'flat'];
const pages = { rows: homes, busy: false, more() {}, restart() {} };
const list = { pages, keyOf: String, loading: <Text>coming</Text>, empty: null };

test.each(
  Object.entries({
    'row of a list': <ListPage {...list} draw={draw} />,
    'insert of a list': <ListPage {...list} draw={() => null} inserts={[{ when: () => true, draw }]} />,
    'card of a rail': <Rail items={homes} draw={draw} />,
    'page of a pager': <Pager items={homes} draw={draw} />,
  }),
)('a failing %s is reported, leaves the others, and can be retried', async (_, element) => {
  render(element);
  expect(screen.getByText('villa')).toBeOnTheScreen();
  await waitFor(() => expect(recordErrorToSentry).toHaveBeenCalledWith(fault));
  isBroken = false;
  fireEvent.press(screen.getByRole('button', { name: strings('app.retry') }));
  expect(screen.getByText('flat')).toBeOnTheScreen();
});

test('a recycled row does not keep the failure of its last record', () => {
  const row = (home: string) => <Contained of={home}>{() => draw(home)}</Contained>;
  render(row('flat')).rerender(row('villa'));
  expect(screen.getByText('villa')).toBeOnTheScreen();
});
