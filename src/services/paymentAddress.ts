import { isRTL } from '#/platform/direction';
import {
  AFTER_PAYMENT_URI,
  getBaseSharePaymentURLEnv,
  getMasterplanPaymentURL,
  getPaymentURL,
  REDIRECT_URI,
} from './address';
import { fill } from './formats';
import { consts } from './names/consts';

const BACK = '_callBackUrl';

/**
 * The page that takes a payment: values stand in the place of the template's markers.
 * All are encoded but the address to return to, which the page takes as it is.
 */
const paymentAddress = (template: string, values: Record<string, string | number>) =>
  fill(template, {
    ...Object.fromEntries(
      Object.entries(values).map(([marker, value]) => [marker, encodeURIComponent(value)]),
    ),
    [BACK]: values[BACK] ?? REDIRECT_URI,
  });

/** The page for the commission of a listing that was sold or rented. */
export const getPaymentURLHyperpayPaymentUrl = (
  checkoutId: string,
  amount: number | string,
  cardName: string,
  label: string,
  expiryAt: string | number,
  locale: string,
) =>
  paymentAddress(getBaseSharePaymentURLEnv(), {
    _reservedAmount: amount,
    _checkoutId: checkoutId,
    _cardName: cardName,
    _source: 'markSoldRent',
    _label: label,
    _expiryAt: expiryAt,
    _locale: locale,
  });

/** The page for the amount that reserves a plot or a unit. Arabic is its own language and has no segment. */
export const getMasterplanHyperpayPaymentUrl = (
  checkoutId: string,
  amount: number | string,
  cardName: string,
  expiryAt: string,
) =>
  paymentAddress(getMasterplanPaymentURL().replace('/LANGCODE', isRTL() ? '' : `/${consts.EN}`), {
    _reservedAmount: amount,
    _checkoutId: checkoutId,
    _cardName: cardName,
    _expiryAt: expiryAt,
  });

/** The page that holds an auction's deposit on a card. */
export const getPaymentUrl = (
  checkoutId: string,
  bidAmount: number | string,
  cardName: string,
  auctionId: string,
) =>
  paymentAddress(getPaymentURL(), {
    _lang: isRTL() ? consts.AR : consts.EN,
    _checkoutId: checkoutId,
    _bidAmount: bidAmount,
    _cardName: cardName,
    _auctionId: auctionId,
    _callBackUrl: AFTER_PAYMENT_URI,
  });
