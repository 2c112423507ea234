/** The IBAN of a Saudi account number, with its check digits. "SA00" counts as 281000. */
export const ibanOf = (bban: string) =>
  `SA${String(98n - (BigInt(`${bban}281000`) % 97n)).padStart(2, '0')}${bban}`;

type Bank = {
  bankEn: string;
  bankAr: string;
  /** How it answers an IBAN check. */
  check: 'passes' | 'refuses' | 'offline';
};

/** By the two digits that follow an IBAN's check digits. */
const BANKS: Record<string, Bank> = {
  10: { bankEn: 'Orvane Bank', bankAr: 'بنك أورفان', check: 'passes' },
  20: { bankEn: 'Sahwa Bank', bankAr: 'بنك صحوة', check: 'refuses' },
  80: { bankEn: 'Wadi Bank', bankAr: 'بنك الوادي', check: 'offline' },
};

/** The bank of an IBAN whose check digits are right. */
export const bankOf = (iban = '') =>
  /^SA\d{22}$/.test(iban) && ibanOf(iban.slice(4)) === iban ? BANKS[iban.slice(4, 6)] : undefined;
