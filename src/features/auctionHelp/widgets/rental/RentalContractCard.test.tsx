/*
 * Checks how the opened card words its rent and payment period, for a period it can translate and
 * for one it can't.
 */
import { render, screen } from '@testing-library/react-native';
import { RentalContractCard } from './RentalContractCard';

test.each([
  ['Quarterly', '24,000 ر.س كل ربع سنة', 'ربع سنوية'],
  ['Monthly', '24,000 ر.س · Monthly', 'Monthly'],
])('a rent that is due %s', (period, rent, payments) => {
  // The fraction shows that 24000.5 is cut to 24,000.
  const data = { annualContractValue: '24000.5', annualContractPeriod: period, contractPeriod: period };
  render(<RentalContractCard data={data} index={0} isExpanded onPress={() => {}} />);
  expect(screen.getByText(rent)).toBeTruthy();
  expect(screen.getByText(payments)).toBeTruthy();
});
