/*
 * Sample visits for the wallet and its help, terms and privacy pages. The generated invoice page
 * is opened twice with the same invoice, once from the wallet and once as pending.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

/**
 * The invoice expires exactly three days after it was created, and both times are fixed, so they
 * don't move with the clock.
 */
const sadadCreateInvoiceData = {
  invoiceNo: '9100000042',
  amount: 12_364,
  billerCode: '207',
  billerName: 'Raduz',
  createdAt: '2026-09-14T09:30:00Z',
  expireAt: '2026-09-17T09:30:00Z',
};

export const wallet = {
  [routes.HELP_SUPPORT_PAGE_ROUTE]: {},
  [routes.WALLET_TERMS_PAGE_ROUTE]: {},
  [routes.PRIVACY_PAGE_ROUTE]: {},
  [routes.INTRO_EWALLET_PAGE_ROUTE]: [{ name: 'guest' }, { name: 'new', person: 'plain' }],
  [routes.WALLET_DESIGN]: { person: 'owner' },
  [routes.SADAD_INVOICES]: { person: 'owner' },
  [routes.RADUZ_INVOICE_GENERATED]: [
    { name: 'wallet', person: 'owner', params: { sadadCreateInvoiceData, fromWallet: true } },
    { name: 'auction', person: 'owner', params: { sadadCreateInvoiceData, showPending: true } },
  ],
} satisfies FeatureVisits;
