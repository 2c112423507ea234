import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as keyboard from '#/platform/keyboard';
import { PickField } from './PickField';

const options = ['Riyadh', 'Jeddah'].map((name, id) => ({ id, name }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('another option is picked, and the same one once more changes nothing', () => {
  const onChoose = jest.fn();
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

test('a tap beside a list that came up with the keyboard closes it, unless somebody searches it', () => {
  jest.spyOn(keyboard, 'dismissKeyboard').mockReturnValue(true);
  render(<PickField label="City" search="Find a city" options={options} onChoose={() => {}} />);
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Find a city'), text);
  const tapBeside = () => {
    fireEvent(screen.getByTestId('sheetShade', { includeHiddenElements: true }), 'responderRelease');
    act(() => void jest.advanceTimersByTime(1000));
  };
  fireEvent.press(screen.getByRole('button', { name: /^City/ }));
  type('Jed');
  tapBeside();
  type('');
  tapBeside();
  expect(screen.queryByPlaceholderText('Find a city')).toBeNull();
});
