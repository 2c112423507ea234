import { INVOICE_SERVICE_CHARGE, type InvoiceStatus, TOP_UP } from '#/domain/money/invoices';
import { SADAD_CREATE_INVOICE, SADAD_INVOICE_LISTING, SADAD_LOGO } from '#/services/endpoints/payouts';
import { consts } from '#/services/names/consts';
import { facts, link, page, paragraph } from '../../server/page';
import { type Ask, ok, refuse, route, type State, Stop } from '../../server/route';
import { type Account, ownSession } from '../session/accounts';
import { book } from './ledger';

type Invoice = {
  invoiceNo: string;
  accountId: Account['id'];
  /** What the wallet gains; the payer is also charged the fee. */
  depositAmount: number;
  statusSlug: InvoiceStatus;
  issued: number;
  paid?: number;
  auctionId?: number | string;
};

const DAY = 86_400_000;
const LASTS = 3 * DAY;
const numberOf = (index: number) => String(9_100_000_001 + index);

/** The owner's past invoices, oldest first: more than a page. The paid ones match credits in the ledger. */
const PAST: [daysAgo: number, status: InvoiceStatus, depositAmount: number][] = [
  [140, 'expired', 500],
  [131, 'failed', 20_000],
  [120, 'completed', 20_000],
  [112, 'expired', 1_250_000],
  [101, 'expired', 3000],
  [88, 'failed', 15_000],
  [80, 'completed', 15_000],
  [66, 'expired', 123_437],
  [58, 'expired', 750],
  [41, 'failed', 9000],
  [33, 'expired', 40_000],
  [21, 'expired', 2500],
  [12, 'failed', 5750],
  [6, 'expired', 1000],
];

