import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Banner } from '#/components/notices/Banner';
import * as life from '#/platform/life';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useMatchNotice } from './useMatchNotice';

// It hides by itself, and a busy machine may need longer than that.
jest.useFakeTimers();

function Shown() {
  useMatchNotice();
  return <Banner />;
}

test('the notice of a match outlasts an answer without one and the time in the background, and leaves with the person it is for', async () => {
  const { store, inStore: InStore } = start();
  const returning = jest.spyOn(life, 'useForeground');
  render(
    <NavigationContext value={{ navigate() {} } as never}>
      <InStore>
        <Shown />
      </InStore>
    </NavigationContext>,
  );
  const title = strings('lite.postRequirement.alertHeader');
  const answer = (requirementId: number | '') =>
    act(async () =>
      store.dispatch({
        type: 'GET_NOTIFY_LEAD_SUCCESS',
        payload: { notifyLeadData: { status: true, data: { requirementId } } },
      }),
    );
  await act(async () =>
    store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 1 } } } }),
  );
  await answer(2);
  expect(screen.getByText(title)).toBeTruthy();
  await answer('');
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  jest.setSystemTime(Date.now() + 60_000);
  pass(9000);
  expect(screen.getByText(title)).toBeTruthy();
  await act(async () => {
    for (const [comeBack] of returning.mock.calls) comeBack();
  });
  pass(4000);
  expect(screen.getByText(title)).toBeTruthy();
  await act(async () => store.dispatch({ type: 'RESET_USER_DATA' }));
  expect(screen.queryByText(title)).toBeNull();
});
