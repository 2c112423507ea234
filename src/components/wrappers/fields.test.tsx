/*
 * Checks the form and its inputs through the rendered screen, finding them by label, role and
 * text, so the accessible names are under test too. A small `Form` joins `useForm`, `Field` and
 * `Press`, and the helpers `type` and `press` drive it. The later tests render the inputs directly
 * and compare how they lock and how they word an error.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { number, object, string } from 'yup';
import { strings } from '#/services/texts';
import { Press } from '../buttons/Press';
import { Field } from '../fields/Field';
import { useForm } from '../fields/useForm';
import { CustomInput, InputField, MaterailInputField } from './inputs';

/**
 * Changes the text without leaving the field; a test that needs the blur fires it itself.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The async `act` lets the promises started by the press settle, so the checks after it see the
 * outcome of validation.
 */
const press = async (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

/**
 * The name is trimmed before it is measured, so spaces around it don't count towards the three
 * letters. `least` is a parameter so that a test can change the rules under a mounted form.
 */
const rules = (least: number) =>
  object({
    name: string().trim().min(3, 'validation.validName').required(),
    age: number().min(least, 'too young').typeError('no number'),
  });
function Form({ submit, least = 21 }: { submit: (values: unknown) => unknown; least?: number }) {
  const { field, send, busy } = useForm(rules(least), submit, { start: { name: 'Sara' } });
  return (
    <>
      <Field label="Name" {...field('name')} />
      <Field label="Age" {...field('age')} />
      <Press text="Send" busy={busy} onPress={send} />
    </>
  );
}

describe('a form', () => {
  test('tells what is wrong once a field was left, and all of it when it was to be sent', async () => {
    const submit = jest.fn();
    render(<Form submit={submit} />);
    type('Name', 'S');
    expect(screen.queryByText(strings('validation.validName'))).toBeNull();
    fireEvent(screen.getByLabelText('Name'), 'blur');
    expect(screen.getByText(strings('validation.validName'))).toBeOnTheScreen();

    // 20 is below the limit of 21, but this field has not been left yet, so the error waits for
    // the press on Send.
    type('Age', '20');
    expect(screen.queryByText('too young')).toBeNull();
    await press('Send');
    expect(screen.getByText('too young')).toBeOnTheScreen();
    expect(submit).not.toHaveBeenCalled();
    // A refused send leaves the typed text in place.
    expect(screen.getByLabelText('Name')).toHaveDisplayValue('S');

    // What is allowed can follow from another choice.
    screen.rerender(<Form submit={submit} least={18} />);
    // 20 passes the new limit of 18, and the error goes without another keystroke or blur.
    expect(screen.queryByText('too young')).toBeNull();
  });

  test('sends once at a time what the rules make of it, and keeps it when that fails', async () => {
    // Each call of `submit` puts the resolver of its promise here, so the test decides how long
    // the first send stays open.
    let end = () => {};
    const submit = jest.fn(() => new Promise<void>(done => (end = done)));
    render(<Form submit={submit} />);
    type('Name', ' Noura ');
    // Arabic digits, which have to reach `submit` as the number 34.
    type('Age', '٣٤');
    await press('Send');
    // The first send is still pending, so this press must not call `submit` again.
    await press('Send');
    expect(submit.mock.calls).toEqual([[{ name: 'Noura', age: 34 }]]);

    // Ends the first send; only then may the next press get through.
    await act(async () => end());
    expect(screen.getByLabelText('Age')).toHaveDisplayValue('34');
    await press('Send');
    expect(submit).toHaveBeenCalledTimes(2);
  });
});

test('a field that opens a list does so once for each press, and says what was chosen', () => {
  const open = jest.fn();
  render(
    <CustomInput
      isShowTitle
      titleText="Reason"
      value="Wrong price"
      onlyForDropDown
      onDropdownClick={open}
      image="close"
    />,
  );
  // The name joins the title and the value. `image` is passed as well, but `CustomInput` leaves it
  // out when the box itself opens the list.
  fireEvent.press(screen.getByRole('button', { name: 'Reason, Wrong price' }));
  expect(open).toHaveBeenCalledTimes(1);
});

// The last column is the expected `editable`. `CustomInput` locks only when `isEditable` is true,
// `InputField` as soon as `isEditable` is given, even as false, and `MaterailInputField` passes
// `editable` straight on.
test.each([
  ['CustomInput', { editable: false }, true],
  ['CustomInput', { editable: false, isEditable: true }, false],
  ['InputField', { editable: false }, true],
  ['InputField', { editable: false, isEditable: false }, false],
  ['MaterailInputField', { editable: false }, false],
])('%s with %j can be typed into: %s', (name, props, isOpen) => {
  const Input = { CustomInput, InputField, MaterailInputField }[name] as typeof CustomInput;
  render(<Input {...props} placeholder="here" aria-label="here" />);
  expect(screen.getByLabelText('here').props.editable).toBe(isOpen);
});

test('an IBAN is told wrong in the words of the server, other fields in those of a key', () => {
  const wrong = { isErrorMsgRequired: true, errorMessage: 'validation.validName' };
  // Some callers call it as a function.
  render(
    <>
      {InputField({ ...wrong, isIban: true })}
      {InputField(wrong)}
    </>,
  );
  // With `isIban` the message is shown as it came, so the key itself appears; the second field
  // looks the same key up.
  expect(screen.getByText('validation.validName')).toBeOnTheScreen();
  expect(screen.getByText(strings('validation.validName'))).toBeOnTheScreen();
});

// Without a label the placeholder serves as the name and must stay in it once a value is there.
test.each([
  [{ label: 'Facing', placeholder: 'Choose' }, 'Facing, Choose', 'Facing, North'],
  [{ placeholder: 'Facing' }, 'Facing', 'Facing, North'],
])('a field that is chosen from a list keeps its name: %j', (names, empty, filled) => {
  const { rerender } = render(<Field {...names} onPress={jest.fn()} />);
  screen.getByRole('button', { name: empty });
  rerender(<Field {...names} value="North" onPress={jest.fn()} />);
  screen.getByRole('button', { name: filled });
});
