import { isRTL } from '#/platform/direction';
import { PP_USER_VERIFY_COMPANY_NAME_URL, PP_USER_VERIFY_IDENTITY_URL } from '#/services/endpoints/identity';
import { dataAction, plainAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { request, watch } from '#/state/request';

type Body = { status?: boolean; message?: unknown; data?: unknown };
type Refusal = Body & { data?: { errorMsg_AR?: string; errorMsg_EN?: string } };

declare module '#/state/actions' {
  interface AppActions {
    VERIFY_USER_IDENTITY_REQUEST: { data: { verifyData: object } };
    SAVE_COMPANY_NAME_REQUEST: { data: { bodyData: { companyName: string } } };
    /** A citizen may post for the rest of this session; the posting feature keeps that as `ppSession`. */
    LISTER_ADMITTED: undefined;
  }
}

export const verifyUserIdentity = dataAction('VERIFY_USER_IDENTITY_REQUEST');
export const actionSaveCompanyName = dataAction('SAVE_COMPANY_NAME_REQUEST');
export const admitLister = plainAction('LISTER_ADMITTED');

const own = { headers: 'listing', personal: true, accept: 'both' } as const;

/** Why a number is refused may stand beside `message`, in both languages, and then says more. */
function withMessage({ data: body, ...response }: ApiResponse<Refusal>): ApiResponse<Refusal> {
  const said = isRTL() ? body?.data?.errorMsg_AR : body?.data?.errorMsg_EN;
  return { ...response, data: body && { ...body, message: said || body.message } };
}

export const ppUserVerificatoionSaga = watch({
  every: {
    VERIFY_USER_IDENTITY_REQUEST: request({
      ...own,
      on: 'VERIFY_USER_IDENTITY_REQUEST',
      send: (api, { payload }) =>
        api.post<Refusal>(PP_USER_VERIFY_IDENTITY_URL, payload.data.verifyData).then(withMessage),
      errorText: 'always',
    }),
    SAVE_COMPANY_NAME_REQUEST: request({
      ...own,
      on: 'SAVE_COMPANY_NAME_REQUEST',
      send: (api, { payload }) => api.post<Body>(PP_USER_VERIFY_COMPANY_NAME_URL, payload.data.bodyData),
    }),
  },
});
