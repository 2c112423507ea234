import { randomBytes } from 'node:crypto';
import { consts } from '#/services/names/consts';
import { type Ask, type State, Stop } from '../../server/route';

const { PROPERTY_ADD_BY_OWNER, PROPERTY_ADD_BY_BROKER, PROPERTY_ADD_BY_DEVELOPER } = consts;

/** An account; the app gets these fields, and more with them: see `recordOf`. */
export interface Account {
  id: number;
  phoneNumber: string;
  phoneNumberCountryCode: string;
  fullName: string;
  email: string;
  roleId: number;
  capacity?: string;
  isVerified: boolean;
  isUserFlowCompleted: boolean;
  isWallet: boolean;
  activeProperties: number;
  termsCheck: boolean;
  /** From the national identity; empty until it is verified. */
  absher_id: string;
  ksa_citizen: boolean;
  englishName: string;
  arabicName: string;
  firstName: string;
  fatherName: string;
  grandFatherName: string;
  familyName: string;
}

interface Session {
  account: Account;
  token: string;
  refreshToken: string;
  /** The previous refresh token. It works until the app uses its new tokens, which may have got lost. */
  replaced?: string;
  /** When the access token ends. */
  until: number;
  deviceToken?: string;
}

/** The code that every message to a phone would carry. */
export const CODE = '1234';
/** A number whose owner may not sign in. */
export const REFUSED = '500000009';
/** The token of a sign-in link that was sent to the first account. */
export const LINK_TOKEN = 'sign-in-link';

const TOKEN_LASTS = 24 * 3_600_000;
const CODE_LASTS = 5 * 60_000;

const plain = {
  phoneNumberCountryCode: consts.COUNTRY_CODE_V2,
  fullName: '',
  email: '',
  roleId: Number(consts.DEFAULT_ROLE_ID),
  isVerified: false,
  isUserFlowCompleted: false,
  isWallet: false,
  activeProperties: 0,
  termsCheck: false,
  ...identity('', '', '', false),
};

/** What the identity service knows. The Arabic name has a given, father's, grandfather's and family name. */
export function identity(absher_id: string, englishName: string, arabicName: string, ksa_citizen = true) {
  const [firstName = '', fatherName = '', grandFatherName = '', familyName = ''] = arabicName.split(' ');
  return {
    absher_id,
    ksa_citizen,
    englishName,
    arabicName,
    firstName,
    fatherName,
    grandFatherName,
    familyName,
  };
}

const seeds: (Partial<Account> & { phoneNumber: string })[] = [
  {
    phoneNumber: '500000001',
    ...identity('1000000001', 'Noura Saad Ali Alharbi', 'نورة سعد علي الحربي'),
    email: 'noura@mail.example',
    roleId: PROPERTY_ADD_BY_OWNER,
    isVerified: true,
    isWallet: true,
    activeProperties: 2,
  },
  { phoneNumber: '500000002', fullName: 'Khalid Alotaibi', email: 'khalid@mail.example', termsCheck: true },
  { phoneNumber: '500000003' },
  {
    phoneNumber: '500000004',
    ...identity('1000000004', 'Faisal Omar Nasser Alqahtani', 'فيصل عمر ناصر القحطاني'),
    email: 'faisal.alqahtani@companybrokers.example',
    roleId: PROPERTY_ADD_BY_BROKER,
    capacity: consts.COMP_BROKER,
    isVerified: true,
  },
  {
    phoneNumber: '500000005',
    ...identity('2000000005', 'Maryam Hassan Idris Karim', 'مريم حسن إدريس كريم', false),
    email: 'maryam@mail.example',
  },
  {
    phoneNumber: '500000006',
    ...identity('1000000006', 'Sultan Fahad Turki Alshehri', 'سلطان فهد تركي الشهري'),
  },
  {
    phoneNumber: '500000007',
    ...identity('1000000007', 'Reem Majed Salem Aldossari', 'ريم ماجد سالم الدوسري'),
    email: 'reem@developer.example',
    roleId: PROPERTY_ADD_BY_DEVELOPER,
    capacity: consts.COMP_DEVELOPER,
    isVerified: true,
    isUserFlowCompleted: true,
    activeProperties: 14,
  },
  {
    phoneNumber: '500000008',
    ...identity('1000000008', 'Turki Nawaf Bandar Alanazi', 'تركي نواف بندر العنزي'),
    roleId: PROPERTY_ADD_BY_BROKER,
    capacity: consts.IND_BROKER,
    isVerified: true,
  },
  {
    phoneNumber: '500000010',
    ...identity(
      '1000000010',
      'Abdulrahman Abdulmohsen Abdullatif Alabdulkarim',
      'عبدالرحمن عبدالمحسن عبداللطيف العبدالكريم',
    ),
    email: 'abdulrahman.abdulmohsen.alabdulkarim@real-estate-marketing-and-management.example',
    roleId: PROPERTY_ADD_BY_BROKER,
    capacity: consts.COMP_BROKER,
    isVerified: true,
  },
];

