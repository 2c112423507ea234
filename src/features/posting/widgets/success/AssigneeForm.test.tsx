import { fireEvent, render, screen } from '@testing-library/react-native';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { AssigneeForm } from './AssigneeForm';

test('what is typed while a contact is being saved stays, and is to be saved too', async () => {
  const { calls, onPage } = start();
  const onChange = jest.fn();
  render(<AssigneeForm propertyId={21} onChange={onChange} />, { wrapper: onPage });
  await calls[0]?.answer({ fullName: 'Noura ', phoneNumber: '500000001' });
  expect(onChange).toHaveBeenLastCalledWith(false);
  const type = (name: string) => fireEvent.changeText(screen.getByDisplayValue(/^(Noura|Sara)/), name);
  const save = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name: strings('postProperty.success.saveAssignee') }));
    await screen.findByDisplayValue(name);
  };
  type('Sara ');
  await save('Sara ');
  type('Sara Ali');
  await calls[1]?.answer({});
  expect(screen.getByDisplayValue('Sara Ali')).toBeTruthy();
  expect(onChange).toHaveBeenLastCalledWith(true);
  await save('Sara Ali');
  await calls[2]?.answer({});
  expect(onChange).toHaveBeenLastCalledWith(false);
});
