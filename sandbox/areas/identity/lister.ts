import { ID_TYPES, userVerificationTypeList } from '#/domain/people/lister';
import { PP_USER_VERIFY_COMPANY_NAME_URL, PP_USER_VERIFY_IDENTITY_URL } from '#/services/endpoints/identity';
import { same } from '#/services/formats';
import { ok, refuse, route } from '../../server/route';
import { TAKEN_REGISTRATION } from '../account/profile';
import { ownSession } from '../session/accounts';

type Verification = {
  identityNumber: string;
  number: string;
  listingRoleId: string | number;
  capacity: string;
};

const refuseId = (errorMsg_EN: string, errorMsg_AR: string) => refuse('', { errorMsg_EN, errorMsg_AR });

export const lister = [
  route<Verification>('POST', PP_USER_VERIFY_IDENTITY_URL, ask => {
    const { account } = ownSession(ask);
    const { body, say } = ask;
    const { identityNumber, number = '', listingRoleId, capacity } = body;
    if (!userVerificationTypeList.some(({ id }) => same(id, listingRoleId)))
      return refuse(say('Choose the kind of advertiser.', 'يرجى اختيار صفة المعلن.'));
    if (identityNumber === ID_TYPES.registration.code) {
      if (!/^\d{10}$/.test(number) || number === TAKEN_REGISTRATION)
        return refuseId('This registration can’t be used.', 'لا يمكن استخدام هذا السجل التجاري.');
    } else if (!same(number, account.absher_id))
      return refuseId('This is not your verified national ID.', 'الرقم لا يطابق هويتك الموثّقة.');
    Object.assign(account, {
      roleId: Number(listingRoleId),
      capacity: capacity || undefined,
      isVerified: true,
    });
    return ok();
  }),

  route<{ companyName: string }>('POST', PP_USER_VERIFY_COMPANY_NAME_URL, ask => {
    const { account } = ownSession(ask);
    const companyName = ask.body.companyName?.trim();
    // The complaint comes as a record of fields.
    if (!companyName || companyName === 'Selvar')
      return refuse({ companyName: [ask.say('This name can’t be used.', 'لا يمكن استخدام هذا الاسم.')] });
    account.isUserFlowCompleted = true;
    return ok();
  }),
];
