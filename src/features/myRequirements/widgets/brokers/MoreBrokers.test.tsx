import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getAssignedAgentsList } from '#/features/requirements/state/agents';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { MoreBrokers } from './MoreBrokers';

const broker = { id: 1 };
test.each([
  ['are on their way', [broker], [broker], false],
  ['came without a word', undefined, [broker, broker], false],
  ['have run out', [], [broker], true],
])('further brokers %s', async (_, added, brokers, isOver) => {
  const { calls, onPage, store } = start();
  const reload = () => store.dispatch(getAssignedAgentsList({ bodyData: { requirementId: 7 } }));
  await render(<MoreBrokers requirementId={7} count={1} reload={reload} />, { wrapper: onPage });
  const button = () => screen.getByRole('button', { name: strings('MyRequirementDetails.requestMore') });
  await act(() => fireEvent.press(button()));
  await act(() => calls.at(-1)?.answer(added));
  await act(() => calls.at(-1)?.answer(brokers));
  expect(button().props.accessibilityState?.disabled ?? false).toBe(isOver);
});
