import { act, render, screen } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { Rehearsal } from './Rehearsal';

jest.mock('react-dom', () => ({ createPortal: (children: unknown) => children }));
jest.mock('./useLatePages', () => {
  const { detailPages } = jest.requireActual('#/features/detail/pages');
  return { useLatePages: () => ({ late: { latePages: detailPages, recordedPages: detailPages } }) };
});
const mockReported = jest.fn();
jest.mock('#/services/monitoring', () => ({
  ...jest.requireActual('#/services/monitoring'),
  recordErrorToSentry: (error: unknown) => mockReported(error),
}));

test.each([
  ['a listing is drawn whole and goes again, and nobody hears of it', {}, true],
  ['one that can’t be read leaves the app running', { packageData: { subsPkg: 5 } }, false],
])('%s', async (_, home, isDrawn) => {
  const { store, calls, besidePages } = start();
  const properties = [{ id: 7, propertyInfo: { sellPrice: 900_000 }, ...home }];
  store.dispatch({
    type: 'PROPERTY_LIST_SUCCESS',
    payload: { page: 0, propertyListData: { data: { count: 1, properties } } },
  } as never);
  const before = store.getState();
  render(<Rehearsal />, { wrapper: besidePages });
  const price = () => screen.queryByTestId('detailPrice', { includeHiddenElements: true });
  expect(price() !== null).toBe(isDrawn);
  await act(async () => new Promise(done => setTimeout(done, 50)));
  expect(price()).toBeNull();
  expect([store.getState(), calls, mockReported.mock.calls]).toEqual([before, [], []]);
});
