import { act, render, screen } from '@testing-library/react-native';
import { PROPERTY_DETAIL_URL } from '#/services/endpoints/detail';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { PropertyDetailPage } from './screens/PropertyDetailPage';

jest.useFakeTimers();

test('only a second visit is labelled as one, however quickly the record arrives', async () => {
  const { calls, onPage } = start();
  const labelsOfVisit = async () => {
    const page = render(<PropertyDetailPage route={{ params: { params: { id: 7 } } }} />, {
      wrapper: onPage,
    });
    const record = {
      id: 7,
      propertyInfo: { propertyFor: consts.PROPERTY_BUY, tags: [{ type: 'new', name: 'New' }] },
    };
    await calls.findLast(({ path }) => path.includes(PROPERTY_DETAIL_URL))?.answer(record);
    await act(() => jest.advanceTimersByTimeAsync(200));
    expect(screen.getByText('New')).toBeTruthy();
    const labels = screen.queryAllByText(strings('detailCarousal.seen')).length;
    page.unmount();
    return labels;
  };
  expect([await labelsOfVisit(), await labelsOfVisit()]).toEqual([0, 1]);
});
