import { render } from '@testing-library/react-native';
import { readAnswer } from '#/services/readAnswer';
import { SubUserListCard } from './SubUserListCard';

test('an invitation’s status reads as the server told it', () => {
  const item = readAnswer({ id: 1, fullName: 'Rakan Albalawi', status: 'Rejected' });
  const screen = render(<SubUserListCard item={item} index={0} onOpen={() => {}} onMenu={() => {}} />);
  expect(screen.getByText('Rejected')).toBeTruthy();
});
