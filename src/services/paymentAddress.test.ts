import { getPaymentURLHyperpayPaymentUrl } from './paymentAddress';

test('free text cannot change the payment page’s address, and the way back stays readable', () => {
  const page = getPaymentURLHyperpayPaymentUrl('id_locale', 250, 'Visa & more', '$& #1', '12:30', 'ar');
  expect(page).toContain('&back=http://localhost:8080/web/return&');
  expect(Object.fromEntries(new URL(page).searchParams)).toEqual({
    amount: '250',
    checkoutId: 'id_locale',
    card: 'Visa & more',
    back: 'http://localhost:8080/web/return',
    expires: '12:30',
    source: 'markSoldRent',
    label: '$& #1',
    locale: 'ar',
  });
});
