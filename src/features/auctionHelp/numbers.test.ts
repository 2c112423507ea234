import { centreNumbers, groupedNumber } from './numbers';

it.each([
  ['+9668001234567', '800 123 4567'],
  ['+966800123456', '800123456'],
])('shows %s as %s', (number, text) => expect(groupedNumber(number)).toBe(text));

it('takes the first number of each kind', () => {
  const entry = (entity_name: string, entity_exfield1: string) => ({ entity_name, entity_exfield1 });
  const entries = [entry('call_us', '1'), entry('other_enquiry', '2'), entry('call_us', '3')];
  expect(centreNumbers(entries)).toEqual({ enquiries: '2', chat: undefined, call: '1' });
});
