import type { Id } from '#/domain/listing/listingRecord';
import { currencyArabicFormatter } from '#/services/formats';
import { codes } from '#/services/names/codes';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { amountText, priceText } from './money';

/** A payment method as the back end lists it. */
export type PaymentEntity = {
  entityID?: Id;
  /** The name that checkout and status requests send back. */
  entityName: string;
  entityNameAlias?: string;
  imageURL?: string;
  isRecomended?: boolean;
};

/** A plan of views of price insights. */
export type InsightPackage = {
  id: Id;
  slug?: string;
  defaultQuantity?: number;
  price?: number;
  isDefault?: boolean;
  discounts?: { value?: Id }[];
};

export const APPLE_PAY = 'APPLEPAY';
export const CARDS = 'VISA MADA MASTER';
/** The alias of the method that pays from the wallet. */
export const E_WALLET = 'eWallet';

/** The answers to "Will you pay the commission?". */
export const { STANDARD_FEES, OTHER_AMT, DONTWISH_PAY } = codes;

export const markedRentedYesArry = (): { id: Id; name: string }[] => [
  { id: STANDARD_FEES, name: strings('commission.standardFees') },
  { id: OTHER_AMT, name: strings('commission.otherAmount') },
  { id: DONTWISH_PAY, name: strings('commission.decline') },
];

/** Android has no Apple Pay. */
export const offeredMethods = (methods: readonly PaymentEntity[], os: string) =>
  methods.filter(({ entityName }) => os !== 'android' || entityName !== APPLE_PAY);

export function methodTitle({ entityName, entityNameAlias = entityName }: PaymentEntity) {
  if (entityNameAlias === APPLE_PAY) return strings('postProperty.paymentScreen.applePay');
  if (entityNameAlias === E_WALLET) return strings('masterplanWallet.eWallet');
  return entityNameAlias === CARDS ? strings('postProperty.paymentScreen.debitCreditCard') : entityNameAlias;
}

const EVENT_NAMES = new Map<string, string>([
  [APPLE_PAY, 'Apple Pay'],
  ['STC_PAY', consts.TEMP_STC_PAY_NAME],
  [CARDS, consts.TEMP_DEBIT_CREDIT_PAY_NAME],
]);

/** A method's name in analytics events. */
export const handleEvents = (entityName: string) => EVENT_NAMES.get(entityName);

/** An amount with its VAT in percent, in whole riyals. */
export const calculate = (amount: number, vat: number) => String(Math.round(amount + (vat * amount) / 100));

export const getFormatedPrice = (amount?: Id) =>
  amount === undefined || amount === '' ? undefined : currencyArabicFormatter(amount);

export const inRiyals = (amount?: Id) =>
  amount === undefined ? undefined : priceText(amountText(amount), strings('payment.SAR'));

export const amountString = (amount: Id) => strings('postProperty.paymentScreen.sarDeducted', { amount });

/** The amount to charge, if the value is a positive number written in digits. */
export const payable = (amount?: Id) =>
  /^\d*\.?\d*$/.test(String(amount)) && Number(amount) > 0 ? Number(amount) : undefined;

/** Seconds as "02:00". */
export const minutesAndSeconds = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map(part => String(part || 0).padStart(2, '0')).join(':');
