import { PAYMENT_INTENT_URL } from '../endpoints/payments';
import { TRANSACTION_DETAIL } from '../endpoints/payouts';
import { PP_VERIFICATION_URL } from '../endpoints/posting';
import { GET_SUB_USER_LIST_URL } from '../endpoints/subUsers';
import { WALLET_TRANSACTION_HISTORY, WAllet_AUCTION_TRANSACTION_HISTORY_URL } from '../endpoints/wallet';
import { codes } from './codes';
import { consts } from './consts';
import { listingStatus } from './listingStatus';
import { routes } from './routes';

const ROLES = [
  codes.DEFAULT_ROLE_ID,
  codes.PROPERTY_ADD_BY_OWNER,
  codes.PROPERTY_ADD_BY_BROKER,
  codes.PROPERTY_ADD_BY_DEVELOPER,
];
const MOVEMENTS = [
  codes.BLOCKED,
  consts.ON_HOLD,
  codes.REVERSED,
  codes.DEBITED,
  codes.CREDITED,
  codes.SMALL_CREDITED,
  codes.WITHDRAW_REQUEST,
  codes.WITHDRAW_INITIATE,
  codes.WITHDRAW_SUCCESSFUL,
  codes.WITHDRAW_FAILED,
  codes.RETURNED,
  consts.FAILED,
];

/**
 * The codes that may stand in a field. Where other answers use its name for something else, the third is a part of the way
 * to it: the answer's address, then the records around the field.
 */
const KNOWN: [field: string, known: readonly unknown[], within?: string][] = [
  ['roleId', ROLES],
  ['listingRoleId', ROLES],
  ['postedAs', ROLES],
  ['managedById', [codes.SELVAR_MANAGED_PROPERTY, codes.BROKER_MANAGED_PROPERTY]],
  ['idType', [codes.NATION_ID, codes.IQAMA, codes.CR_NUMBER], PP_VERIFICATION_URL],
  [
    'statusId',
    [codes.INVITATION_SENT, codes.INVITATION_APPROVED, codes.INVITATION_RESEND, codes.INVITATION_REJECTED],
    GET_SUB_USER_LIST_URL,
  ],
  [
    'statusTypeId',
    [codes.STATUS_AVAILABLE, codes.PRE_RESERVED, codes.RESERVED, ...Object.values(listingStatus)],
    '/propertyInfo',
  ],
  [
    'currentStatusId',
    [
      codes.SOLD_RESEVED,
      codes.RESERVE_BOOKING,
      codes.RESERVE_BOOKING_TWO,
      codes.REJECT_RESERVED,
      codes.REJECT_RESERVED_TWO,
    ],
  ],
  ['id', [codes.COMMERCIAL_ID, codes.RESIDENTIAL_ID], '/property_main_type'],
  ['id', [codes.CASH_ID, codes.MORTGAGE_ID], '/requirement_purchase_type'],
  ['id', [codes.STANDARD_FEES, codes.OTHER_AMT, codes.DONTWISH_PAY], PAYMENT_INTENT_URL],
  [
    'subStatusType',
    [
      codes.SUB_AUCTION_CLOSED_SOLD,
      codes.SUB_AUCTION_CLOSED_UNSOLD,
      codes.SUB_AUCTION_CLOSED_AWAITING_CHAIRMAN,
    ],
  ],
  // The page that a banner opens.
  ['navigateToApp', Object.values(routes)],
  ['cta_route', Object.values(routes)],
  ['status', MOVEMENTS, `${WALLET_TRANSACTION_HISTORY}/data`],
  ['status', MOVEMENTS, `${WAllet_AUCTION_TRANSACTION_HISTORY_URL}/data`],
  ['status', MOVEMENTS, `${TRANSACTION_DETAIL}/data`],
];
const FIELDS = new Set(KNOWN.map(([field]) => field));

const told = new Set<string>();

/** What to report of a code that the app doesn't know, once for each. `way` leads to its field, as in `KNOWN`. */
export function newCode(field: string, code: unknown, way: string) {
  if (!code || !FIELDS.has(field)) return undefined;
  const [, known, within] = KNOWN.find(([own, , part = '']) => own === field && way.includes(part)) ?? [];
  if (!known || known.some(own => String(own) === String(code))) return undefined;
  const report = `${field} ${code}${within ? ` (${within})` : ''}`;
  return told.has(report) ? undefined : told.add(report) && report;
}