export const startInvoices = () => ({
  invoices: PAST.map(([daysAgo, statusSlug, depositAmount], index): Invoice => {
    const issued = Date.now() - daysAgo * DAY;
    const paid = statusSlug === 'completed' ? issued : undefined;
    return { invoiceNo: numberOf(index), accountId: 1, depositAmount, statusSlug, issued, paid };
  }),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startInvoices> {}
}

const statusOf = ({ statusSlug, issued }: Invoice) =>
  statusSlug === 'pending' && issued + LASTS < Date.now() ? 'expired' : statusSlug;
const unpaid = ({ invoices }: State) => invoices.filter(invoice => statusOf(invoice) === 'pending');
const chargeOf = ({ depositAmount }: Invoice) => depositAmount + INVOICE_SERVICE_CHARGE;
const dated = (time: number) => new Date(time).toISOString();

const recordOf = ({ say }: Ask<unknown>, invoice: Invoice) => ({
  invoiceNo: invoice.invoiceNo,
  statusSlug: statusOf(invoice),
  amount: chargeOf(invoice),
  billerCode: '207',
  billerName: say('Raduz', 'رادوز'),
  createdAt: dated(invoice.issued),
  expireAt: dated(invoice.issued + LASTS),
  auctionId: invoice.auctionId,
  ...(invoice.paid && { paymentDate: dated(invoice.paid), paidAmount: chargeOf(invoice) }),
});

const ENDS = ['completed', 'failed', 'expired'] as const;

/** Ends a pending invoice, by default the newest. Only a pending one can end, so none is credited twice. */
function settle(state: State, invoiceNo?: string, status = 'completed') {
  const invoice = unpaid(state).findLast(each => !invoiceNo || each.invoiceNo === invoiceNo);
  const end = ENDS.find(each => each === status);
  if (!end) throw new Stop(400, `An invoice ends as one of: ${ENDS.join(', ')}.`);
  if (!invoice) throw new Stop(404, 'There is no such pending invoice.');
  invoice.statusSlug = end;
  if (end !== 'completed') return;
  invoice.paid = Date.now();
  book(state, { id: invoice.accountId }, { status: consts.CREDITED, amount: invoice.depositAmount });
}

/** A stand-in for the payment system's logo. */
const LOGO = `<svg xmlns="http://www.w3.org/2000/svg" width="136" height="48" viewBox="0 -1 74 26">
<path fill="none" stroke="#3A3FC4" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"
d="M12.2 7.2C11.4 5.6 9.9 4.8 8 4.8 5.6 4.8 4 6.1 4 8c0 4.6 8.8 3 8.8 7.6 0 2.2-1.9 3.6-4.5 3.6-2.2 0-4-1-4.8-2.8M17 19.2l5.5-14.4 5.5 14.4m-9-4.6h7M33 4.8v14.4h2.4a7.2 7.2 0 0 0 0-14.4zM46.5 19.2l5.5-14.4 5.5 14.4m-9-4.6h7M62.5 4.8v14.4h1.5a7.2 7.2 0 0 0 0-14.4z"/></svg>`;

type NewInvoice = { depositAmount: number; taxedAmount: number; auctionId: number | string | null };

export const invoices = [
  route<NewInvoice>('POST', SADAD_CREATE_INVOICE, ask => {
    const { state, body, say } = ask;
    const { account } = ownSession(ask);
    const { depositAmount = 0, taxedAmount, auctionId } = body;
    if (!account.isWallet) return refuse(say('Open an e-wallet first.', 'يرجى إنشاء المحفظة أولًا.'));
    const isInRange = depositAmount >= TOP_UP.atLeast && depositAmount <= TOP_UP.atMost;
    if (
      !Number.isInteger(depositAmount) ||
      !isInRange ||
      taxedAmount !== depositAmount + INVOICE_SERVICE_CHARGE
    )
      return refuse(say('Enter a valid amount.', 'يرجى إدخال مبلغ صحيح.'));
    const invoice: Invoice = {
      invoiceNo: numberOf(state.invoices.length),
      accountId: account.id,
      depositAmount,
      statusSlug: 'pending',
      issued: Date.now(),
      auctionId: auctionId ?? undefined,
    };
    state.invoices.push(invoice);
    return ok(recordOf(ask, invoice));
  }),

  route<{ page: number; pageSize: number; status: string }>('POST', SADAD_INVOICE_LISTING, ask => {
    const { account } = ownSession(ask);
    const { page = 0, pageSize = 12, status = 'all' } = ask.body;
    const found = ask.state.invoices
      .filter(invoice => invoice.accountId === account.id && ['all', statusOf(invoice)].includes(status))
      .reverse();
    const rows = found.slice(page * pageSize, (page + 1) * pageSize);
    return ok({ invoices: rows.map(invoice => recordOf(ask, invoice)), totalCount: found.length });
  }),

  route('GET', `/files${SADAD_LOGO}`, (_, reply) => reply.type('image/svg+xml').send(LOGO)),

  route<{ invoiceNo: string; status: string }>('POST', '/sandbox/invoice', ({ state, body }) => {
    settle(state, body.invoiceNo, body.status);
    return {};
  }),

  route('GET', '/pages/invoices', ({ state }, reply) => {
    const blocks = unpaid(state).flatMap(invoice => [
      facts([
        ['Invoice', invoice.invoiceNo],
        ['Account', state.accounts.find(({ id }) => id === invoice.accountId)?.phoneNumber],
        ['Amount', `SAR ${chargeOf(invoice).toLocaleString('en')}`],
      ]),
      link('Pay', `/pages/invoices/${invoice.invoiceNo}/completed`, 'main'),
      link('Let it expire', `/pages/invoices/${invoice.invoiceNo}/expired`),
      link('Let the payment fail', `/pages/invoices/${invoice.invoiceNo}/failed`, 'bad'),
    ]);
    return page(
      reply,
      'en',
      'Pending invoices',
      ...(blocks.length ? blocks : [paragraph('There are none.')]),
    );
  }),

  route('GET', '/pages/invoices/:invoiceNo/:status', ({ state, params }, reply) => {
    settle(state, params.invoiceNo, params.status);
    return reply.redirect('/pages/invoices');
  }),
];