export const startAccounts = () => ({
  accounts: seeds.map((seed, index): Account => {
    const { englishName: fullName = '', absher_id } = seed;
    return { id: index + 1, ...plain, fullName, termsCheck: Boolean(absher_id), ...seed };
  }),
  sessions: [] as Session[],
  /** Until when a code may be used, by phone number. */
  codes: new Map<string, number>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startAccounts> {}
}
type Accounts = ReturnType<typeof startAccounts>;

export function sendCode({ codes }: Accounts, phoneNumber: string) {
  codes.set(phoneNumber, Date.now() + CODE_LASTS);
}

/** Accepts the right code once. After a wrong code, the user may try again. */
export function takeCode({ codes }: Accounts, phoneNumber: string, code?: string) {
  const isRight = code === CODE && (codes.get(phoneNumber) ?? 0) > Date.now();
  if (isRight) codes.delete(phoneNumber);
  return isRight;
}

/** The account with this phone number. Creates one if nobody has the number yet. */
export function accountOf({ accounts }: Accounts, phoneNumber: string) {
  const held = accounts.find(account => account.phoneNumber === phoneNumber);
  if (held) return held;
  const account: Account = { id: accounts.length + 1, ...plain, phoneNumber };
  accounts.push(account);
  return account;
}

const secret = () => randomBytes(24).toString('base64url');

export function openSession({ sessions }: Accounts, account: Account) {
  const session: Session = {
    account,
    token: secret(),
    refreshToken: secret(),
    until: Date.now() + TOKEN_LASTS,
  };
  sessions.push(session);
  return session;
}

/** Whether a refresh token still works for a session. */
export const isFor = ({ refreshToken, replaced }: Session, token = '') =>
  [refreshToken, replaced].includes(token);

/** Gives a session new tokens. With `answersOtherwise`, a refresh token works only once. */
export function renew({ sessions, answersOtherwise }: State, refreshToken?: string) {
  const session = sessions.find(each => isFor(each, refreshToken));
  return (
    session &&
    Object.assign(session, {
      token: secret(),
      refreshToken: secret(),
      replaced: answersOtherwise ? undefined : refreshToken,
      until: Date.now() + TOKEN_LASTS,
    })
  );
}

/** Keeps people signed in after a reset. Their accounts are as they were at the start. */
export function resumeSessions(held: Accounts, sessions: Session[]) {
  for (const session of sessions) session.account = accountOf(held, session.account.phoneNumber);
  held.sessions = sessions;
}

export function endSessions(held: Accounts, isOver: (session: Session) => boolean) {
  held.sessions = held.sessions.filter(session => !isOver(session));
}

/** The session of a request; undefined for a guest. An expired token is refused even where guests may ask. */
export function sessionOf({ state, headers, say }: Pick<Ask, 'state' | 'headers' | 'say'>) {
  const { authorization } = headers;
  if (!authorization) return undefined;
  const session = state.sessions.find(({ token, until }) => token === authorization && until > Date.now());
  if (!session) throw new Stop(401, say('Please sign in again.', 'يرجى تسجيل الدخول مجددًا.'));
  session.replaced = undefined;
  return session;
}

/** The session of a request that only a signed-in person may send. */
export function ownSession(ask: Pick<Ask, 'state' | 'headers' | 'say'>) {
  const session = sessionOf(ask);
  if (!session) throw new Stop(401, ask.say('Please sign in first.', 'يرجى تسجيل الدخول أولًا.'));
  return session;
}

/** The signed-in reader. Routes that are open to guests add the reader's own marks and deposits. */
export const readerOf = (ask: Pick<Ask, 'state' | 'headers' | 'say'>) => sessionOf(ask)?.account;
