import { CHANGE_BROKER_PERSONA_URL, CREATE_USER_PROFILE_URL } from '#/services/endpoints/account';
import { CREATE_OR_EDIT_ACCOUNT_URL } from '#/services/endpoints/session';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route } from '../../server/route';
import { type Account, endSessions, ownSession } from '../session/accounts';
import { seatOf } from '../subUsers/team';
import { balanceOf } from '../wallet/ledger';

const ROLES: Record<number, [en: string, ar: string]> = {
  [consts.PROPERTY_ADD_BY_OWNER]: ['Owner', 'مالك'],
  [consts.PROPERTY_ADD_BY_BROKER]: ['Broker', 'وسيط'],
  [consts.PROPERTY_ADD_BY_DEVELOPER]: ['Developer', 'مطوّر'],
};

/** An account as the app gets it, with its role in words. A sub-user also gets the company's role. */
export function recordOf(account: Account, { state, say }: Pick<Ask, 'state' | 'say'>) {
  const roleOf = ({ roleId }: Account) => say(...(ROLES[roleId] ?? ['', '']));
  const company = seatOf(state, account)?.company;
  const superUserDetails = company && {
    roleId: company.roleId,
    absher_id: company.absher_id,
    role: roleOf(company),
  };
  return { ...account, role: roleOf(account), superUserDetails };
}

/** A registration that belongs to another company. */
export const TAKEN_REGISTRATION = '1010000000';

export const profile = [
  route('GET', CREATE_USER_PROFILE_URL, ask => ok(recordOf(ownSession(ask).account, ask))),

  route<Pick<Account, 'fullName' | 'email' | 'termsCheck' | 'capacity'>>(
    'POST',
    CREATE_OR_EDIT_ACCOUNT_URL,
    ask => {
      const { account } = ownSession(ask);
      const { body, say, state } = ask;
      const {
        fullName = '',
        email = '',
        termsCheck = account.termsCheck,
        capacity = account.capacity,
      } = body;
      // The app accepts some characters that the server refuses. The refusal lists messages by field.
      if (!/^[\p{L}\p{M}\s.'‘’`´/-]{3,}$/u.test(fullName))
        return refuse({ fullName: [say('Use letters only.', 'يرجى استخدام الأحرف فقط.')] });
      if (email && state.accounts.some(other => other !== account && other.email === email))
        return refuse(say('Another account uses this e-mail.', 'هذا البريد مستخدم في حساب آخر.'));
      Object.assign(account, { fullName, email, termsCheck, capacity });
      return ok(
        { user: { fullName, mobileNumber: account.phoneNumber } },
        say('Your account is saved.', 'تم حفظ حسابك.'),
      );
    },
  ),

  // The path has two uses: a registration number makes the account a company broker, a reason deletes it.
  route<{ number: string; reason: string }>('POST', CHANGE_BROKER_PERSONA_URL, ask => {
    const { account } = ownSession(ask);
    const { body, say, state } = ask;
    if (body.number !== undefined) {
      if (!/^\d{10}$/.test(body.number) || body.number === TAKEN_REGISTRATION)
        return refuse(say('This registration can’t be used.', 'لا يمكن استخدام هذا السجل التجاري.'));
      Object.assign(account, { roleId: consts.PROPERTY_ADD_BY_BROKER, capacity: consts.COMP_BROKER });
      return ok(undefined, say('You are now a company broker.', 'أصبح حسابك وسيط منشأة.'));
    }
    // The app can't withdraw one riyal or less.
    if (balanceOf(state, account).available > 1)
      return refuse(
        say('Withdraw the money in your e-wallet first.', 'يرجى سحب المبلغ المتبقي في محفظتك أولًا.'),
      );
    // The data stays for thirty days: a user who signs in again finds the account as it was.
    endSessions(state, each => each.account === account);
    return ok(undefined, say('Your account will be deleted.', 'سيُحذف حسابك.'));
  }),
];
