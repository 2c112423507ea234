import { fireEvent, render, screen } from '@testing-library/react-native';
import { PickField } from './PickField';

test('another option is picked, and the same one once more changes nothing', () => {
  const onChoose = jest.fn();
  const options = ['Riyadh', 'Jeddah'].map((name, id) => ({ id, name }));
  render(<PickField label="City" options={options} chosen={0} onChoose={onChoose} />);
  const pick = (name: string) => {
    fireEvent.press(screen.getByRole('button', { name: /^City/ }));
    fireEvent.press(screen.getAllByRole('button', { name }).at(-1) as never);
  };
  pick('Riyadh');
  expect(onChoose).not.toHaveBeenCalled();
  pick('Jeddah');
  expect(onChoose).toHaveBeenCalledWith(options[1]);
});
