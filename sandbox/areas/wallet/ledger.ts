import { WALLET_BALANCE_URL, WALLET_WITHDRAW_STATUS_URL } from '#/services/endpoints/wallet';
import { ok, route, type State } from '../../server/route';
import { type Account, sessionOf } from '../session/accounts';

interface Wallet {
  /** Riyals that may be spent, and those that stand as deposits for auctions. */
  available: number;
  blocked: number;
  /** Where payouts go. */
  iban: string;
  bankName: string;
}

const empty: Wallet = { available: 0, blocked: 0, iban: '', bankName: '' };

export const startLedger = () => ({
  wallets: new Map<Account['id'], Wallet>([
    [1, { available: 24_500, blocked: 5000, iban: 'SA0000000000000000000001', bankName: 'Orvane' }],
  ]),
  /** How payments ended, by the id of their checkout; see pages.ts. */
  payments: new Map<string, 'paid' | 'failed'>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startLedger> {}
}

export const balanceOf = ({ wallets }: Pick<State, 'wallets'>, account?: Account) =>
  wallets.get(account?.id ?? 0) ?? empty;

export const ledger = [
  route('GET', WALLET_BALANCE_URL, ask => {
    const account = sessionOf(ask)?.account;
    const { available, blocked } = balanceOf(ask.state, account);
    return ok({
      availableAmount: available,
      amountBlocked: blocked,
      isWallet: Boolean(account?.isWallet),
      paymentSourceType: account?.isWallet ? 'wallet' : '',
      paymentSourceTypeId: account?.isWallet ? account.id : '',
    });
  }),

  route('POST', WALLET_WITHDRAW_STATUS_URL, ask => {
    const { iban, bankName } = balanceOf(ask.state, sessionOf(ask)?.account);
    return ok({ isWithdrawInitiated: false, iban, userIban: iban, bankName, isIbanVerified: Boolean(iban) });
  }),
];
