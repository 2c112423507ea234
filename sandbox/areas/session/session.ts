import {
  ACCESS_TOKEN_URL,
  LOGIN_URL,
  LOGOUT_API_URL,
  OTP_RESEND_URL,
  OTP_VERIFY_URL,
  POST_TOKEN_URL,
  TOKEN_VERIFY_URL,
} from '#/services/endpoints/session';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { recordOf } from '../account/profile';
import {
  type Account,
  accountOf,
  endSessions,
  isFor,
  LINK_TOKEN,
  openSession,
  ownSession,
  REFUSED,
  renew,
  sendCode,
  takeCode,
} from './accounts';

/** Opens a session. The app gets its tokens and the user's account. */
export const signIn = (ask: Pick<Ask, 'state' | 'say'>, account: Account) => {
  const { token, refreshToken } = openSession(ask.state, account);
  return ok({ ...recordOf(account, ask), token, refreshToken });
};

type Phone = { phoneNumber: string; phoneNumberCountryCode: string };

export const session = [
  route<Phone>('POST', LOGIN_URL, ({ state, body: { phoneNumber = '' }, say }) => {
    if (!/^5\d{8}$/.test(phoneNumber))
      return refuse(say('Enter a mobile number that starts with 5.', 'يرجى إدخال رقم جوال يبدأ بالرقم 5.'));
    if (phoneNumber === REFUSED)
      return refuse(
        say('This number is blocked. Contact support.', 'هذا الرقم محظور. يرجى التواصل مع الدعم.'),
      );
    sendCode(state, phoneNumber);
    return ok(undefined, 'OTP_SENT_FOR_LOGIN');
  }),

  route<Phone>('POST', OTP_RESEND_URL, ({ state, body: { phoneNumber = '' }, say }) => {
    if (!state.codes.has(phoneNumber))
      return refuse(say('Enter your number again.', 'يرجى إدخال رقمك مجددًا.'));
    sendCode(state, phoneNumber);
    return ok(undefined, say('The code was sent again.', 'أُرسل الرمز مجددًا.'));
  }),

  route<Phone & { phoneVerificationCode: string }>('POST', OTP_VERIFY_URL, ask => {
    const { phoneNumber = '', phoneVerificationCode } = ask.body;
    return takeCode(ask.state, phoneNumber, phoneVerificationCode)
      ? signIn(ask, accountOf(ask.state, phoneNumber))
      : refuse(ask.say('The code is not right or has expired.', 'الرمز غير صحيح أو انتهت صلاحيته.'));
  }),

  route<{ auth_token: string }>('POST', TOKEN_VERIFY_URL, ask => {
    const account = ask.state.accounts[0];
    return account && ask.body.auth_token === LINK_TOKEN
      ? signIn(ask, account)
      : refuse(ask.say('This sign-in link has expired.', 'انتهت صلاحية رابط الدخول.'));
  }),

  route<{ refreshToken: string }>('POST', ACCESS_TOKEN_URL, ({ state, body, say }) => {
    const renewed = renew(state, body.refreshToken);
    if (!renewed) throw new Stop(401, say('Please sign in again.', 'يرجى تسجيل الدخول مجددًا.'));
    return ok({ accessToken: renewed.token, refreshToken: renewed.refreshToken });
  }),

  route('GET', `${LOGOUT_API_URL}:refreshToken`, ({ state, params }) => {
    endSessions(state, each => isFor(each, params.refreshToken));
    return ok();
  }),

  route<{ deviceToken: string }>('POST', POST_TOKEN_URL, ask => {
    const held = ownSession(ask);
    held.deviceToken = ask.body.deviceToken;
    return { ...ok(), token: held.deviceToken };
  }),

  // A session can still be renewed after its token has expired; one that has ended can't.
  route('POST', '/sandbox/expire', ({ state }) => {
    for (const session of state.sessions) session.until = 0;
    return {};
  }),
  route('POST', '/sandbox/endSessions', ({ state }) => {
    endSessions(state, () => true);
    return {};
  }),
];
